/*
 * Shows a person's photo or initials and lets them take, choose or remove one. A press opens a
 * sheet; its choices close it and then run `pick` or `remove`, and a picked photo goes on to
 * `upload`. Both requests end in `show`, which updates the local photo and tells the host, so the
 * photo changes after the server has answered and not before. One `busy` serves both requests,
 * putting a spinner in the circle and disabling the ways to open the sheet.
 */
import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { PhotoOwner } from "@/domain/doctor";
import { showAlert } from "@/platform/alert";
import { askForCamera, type Photo, pickPhoto } from "@/platform/photos";
import { ask, call, urlOf } from "@/platform/request";
import { color, radius } from "@/platform/theme";
import { useWork } from "@/services/work";
import { initialsOf } from "./kit/Avatar";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Press } from "./kit/Press";
import { Sheet } from "./kit/Sheet";
import { Spinner } from "./kit/Spinner";
import { Text } from "./kit/Text";

/** Diameters of the avatar and of the badge on it, and the size of the initials. */
const SIZES = {
  small: { avatar: 60, badge: 22, initials: 20 },
  medium: { avatar: 90, badge: 28, initials: 28 },
  large: { avatar: 120, badge: 34, initials: 40 },
};

interface Props {
  userId: string;
  userType: PhotoOwner["user_type"];
  /** An address; none where there is no photo. */
  currentPhotoUrl?: string;
  userName?: string;
  /** Hears the new address, and an empty text after a removal. */
  onPhotoUpdated?: (address: string) => void;
  size?: keyof typeof SIZES;
  /**
   * When false, the press is disabled and the button and badge are left out, so the sheet cannot
   * be opened.
   */
  editable?: boolean;
}

/** A person's photo, or their initials, and the way to change it. */
export function ProfilePhotoUploader({
  userId,
  userType,
  currentPhotoUrl = "",
  userName = "",
  onPhotoUpdated,
  size = "large",
  editable = true,
}: Props) {
  // A local copy, so a new photo shows even if the host does not feed the address back.
  const [photo, setPhoto] = useState(currentPhotoUrl);
  const [choosing, setChoosing] = useState(false);
  const { busy, send } = useWork();
  // Follows the host when it passes another address, such as one that loads late. The default of
  // an empty text makes a missing address clear the photo.
  useEffect(() => setPhoto(currentPhotoUrl), [currentPhotoUrl]);

  // `large` gives a circle of 120 and a badge of 34, whose camera sign then has a font size of 34
  // / 2 = 17 on a line of 34 * 0.7 = 23.8.
  const { avatar, badge, initials } = SIZES[size];
  const owner = { user_id: userId, user_type: userType };
  const show = (address: string) => {
    setPhoto(address);
    onPhotoUpdated?.(address);
  };

  const upload = ({ uri }: Photo) =>
    send(
      async () => {
        const body = { ...owner, photo_data: uri };
        const { photo_url } = await ask("POST /api/profile/upload-photo", { body });
        // Falls back to the picked photo's own `uri` where the reply has no `photo_url` or an
        // empty one; the host then hears that address.
        show(photo_url || uri);
        showAlert("Success", "Profile photo updated successfully!");
      },
      () => "Failed to upload photo. Please try again.",
      "Error uploading photo:",
    );

  const pick = async (camera: boolean) => {
    // Comes first, so the sheet does not stay open behind a permission question, the camera or the
    // gallery.
    setChoosing(false);
    // For the gallery the left side is false and no permission is asked for here. A refused camera
    // ends with the alert, and no photo is picked.
    if (camera && !(await askForCamera()))
      return showAlert("Permission Required", "Camera permission is required to take photos");
    try {
      const picked = await pickPhoto({ camera, edit: "square" });
      // Nothing picked is no error: it ends quietly.
      if (picked) await upload(picked);
    } catch (error) {
      console.error(camera ? "Error taking photo:" : "Error picking photo:", error);
      showAlert("Error", `Failed to ${camera ? "take" : "select"} photo. Please try again.`);
    }
  };

  const remove = () => {
    setChoosing(false);
    send(
      async () => {
        await call("POST /api/profile/remove-photo", { body: owner });
        // The empty text brings back the initials and takes "Remove Photo" out of the sheet. It
        // stands after the request, so one that throws leaves the photo as it was.
        show("");
        showAlert("Success", "Profile photo removed");
      },
      () => "Failed to remove photo. Please try again.",
      "Error removing photo:",
    );
  };

  const label = photo ? "Change Photo" : "Add Photo";
  return (
    <View style={styles.uploader}>
      <Press
        // The button below it does the same, and says so.
        aria-hidden={editable}
        tabIndex={-1}
        label={editable ? undefined : userName}
        disabled={!editable || busy}
        onPress={() => setChoosing(true)}
        style={[styles.avatar, { width: avatar, height: avatar }]}
      >
        {photo && !busy ? (
          <Image source={{ uri: urlOf(photo) }} accessibilityIgnoresInvertColors style={styles.photo} />
        ) : (
          <View style={[styles.photo, styles.disc, busy && styles.dark]}>
            {busy ? (
              <Spinner large tone="onColor" />
            ) : (
              <Text
                tone="onColor"
                allowFontScaling={false}
                style={{ fontSize: initials, lineHeight: initials * 1.3, fontWeight: "700" }}
              >
                {initialsOf(userName, 2)}
              </Text>
            )}
          </View>
        )}
        {editable && !busy ? (
          <View aria-hidden style={[styles.badge, { width: badge, height: badge }]}>
            <Text allowFontScaling={false} style={{ fontSize: badge / 2, lineHeight: badge * 0.7 }}>
              📷
            </Text>
          </View>
        ) : null}
      </Press>
      {editable ? (
        <Button kind="plain" title={label} onPress={() => setChoosing(true)} disabled={busy} />
      ) : null}
      {choosing ? (
        <Sheet title="Profile Photo" onClose={() => setChoosing(false)}>
          <Card
            icon="📷"
            title="Take Photo"
            subtitle="Use your camera to take a new photo"
            onPress={() => pick(true)}
          />
          <Card
            icon="🖼️"
            title="Choose from Gallery"
            subtitle="Select an existing photo"
            onPress={() => pick(false)}
          />
          {photo ? (
            <Card
              icon="🗑️"
              title="Remove Photo"
              tone="emergency"
              subtitle="Delete your profile photo"
              onPress={remove}
            />
          ) : null}
          <Button kind="plain" title="Cancel" onPress={() => setChoosing(false)} />
        </Sheet>
      ) : null}
    </View>
  );
}

/**
 * `photo` fills the circle, whose width and height come from `SIZES`. `dark` must follow `disc` in
 * the style list, as the later background colour wins.
 */
const styles = StyleSheet.create({
  uploader: { alignItems: "center" },
  avatar: { opacity: 1 },
  photo: { width: "100%", height: "100%", borderRadius: radius.round },
  disc: { alignItems: "center", justifyContent: "center", backgroundColor: color.action },
  dark: { backgroundColor: color.ink },
  badge: {
    position: "absolute",
    right: 0,
    bottom: 0,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: color.card,
    backgroundColor: color.actionTint,
  },
});
