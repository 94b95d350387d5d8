/*
 * Takes over the hardware back button while home has focus and asks before signing out. The
 * listener goes when focus is lost, so other screens keep their own way back.
 */
import { useFocusEffect } from "expo-router";
import { useCallback } from "react";
import { BackHandler, Platform } from "react-native";
import { showAlert } from "@/platform/alert";
import { signOut } from "@/services/signOut";

/** On a phone, going back from home means leaving; that is asked first. */
export const useLogoutOnBack = () =>
  useFocusEffect(
    useCallback(() => {
      if (Platform.OS === "web") return;
      const listener = BackHandler.addEventListener("hardwareBackPress", () => {
        showAlert("Logout", "Do you want to logout?", [
          { text: "No", style: "cancel" },
          { text: "Yes", style: "destructive", onPress: signOut },
        ]);
        // True marks the press as handled; without it the app would also go back behind the open
        // question.
        return true;
      });
      return () => listener.remove();
    }, []),
  );
