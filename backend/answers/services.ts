import { PROCEDURES, surgeryDetail } from "@/domain/procedures";
import type { Answer } from "./answer";

const INSURANCE = { icon: "🛡️", label: "Insurance", route: "/main/insurance-support" };
const SURGERY = { icon: "🏥", label: "Operations", route: "/main/elective-surgery" };

/** Where something of the app is done, as its menu calls it. */
const PLACES: readonly [said: RegExp, text: string, way: NonNullable<Answer["ways"]>[number]][] = [
  [
    /\b(add|jod\w*|link|register)\b.*\b(app|account|profile|family|members?|dependents?)\b|\b(two|2|both|whole|same)\b.*\baccount\b|\bfamily members? (kaise )?(add|jod\w*)/i,
    'You add family members in your profile, under "My Dependents". Their papers and medicines are then kept apart from yours.',
    { icon: "👤", label: "My Profile", route: "/main/profile?part=info" },
  ],
  [
    /\b(insurance|bima|mediclaim|cashless|claim|policy)\b/i,
    "Keep the insurance card and a photo ID ready, and tell the hospital's insurance desk before a planned stay, or within a day of an emergency.\n\nUnder Insurance you can upload your policy, and ask what it pays.",
    INSURANCE,
  ],
  [
    /\b(where|how|kaha+n?|kaise|can i|want to)\b.*\b(see|find|open|view|delete|remove|upload|save|add|download|dekh\w*|hata\w*|dal\w*|mileg[ai]|rakh\w*)\b.*\b(reports?|records?|prescriptions?|papers?)\b|\bwhere (is|are) (my|the|our) (\w+ )?(reports?|records?|prescriptions?|papers?)\b|\b(reports?|records?|prescriptions?|papers?)\b.*\b(kaha+n?|kaise) (dekh\w*|mil\w*|dal\w*|hata\w*|delete|upload|save|download)/i,
    "They stand in your records: there you open, add and delete them.",
    { icon: "📁", label: "My Records", route: "/main/health-records" },
  ],
  [
    /\b(app|change|badal\w*|switch)\b.*\b(language|bhasha|hindi)\b|\b(language|bhasha)\b.*\b(change|badal\w*)/i,
    "You choose the language of the app in its settings. I understand Hindi, and answer in English.",
    { icon: "🌐", label: "Language", route: "/main/language-settings" },
  ],
  [
    /\b(delete|close|band|remove)\b.*\baccount\b|\baccount\b.*\b(delete|band|close)\b|\b(export|download)\b.*\bmy data\b|\bdata\b.*\b(safe|private|secure)\b|\bprivacy\b/i,
    "You can download your data, or delete your account with all that is in it, under Manage My Data.",
    { icon: "⚙️", label: "Manage My Data", route: "/main/data-management" },
  ],
  [
    /\bsos\b/i,
    "One tap on SOS, and an ambulance or a paramedic is on the way. You watch it come, and your emergency contacts are told. In danger now? Press it, or call 112.",
    { icon: "📞", label: "Emergency Contacts", route: "/main/emergency-contacts" },
  ],
  [
    /\b(share|send|bhej\w*)\b.*\b(reports?|records?|papers?|prescriptions?)\b/i,
    "Open it in your records, and tap Share.",
    { icon: "📁", label: "My Records", route: "/main/health-records" },
  ],
  [
    /\bpassword\b/i,
    "There is no password. You sign in with your phone number and the code that we send to it.",
    { icon: "👤", label: "My Profile", route: "/main/profile?part=info" },
  ],
  [
    /\b(profile|address|pata|phone number)\b.*\b(change|badal\w*|badl\w*)\b|\b(change|update|edit|correct|badal\w*|badl\w*|wrong|galat)\b.*\b(profile|phone number|address|date of birth|blood group|my name)\b/i,
    "You change that in your profile.",
    { icon: "👤", label: "My Profile", route: "/main/profile?part=info" },
  ],
  [
    /\b(cancel|stop|change)\b.*\b(subscription|plan|membership)\b|\b(subscription|membership)\b|\b(family|premium|monthly|yearly) plan\b/i,
    "Your plan stands under Subscriptions. There you change or cancel it.",
    { icon: "⭐", label: "My Plan", route: "/main/subscriptions" },
  ],
  [
    /\b(tests?|samples?)\b.*\b(at home|ghar)\b|\b(home|ghar)\b.*\b(blood test|tests?|samples?|ja+n?ch)\b/i,
    "Somebody can come home for the sample: book it under Lab Tests at Home.",
    { icon: "🧪", label: "Lab Tests at Home", route: "/main/at-home-care/lab-tests" },
  ],
  [
    /\b(add|change|jod\w*|badal\w*)\b.*\bemergency contacts?\b|\bemergency contacts?\b.*\b(add|change|jod\w*|badal\w*)\b/i,
    "You add and change them under Emergency Contacts. They are told when you send an SOS.",
    { icon: "📞", label: "Emergency Contacts", route: "/main/emergency-contacts" },
  ],
  [
    /\b(ambulance|emergency)\b.*\b(number|nambar|no)\b|\bnumber\b.*\b(ambulance|emergency)\b/i,
    "112, free and from every phone, also without balance. 108 sends an ambulance too. Or press SOS.",
    { icon: "🚑", label: "Ambulance Services", route: "/main/ambulance-services" },
  ],
  [
    /\b(my|mer[aei]|use|redeem|earn|how|kaise)\b.*\b(reward )?points\b|\bpoints\b.*\b(kaise|use|redeem)\b/i,
    "Your points stand under Yorva Rewards. You can pay part of a booking with them.",
    { icon: "🎁", label: "Yorva Rewards", route: "/main/rewards" },
  ],
  [
    /\b(cancel|change|badal\w*)\b.*\b(booking|appointment)s?\b|\brefund\w*\b|\b(booking|appointment)s?\b.*\b(cancel|change|badal\w*|kaha+n?)\b/i,
    "Your bookings stand under My Bookings, with what can be changed.",
    { icon: "📋", label: "My Bookings", route: "/main/my-bookings" },
  ],
  [
    /\b(video|online|phone) ?(call)?\b.*\b(doctor|consult\w*)\b|\b(doctor|consult\w*)\b.*\b(video|online)\b/i,
    "You talk to a doctor by video under Teleconsultation.",
    { icon: "📱", label: "Teleconsultation", route: "/main/at-home-care/teleconsultation" },
  ],
  [
    /\b(nurse|nursing|physio\w*|attendant|care ?taker)\b.*\b(home|ghar)\b|\bbook\b.*\b(nurse|physio\w*|attendant|care ?taker)\b|\b(home|ghar)\b.*\b(nurse|nursing|physio\w*|attendant|care ?taker)\b/i,
    "Nurses and physiotherapists who come home can be booked under At-Home Care.",
    { icon: "🏠", label: "At-Home Care", route: "/main/at-home-care" },
  ],
  [
    /\b(doctor|consultation)\b.*\b(fees?|charges?|cost|kitn[ae] (paisa|paise|lagega))\b|\b(fees?|charges?)\b.*\bdoctor\b/i,
    "Each doctor's fee stands beside their name in the list.",
    { icon: "👨‍⚕️", label: "Find a Doctor", route: "/main/find-doctors" },
  ],
  [
    /\bambulance\b.*\b(cost|price|charges?|paisa|paise|free|pay|kitn\w*|kharcha|fees?)\b|\b(cost|price|charges?|how much)\b.*\bambulance\b/i,
    "In an emergency do not ask for the price: call 112 or press SOS. The ambulances of 108 and 112 are free. Private ones charge by the kilometre.",
    { icon: "🚑", label: "Ambulance Services", route: "/main/ambulance-services" },
  ],
];

