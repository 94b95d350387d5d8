import { startTestBackend } from "../testing";

test("an opinion is kept once, and opens for its owner only", async () => {
  const backend = await startTestBackend();
  const [asha, ravi] = [await backend.signIn("9810000001"), await backend.signIn("9810000002")];
  const treatment = {
    user_id: asha.id,
    diagnosis: "Acidity",
    medications: ["Pan 40"],
  };
  const send = () => asha.post("/api/second-opinion/analyze", treatment, { "idempotency-key": "once" });
  const { analysis } = (await send()).body;
  expect((await send()).body.analysis).toEqual(analysis);

  const history = (person = asha) => person.get(`/api/second-opinion/history/${person.id}`);
  const { opinions } = (await history()).body;
  expect(opinions).toMatchObject([{ diagnosis: "Acidity", verdict: analysis.verdict }]);
  expect((await history(ravi)).body.opinions).toEqual([]);
  const detail = `/api/second-opinion/detail/${opinions[0].id}`;
  expect((await asha.get(detail)).body.opinion).toEqual({ ...opinions[0], analysis });
  expect((await ravi.get(detail)).status).toBe(404);
});
