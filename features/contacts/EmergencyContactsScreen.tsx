/*
 * Lets the user add, edit and delete emergency contacts on the screen and then store them in one
 * go. What is typed lives in form; keepForm checks it and moves it through withForm into the list
 * held by useContacts, and saveAll hands that list to save. Until then changes exist on this
 * screen alone, which the unsaved hint shows. The contact being edited is tracked by object
 * identity, so form and edited must be set together, as edit does.
 */
import { useState } from "react";
import type { EmergencyContact } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { withReason } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Failed, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import { ContactCard } from "./ContactCard";
import { ContactFields } from "./ContactFields";
import {
  contactFaults,
  contactFormOf,
  emptyForm,
  isBegun,
  MOST_CONTACTS,
  refusalOf,
  withForm,
} from "./contact";
import { useContacts } from "./useContacts";

/** The people who are told about an emergency. */
export function EmergencyContactsScreen() {
  const loaded = useContacts();
  const { contacts, setContacts, stored, save } = loaded;
  const [form, setForm] = useState(emptyForm);
  // Must be the very object from contacts, not a copy: withForm looks it up by identity and would
  // append the form as a new contact if it were not found.
  const [edited, setEdited] = useState<EmergencyContact>();
  const { busy, send, isShown } = useWork();
  const check = useCheck(contactFaults(form));
  // Compared by content, because useContacts builds a new array while nothing has been changed,
  // and comparing references would then report unsaved changes at once.
  const unsaved = JSON.stringify(contacts) !== JSON.stringify(stored);

  // Called without a contact it ends editing and empties the form, so the next keepForm adds
  // instead of replacing.
  const edit = (contact?: EmergencyContact) => {
    setEdited(contact);
    setForm(contact ? contactFormOf(contact) : emptyForm);
  };

  /** Puts the typed contact into the list and gives the new list; nothing if a field is wrong, which is then said. */
  const keepForm = () => {
    // The limit holds for additions alone. With 5 contacts a sixth is refused, but an edit passes,
    // since it replaces an entry and leaves the length at 5.
    if (!edited && contacts.length >= MOST_CONTACTS) {
      showAlert("Error", `You can keep up to ${MOST_CONTACTS} contacts. Please delete one first.`);
      return undefined;
    }
    // refusalOf gives one sentence when a field is blank and undefined when all are filled, as
    // with a phone of 9 digits, where the fault of the field itself remains.
    if (!check.passes("Error", refusalOf(form))) return undefined;
    const next = withForm(contacts, form, edited);
    setContacts(next);
    edit();
    // Returned because contacts still holds the old list until the next render, and saveAll needs
    // the new one right away.
    return next;
  };

  const askToDelete = (contact: EmergencyContact) =>
    showAlert("Delete Contact", "Are you sure you want to remove this contact?", [
      { text: "Cancel", style: "cancel" },
      {
        text: "Delete",
        style: "destructive",
        onPress: () => {
          setContacts(contacts.filter((other) => other !== contact));
          // Without this the form would still hold the deleted contact, and saveAll would put it
          // back at the end of the list.
          if (contact === edited) edit();
        },
      },
    ]);

  const saveAll = () => {
    // Who fills in a contact and saves at once means that one too.
    const list = isBegun(form) ? keepForm() : contacts;
    // keepForm has refused the form and said why, so nothing is sent and the typed text stays.
    if (!list) return;
    send(
      async () => {
        await save(list);
        // Reached once save has resolved; a rejection skips it and goes to the error text given to
        // send.
        showAlert("Success", "Emergency contacts saved successfully!", [
          { text: "OK", onPress: () => isShown() && goBack() },
        ]);
      },
      (error) => withReason("Failed to save contacts", error),
      "Error saving contacts:",
    );
  };

  return (
    <Screen
      title="Emergency Contacts"
      subtitle={`Add up to ${MOST_CONTACTS} contacts to notify in emergencies`}
      right={<HomeButton />}
      footer={
        contacts.length ? (
          <>
            {unsaved ? (
              <Text kind="small" tone="care" center>
                Not saved yet
              </Text>
            ) : null}
            <Button title="Save All Contacts" onPress={saveAll} busy={busy} />
          </>
        ) : undefined
      }
    >
      {loaded.loading ? (
        <Loading />
      ) : (
        <>
          <ContactFields
            form={form}
            check={check}
            onChange={(part) => setForm((now) => ({ ...now, ...part }))}
            onKeep={keepForm}
            onCancel={edited && (() => edit())}
          />
          <Section
            title={loaded.failed ? "Your Contacts" : `Your Contacts (${contacts.length}/${MOST_CONTACTS})`}
          >
            <Failed
              load={loaded}
              text="Your saved contacts could not be loaded. They are safe: new ones are added to them."
            />
            {contacts.map((contact, i) => (
              <ContactCard
                key={i}
                contact={contact}
                onEdit={() => edit(contact)}
                onDelete={() => askToDelete(contact)}
              />
            ))}
            {!loaded.failed && !contacts.length ? (
              <Empty
                icon="👥"
                title="No emergency contacts added yet"
                text={
                  stored.length ? "Your saved contacts stay until you add a new one and save." : undefined
                }
              />
            ) : null}
          </Section>
          <Notice
            icon="ℹ️"
            text="These contacts will be automatically notified via SMS when you create an emergency case"
          />
        </>
      )}
    </Screen>
  );
}
