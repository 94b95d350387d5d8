/*
 * Offers the form by which an item is added to the first-aid kit. `AddSheet` starts it from
 * `newItem`, has it checked by `faultsIn` and calls `send` with the form and a `key`. Quantities
 * stay text while they are typed and become numbers when the body is built.
 */
import { FIRST_AID_CATEGORIES, type NewFirstAidItem } from "@/domain/corporate";
import { wholeNumberIn } from "@/domain/number";
import { call } from "@/platform/request";
import { AddSheet, type Opened } from "@/widgets/AddSheet";
import { Chips } from "@/widgets/kit/Chips";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { ownCompanyId } from "./company";

/**
 * The cast holds `category` to the known ones, where a bare "bandages" would be inferred as any
 * string. The other values beside empty text are what the form suggests at the start.
 */
const newItem = {
  item_name: "",
  category: "bandages" as NewFirstAidItem["category"],
  quantity: "",
  min_quantity: "5",
  unit: "pcs",
  expiry_date: "",
  location: "",
};

/**
 * Compared with `null` and not tested for truth, so a quantity that reads as 0 is no fault.
 */
const faultsIn = ({ item_name, quantity }: typeof newItem) => ({
  item_name: !item_name.trim() && "Please enter item name",
  quantity: wholeNumberIn(quantity) === null && "Please enter quantity",
});

export const FirstAidSheet = (opened: Opened) => (
  <AddSheet
    {...opened}
    title="Add Inventory Item"
    action="Add to Inventory"
    empty={newItem}
    faultsIn={faultsIn}
    send={async (form, key) => {
      // Asked for first: without a company this throws, and nothing is posted.
      const companyId = await ownCompanyId();
      // The `!` after the quantity rests on `faultsIn`, which has named unreadable text as a
      // fault. An emptied unit goes back to "pcs", while a date or location left empty goes as
      // `null`.
      const body = {
        item_name: form.item_name.trim(),
        category: form.category,
        quantity: wholeNumberIn(form.quantity)!,
        min_quantity: wholeNumberIn(form.min_quantity) || 5,
        unit: form.unit || "pcs",
        expiry_date: form.expiry_date || null,
        location: form.location || null,
      };
      return call("POST /api/corporate/company/:companyId/first-aid", { companyId, key, body });
    }}
    added="Item added to inventory"
    trouble="Failed to add item"
  >
    {(at) => (
      <>
        <Field {...at("item_name")} required label="Item Name" placeholder="e.g., Sterile Bandage Roll" />
        <Chips {...at("category")} label="Category" options={FIRST_AID_CATEGORIES} />
        <Grid columns={2}>
          <Field {...at("quantity")} required label="Quantity" placeholder="10" inputMode="numeric" />
          <Field {...at("unit")} label="Unit" placeholder="pcs" autoCapitalize="none" />
        </Grid>
        <Field {...at("min_quantity")} label="Minimum Stock Level" placeholder="5" inputMode="numeric" />
        <DateField
          {...at("expiry_date")}
          label="Expiry Date"
          hint="Where only a month is printed, choose its last day."
        />
        <Field {...at("location")} label="Storage Location" placeholder="Floor 2, Cabinet A" />
      </>
    )}
  </AddSheet>
);
