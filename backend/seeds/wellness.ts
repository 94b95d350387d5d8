/*
 * Supplies the wellness section with consultants and retreats. The consultants are built once,
 * when the module loads, by a helper that derives the id and the offers from a few arguments. The
 * retreats are kept as rows without dates; retreatsAfter works out the dates at each call from the
 * day it is given, so the same rows serve year after year. All day arithmetic is done in whole
 * days counted in UTC, with DAY and dateOf turning them into calendar dates. Nothing here is
 * changed after loading, so the same day gives the same list.
 */
import type { ConsultantProfile, Retreat } from "@/domain/wellness";

/**
 * Rupees for each way to meet. A way that is left out is not offered.
 */
type Fees = { video?: number; chat?: number; inPerson?: number };

/**
 * Builds a full profile from the parts that differ; the approved status and the 45 minutes are the
 * same for everybody. The id comes from the name, with each run of other characters than a to z
 * turned into one dash: "Dr. Arshiya Burhanuddin" becomes "consultant-dr-arshiya-burhanuddin".
 * Names must therefore differ, and a corrected name means a new id. The offers follow from the
 * fees, so the two cannot disagree: { video: 700, chat: 300 } gives no visits in person and no fee
 * for them. A fee of 0 would count as not offered. Without a rating, both average and count stay
 * undefined.
 */
const consultant = (
  [full_name, title, city, state]: readonly [string, string, string, string],
  experience_years: number,
  { video, chat, inPerson }: Fees,
  service_types: readonly string[],
  bio: string,
  rating?: readonly [average: number, count: number],
): ConsultantProfile => ({
  id: `consultant-${full_name.toLowerCase().replace(/[^a-z]+/g, "-")}`,
  full_name,
  title,
  bio,
  city,
  state,
  experience_years,
  kyc_status: "approved",
  service_types,
  session_duration: 45,
  offers_video: !!video,
  offers_chat: !!chat,
  offers_in_person: !!inPerson,
  video_session_fee: video,
  chat_session_fee: chat,
  in_person_fee: inPerson,
  rating: rating?.[0],
  review_count: rating?.[1],
});

