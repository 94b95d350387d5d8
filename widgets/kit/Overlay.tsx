import { Modal, type ModalProps, Platform } from "react-native";
import { useBackButton } from "@/platform/backButton";

/** What lies over a page. The back button closes it; in a browser it would leave the page below by itself. */
export function Overlay(props: ModalProps) {
  const { visible, onRequestClose } = props;
  useBackButton(Platform.OS === "web" && visible ? () => onRequestClose?.(undefined as never) : undefined);
  return <Modal {...props} />;
}
