import type { DailyLog } from "@/domain/dailyLog";
import type {
  FaceAnalysis,
  FaceConcern,
  FaceFindings,
  FaceIndicator,
  FaceIndicatorId,
  FaceRecommendation,
} from "@/domain/screening";
import { EMERGENCIES } from "@/domain/symptoms/emergencies";
import { AID } from "@/domain/symptoms/firstAid";
import { understand } from "@/domain/symptoms/understand";
import type { FaceLook } from "../papers/face";

/*
 * What is said of a picture of a face, for a doctor to read and correct. The picture is measured, and nothing else: no
 * illness can be found or ruled out in it. What no picture shows comes from the person's own notes, or is left out.
 */

interface Sign {
  id: FaceIndicatorId;
  of: (look: FaceLook) => number | undefined;
  /** Up to the first nothing is to be seen, from the second on it is plain. */
  usual: number;
  plain: number;
  calm: readonly [label: string, details: string];
  seen: readonly [label: string, details: string];
  /** When it wants more than a look. */
  action: string;
}

const SIGNS: readonly Sign[] = [
  {
    id: "skin_health",
    of: ({ redness }) => redness?.spots,
    usual: 0.03,
    plain: 0.25,
    calm: ["Even colour", "The colour of your cheeks is even in this picture."],
    seen: [
      "Redder spots",
      "Some spots on your cheeks are redder than the skin around them. Pimples, sun and rubbing do that.",
    ],
    action: "Sore, spreading, or there for more than 2 weeks? Show it to a skin doctor.",
  },
  {
    id: "eye_health",
    of: ({ redness }) => redness?.eyes,
    usual: 0.2,
    plain: 0.5,
    calm: ["Both alike", "The whites of both eyes look alike in this picture."],
    seen: [
      "One redder eye",
      "The white of one eye looks redder than that of the other. Dust and rubbing do that.",
    ],
    action: "It hurts, you see less, or light hurts? See an eye doctor today.",
  },
  {
    id: "fatigue_level",
    of: ({ shade }) => shade,
    usual: 14,
    plain: 30,
    calm: ["Little shade", "There is little shade below your eyes in this picture."],
    seen: [
      "Shade below the eyes",
      "The skin below your eyes is darker than your cheeks. Light from above does that, it runs in many families, and short nights add to it.",
    ],
    action: "Tired for more than 2 weeks, however long you sleep? Ask a doctor for a blood test.",
  },
  {
    id: "complexion",
    of: ({ redness }) => redness?.flush,
    usual: 0.08,
    plain: 0.35,
    calm: ["One tone", "Your cheeks and your forehead have the same tone in this picture."],
    seen: ["Red cheeks", "Your cheeks are redder than your forehead. Heat, exercise and sun do that."],
    action: "With fever, or a rash that spreads? See a doctor today.",
  },
];

const DISCLAIMER =
  "This only measures light and colour in one picture, which is not kept. It is no examination: it can neither find nor rule out an illness. Trouble breathing, blue lips, a drooping face, a weak arm or chest pain: call 112 now.";

const ALWAYS: FaceRecommendation = {
  type: "medical",
  title: "Have a real check-up",
  description: "Once a year: blood pressure, blood sugar and eyes. No picture can replace that.",
  priority: "long_term",
};

const BY_DAYLIGHT: FaceRecommendation = {
  type: "monitoring",
  title: "Take the next one by daylight",
  description: "The light was coloured, so nothing is said about redness.",
  priority: "short_term",
};

const KEEP_NOTES: FaceRecommendation = {
  type: "monitoring",
  title: "Note your water and your stress",
  description: "No picture shows them. What you write into your daily tracker counts in the next scan.",
  priority: "long_term",
};

interface Found {
  id: FaceIndicatorId;
  /** 100 where nothing is to be said. */
  score: number;
  label: string;
  details: string;
  /** Per cent of what the name says: a level of stress grows with the stress. The score where it is left out. */
  level?: number;
}

/** 100 for no difference at all, 75 at the end of what is usual, 50 where it is plain. */
function scoreOf({ usual, plain }: Sign, value: number) {
  const steps = value < usual ? value / usual : 1 + (value - usual) / (plain - usual);
  return Math.round(100 - 25 * Math.min(2, Math.max(0, steps)));
}

