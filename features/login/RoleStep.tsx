import { View } from "react-native";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";
import { ChoiceCard } from "./ChoiceCard";
import { StepCard } from "./StepCard";
import type { Login } from "./useLogin";

/** A company's administrator is a patient too, and says which of the two they come as. */
export function RoleStep({ login }: { login: Login }) {
  const { company, enter, set, show } = login;
  const name = company?.admin_name;

  const signOut = () => {
    // The code has opened a session already.
    useAuthStore.getState().logout();
    set({ company: undefined });
    show("phone");
  };

  return (
    <StepCard title="Complete Your Profile" subtitle="Just a few details to get started">
      <View>
        <Text kind="heading" center>{`Welcome, ${name || "Admin"}!`}</Text>
        <Text center>{company?.company_name || "Your Company"}</Text>
      </View>
      <Text tone="dim" center>
        Choose how you want to access the app
      </Text>
      <ChoiceCard
        icon="👤"
        title="Individual User"
        subtitle="Access your personal health dashboard, emergency SOS, medical records & family health"
        onPress={() => enter({ by: "patientRole", name })}
      />
      <ChoiceCard
        company
        icon="🏢"
        title="Corporate Dashboard"
        subtitle="Manage employees, health programs, workplace emergencies & company health camps"
        onPress={() => company && enter({ by: "company", company_id: company.company_id, name })}
      />
      <Button kind="plain" title="← Sign out" onPress={signOut} />
    </StepCard>
  );
}
