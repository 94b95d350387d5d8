import type { useServiceCheck } from "@/services/serviceAvailability";
import { Screen } from "./kit/Screen";
import { Loaded } from "./kit/States";
import { PincodeCheck } from "./PincodeCheck";

interface Props {
  title: string;
  offer: ReturnType<typeof useServiceCheck>;
}

/**
 * Stands in for a page until it is known whether its service is offered where the person is. Where that is, it asks if
 * nothing tells.
 */
export const ServiceCheck = ({ title, offer }: Props) => (
  <Screen title={title}>
    {offer.isPlaceUnknown ? (
      <PincodeCheck onOffered={offer.reload} onMissing={offer.reload} />
    ) : (
      <Loaded
        load={offer}
        loading="Checking service availability..."
        failed="We could not check whether this is offered where you are."
      >
        {() => null}
      </Loaded>
    )}
  </Screen>
);
