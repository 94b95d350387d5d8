import type { ComponentProps } from "react";
import { typedPhone } from "@/domain/phone";
import { Field } from "./Field";

/** A mobile number of ten digits, however it is typed or pasted. */
export const PhoneField = ({ onChange, ...rest }: ComponentProps<typeof Field>) => (
  <Field
    inputMode="tel"
    autoComplete="off"
    placeholder="10-digit mobile number"
    {...rest}
    onChange={(text) => onChange(typedPhone(text))}
  />
);
