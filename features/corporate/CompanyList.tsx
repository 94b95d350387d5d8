import { type ComponentType, type ReactNode, useState } from "react";
import type { Load } from "@/services/load";
import type { Opened } from "@/widgets/AddSheet";
import { Button } from "@/widgets/kit/Button";
import { Empty, Loaded } from "@/widgets/kit/States";

import { CompanyScreen } from "./CompanyScreen";

interface Props<T> {
  title: string;
  list: Load<T[]> & { refresh: () => unknown };
  /** Said while it is awaited, and where it could not be had. */
  loading: string;
  failed: string;
  /** On the button that adds one, and beside it. */
  add: string;
  right?: ReactNode;
  /** Says that there is nothing, and leads to adding the first with `add`. */
  empty: { icon: string; title: string; add: string };
  /** Where one is added. */
  sheet: ComponentType<Opened>;
  /** Draws the list, also an empty one; `nothing` is for when none of it is to be shown. */
  children: (all: T[], nothing: ReactNode) => ReactNode;
}

/** A page about things that the company keeps, and to which one can add. */
export function CompanyList<T>({
  title,
  list,
  loading,
  failed,
  add,
  right,
  empty: { add: addFirst, ...empty },
  sheet: AddingSheet,
  children,
}: Props<T>) {
  const [isAdding, setAdding] = useState(false);
  const open = () => setAdding(true);
  return (
    <>
      <CompanyScreen
        title={title}
        right={
          <>
            {right}
            <Button small title={add} onPress={open} />
          </>
        }
      >
        <Loaded load={list} loading={loading} failed={failed}>
          {(all) => children(all, <Empty {...empty} action={{ title: addFirst, onPress: open }} />)}
        </Loaded>
      </CompanyScreen>
      <AddingSheet visible={isAdding} onClose={() => setAdding(false)} onAdded={list.refresh} />
    </>
  );
}
