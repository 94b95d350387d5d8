import { router } from "expo-router";
import { useEffect, useState } from "react";
import { SERVICE_NEEDED } from "@/domain/atHome";
import { useDraft } from "@/services/draft";
import { useServiceCheck } from "@/services/serviceAvailability";
import { ServiceCheck } from "@/widgets/ServiceCheck";
import { BookingForm } from "./BookingForm";
import { Catalogue } from "./Catalogue";
import { type AtHomeService, type AtHomeServiceOption, EMPTY_FORM } from "./service";

/** Books one kind of care: first what is wanted, then for whom, where and when. */
export function AtHomeServiceScreen({ service }: { service: AtHomeService }) {
  const offer = useServiceCheck(SERVICE_NEEDED[service.serviceType]);
  const isMissing = offer.data?.available === false;
  const [chosen, setChosen] = useState<AtHomeServiceOption>();
  // A browser that needs room loads the page anew when somebody comes back with the address from another app.
  const { draft: form = EMPTY_FORM, change, forget } = useDraft(`care ${service.serviceType}`, EMPTY_FORM);

  useEffect(() => {
    if (isMissing) router.replace(service.comingSoon);
  }, [isMissing, service]);

  if (!offer.data?.available) return <ServiceCheck title={service.title} offer={offer} />;
  if (!chosen) return <Catalogue service={service} onChoose={setChosen} />;
  return (
    <BookingForm
      service={service}
      option={chosen}
      form={form}
      change={(changes) => change((now) => ({ ...now, ...changes }))}
      onBooked={forget}
      onBack={() => setChosen(undefined)}
    />
  );
}
