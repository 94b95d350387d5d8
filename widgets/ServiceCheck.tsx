import type { Load } from "@/services/load";
import { Screen } from "./kit/Screen";
import { Loaded } from "./kit/States";

/** Stands in for a page until it is known whether its service is offered where the person is. */
export const ServiceCheck = ({ title, offer }: { title: string; offer: Load }) => (
  <Screen title={title}>
    <Loaded
      load={offer}
      loading="Checking service availability..."
      failed="We could not check whether this is offered where you are."
    >
      {() => null}
    </Loaded>
  </Screen>
);
