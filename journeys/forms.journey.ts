/*
 * Two journeys that save an incomplete form from the Info tab of the profile, one on the page
 * itself and one on a sheet for a dependent. Both check that closing the error dialog moves focus
 * and the viewport to the field at fault. `patient` is taken for the sign-in it brings, not for
 * its value.
 */
import { expect, test } from "./journey";

test("what is missing in a long form is said, and then stands marked before the person, ready to be typed", async ({
  page,
  patient: _,
}) => {
  await page.goto("/main/profile");
  await page.getByRole("tab", { name: /Info/ }).click();
  const name = page.getByLabel("Full Name");
  await name.fill("");
  await page.getByLabel("Pincode").fill("11");
  await page.getByRole("button", { name: "Save Profile" }).click();
  await expect(page.getByText("Please fill in required fields: Name, Age, Blood Group")).toBeVisible();
  // The name must be out of view here, or finding it in the viewport later would not show that the
  // page had scrolled to it.
  await expect(name).not.toBeInViewport();

  await page.keyboard.press("Enter");
  await expect(name).toBeFocused();
  await expect(name).toBeInViewport();
  await expect(page.getByText("Please enter your name")).toBeVisible();
  await page.keyboard.type("Asha");
  await expect(page.getByText("Please enter your name")).toBeHidden();

  // With the name typed, the next thing in the way is the two-digit pincode, so focus goes there.
  await page.getByRole("button", { name: "Save Profile" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByLabel("Pincode")).toBeFocused();
});

test("a missing choice is led to as well, also on a sheet", async ({ page, patient: _ }) => {
  await page.goto("/main/profile");
  await page.getByRole("tab", { name: /Info/ }).click();
  await page.getByRole("button", { name: "Add", exact: false }).first().click();
  await page.getByRole("button", { name: "Son" }).click();
  // The profile form has a Full Name too; `last()` takes the sheet's, which comes later in the
  // DOM.
  await page.getByLabel("Full Name").last().fill("Arjun");
  await page.getByLabel("Age").last().fill("7");
  await page.getByRole("button", { name: "Save Dependent" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("radio", { name: "A+" }).last()).toBeFocused();
  await expect(page.getByRole("radio", { name: "A+" }).last()).toBeInViewport();
});
