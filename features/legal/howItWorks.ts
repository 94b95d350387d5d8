/**
 * Describes and supplies the content of an introduction in phases, each with its own steps and
 * figures, followed by testimonials and a call to action. The content is a constant whose lists
 * are readonly, so code that shows it cannot reorder or extend them without a type error. A
 * phase's number links it to the colours at the end: pass `phase.phase` to `getPhaseColor` to get
 * the one that belongs to it.
 */
export interface HowItWorksContent {
  success: boolean;
  phases: readonly {
    /**
     * Counts from 1, unlike an array index, and is the key into `PHASE_COLORS`. An index passed in
     * its place would give the first phase the grey fallback and the second phase the first one's
     * colour.
     */
    phase: number;
    icon: string;
    title: string;
    tagline: string;
    description: string;
    /**
     * `step` starts again at 1 in each phase, so it identifies a step only together with the
     * phase.
     */
    steps: readonly { step: number; title: string; description: string }[];
    /**
     * The value is text, not a number, as it can be "40+", "< 2 min" or just "✓". It is meant for
     * showing, not for calculating.
     */
    stats: readonly { label: string; value: string }[];
  }[];
  testimonials: readonly { name: string; location: string; text: string; rating: number }[];
  cta: { title: string; button: string; features: readonly string[] };
}

/**
 * The annotation checks every entry against the interface, so a phase without a tagline or a step
 * without a number does not compile. Numbers are written by hand: whoever moves a phase or a step
 * has to renumber it, and a phase that gets a new number also gets another colour.
 */
export const HOW_IT_WORKS: HowItWorksContent = {
  success: true,
  phases: [
    {
      phase: 1,
      icon: "📱",
      title: "Register and Set Up Your Profile",
      tagline: "Two minutes today, ready for any day",
      description:
        "Tell the app once what helpers need to know. In an emergency, you do not have to remember it.",
      steps: [
        {
          step: 1,
          title: "Sign up with your phone",
          description: "Enter your phone number, then the code (OTP) that you receive.",
        },
        {
          step: 2,
          title: "Add your medical history",
          description: "Write down your conditions, allergies and medicines.",
        },
        {
          step: 3,
          title: "Add emergency contacts",
          description: "Choose who is told when you send an SOS.",
        },
        {
          step: 4,
          title: "Complete the health questionnaire",
          description: "Answer simple questions about your health and your habits.",
        },
        {
          step: 5,
          title: "Invite your family",
          description: "Connect with family members, so that you can look after each other.",
        },
      ],
      stats: [
        { label: "Set-up time", value: "< 2 min" },
        { label: "Free to use", value: "✓" },
      ],
    },
    {
      phase: 2,
      icon: "🏥",
      title: "Reach Hospitals and Doctors",
      tagline: "Care near you, across India",
      description:
        "Find a hospital, a doctor or an ambulance from one place. When a life is in danger, call 112 first.",
      steps: [
        {
          step: 1,
          title: "Find nearby hospitals",
          description: "See which hospitals are near you, and their free beds, live.",
        },
        {
          step: 2,
          title: "Find nearby doctors",
          description: "Search for the kind of doctor that you need.",
        },
        {
          step: 3,
          title: "Book an appointment",
          description: "Meet the doctor in person or by video.",
        },
        {
          step: 4,
          title: "Book an ambulance with one tap",
          description: "Watch on the map how it comes to you.",
        },
        {
          step: 5,
          title: "Try an AI teleconsultation",
          description: "Tell the AI assistant what troubles you, then choose a doctor to talk to.",
        },
      ],
      // As many as the directory of hospitals really holds, rounded down.
      stats: [
        { label: "Hospitals", value: "40+" },
        { label: "Cities", value: "10+" },
      ],
    },
    {
      phase: 3,
      icon: "🤖",
      title: "Use Your AI Health Command Center",
      tagline: "Know more, ask better questions",
      description:
        "See your health and your family's in one place. The AI points things out; your doctor judges them.",
      steps: [
        {
          step: 1,
          title: "See your health score",
          description: "One number shows how your wellness is going; it is not a medical test.",
        },
        {
          step: 2,
          title: "Find topics for your doctor",
          description: "The AI picks out of your records what is worth talking about.",
        },
        {
          step: 3,
          title: "Get outbreak alerts",
          description: "Know when an illness is spreading in your zone.",
        },
        {
          step: 4,
          title: "Track your family's vaccinations",
          description: "See who has had which vaccine, and what comes next.",
        },
        {
          step: 5,
          title: "Keep your health records",
          description: "Have your reports and prescriptions with you at every visit.",
        },
      ],
      stats: [
        { label: "AI-powered", value: "✓" },
        { label: "Private and secure", value: "✓" },
      ],
    },
  ],
  testimonials: [
    {
      name: "Meera S.",
      location: "Pune",
      text: "My father fell ill at night. The app showed us a hospital with free beds, and we went straight there.",
      rating: 5,
    },
    {
      name: "Arvind K.",
      location: "Jaipur",
      text: "My health dashboard pointed to a blood pressure risk early. I took it to my doctor in good time.",
      rating: 5,
    },
  ],
  cta: {
    title: "Be ready before an emergency comes.",
    button: "Complete Your Profile",
    features: ["Free sign-up", "Support around the clock", "Family sharing"],
  },
};

/**
 * The type promises a string for any number, but only 1 to 3 have an entry. A fourth phase needs
 * its colour added here.
 */
const PHASE_COLORS: Readonly<Record<number, string>> = { 1: "#d32f2f", 2: "#1976d2", 3: "#388e3c" };

/**
 * Phase 2 gives "#1976d2"; phase 4 finds no entry and gets the grey "#666", so a caller receives a
 * colour for every number.
 */
export const getPhaseColor = (phase: number) => PHASE_COLORS[phase] ?? "#666";
