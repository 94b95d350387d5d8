import { dirname, join } from "node:path";
import { photoOf } from "../papers/photoOf";
import { startTestBackend } from "../testing";

/** So many faces side by side, as Base64: portraits that come with the package that finds them. */
const facesOf = async (count: number): Promise<string> => {
  const file = join(dirname(require.resolve("@vladmandic/human")), "../assets/screenshot-facedetect.jpg");
  const cut = { left: 164, top: 347, width: 157 * count, height: 150 };
  return (await require("sharp")(file).extract(cut).png().toBuffer()).toString("base64");
};

test("a face is measured, kept once without its picture, and shown to its owner only", async () => {
  const backend = await startTestBackend();
  const [asha, ravi] = [await backend.signIn("9810000001"), await backend.signIn("9810000002")];
  const image_base64 = await facesOf(1);
  const scan = (image_base64: string, headers = {}) =>
    asha.post("/api/ai-doctor/analyze-face", { image_base64, analysis_type: "comprehensive" }, headers);
  const once = { "idempotency-key": "once" };
  const { body } = await scan(image_base64, once);
  expect(body.structured_data.indicators).toMatchObject({ fatigue_level: { status: "normal" } });
  expect((await scan(image_base64, once)).body).toEqual(body);
  expect((await scan(image_base64)).body.structured_data).toEqual(body.structured_data);

  const history = (person = asha) => person.get(`/api/ai-doctor/history/${person.id}?limit=50`);
  const { screenings } = (await history()).body;
  expect(screenings).toHaveLength(2);
  expect(screenings[1]).toMatchObject({ screening_id: body.screening_id, analysis_result: body.analysis });
  expect(JSON.stringify(screenings)).not.toContain(image_base64.slice(0, 50));
  expect((await history(ravi)).body.screenings).toEqual([]);

  const message = "What does my score mean?";
  const context = { screening_id: body.screening_id };
  const chat = { user_id: asha.id, message, session_id: null, context };
  expect((await asha.post("/api/ai-doctor/chat", chat)).body.response).toContain(body.analysis);
  const toRavi = await ravi.post("/api/ai-doctor/chat", { ...chat, user_id: ravi.id });
  expect(toRavi.status).toBe(200);
  expect(toRavi.body.response).not.toContain(body.analysis);

  for (const [picture, sentence] of [
    [await facesOf(2), "several faces"],
    [(await photoOf(["Patient Name: Asha Rao"])).toString("base64"), "No face"],
  ] as const)
    expect(await scan(picture)).toMatchObject({
      status: 422,
      body: { detail: expect.stringContaining(sentence) },
    });
  expect((await history()).body.screenings).toHaveLength(2);
});
