import { agentAnswerTo } from "./hospitalAgent";

const otherwise = /If the patient feels worse or does not respond, press the call bell .* now\.$/;

test.each([
  "my father is not waking up, room 12",
  "ward 5 bed 3 saans nahi aa rahi",
  "The pain is worse",
  "he is vomiting again",
  "मम्मी जवाब नहीं दे रहीं",
])("%p is answered with the nurse, and with nothing else", (text) => {
  expect(agentAnswerTo(text)).toMatch(/^Please press the call bell or tell the nearest nurse now\./);
});

test.each([
  ["Is cashless possible?", /insurance card/],
  ["When can he go home?", /treating doctor decides/],
  ["which ward is he in", /The desk tells you/],
  // Neither a room nor a bed says what somebody wants.
  ["please send someone to room 12", /ask the nurse/],
  ["the bed is wet", /ask the nurse/],
  ["He makes funny noises", /ask the nurse/],
])("%p is answered, and what to do if it gets worse", (text, answer) => {
  expect(agentAnswerTo(text)).toMatch(answer);
  expect(agentAnswerTo(text)).toMatch(otherwise);
});
