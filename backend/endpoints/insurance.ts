import { createHash } from "node:crypto";
import { z } from "zod";
import { type InsuranceChatMessage, policyOf } from "@/domain/insurance";
import { ageOf } from "@/domain/profile";
import { dayInIndia, minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { Refusal, sendingKey, text } from "../http/requests";
import { type Upload, upload } from "../http/uploads";
import { answerInsuranceQuestion } from "../knowledge/insurance/answers";
import type { PolicyReading } from "../knowledge/insurance/policy";
import { recommendCover } from "../knowledge/insurance/recommend";
import { understand } from "../knowledge/understand";
import { readPapers } from "../papers/readPages";

const page = z.object({ base64: upload("picture", "PDF"), pageNumber: z.int(), isPdf: z.boolean() });
const policyPages = z.object({
  pages: z.array(page).min(1).max(30, "Please send at most 30 pages at a time."),
  isPdf: z.boolean(),
});

/** Questions that follow each other this closely belong to one visit. */
const pause = 30 * minute;
/** Of a PDF. The schedule stands on the first ones; then come the insurer's terms for everybody. */
const mostPages = 10;
/** Papers whose words are remembered from their check to their analysis. */
const remembered = 20;

/** The patient's health insurance: read from its paper, asked about, and looked through for gaps. */
export const insurance: EndpointFamily = (answer, { clock, people, records }) => {
  const questions = records.table<{ question: string; answer: string }>("insurance_questions");

  const lately = new Map<string, Promise<string>>();
  const wordsOf = (user: string, uploads: readonly Upload[]) => {
    const sum = createHash("sha256").update(user);
    for (const { bytes } of uploads) sum.update(bytes);
    const paper = sum.digest("hex");
    const known = lately.get(paper);
    if (known) return known;
    const words = readPapers(uploads, user).then((pages) =>
      pages.slice(0, Math.max(mostPages, uploads.length)).join("\n"),
    );
    words.catch(() => lately.delete(paper));
    lately.set(paper, words);
    if (lately.size > remembered) lately.delete(lately.keys().next().value!);
    return words;
  };

  /** The policy that the person has stored: no request says what is covered. */
  const storedBy = (user: string): PolicyReading | undefined => policyOf(people.profile(user) ?? {});

  answer(
    "POST /api/insurance/validate-document",
    { plain: true, body: policyPages, megabytes: 30 },
    async ({ user, body: { pages, isPdf } }) => {
      const words = await wordsOf(
        user._id,
        pages.map(({ base64 }) => base64),
      );
      if (!(await understand(user._id, "looksLikePolicy", words))) return { isValidInsuranceDocument: false };
      // A PDF brings all of its pages.
      const missing = isPdf ? [] : await understand(user._id, "missingPages", words);
      return {
        isValidInsuranceDocument: true,
        missingPages: missing.length > 0,
        missingPagesMessage: missing.length
          ? `Page ${missing.join(", ")} was not found. Please add it, or take its picture again in good light.`
          : undefined,
      };
    },
  );

  // The first page comes twice.
  answer(
    "POST /api/insurance/analyze-document",
    { body: policyPages, megabytes: 60 },
    async ({ user, body }) => {
      const words = await wordsOf(
        user._id,
        body.pages.map(({ base64 }) => base64),
      );
      const read = await understand(user._id, "readPolicy", words);
      return {
        analysis: { ...read, provider: read.provider ?? "" },
        documentUrl: `/api/customer/profile/${user._id}?documents=true`,
      };
    },
  );

  answer("GET /api/insurance/chat-history/:userId", {}, async ({ user }) => {
    const sessions: InsuranceChatMessage[][] = [];
    let last = Number.NEGATIVE_INFINITY;
    for (const { at, data } of questions.of(user._id, { oldestFirst: true })) {
      if (at - last > pause) sessions.push([]);
      last = at;
      sessions.at(-1)!.push({ type: "user", message: data.question }, { type: "ai", message: data.answer });
    }
    return { sessions: sessions.reverse() };
  });

  answer("POST /api/insurance/ask-question", { body: z.object({ question: text }) }, async (request) => {
    const { user, body } = request;
    const policy = storedBy(user._id);
    if (!policy) throw new Refusal(409, "Please upload your policy first.");
    const { question } = body;
    const answer = answerInsuranceQuestion(question, policy, clock.now());
    return questions.once(user._id, sendingKey(request), () => ({ question, answer })).data;
  });

  answer("GET /api/insurance/recommendations/:userId", {}, async ({ user }) => {
    const policy = storedBy(user._id);
    const now = clock.now();
    const age = ageOf(people.profile(user._id)?.basicInfo, dayInIndia(now));
    return { recommendations: policy ? recommendCover(policy, { age, now }) : [] };
  });
};
