import { type ReactNode, useState } from "react";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { Button } from "./kit/Button";
import { Sheet } from "./kit/Sheet";
import { type Fault, useCheck } from "./kit/useCheck";

/** What the screen that opens the sheet passes on to it. */
export interface Opened {
  visible: boolean;
  onClose: () => void;
  onAdded: () => void;
}

interface Props<Form> extends Opened {
  title: string;
  /** On the button that sends it. */
  action: string;
  empty: Form;
  faultsIn: (form: Form) => Partial<Record<keyof Form & string, Fault>>;
  /** Said in place of the first fault's own sentence, where one speaks of them all. */
  incomplete?: string;
  /** The key is the same for the same form until it was sent. */
  send: (form: Form, key: string) => Promise<unknown>;
  /** Said when it was added, and when it could not be. */
  added: string;
  trouble: string;
  /** Draws the form; `at` gives each control what it needs. */
  children: (at: <Part extends keyof Form & string>(part: Part) => Control<Form[Part]>) => ReactNode;
}

type Control<T> = ReturnType<ReturnType<typeof useCheck>["at"]> & { value: T; onChange: (value: T) => void };

/** Adds something to a list. What was typed is there again after the sheet was closed. */
export function AddSheet<Form extends object>({
  visible,
  onClose,
  onAdded,
  title,
  action,
  empty,
  faultsIn,
  incomplete,
  send: sendForm,
  added,
  trouble,
  children,
}: Props<Form>) {
  const [form, setForm] = useState(empty);
  const { busy, send, keyFor } = useWork();
  const check = useCheck(faultsIn(form));

  const add = () => {
    if (!check.passes(undefined, incomplete)) return;
    send(async () => {
      await sendForm(form, keyFor(form));
      showAlert("Success", added);
      setForm(empty);
      onClose();
      onAdded();
    }, trouble);
  };

  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={onClose}
      closable={!busy}
      footer={<Button title={action} busy={busy} onPress={add} />}
    >
      {children((part) => ({
        ...check.at(part),
        value: form[part],
        onChange: (value) => setForm((now) => ({ ...now, [part]: value })),
      }))}
    </Sheet>
  );
}