/** Invented people. */
export const consultants: readonly ConsultantProfile[] = [
  consultant(
    ["Nivedita Palsule", "Clinical Psychologist", "Pune", "Maharashtra"],
    12,
    { video: 1200, chat: 500, inPerson: 1500 },
    [
      "Anxiety",
      "Panic Attacks",
      "Obsessive Compulsive Disorder (OCD)",
      "Cognitive Behavioural Therapy (CBT)",
    ],
    "I work with people whose worries have taken over their day. We set small tasks from the first session on. Marathi, Hindi and English.",
    [4.8, 214],
  ),
  consultant(
    ["Joel Kuriyedath", "Child Psychologist", "Kochi", "Kerala"],
    7,
    { video: 1000, inPerson: 1200 },
    ["Child Counselling", "ADHD Assessment", "Autism Support", "Learning Difficulties", "Parenting Support"],
    "I test and help children from 4 to 16. Parents are part of every plan. Malayalam, Tamil and English.",
    [4.6, 98],
  ),
  consultant(
    ["Dr. Arshiya Burhanuddin", "Psychiatrist", "Hyderabad", "Telangana"],
    16,
    { video: 1500, inPerson: 1800 },
    ["Psychiatric Assessment", "Medicine Review", "Depression", "Bipolar Disorder", "Schizophrenia Care"],
    "I find out what is wrong, explain it in plain words and use as little medicine as possible. Telugu, Urdu, Hindi and English.",
    [4.9, 342],
  ),
  consultant(
    ["Dr. Subhrajit Pakrashi", "Psychiatrist for Older People", "Kolkata", "West Bengal"],
    22,
    { video: 1400, chat: 700, inPerson: 1600 },
    ["Senior Mental Wellness", "Memory Problems and Dementia", "Sleep Problems", "Caregiver Support"],
    "I see people over 60 and their families. Bring all medicines to the first visit. Bengali, Hindi and English.",
    [4.7, 187],
  ),
  consultant(
    ["Gurleen Sohanpal", "Counsellor", "Chandigarh", "Chandigarh"],
    4,
    { video: 700, chat: 300 },
    ["Stress Management", "Loneliness", "Grief and Loss", "Low Self-Esteem"],
    "A calm hour to talk things through. If you need a doctor as well, I will tell you. Punjabi, Hindi and English.",
    [4.4, 61],
  ),
  consultant(
    ["Meghna Seshappa", "Student Counsellor", "Chennai", "Tamil Nadu"],
    3,
    { chat: 350, inPerson: 800 },
    ["Exam Stress", "Student Counselling", "Teen Counselling", "Gaming and Phone Overuse"],
    "I help students with exams, friends and home. What you tell me stays with me unless someone is in danger. Tamil and English.",
    [4.5, 44],
  ),
  consultant(
    ["Tarini Bhatnekar", "Psychotherapist", "New Delhi", "Delhi"],
    9,
    { video: 1300, inPerson: 1600 },
    ["Trauma Therapy", "Post-Traumatic Stress (PTSD)", "Domestic Violence Support", "Self-Harm Support"],
    "I work with people who have lived through violence, accidents or loss. You set the pace. Hindi and English.",
    [4.8, 129],
  ),
  consultant(
    ["Aloysius Rebimbas", "Addiction Therapist", "Mumbai", "Maharashtra"],
    14,
    { video: 1100, chat: 600, inPerson: 1400 },
    ["Alcohol Problems", "Drug Problems", "Quitting Tobacco", "Group Therapy"],
    "I help people to stop and to stay stopped, together with their doctor and family. Konkani, Marathi, Hindi and English.",
    [4.3, 156],
  ),
  consultant(
    ["Kunjal Vasodara", "Life Coach", "Ahmedabad", "Gujarat"],
    6,
    { video: 900, chat: 400 },
    ["Goal Setting", "Confidence Building", "Career Coaching"],
    "We turn one wish into a plan for twelve weeks. Coaching does not treat illness. Gujarati, Hindi and English.",
    [4.2, 37],
  ),
  consultant(
    ["Ritvik Sardhana", "Career and Life Coach", "Gurugram", "Haryana"],
    2,
    { video: 600, chat: 300, inPerson: 900 },
    ["Career Coaching", "Work Stress and Burnout", "Workplace Wellness"],
    "For people who want to change jobs or work fewer hours. Coaching does not treat illness. Hindi and English.",
  ),
  consultant(
    ["Shabnam Kagdiwala", "Couples Therapist", "Mumbai", "Maharashtra"],
    11,
    { video: 1600, inPerson: 2000 },
    ["Couples Therapy", "Premarital Counselling", "Sexual Wellness", "Separation and Divorce"],
    "Both of you get the same time to speak. We begin with how you argue, not with who is right. Hindi, Gujarati and English.",
    [4.7, 173],
  ),
  consultant(
    ["Devesh Kotnalia", "Marriage and Family Counsellor", "Dehradun", "Uttarakhand"],
    19,
    { video: 800, chat: 400, inPerson: 1000 },
    ["Marriage Counselling", "Family Therapy", "Parenting Support", "Anger Management"],
    "I sit down with couples, parents and grandparents, also all together. Hindi, Garhwali and English.",
    [4.6, 240],
  ),
];

interface RetreatRow {
  /**
   * Only the first part of the public id. The start date is added to it, so each round of the same
   * retreat has an id of its own.
   */
  id: string;
  title: string;
  program_type: string;
  center: Retreat["center"];
  /** Day of the twelve weeks on which it begins; all of them are Fridays. */
  begins: number;
  /**
   * Counts the first and the last day: 3 days from a Friday end on the Sunday.
   */
  days: number;
  capacity: number;
  /**
   * A fixed number that does not grow with bookings and is the same in every round. It must not
   * exceed the capacity, or the free spots would turn negative.
   */
  booked: number;
  price: number;
  /**
   * Below the normal price wherever it is set. Leaving it out also leaves out the deadline.
   */
  earlyPrice?: number;
  description: string;
}