const isCalm = (score: number) => score >= 75;

const asIndicator = ({ score, level = score, label, details }: Found): FaceIndicator => ({
  score: level,
  status: isCalm(score) ? "normal" : "mild_concern",
  label,
  details,
});

/** What the person wrote of the day. */
function noted({ waterGlasses, stressLevel }: DailyLog, wantedGlasses: number): Found[] {
  const found: Found[] = [];
  if (waterGlasses !== undefined)
    found.push({
      id: "hydration",
      score: Math.min(100, Math.round((100 * waterGlasses) / wantedGlasses)),
      label: `${waterGlasses} of ${wantedGlasses} glasses`,
      details:
        "From your daily tracker: no picture shows it. In heat you need more. A weak heart or weak kidneys? Drink what your doctor said.",
    });
  if (stressLevel !== undefined)
    found.push({
      id: "stress_indicators",
      score: 110 - 10 * stressLevel,
      level: 10 * stressLevel,
      label: `${stressLevel} of 10`,
      details:
        "From your daily tracker: no picture shows it. Too much for you? Tele-MANAS, 14416, listens at any hour.",
    });
  return found;
}

const concernAbout = ({ seen: [title, description], action }: Sign): FaceConcern => ({
  severity: "low",
  title,
  description,
  action,
});

/** What somebody wrote today may be worse than anything in a picture. */
function dangerIn({ symptoms = [], notes = "" }: DailyLog): FaceConcern[] {
  const [danger] = understand([...symptoms, notes].join(".\n")).emergencies;
  return danger
    ? [
        {
          severity: "high",
          title: EMERGENCIES[danger].name,
          description: "You noted this today.",
          action: AID.call,
        },
      ]
    : [];
}

/** The findings on a face. `today` is what the person has noted of the day. */
export function aboutFace(
  look: FaceLook,
  today: DailyLog | undefined,
  wantedGlasses: number,
): Pick<FaceAnalysis, "structured_data" | "analysis" | "disclaimer"> {
  const measured = SIGNS.flatMap((sign) => {
    const value = sign.of(look);
    return value === undefined ? [] : { sign, score: scoreOf(sign, value) };
  });
  const [calm, seen] = [
    measured.filter(({ score }) => isCalm(score)),
    measured.filter(({ score }) => !isCalm(score)),
  ];
  const own = today ? noted(today, wantedGlasses) : [];
  const indicators: Found[] = [
    ...measured.map(({ sign: { id, ...sign }, score }) => {
      const [label, details] = isCalm(score) ? sign.calm : sign.seen;
      return { id, score, label, details, level: id === "fatigue_level" ? 100 - score : score };
    }),
    ...own,
  ];
  const danger = today ? dangerIn(today) : [];
  const mean = indicators.reduce((sum, { score }) => sum + score, 0) / indicators.length;

  const findings: FaceFindings = {
    overall_score: Math.round(mean) / 10,
    summary: [
      danger.length ? `${danger[0]!.title}: ${AID.call}` : "",
      seen.length
        ? `To be seen in this picture: ${seen.map(({ sign }) => sign.seen[0].toLowerCase()).join(", ")}.`
        : "Nothing stands out in this picture.",
      `The score is about ${own.length ? "the picture and your notes of the day" : "the picture"}, not about your health.`,
    ]
      .filter(Boolean)
      .join(" "),
    indicators: Object.fromEntries(indicators.map((found) => [found.id, asIndicator(found)])),
    concerns: [...danger, ...seen.map(({ sign }) => concernAbout(sign))],
    positive_factors: calm.map(({ sign }) => sign.calm[1]),
    recommendations: [...(look.redness ? [] : [BY_DAYLIGHT]), ...(own.length ? [] : [KEEP_NOTES]), ALWAYS],
  };
  const prose = [
    `${findings.overall_score}/10. ${findings.summary}`,
    ...indicators.map(({ details }) => details),
    ...findings.concerns.map(({ action }) => action),
  ];
  return { structured_data: findings, analysis: prose.join("\n\n"), disclaimer: DISCLAIMER };
}
