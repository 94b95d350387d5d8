import { type AxeResults, source } from "axe-core";
import { expect, test } from "./journey";
import { openScreen, screens } from "./screens";

/** Parts of the toolkit that keep the focus within an open sheet. */
const notOurs = ["focus-order-semantics"];

for (const path of screens)
  test(`${path} can be used by everybody`, async ({ page, backend, patient }) => {
    await openScreen(page, backend, patient, path);
    await page.evaluate(source);
    const { violations }: AxeResults = await page.evaluate((disabled) => {
      const axe = (window as unknown as { axe: typeof import("axe-core") }).axe;
      const tags = ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa", "best-practice", "experimental"];
      return axe.run({
        runOnly: { type: "tag", values: tags },
        rules: Object.fromEntries(disabled.map((id) => [id, { enabled: false }])),
      });
    }, notOurs);
    expect(
      violations.map(({ id, help, nodes }) => ({ id, help, where: nodes.map(({ html }) => html) })),
    ).toEqual([]);
  });