const isPrice =
  /\b(how much (is|for) (an?|the)|costs?|price|charges?|fees?|kitn[aei] (ka|paisa|paise|kharcha|lag\w*)|kharcha?|expensive|mehnga)\b/i;
const isTreated =
  /\b(operation|surgery|implant|transplant|replacement|delivery|dialysis|icu|chemo\w*|treatment|ila+j|root canal|laser|ivf|angioplasty|bypass)\b/i;

const WHO_PAYS =
  "Ask two hospitals for the full price in writing, with room, tests and medicines.\n\nGovernment hospitals treat free, or for a few rupees. An Ayushman card pays for a stay in hospital: call 14555, free.";

/** What is asked of the app itself, of insurance, and of what a treatment costs. */
export function aboutServices(text: string): Answer | undefined {
  if (isPrice.test(text) && isTreated.test(text)) {
    const procedure = PROCEDURES.find(({ name }) =>
      text.toLowerCase().includes(name.toLowerCase().replace(/s$/, "")),
    );
    const price = procedure && surgeryDetail(procedure.id)?.priceRange;
    return {
      text: `${price ? `${procedure.name}: mostly ${price}.` : "That differs a lot from hospital to hospital."} ${WHO_PAYS}`,
      urgency: "normal",
      topic: "surgery",
      ways: [SURGERY],
    };
  }
  const [, answer, way] = PLACES.find(([said]) => said.test(text)) ?? [];
  return answer && way ? { text: answer, urgency: "normal", ways: [way] } : undefined;
}
