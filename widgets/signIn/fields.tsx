import type { ComponentProps } from "react";
import { Platform } from "react-native";
import { fontSize } from "@/platform/theme";
import { Field } from "../kit/Field";
import { PhoneField } from "../kit/PhoneField";

type Props = ComponentProps<typeof Field>;

/** Numbers that are read from a message and checked digit by digit. */
const large = { fontSize: fontSize.title, letterSpacing: 1 };

/** The number with which somebody signs in. */
export const OwnPhoneField = (props: Omit<Props, "label">) => (
  <PhoneField
    label="Phone Number"
    prefix="+91"
    blurOnSubmit={false}
    autoComplete="tel-national"
    returnKeyType="go"
    // On a phone the keyboard would cover half of the first page that anybody sees.
    autoFocus={Platform.OS === "web"}
    {...props}
    style={props.value ? large : undefined}
  />
);

/** The one-time code that was sent to it. */
export const CodeField = (props: Omit<Props, "label">) => (
  <Field
    label="Enter OTP"
    blurOnSubmit={false}
    maxLength={6}
    inputMode="numeric"
    autoComplete="one-time-code"
    returnKeyType="go"
    autoFocus
    selectTextOnFocus
    {...props}
    style={props.value ? large : undefined}
  />
);
