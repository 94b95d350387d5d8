import { StyleSheet } from "react-native";
import { dial } from "@/platform/links";
import { color } from "@/platform/theme";
import { Fact } from "@/widgets/kit/Fact";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

/** A number that is called when tapped. */
export const PhoneFact = ({ name = "Phone", phone }: { name?: string; phone?: string }) =>
  phone ? (
    <Fact label={name}>
      <Press role="link" label={`Call ${phone}`} onPress={() => dial(phone)}>
        <Text tone="action">
          📞{" "}
          <Text tone="action" style={styles.link}>
            {phone}
          </Text>
        </Text>
      </Press>
    </Fact>
  ) : null;

const styles = StyleSheet.create({
  link: { textDecorationLine: "underline", textDecorationColor: color.action },
});
