/*
 * Lists the company's first-aid items with a filter by category, the total and the number running
 * low. Items go from `useOfCompany` through `CompanyList` to the cards. A card's change comes back
 * through `count`, which alters the loaded list at once, and `items.refresh` is called when the
 * card has done its sending.
 */
import { useState } from "react";
import { FIRST_AID_CATEGORIES, type FirstAidItem, isLow } from "@/domain/corporate";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Figures } from "@/widgets/kit/Figures";
import { CompanyList } from "./CompanyList";
import { useOfCompany } from "./company";
import { FirstAidCard } from "./FirstAidCard";
import { FirstAidSheet } from "./FirstAidSheet";

/**
 * `as const` keeps the id as the literal "all", which the type of the chosen category names beside
 * the real ones.
 */
const ALL = { id: "all", label: "All" } as const;

/** What lies in the company's first-aid kit, and what runs low. */
export function FirstAidScreen() {
  const items = useOfCompany("GET /api/corporate/company/:companyId/first-aid", "items");
  const [category, setCategory] = useState<FirstAidItem["category"] | "all">("all");
  // Adds a difference instead of setting a total, so changes in quick succession all count: 10
  // with +1 and +1 is 12, and a card can take back its unsent part with a negative number. Before
  // a list is there, nothing happens.
  const count = (id: string, change: number) =>
    items.set((list) =>
      list?.map((item) => (item.id === id ? { ...item, quantity: item.quantity + change } : item)),
    );

  return (
    <CompanyList
      title="First Aid Kit"
      list={items}
      loading="Loading inventory..."
      failed="Your inventory could not be loaded."
      add="+ Add"
      empty={{ icon: "🩹", title: "No items in inventory", add: "Add First Item" }}
      sheet={FirstAidSheet}
    >
      {(all, nothing) => {
        // Counted over `all`, so choosing a category changes the cards but not the figures.
        const low = all.filter(isLow).length;
        const shown = all.filter((item) => category === "all" || item.category === category);
        return (
          <>
            <Card>
              <Figures
                figures={[
                  { label: "Total Items", value: all.length },
                  { label: "Low Stock", value: low, tone: low ? "care" : undefined },
                ]}
              />
            </Card>
            <Chips
              strip
              label="Category"
              options={[ALL, ...FIRST_AID_CATEGORIES]}
              value={category}
              onChange={setCategory}
            />
            {shown.length
              ? shown.map((item) => (
                  <FirstAidCard
                    key={item.id}
                    item={item}
                    onCounted={(change) => count(item.id, change)}
                    onSent={items.refresh}
                  />
                ))
              : nothing}
          </>
        );
      }}
    </CompanyList>
  );
}
