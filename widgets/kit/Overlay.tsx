import { Modal, type ModalProps, Platform } from "react-native";
import { useBackButton } from "@/platform/backButton";

interface Props extends ModalProps {
  /** What a screen reader calls it. */
  label: string;
}

/** What lies over a page. The back button closes it; in a browser it would leave the page below by itself. */
export function Overlay({ label, ...rest }: Props) {
  const { visible, onRequestClose } = rest;
  useBackButton(Platform.OS === "web" && visible ? () => onRequestClose?.(undefined as never) : undefined);
  return <Modal aria-label={label} {...rest} />;
}
