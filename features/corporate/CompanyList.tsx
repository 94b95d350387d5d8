import { type ReactNode, useState } from "react";
import type { Load } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Empty, Loaded } from "@/widgets/kit/States";
import type { Opened } from "./AddSheet";
import { CompanyScreen } from "./CompanyScreen";

interface Props<T> {
  title: string;
  list: Load<T[] | null> & { refresh: () => unknown };
  /** Said while it is awaited, and where it could not be had. */
  loading: string;
  failed: string;
  /** On the button that adds one, and beside it. */
  add: string;
  right?: ReactNode;
  /** Stands in place of an empty list; `add` is on its button. */
  empty: { icon: string; title: string; add: string };
  /** Where one is added. */
  sheet: (opened: Opened) => ReactNode;
  /** Draws the list; `nothing` is for when none of it is to be shown. */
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
  sheet,
  children,
}: Props<T>) {
  const [isAdding, setAdding] = useState(false);
  const open = () => setAdding(true);
  const nothing = { ...empty, action: { title: addFirst, onPress: open } };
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
        <Loaded load={list} loading={loading} failed={failed} empty={nothing}>
          {(all) => children(all, <Empty {...nothing} />)}
        </Loaded>
      </CompanyScreen>
      {sheet({ visible: isAdding, onClose: () => setAdding(false), onAdded: list.refresh })}
    </>
  );
}
