/*
 * Loads the record behind a provider's dashboard and writes it back to the provider store. The
 * store is read first; its user id then goes into the request, the key of the answer and its
 * owner, so that the answers can be forgotten when that provider goes.
 */
import { router } from "expo-router";
import { useEffect, useRef } from "react";
import type { AnswerOf } from "@/domain/api";
import type { RetreatCenter, WellnessConsultant } from "@/domain/provider";
import { showAlert } from "@/platform/alert";
import { call, isSignedOut } from "@/platform/request";
import { forgetAnswersOf, keyOf, logged, useLoad } from "@/services/load";
import { useProviderStore } from "@/stores/provider";

type PortalRead =
  | "GET /api/wellness/portal/consultant/:providerUserId"
  | "GET /api/wellness/portal/retreat-center/:providerUserId";

/** Whose answers those of the portal are: the same person's as a patient stay apart. */
const ownerOf = (userId: string | undefined) => `provider ${userId}`;

// Runs at each change of the store. An update that keeps the `user_id` leaves the answers alone;
// signing out or a change of provider drops those of the former one.
useProviderStore.subscribe(({ provider }, { provider: former }) => {
  if (former && former.user_id !== provider?.user_id) forgetAnswersOf(ownerOf(former.user_id));
});

export const FAILED = "Failed to load dashboard data";

/** All that a provider's dashboard shows. Whoever is not signed in at the portal is led to its entry. */
export function usePortal<Name extends PortalRead>(
  name: Name,
  recordOf: (answer: AnswerOf<Name>) => RetreatCenter | WellnessConsultant,
) {
  const { provider, load, update, forget } = useProviderStore();
  const providerUserId = provider?.user_id;
  const owner = ownerOf(providerUserId);
  // Tells the loader whether the person asked for this load. Other loads fail without the general
  // alert. It is a ref because the loader reads it while running and no drawing depends on it.
  const asked = useRef(false);

  useEffect(() => {
    load("Error loading provider:");
  }, [load]);
  useEffect(() => {
    // Strictly null: a provider that is still undefined does not lead away.
    if (provider === null) router.replace("/provider");
  }, [provider]);

  const portal = useLoad(
    keyOf(name, { providerUserId }),
    async () => {
      try {
        const given = { providerUserId: providerUserId! };
        const answer = (await logged(
          "fetching portal data",
          call<PortalRead>(name, given),
        )) as AnswerOf<Name>;
        await update(recordOf(answer));
        return answer;
      } catch (error) {
        // Another provider may have signed in while the request ran. The store is therefore read
        // afresh, as `provider` here is the one from when the load was set up, and only the same
        // user is signed out.
        if (isSignedOut(error) && useProviderStore.getState().provider?.user_id === providerUserId) {
          showAlert("Please sign in again", "You have been signed out on this device.");
          await forget();
        } else if (asked.current) showAlert("Error", FAILED);
        throw error;
      }
    },
    { owner },
  );

  return {
    ...portal,
    owner,
    providerUserId: providerUserId!,
    /** Asked for by the person, who is told when it fails. */
    async reload() {
      asked.current = true;
      await portal.reload();
      asked.current = false;
    },
  };
}

export type Portal = Pick<
  ReturnType<typeof usePortal>,
  "reload" | "refresh" | "refreshing" | "owner" | "providerUserId"
>;