/** In invented places. */
const retreatRows: readonly RetreatRow[] = [
  {
    id: "yoga-first-steps",
    title: "Yoga from the Beginning",
    program_type: "Yoga",
    center: {
      name: "Gangavela Yoga House",
      city: "Haridwar",
      state: "Uttarakhand",
      description: "Twelve rooms and a roof for yoga, a short walk from the river.",
    },
    begins: 1,
    days: 3,
    capacity: 18,
    booked: 7,
    price: 9500,
    description: "Two gentle classes a day for people who have never done yoga. Chairs for stiff knees.",
  },
  {
    id: "yoga-seven-days",
    title: "Seven Days of Yoga by the River",
    program_type: "Yoga",
    center: {
      name: "Revavela Yoga House",
      city: "Maheshwar",
      state: "Madhya Pradesh",
      description: "An old house with a wide verandah, right above the Narmada.",
    },
    begins: 29,
    days: 7,
    capacity: 20,
    booked: 15,
    price: 24000,
    earlyPrice: 21000,
    description:
      "Yoga in the morning, breathing in the evening, vegetarian food. For people with some practice.",
  },
  {
    id: "meditation-weekend",
    title: "A Weekend of Meditation",
    program_type: "Meditation",
    center: {
      name: "Devdarika Meditation House",
      city: "Shimla",
      state: "Himachal Pradesh",
      description: "A quiet wooden house among cedars, without television.",
    },
    begins: 15,
    days: 3,
    capacity: 16,
    booked: 16,
    price: 11000,
    description: "Short sittings, slow walks and time for questions. Beginners are welcome.",
  },
  {
    id: "meditation-and-hills",
    title: "Meditation and Mountain Walks",
    program_type: "Meditation",
    center: {
      name: "Chirvanika Meditation House",
      city: "Almora",
      state: "Uttarakhand",
      description: "A stone house among pines. Marked paths begin at the door.",
    },
    begins: 57,
    days: 5,
    capacity: 14,
    booked: 4,
    price: 19500,
    earlyPrice: 17000,
    description:
      "Sit in the morning, walk up to three hours in the day. You need good shoes and a sound heart.",
  },
  {
    id: "silent-five-days",
    title: "Five Days of Silence",
    program_type: "Silent",
    center: {
      name: "Maunvelika House",
      city: "Darjeeling",
      state: "West Bengal",
      description: "Small single rooms above the tea gardens. Phones stay in a box.",
    },
    begins: 36,
    days: 5,
    capacity: 12,
    booked: 6,
    price: 16000,
    description:
      "No talking, no phone, one talk a day with the teacher. Not for a time of crisis: ask your doctor first if you have depression or another mental illness.",
  },
  {
    id: "ayurveda-ten-days",
    title: "Ayurveda Rest Cure",
    program_type: "Ayurveda",
    center: {
      name: "Kayalika Ayurveda Home",
      city: "Kochi",
      state: "Kerala",
      description: "Treatments by registered Ayurveda doctors, in a garden by the backwaters.",
    },
    begins: 8,
    days: 10,
    capacity: 10,
    booked: 3,
    price: 62000,
    description:
      "A doctor examines you first and plans oil massage, food and rest. Bring your prescriptions and go on taking your medicines.",
  },
  {
    id: "ayurveda-back-and-joints",
    title: "Ayurveda for Back and Joints",
    program_type: "Ayurveda",
    center: {
      name: "Tailvanika Ayurveda Home",
      city: "Coimbatore",
      state: "Tamil Nadu",
      description: "Treatments by registered Ayurveda doctors. All rooms are on the ground floor.",
    },
    begins: 64,
    days: 7,
    capacity: 10,
    booked: 2,
    price: 46000,
    description: "Warm oil treatments and easy exercises. Not after a fresh fracture or operation.",
  },
  {
    id: "light-food-week",
    title: "Light Food and Early Nights",
    program_type: "Detox",
    center: {
      name: "Annavelika Farm House",
      city: "Nashik",
      state: "Maharashtra",
      description: "The kitchen cooks for every diet, mostly with what grows around the house.",
    },
    begins: 43,
    days: 6,
    capacity: 16,
    booked: 5,
    price: 32000,
    description:
      "Fresh meals, no alcohol, no tobacco, no screens after eight. Nobody fasts. Do you have diabetes or kidney trouble, or are you pregnant? Ask your doctor first.",
  },
  {
    id: "spa-weekend",
    title: "Spa Weekend by the Sea",
    program_type: "Wellness",
    center: {
      name: "Arnavika Wellness Retreat",
      city: "Panaji",
      state: "Goa",
      description: "Small cottages, a pool and a short way to the beach.",
    },
    begins: 22,
    days: 3,
    capacity: 20,
    booked: 11,
    price: 18000,
    description: "Massage, pool, good food and long sleep. Come alone, as a couple or with a friend.",
  },
  {
    id: "senior-wellness",
    title: "Wellness Days for Over-60s",
    program_type: "Wellness",
    center: {
      name: "Jheelika Garden Retreat",
      city: "Udaipur",
      state: "Rajasthan",
      description: "An old family house with a large garden and rooms without stairs.",
    },
    begins: 71,
    days: 4,
    capacity: 18,
    booked: 8,
    price: 15500,
    earlyPrice: 13500,
    description: "Chair yoga, music, short outings and a nurse in the house. Families may come along.",
  },
];

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

