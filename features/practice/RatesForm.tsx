import { type ReactNode, useEffect, useRef, useState } from "react";
import type { ConsultationRates } from "@/domain/doctor";
import { amountIn, wholeNumberIn } from "@/domain/number";
import { call } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Switch } from "@/widgets/kit/Switch";

const DURATIONS = ["15", "20", "30", "45", "60"].map((id) => ({ id, label: `${id} min` }));
const SAVED_FOR = 3000;

const feeText = (fee?: number) => (fee ? String(fee) : "");

interface Props {
  title: string;
  userId: string;
  name: string;
  /** As they are stored; what was never saved is missing. */
  rates: Partial<ConsultationRates>;
  onSaved: (rates: ConsultationRates) => void;
  top: ReactNode;
}

export function RatesForm({ title, userId, name, rates, onSaved, top }: Props) {
  const stored = {
    inPersonFee: feeText(rates.inPersonConsultationFee),
    onlineFee: feeText(rates.videoConsultationFee),
    duration: String(rates.consultationDuration || 30),
    inPerson: rates.acceptsInPersonConsultation ?? true,
    online: rates.acceptsVideoConsultation ?? false,
  };
  const [form, setForm] = useState(stored);
  const [saved, setSaved] = useState(false);
  const { busy, send } = useWork();
  const change = (changes: Partial<typeof form>) => setForm((now) => ({ ...now, ...changes }));
  /** As it is when an answer comes. */
  const latest = useRef(form);
  latest.current = form;

  // biome-ignore lint/correctness/useExhaustiveDependencies: only news from the backend replaces what was typed
  useEffect(() => setForm(stored), [rates]);

  useEffect(() => {
    if (!saved) return;
    const timer = setTimeout(() => setSaved(false), SAVED_FOR);
    return () => clearTimeout(timer);
  }, [saved]);

  const save = () => {
    setSaved(false);
    return send(
      async () => {
        const body: ConsultationRates = {
          inPersonConsultationFee: amountIn(form.inPersonFee) || 0,
          videoConsultationFee: amountIn(form.onlineFee) || 0,
          consultationDuration: wholeNumberIn(form.duration) || 30,
          acceptsInPersonConsultation: form.inPerson,
          acceptsVideoConsultation: form.online,
        };
        await call("PUT /api/doctor/:userId/consultation-rates", { userId, body });
        setSaved(true);
        // What was typed meanwhile stays.
        if (latest.current === form) onSaved(body);
      },
      "Your rates could not be saved. Please try again.",
      "Error saving rates:",
    );
  };

  return (
    <Screen
      title={title}
      footer={
        <>
          {saved ? <Notice tone="good" text="✅ Rates saved successfully!" /> : null}
          <Button title="Save Consultation Rates" onPress={save} busy={busy} />
        </>
      }
    >
      {top}
      <Notice
        icon="💡"
        text="Set your consultation fees. These will be shown to patients when they book an appointment."
      />
      <Way
        title="🏥 In-Person Consultation"
        subtitle="Patients visit your clinic"
        placeholder="500"
        taken={form.inPerson}
        onTake={(inPerson) => change({ inPerson })}
        fee={form.inPersonFee}
        onFee={(inPersonFee) => change({ inPersonFee })}
      />
      <Way
        title="📹 Online Consultation"
        subtitle="Video call with patients"
        placeholder="400"
        taken={form.online}
        onTake={(online) => change({ online })}
        fee={form.onlineFee}
        onFee={(onlineFee) => change({ onlineFee })}
      />
      <Card title="⏱ Session Duration">
        <Chips
          hideLabel
          label="Session Duration"
          options={DURATIONS}
          value={form.duration}
          onChange={(duration) => change({ duration })}
        />
      </Card>
      <Card title="👀 Patient Preview" subtitle={name || "Dr. Your Name"}>
        {form.inPerson && form.inPersonFee ? (
          <Fact label="🏥 In-Person" value={`₹${form.inPersonFee}`} />
        ) : null}
        {form.online && form.onlineFee ? <Fact label="📹 Online" value={`₹${form.onlineFee}`} /> : null}
        <Fact label="⏱ Duration" value={`${form.duration} min`} />
      </Card>
    </Screen>
  );
}

interface WayProps {
  title: string;
  subtitle: string;
  placeholder: string;
  taken: boolean;
  onTake: (taken: boolean) => void;
  fee: string;
  onFee: (fee: string) => void;
}

/** One way of seeing patients, with its fee while it is offered. */
const Way = ({ title, subtitle, placeholder, taken, onTake, fee, onFee }: WayProps) => (
  <Card title={title} subtitle={subtitle} right={<Switch label={title} value={taken} onChange={onTake} />}>
    {taken ? (
      <Field
        label="Fee per session"
        prefix="₹"
        placeholder={placeholder}
        inputMode="decimal"
        maxLength={9}
        value={fee}
        onChange={onFee}
      />
    ) : null}
  </Card>
);
