import { useState } from "react";
import { Image, StyleSheet } from "react-native";
import { radius } from "@/platform/theme";
import { Press } from "./Press";
import { Viewer } from "./Viewer";
import { ZoomPicture } from "./ZoomPicture";

interface Props {
  uri: string;
  /** "Your prescription" */
  title: string;
}

/** A photographed paper above what was read of it. Tapped, it fills the screen, so that both can be compared. */
export function PaperPicture({ uri, title }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Press label={`${title}, open it large`} onPress={() => setOpen(true)}>
        <Image source={{ uri }} alt={title} resizeMode="contain" style={styles.picture} />
      </Press>
      {isOpen ? (
        <Viewer title={title} onClose={() => setOpen(false)}>
          <ZoomPicture uri={uri} alt={title} />
        </Viewer>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: "100%", height: 200, borderRadius: radius.small } });
