/*
 * The form for one visit: recorder, doctor's name, date and notes, with Save and Cancel below. It
 * stores nothing itself; each field reports its own part of the entry through onChange, and the
 * owner merges it and hands the new entry back. The recorder comes from the owner as well, so both
 * outlive the sheet.
 */
import { useEffect } from "react";
import { Button } from "@/widgets/kit/Button";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Sheet } from "@/widgets/kit/Sheet";
import { AudioRecorder, lengthText } from "./AudioRecorder";
import type { Recorder, Recording } from "./useTalkRecorder";

/** What the person has given so far. */
export interface Entry {
  /**
   * Absent until a recording has ended; one that is still running is known only to the recorder.
   */
  recording?: Recording;
  /**
   * May stay empty; the consultation screen then sends "Not specified".
   */
  doctor: string;
  /** YYYY-MM-DD */
  date: string;
  notes: string;
}

interface Props {
  entry: Entry;
  /**
   * Takes only what has changed, so that a field can't overwrite the others with older values.
   */
  onChange: (changes: Partial<Entry>) => void;
  recorder: Recorder;
  saving: boolean;
  onSave: () => void;
  /**
   * Called by Cancel as well as by the sheet itself, so both ways out treat a running recording
   * alike.
   */
  onClose: () => void;
}

/** Keeps a visit to a doctor: as a recording, as notes, or as both. */
export function RecordingSheet({ entry, onChange, recorder, saving, onSave, onClose }: Props) {
  // The effect below marks the promise as void, because React takes whatever an effect returns for
  // its cleanup function.
  const { recording, doctor, date, notes } = entry;
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the sheet opens
  useEffect(() => void recorder.ask(), []);
  // Save is disabled while saving, but Cancel is not. The notice gives the length of the finished
  // recording, so 75 seconds read as "1:15".
  return (
    <Sheet
      firm
      title="Record Consultation"
      onClose={onClose}
      footer={
        <>
          <Button title={saving ? "Saving..." : "Save"} onPress={onSave} disabled={saving} />
          <Button kind="plain" title="Cancel" onPress={onClose} />
        </>
      }
    >
      <AudioRecorder recorder={recorder} />
      {recording ? (
        <Notice tone="good" text={`✅ Audio recorded (${lengthText(recording.seconds)})`} />
      ) : null}
      <Field
        label="Doctor's Name"
        placeholder="Enter doctor's name"
        maxLength={200}
        value={doctor}
        onChange={(doctor) => onChange({ doctor })}
      />
      <DateField label="Consultation Date" value={date} onChange={(date) => onChange({ date })} />
      <Field
        multiline
        numberOfLines={4}
        label="Additional Notes (Optional)"
        maxLength={50_000}
        placeholder="Add any additional notes about your consultation..."
        value={notes}
        onChange={(notes) => onChange({ notes })}
      />
      <Notice
        icon="🤖"
        text="Your recording will be transcribed and summarized by AI to create an easy-to-read consultation record."
      />
    </Sheet>
  );
}
