import { router } from "expo-router";
import { useEffect, useState } from "react";
import { useServiceCheck } from "@/services/serviceAvailability";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { BookingForm } from "./BookingForm";
import { Catalogue } from "./Catalogue";
import { type AtHomeService, type AtHomeServiceOption, EMPTY_FORM } from "./service";

/** Books one kind of care: first what is wanted, then for whom, where and when. */
export function AtHomeServiceScreen({ service }: { service: AtHomeService }) {
  const offer = useServiceCheck(service.needs);
  const isMissing = offer?.available === false;
  const [chosen, setChosen] = useState<AtHomeServiceOption>();
  const [form, setForm] = useState(EMPTY_FORM);

  useEffect(() => {
    if (isMissing) router.replace(service.comingSoon);
  }, [isMissing, service]);

  if (!offer?.available)
    return (
      <Screen title={service.title}>
        <Loading text="Checking service availability..." />
      </Screen>
    );
  if (!chosen) return <Catalogue service={service} onChoose={setChosen} />;
  return (
    <BookingForm
      service={service}
      option={chosen}
      form={form}
      change={(changes) => setForm((now) => ({ ...now, ...changes }))}
      onBack={() => setChosen(undefined)}
    />
  );
}
