import { Text } from "@/widgets/kit/Text";

export const PatientLoginScreen = () => <Text>Welcome</Text>;
