import { detailOf, RequestError } from "@/platform/request";
import type { Load } from "@/services/load";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, type EmptyProps, Loaded } from "@/widgets/kit/States";

interface Props {
  title: string;
  /** What the page's address names, if anything. */
  id?: string;
  load: Load;
  /** Said where there is none, or none any more. */
  none: EmptyProps;
}

/** Stands in place of an expert or a retreat. */
export const OfferAwaited = ({ title, id, load, none }: Props) => (
  <Screen title={title}>
    {!id || (load.error instanceof RequestError && load.error.kind === "missing") ? (
      <Empty {...none} />
    ) : (
      <Loaded load={load} failed={detailOf(load.error, "This could not be loaded.")}>
        {() => null}
      </Loaded>
    )}
  </Screen>
);
