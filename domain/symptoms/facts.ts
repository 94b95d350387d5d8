/**
 * What a message tells of an emergency, as a careful nurse on the phone would take it from its words alone. The
 * sentences in sentences/ name these behind their text, and the app learns from there when each is likely. The number
 * is the chance from which it counts: lower where it is right in doubt.
 */
export const FACTS = {
  // Whom: the writer, or somebody else. Under 1 year, from 1 to 15, also giving birth now, or within 6 weeks after it.
  me: 0.5,
  other: 0.5,
  baby: 0.6,
  child: 0.5,
  pregnant: 0.45,
  mother: 0.6,
  /** Out of the writer's reach: on the phone, behind a locked door, on a roof, missing. */
  away: 0.6,

  // Life. Does not wake or answer; does not breathe, or only gasps; breathes very hard.
  out: 0.45,
  airless: 0.45,
  breathless: 0.45,
  /** Shakes in a fit, now or just before. */
  fit: 0.5,
  /** Awake, but so confused, drowsy or drunk that a drink would be dangerous. */
  dazed: 0.45,
  /** Awake, and all right again by the message's own words. */
  well: 0.7,

  // Body. Bleeds much, or only a little; on arms and legs, or on head, neck, chest, belly, back or mouth; from the womb.
  blood: 0.45,
  little: 0.5,
  limb: 0.45,
  trunk: 0.45,
  womb: 0.5,
  /** Something still sticks in the wound or the eye. */
  stuck: 0.4,
  /** A part is cut or torn off. */
  severed: 0.5,
  /** A fall from a height, a crash, a dive, or head, neck or back hurt. */
  spine: 0.35,
  /** Likely broken, or out of its joint. */
  bone: 0.4,
  /** On one side, a crooked face, or unclear speech. */
  weak: 0.45,
  chest: 0.45,
  vomits: 0.5,
  fever: 0.5,

  // Around: still in the fire, the water, the gas, on the wire, trapped or hanging; somebody violent is still there.
  inside: 0.35,
  armed: 0.65,

  // Cause. They did it to themselves or want to; only want to, and nothing is done yet.
  self: 0.5,
  threat: 0.5,
  /** Has gone down the throat. */
  swallowed: 0.45,
  medicine: 0.5,
  /** Acid, a cleaner, lime, cement or a battery. */
  caustic: 0.35,
  /** Also rat poison. */
  pesticide: 0.5,
  /** A poison or chemical is on skin or clothes. */
  skin: 0.35,
  eye: 0.4,
  burns: 0.4,
  /** The clothes burn. */
  clothes: 0.8,
  /** Smoke, gas or bad air was breathed in. */
  fumes: 0.4,
  /** Somebody else did it. */
  beaten: 0.45,
  /** Something is stuck in the throat, or the neck was squeezed. */
  throat: 0.45,
} as const;
export type Fact = keyof typeof FACTS;
export const FACT_IDS = Object.keys(FACTS) as Fact[];
