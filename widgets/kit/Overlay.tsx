import { useIsFocused } from "expo-router";
import { Modal, type ModalProps, Platform } from "react-native";
import { useBackButton } from "@/platform/backButton";

interface Props extends ModalProps {
  /** What a screen reader calls it. */
  label: string;
}

/**
 * What lies over a page, and waits below another that is opened from it. The back button closes it; in a browser it would
 * leave the page below by itself.
 */
export function Overlay({ label, ...rest }: Props) {
  const { visible, onRequestClose } = rest;
  const isInFront = useIsFocused();
  useBackButton(Platform.OS === "web" && visible ? () => onRequestClose?.(undefined as never) : undefined);
  return <Modal aria-label={label} {...rest} visible={visible && isInFront} />;
}
