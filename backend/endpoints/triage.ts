import { z } from "zod";
import { isEmergencyType, type TriageAnswer } from "@/domain/emergency";
import type { StoredCase } from "../care/caseSteps";
import { meanDanger, questionsFor } from "../care/triageQuestions";
import type { EndpointFamily } from "../endpoint";
import { id, Refusal } from "../http/requests";

const chosen = z.object({ question_id: id, selected_option: z.string().max(200) });

const questionsOf = (data: StoredCase) => (isEmergencyType(data.type) ? questionsFor(data) : []);

/** What the paramedic should know before arriving. */
export const triage: EndpointFamily = (answer, { cases, clock }) => {
  answer(
    "POST /api/emergency-triage/get-questions",
    { urgent: true, body: z.object({ case_id: id }) },
    async ({ user, body }) => {
      const { data } = cases.own(user._id, body.case_id);
      return {
        questions: questionsOf(data),
        already_answered: !!data.triage,
        answers: data.triage ?? [],
      };
    },
  );

  answer(
    "POST /api/emergency-triage/save-answers",
    { urgent: true, body: z.object({ case_id: id, answers: z.array(chosen).max(20) }) },
    async ({ user, body }) => {
      const row = cases.own(user._id, body.case_id);
      const answered_at = new Date(clock.now()).toISOString();
      const triage = questionsOf(row.data).map(({ id, question, options }): TriageAnswer => {
        const given = body.answers.find((answer) => answer.question_id === id);
        if (!given || !options.includes(given.selected_option))
          throw new Refusal(400, `Please choose an answer to "${question}"`);
        return { question_id: id, question, selected_option: given.selected_option, answered_at };
      });
      const urgent = cases.life(row).open && meanDanger(row.data, triage);
      cases.change(row, urgent ? { triage, priority: "CRITICAL" } : { triage });
    },
  );
};
