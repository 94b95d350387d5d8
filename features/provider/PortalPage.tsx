/*
 * Puts a common frame around a dashboard: head, KYC badge, figures, tabs and the KYC sheet.
 * PortalLoaded comes first, showing loading or failure until there are data, and then passes them
 * to its children. In PortalPage the KYC status of the record picks the badge and decides on the
 * invitation card. The open tab belongs to the caller; only the visibility of the sheet is kept
 * here, and a successful submission calls portal.refresh.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { KycStatus } from "@/domain/provider";
import { capital } from "@/domain/text";
import { useWindow } from "@/platform/room";
import { space } from "@/platform/theme";
import type { Load } from "@/services/load";
import { useProviderStore } from "@/stores/provider";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Refresh, Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { Band } from "./Band";
import { KYCUploadModal } from "./KYCUploadModal";
import type { ProviderKind } from "./kinds";
import { FAILED, type Portal } from "./usePortal";

/**
 * The satisfies clause makes a missing KycStatus a type error while the literal texts and tones
 * are kept. A status that is not in the table at run time gets a plain badge with its own name in
 * PortalPage.
 */
const KYC_STATUS_BADGES = {
  pending: { text: "KYC Pending", tone: "care" },
  under_review: { text: "Under Review", tone: "action" },
  approved: { text: "Verified", tone: "good" },
  rejected: { text: "Rejected", tone: "emergency" },
} as const satisfies Record<KycStatus, object>;

interface HeadProps {
  kind: ProviderKind;
  name: string;
  subtitle?: string;
  refresh: Pick<Load, "refreshing" | "reload">;
  /** Stands among the content. */
  card?: boolean;
  children?: ReactNode;
}

/** Who works here, and the way out: nothing lies beneath a dashboard. */
const Head = ({ kind, name, subtitle, refresh, card, children }: HeadProps) => (
  <Band gradient={kind.gradient} card={card}>
    <View style={styles.line}>
      <View style={styles.words}>
        <Text kind="title" tone="onColor" aria-level={1} numberOfLines={2}>
          {`${kind.icon} ${name}`}
        </Text>
        {subtitle ? <Text tone="onColor">{subtitle}</Text> : null}
      </View>
      <Refresh load={refresh} tone="onColor" />
      <Button small kind="outline" title="Logout" onPress={() => useProviderStore.getState().signOut()} />
    </View>
    {children}
  </Band>
);

/** A dashboard before its data have come, and where they cannot be had. */
export function PortalLoaded<T>({
  kind,
  name,
  portal,
  children,
}: {
  kind: ProviderKind;
  name: string;
  portal: Load<T>;
  children: (data: NonNullable<T>) => ReactNode;
}) {
  // Data come before the failed flag: as long as the portal holds some, the dashboard stays, even
  // if a later reload fails. That is also why the child of Loaded below can return null.
  if (portal.data) return children(portal.data);
  // The head appears here only after a failure, so that a reload and the logout are within reach;
  // while loading there is none.
  return (
    <Screen header={portal.failed ? <Head kind={kind} name={name} refresh={portal} /> : undefined}>
      <Loaded load={portal} loading="Loading dashboard..." failed={FAILED}>
        {() => null}
      </Loaded>
    </Screen>
  );
}

interface Props<Tab extends string> extends Omit<HeadProps, "refresh" | "card"> {
  record: { id: string; kyc_status?: KycStatus };
  figures: { label: string; value: string | number }[];
  /** What papers lead to, for who has sent none. */
  invitation: string;
  portal: Portal;
  tabs: readonly Tab[];
  tab: Tab;
  onTab: (tab: Tab) => void;
}

/** The frame of both dashboards. */
export function PortalPage<Tab extends string>({
  record,
  figures,
  invitation,
  portal,
  tabs,
  tab,
  onTab,
  children,
  ...head
}: Props<Tab>) {
  const [showsKyc, setShowsKyc] = useState(false);
  // Dividing by fontScale makes large text count as less room: a height of 800 at scale 1.25 gives
  // 640, which is under 700 and therefore low, while 800 at scale 1 is not.
  const { height, fontScale } = useWindow();
  /** On a low window the head would leave no room to what is below it, and scrolls with it. */
  const low = height / fontScale < 700;
  // A record without a status counts as pending. The default stands in for undefined only, not for
  // null.
  const { kyc_status: status = "pending" } = record;
  // Two statuses have no line: approved shows no card at all, and rejected takes the request to
  // resubmit from the fallback below.
  const lines: Partial<Record<KycStatus, string>> = {
    pending: invitation,
    under_review: "Your documents are being reviewed",
  };
  // The rest object holds kind, name and subtitle. Since children is taken out in the parameter
  // list, the content of the tab does not slip into the head, whose own children are the badge and
  // the figures.
  const top = (
    <Head {...head} refresh={portal} card={low}>
      <Badge {...(KYC_STATUS_BADGES[status] ?? { text: capital(status) })} />
      <Figures onColor figures={figures} />
    </Head>
  );
  const bar = (
    <View style={styles.bar}>
      {status === "approved" ? null : (
        <Card
          icon="📋"
          title="Complete KYC Verification"
          subtitle={lines[status] ?? "Please resubmit your documents"}
          right={status === "pending" ? undefined : null}
          onPress={() => setShowsKyc(true)}
        />
      )}
      <Tabs
        label="Parts of the dashboard"
        options={tabs.map((id) => ({ id, label: capital(id), fill: head.kind.gradient[0] }))}
        value={tab}
        onChange={onTab}
      />
    </View>
  );
  // Spreading null adds nothing, so on a low window Screen gets no header, bar or part, and the
  // same two elements open the content instead. Both places depend on low, so neither element is
  // drawn twice.
  return (
    <Screen {...(low ? null : { header: top, bar, part: tab })} refresh={portal}>
      {low && top}
      {low && bar}
      {children}
      <KYCUploadModal
        visible={showsKyc}
        onClose={() => setShowsKyc(false)}
        providerId={record.id}
        providerType={head.kind.kyc}
        onSuccess={portal.refresh}
        owner={portal.owner}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  words: { flex: 1, minWidth: 100 },
  bar: { gap: space.s },
});
