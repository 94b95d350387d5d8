import { type EmergencyCase, type HospitalSupportCase, placeText } from "@/domain/emergency";
import { config } from "@/platform/config";
import { wordsFor } from "./words";

/** For family: where the emergency is and how far help has come. Empty without a place. */
export const getShareMessage = (record: EmergencyCase) => {
  const { _id, id, status } = record;
  const { title, text, place } = wordsFor(record).share;
  return placeText(record)
    ? [
        title,
        "",
        text,
        "",
        place,
        placeText(record),
        "",
        `Case ID: ${_id || id}`,
        `Status: ${status}`,
        "",
        "Please stay in touch!",
      ].join("\n")
    : "";
};

export interface Access {
  code: string;
  name: string;
  link?: string;
}

/** For a family member who was given access to the support case at the hospital. */
export const accessMessage = (
  { code, name, link }: Access,
  patient: string | undefined,
  { hospital_name }: Partial<HospitalSupportCase> = {},
) =>
  [
    "🏥 *Yorva Zidezu Hospital Support*",
    "",
    `Hi ${name},`,
    "",
    `${patient || "your family member"} is currently at *${hospital_name || "the hospital"}* and has shared their hospital support case with you.`,
    "",
    "📋 *Your Access Details:*",
    `• Access Code: *${code}*`,
    link ? `• Direct Link: ${link}` : "",
    "",
    "✅ *What you can do:*",
    "• Track real-time updates on admission, treatment & discharge",
    "• Chat directly with the Yorva Zidezu support agent",
    "• View all medical documents and timeline",
    "",
    `📱 Open Yorva Zidezu app → Enter code *${code}*`,
    "",
    "Stay informed. Stay connected. 💙",
    "_Yorva Zidezu - With you, every step of the way_",
  ].join("\n");

export const quickMessage = ({ hospital_name }: Partial<HospitalSupportCase> = {}) =>
  [
    "🏥 *Yorva Zidezu Hospital Support*",
    "",
    `I'm currently at ${hospital_name || "the hospital"}.`,
    "",
    "Please ask them for the access code to track my care progress and chat with my Yorva Zidezu support agent.",
    "",
    `📱 Download Yorva Zidezu: ${config.downloadUrl}`,
  ].join("\n");