/**
 * The twelve weeks in days. As 84 is a multiple of 7, a retreat keeps its weekday from round to
 * round; another length would move the Fridays. Values of begins stay below it and differ from
 * each other, so no two retreats start on the same day.
 */
const ROUND = 84;

/**
 * Turns a day number, counted from the start of 1970, into "YYYY-MM-DD". toISOString writes UTC,
 * so the time zone of the server cannot shift the date. NaN makes it throw a RangeError.
 */
const dateOf = (day: number) => new Date(day * DAY).toISOString().slice(0, 10);

/**
 * The retreats that begin after a day ("YYYY-MM-DD"), the next one first. Each comes back every twelve weeks, so
 * that there is always one to book and its date stays until it has begun.
 */
export function retreatsAfter(today: string): Retreat[] {
  // A date without a time is read as midnight UTC, so the division gives a whole day number. A
  // text that is no date becomes NaN, and the call then fails in dateOf.
  const now = Date.parse(today) / DAY;
  // The sort may work in place because map has just made a new array; retreatRows keeps its order.
  // Dates written year first sort as text in the order of time.
  return retreatRows
    .map(({ begins, days, booked, earlyPrice, ...retreat }) => {
      // The remainder tells how many days ago the latest round began, and a full round less that
      // many days leads to the next. For begins 29 and day 100 it is 71, so the start is 100 + 84
      // - 71 = 113, which is 29 + 84. On the first day itself the remainder is 0 and the start
      // lies 84 days ahead, so a retreat that begins today already shows its next date. This needs
      // a day number not below begins, since a negative remainder would skip a round.
      const start = now + ROUND - ((now - begins) % ROUND);
      // The fields taken out above do not reach the result under their short names, and the id has
      // to follow the spread to replace the plain one. A full retreat stays in the list: 16 places
      // with 16 booked give 0 spots. The deadline is the end of the day in India, three weeks
      // before the start. For a start on day 113 that is day 92, so on day 100 it has passed
      // although the early price is still given.
      return {
        ...retreat,
        id: `${retreat.id}-${dateOf(start)}`,
        start_date: dateOf(start),
        end_date: dateOf(start + days - 1),
        duration_days: days,
        spots_available: retreat.capacity - booked,
        early_bird_price: earlyPrice,
        early_bird_deadline: earlyPrice ? `${dateOf(start - 21)}T23:59:59+05:30` : undefined,
      };
    })
    .sort((a, b) => a.start_date.localeCompare(b.start_date));
}
