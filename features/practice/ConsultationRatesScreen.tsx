import type { ConsultationRates } from "@/domain/doctor";
import { displayName } from "@/domain/user";
import { ask, RequestError } from "@/platform/request";
import { keyOf, logged, useAnswer, useLoad } from "@/services/load";
import { useAuthStore } from "@/stores/auth";
import { Card } from "@/widgets/kit/Card";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { ProfilePhotoUploader } from "@/widgets/ProfilePhotoUploader";
import { RatesForm } from "./RatesForm";

const RATES = "GET /api/doctor/:userId/consultation-rates";

/** A doctor who has never saved any has none, which is no failure. */
const loadRates = async (userId: string): Promise<Partial<ConsultationRates>> => {
  try {
    return (await ask(RATES, { userId })).rates;
  } catch (error) {
    if (!(error instanceof RequestError && error.kind === "missing")) throw error;
    console.log("No doctor profile found or rates not set yet");
    return {};
  }
};

/** The doctor's side: what consultations cost, how long they take, and the photo that patients see. */
export function ConsultationRatesScreen() {
  const user = useAuthStore((state) => state.user);
  const userId = user?._id;
  const rates = useLoad(keyOf(RATES, { userId }), () => logged("loading rates", loadRates(userId!)));
  const photo = useAnswer("GET /api/profile/photo/doctor/:userId", { userId });
  const name = displayName(user);
  const top = (
    <Card>
      <ProfilePhotoUploader
        userId={userId ?? ""}
        userType="doctor"
        currentPhotoUrl={photo.data?.photo_url}
        userName={name || "Doctor"}
        onPhotoUpdated={(address) => photo.set({ has_photo: !!address, photo_url: address || undefined })}
      />
      <Text kind="small" tone="dim" center>
        Your photo will be shown to patients searching for doctors
      </Text>
    </Card>
  );
  if (rates.data)
    return (
      <RatesForm
        title="Consultation Rates"
        userId={userId!}
        name={name}
        rates={rates.data}
        onSaved={rates.set}
        top={top}
      />
    );
  return (
    <Screen title="Consultation Rates">
      <Loaded load={rates} failed="Your rates could not be loaded.">
        {() => null}
      </Loaded>
    </Screen>
  );
}
