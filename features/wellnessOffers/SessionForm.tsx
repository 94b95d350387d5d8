import { type ComponentProps, useState } from "react";
import { dayText, timeText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { modesOf } from "@/domain/provider";
import type { ConsultantProfile, WellnessBooking } from "@/domain/wellness";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { DayStrip } from "@/widgets/kit/DayStrip";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Slots } from "@/widgets/kit/Slots";
import { Empty } from "@/widgets/kit/States";
import { Tiles } from "@/widgets/kit/Tiles";
import { TotalBar } from "@/widgets/kit/TotalBar";
import { useCheck } from "@/widgets/kit/useCheck";
import { NotAlone } from "@/widgets/sos/NotAlone";
import { BookedAlready } from "./BookedAlready";
import { ConsultantProfileCard } from "./ConsultantProfileCard";
import { OfferBooked } from "./OfferBooked";

interface Props {
  consultant: ConsultantProfile;
  free: { date: string; times: string[] }[];
  own: WellnessBooking[];
  /** Somebody else may have the time by now, or the fee has changed. */
  onRefused: () => void;
}

/** What kind of session, a day and a time: then it is booked. */
export function SessionForm({ consultant, free, own, onRefused }: Props) {
  const [wanted, setWanted] = useState<{ mode?: string; date?: string; time?: string }>({});
  const [booked, setBooked] = useState<ComponentProps<typeof OfferBooked>>();
  const { busy, send, keyFor } = useWork();
  const change = (changes: typeof wanted) => setWanted((now) => ({ ...now, ...changes }));

  const modes = modesOf(consultant);
  const mode = modes.find(({ id }) => id === wanted.mode) ?? modes[0];
  const day = free.find(({ date }) => date === wanted.date) ?? free[0];
  const time = day?.times.find((time) => time === wanted.time);
  const check = useCheck({ time: !time && "Please choose a time" });
  const { id: consultantId, full_name, session_duration } = consultant;

  if (!mode || !day)
    return (
      <Screen title="Book a Session">
        <ConsultantProfileCard consultant={consultant} />
        <BookedAlready own={own} />
        <Empty icon="📅" title="No time is free in the next two weeks" text="Please look again later." />
        <NotAlone />
      </Screen>
    );

  const { price: amount } = mode;
  const session = `${mode.icon} ${mode.label} • ${session_duration} minutes`;
  const when = time && `${dayText(day.date)}, ${timeText(time)}`;
  const book = async () => {
    if (!check.passes() || !time) return;
    const body = { consultation_mode: mode.id, scheduled_date: day.date, scheduled_time: time, amount };
    const sent = await send(async () => {
      await ask("POST /api/wellness/consultants/:consultantId/book", {
        consultantId,
        body,
        key: keyFor({ consultantId, body }),
      });
      setBooked({
        title: "Session Booked!",
        text: `${full_name} expects you.`,
        facts: [
          ["Session", session],
          ["Time", when],
          ["Price", rupees(amount)],
        ],
      });
    }, "The session could not be booked. Please try again.");
    if (!sent) onRefused();
  };

  return (
    <Screen
      title="Book a Session"
      footer={
        <>
          <BookedAlready own={own} />
          <TotalBar
            parts={[session, ...(when ? [when] : [])]}
            total={rupees(amount)}
            action={{ title: "Book", onPress: book, busy }}
          />
        </>
      }
    >
      <ConsultantProfileCard consultant={consultant} />
      <Tiles
        label="How do you want to talk?"
        columns={3}
        options={modes.map(({ price, ...one }) => ({ ...one, subtitle: rupees(price) }))}
        value={mode.id}
        onChange={(mode) => change({ mode })}
      />
      <DayStrip
        label="Day"
        options={free.map(({ date }) => date)}
        value={day.date}
        onChange={(date) => change({ date })}
      />
      <Slots
        {...check.at("time")}
        required
        label="Time"
        options={day.times.map((id) => ({ id, label: timeText(id) }))}
        value={time}
        onChange={(time) => change({ time })}
      />
      <Notice
        icon="📞"
        text={`${full_name} gets your name and phone number, to reach you. You pay them directly: this app takes no payments.`}
      />
      {/* For who lies awake now, a session is hours away. */}
      <NotAlone />
      {booked ? <OfferBooked {...booked} /> : null}
    </Screen>
  );
}
