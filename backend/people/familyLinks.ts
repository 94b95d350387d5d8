import type { FamilyLinkRequest, IncomingLink, OutgoingLink } from "@/domain/family";
import { notFound, Refusal } from "../http/requests";
import type { Records } from "../store/records";
import type { Inbox } from "./inbox";
import type { People, User } from "./people";

interface Link {
  /** Who was asked, and decides. The row's owner is who asks. */
  asked: string;
  patientId: string;
  relationship: FamilyLinkRequest["relationship"];
  approved: boolean;
}

/** Who may follow whose health journeys: asked for by Patient ID, granted by the person it belongs to. */
export function createLinks(records: Records, people: People, inbox: Inbox) {
  const table = records.table<Link>("family_links", { people: ["asked"] }).foundBy("asked");
  const userNameOf = (userId: string) => people.user(userId)?.name;
  const tell = (to: string, title: string, message: string, from: User, screen: string) => {
    inbox.tell(to, { title, message, notification_type: "info", data: { screen } }, { about: from._id });
  };

  /** Only for the person who was asked. */
  const request = (userId: string, id: string) => {
    const row = table.get(id);
    if (row?.data.asked !== userId) throw notFound("This request");
    return row;
  };

  const askedOf = (userId: string, approved: boolean): IncomingLink[] =>
    table
      .find("asked", userId)
      .flatMap(({ id, owner, data }) =>
        data.approved === approved
          ? { link_id: id, relationship: data.relationship, requester_name: userNameOf(owner) }
          : [],
      );

  return {
    ask(user: User, typedId: string, relationship: Link["relationship"]) {
      const patientId = typedId
        .trim()
        .toUpperCase()
        // Many leave out the dashes.
        .replace(/^YRV[\s-]*P[\s-]*/, "YRV-P-");
      const asked = people.byPatientId(patientId);
      if (!asked) throw new Refusal(404, "Nobody has this Patient ID. Please check it and try again.");
      if (asked._id === user._id) throw new Refusal(400, "You cannot link to your own account");
      const key = `${user._id} ${asked._id}`;
      const known = table.byKey(key);
      if (known?.data.approved) throw new Refusal(409, "Your accounts are linked already.");
      if (known) throw new Refusal(409, "You have asked this person already. They have not answered yet.");

      records.together(() => {
        table.add(user._id, { asked: asked._id, patientId, relationship, approved: false }, { key });
        const message = `${user.name || "Somebody"} wants to connect with you. You decide whether they may.`;
        tell(asked._id, "Family link request", message, user, "/main/family-connections");
      });
    },

    /** What others ask of this person and has no answer yet. */
    incoming: (userId: string) => askedOf(userId, false),
    /** Whom this person lets follow their health journeys. */
    followers: (userId: string) => askedOf(userId, true),
    /** What this person has asked of others and has no answer yet. */
    outgoing: (userId: string): OutgoingLink[] =>
      table
        .of(userId)
        .flatMap(({ id, data }) =>
          data.approved
            ? []
            : { link_id: id, relationship: data.relationship, target_name: userNameOf(data.asked) },
        ),

    /** Who lets this person follow their health journeys. */
    followedBy: (userId: string) => table.of(userId).flatMap(({ data }) => (data.approved ? data.asked : [])),

    approve(user: User, id: string) {
      const { owner, data } = request(user._id, id);
      if (data.approved) return;
      records.together(() => {
        table.put(id, { ...data, approved: true });
        const message = `${user.name || "Your family member"} has approved your link request.`;
        tell(owner, "Family link approved", message, user, "/main/mom-baby");
      });
    },
    /** Takes back an approval too. */
    reject: (user: User, id: string) => table.remove(request(user._id, id).id),
  };
}

export type Links = ReturnType<typeof createLinks>;
