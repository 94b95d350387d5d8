import type { FastifyRequest } from "fastify";
import { z } from "zod";
import type { HealthRecord, PatientFilter, RecordListReply } from "@/domain/healthRecord";
import { overallSummary, recordsOf } from "@/domain/records";
import type { EndpointFamily } from "../endpoint";
import { immediateOf } from "../health/analysis";
import { medicalHistory } from "../health/summaries";
import { isChilds } from "../health/whose";
import { onceUnderWay } from "../http/onceUnderWay";
import { flag, id, notFound, sendingKey, text } from "../http/requests";
import { type Upload, upload } from "../http/uploads";
import type { ReadPaper } from "../knowledge/papers/read";
import { understand, understandPaper } from "../knowledge/understand";
import { drawPage } from "../papers";
import { readPapers } from "../papers/readPages";
import { isAnother } from "../people/names";

const paper = z.object({
  documentType: z.literal("auto"),
  documentName: text,
  fileType: z.enum(["pdf", "image"]),
  documentData: upload("picture", "PDF"),
  isPdf: z.boolean(),
  additionalPages: z.array(upload("picture")).max(29, "Please send at most 30 pages at a time.").default([]),
  pageCount: z.int(),
  unread: z.literal(true).optional(),
});

/** Handwriting, mostly. */
const UNREAD_PAPER: ReadPaper = {
  documentType: "other",
  aiAnalysis: {
    isUnread: true,
    documentTypeName: "Not read",
    summary: "⚠️ Not read: this paper is kept as a picture. What it says counts for no summary or warning.",
  },
};

/** A scan that was sent with a laboratory's report: read as its lines, what was measured on it would be results. */
function withScan(report: ReadPaper, scan: ReadPaper): ReadPaper {
  const parts = [report.aiAnalysis, scan.aiAnalysis];
  if (scan.aiAnalysis.isUrgent) parts.reverse();
  const all = (part: "findings" | "keyFindings" | "recommendations") =>
    parts.flatMap((read) => read[part] ?? []);
  return {
    ...report,
    aiAnalysis: {
      ...report.aiAnalysis,
      summary: parts.map(({ summary }) => summary).join("\n\n"),
      isUrgent: report.aiAnalysis.isUrgent ?? scan.aiAnalysis.isUrgent,
      findings: all("findings"),
      keyFindings: all("keyFindings"),
      recommendations: all("recommendations"),
    },
  };
}

const assignment = z.object({
  patientName: z.string().trim().max(200),
  patientType: z.enum(["self", "dependent"]),
  dependentId: id.nullable(),
  relation: z.string().trim().max(100).nullable(),
});

const asked = z.object({ user_id: id });

/** As many of the newest are whole in a list: those are opened most, and so they open without a network too. */
const wholeOnes = 30;

/** What lists, insights and imports need of a record. */
function asListed(record: HealthRecord, place: number): HealthRecord {
  if (place < wholeOnes || !record.aiAnalysis) return record;
  const { testResults, extractedData, patientInfo, recommendations, ...read } = record.aiAnalysis;
  return {
    ...record,
    isBrief: true,
    aiAnalysis: {
      ...read,
      keyFindings: read.keyFindings?.slice(0, 2),
      flaggedValues: read.flaggedValues?.map(({ name, value, status }) => ({ name, value, status })),
      medications: read.medications?.map(({ name, dosage }) => ({ name, dosage })),
    },
  };
}

/** The medical papers of a family. */
export const records: EndpointFamily = (answer, context) => {
  const { healthRecords, familyHistory, health, facts, medicines, files, clock, score } = context;
  score.raisedBy("labReports", healthRecords.hasLabReport);

  answer("GET /api/health/records/:userId", {}, async ({ user }) => {
    const records = healthRecords.of(user._id);
    const groupedRecords: RecordListReply["groupedRecords"] = {};
    for (const { _id, documentType } of records) {
      groupedRecords[documentType] ??= [];
      groupedRecords[documentType].push({ _id });
    }
    const everybody: Omit<PatientFilter, "count"> = { id: "all", type: "all", name: "All" };
    const patientFilters = [everybody, ...healthRecords.patients(user._id)]
      .map((patient) => ({ ...patient, count: recordsOf(records, patient).length }))
      .filter(({ type, count }) => type !== "unidentified" || count);
    const [, ...dependents] = health.ofFamily(user._id);
    const urgent = [...dependents, ...health.strangers(user._id)]
      .map((person) => ({ name: person.name, issues: immediateOf(person) }))
      .filter(({ issues }) => issues.length);
    return {
      records: records.map(asListed),
      groupedRecords,
      patientFilters: records.length ? patientFilters : [],
      urgent,
    };
  });

  answer("GET /api/health/records/:recordId/whole", { query: asked }, async ({ user, params }) => ({
    record: healthRecords.one(user._id, params.recordId),
  }));

  const readUploads = async (userId: string, uploads: readonly Upload[]) => {
    const texts = await readPapers(uploads, userId);
    const understood = (pages: readonly string[]) =>
      understandPaper(userId, pages, clock.now(), (name) => facts.onPaper(userId, name));
    let read = await understood(texts);
    const alone: (ReadPaper | undefined)[] = [];
    if (texts.length > 1 && (!read.aiAnalysis.isUrgent || uploads.length > 1))
      for (const text of texts) alone.push(text.trim() ? await understood([text]) : undefined);
    const isScan = (page?: ReadPaper) => page?.documentType === "imaging_report";
    if (uploads.length > 1 && read.documentType === "lab_report" && alone.some(isScan)) {
      const report = await understood(texts.filter((_, at) => !isScan(alone[at])));
      read = alone.reduce<ReadPaper>(
        (all, page) => (page && isScan(page) ? withScan(all, page) : all),
        report,
      );
    }
    // Several papers that are sent as one are read as the first of them, and a discharge summary tells old results.
    const patient = read.aiAnalysis.patientInfo?.name;
    const isAsked = !read.aiAnalysis.isUrgent;
    for (const [at, page] of alone.entries()) {
      if (!page) continue;
      const { isUrgent, flaggedValues = [], patientInfo } = page.aiAnalysis;
      const name = patientInfo?.name;
      if (uploads.length > 1 && patient && name && isAnother(name, patient))
        read.aiAnalysis.summary = `Page ${at + 1} is about ${name}, not ${patient}. Please upload each person's papers by themselves.\n\n${read.aiAnalysis.summary}`;
      const grave = isAsked && isUrgent && flaggedValues.find(({ status }) => status === "critical");
      if (!grave) continue;
      const question = `Page ${at + 1} says: ${grave.name}: ${grave.value}. Is that new? If so: Go to a hospital now.`;
      read.aiAnalysis.recommendations = [question, ...(read.aiAnalysis.recommendations ?? [])];
    }
    const { stopped } = await understand(userId, "prescribedOn", texts);
    return { ...read, stopped };
  };

  const keep = async ({ user, body }: FastifyRequest<{ Body: z.output<typeof paper> }>, key?: string) => {
    const { documentName, documentData, additionalPages, unread } = body;
    const begun = clock.now();
    const uploads = [documentData, ...additionalPages];
    const { stopped, ...read } = unread
      ? { ...UNREAD_PAPER, stopped: [] }
      : await readUploads(user._id, uploads);
    const pages: string[] = [];
    for (const file of uploads) pages.push(await files.add(user._id, file, { key }));
    const patient = healthRecords.patientNamed(user._id, read.aiAnalysis.patientInfo?.name);
    const { patientType, patientName, dependentId } = patient;
    const { patientName: ownName = "" } = healthRecords.holder(user._id);
    // "Mrs. Asha" may be the holder: their allergies count.
    const isOwn = patientType
      ? patientType === "self"
      : !isChilds(read) && !isAnother(patientName ?? "", ownName);
    const taker = isOwn ? "self" : (dependentId ?? patientName ?? "");
    const { medications = [], summary, allergies } = read.aiAnalysis;
    const dangers = [
      ...medicines.forbidden(user._id, medications, taker, allergies),
      medicines.toStop(user._id, { stopped, day: read.day }, medications, taker),
    ].filter(Boolean);
    if (dangers.length) {
      read.aiAnalysis.summary = [...dangers, summary].filter(Boolean).join("\n\n");
      read.aiAnalysis.warns = true;
    }
    const record = healthRecords.add(user._id, { documentName, ...read, ...patient, pages }, key);
    familyHistory.learn(user._id, record);
    return Date.parse(record.uploadDate) < begun ? { ...record, isAgain: true as const } : record;
  };

  const once = onceUnderWay<HealthRecord>();

  answer("POST /api/health/records/upload-base64", { body: paper, megabytes: 30 }, async (request) => {
    const key = sendingKey(request);
    const known = key && healthRecords.sentWith(key);
    return { record: known || (await once(key, () => keep(request, key))) };
  });

  answer("DELETE /api/health/records/:recordId", { query: asked }, async ({ user, params }) => {
    await healthRecords.remove(user._id, params.recordId);
    familyHistory.forget(user._id, params.recordId);
  });

  answer(
    "GET /api/health/records/:recordId/file",
    { query: asked.extend({ page: z.coerce.number().int().min(1).optional(), drawn: flag.optional() }) },
    async ({ user, params, query }, reply) => {
      const { page, count } = healthRecords.page(user._id, params.recordId, query.page);
      if (!page) return { success: false, message: "This record came without a picture or PDF." };
      const isPdf = files.typeOf(page) === "application/pdf";
      const drawn =
        query.drawn && isPdf && (await drawPage(await files.bytes(page), query.page ?? 1, user._id));
      if (drawn) {
        const file_data = Buffer.from(drawn.picture).toString("base64");
        return { file_data, file_type: "image/jpeg", pages: drawn.pages };
      }
      return { file_data: files.base64(reply, page), file_type: files.typeOf(page), pages: count };
    },
  );

  answer(
    "PUT /api/health/records/:recordId/patient",
    { query: asked, body: assignment },
    async ({ user, params, body }) => {
      const assigned = healthRecords.assign(user._id, params.recordId, body);
      const found = familyHistory.learn(user._id, healthRecords.one(user._id, params.recordId));
      return { ...assigned, familyHealthUpdate: found.length ? { conditions_found: found } : undefined };
    },
  );

  answer("GET /api/health/overall-summary/:userId", {}, async ({ user }) => ({
    summary: overallSummary(healthRecords.of(user._id), clock.now()),
  }));

  answer(
    "GET /api/health/patient-summary/:userId",
    { query: z.object({ patient_id: id }) },
    async ({ user, query: { patient_id } }) => {
      const patient = health.of(user._id, patient_id);
      if (!patient) throw notFound("This person");
      const { name, summary } = patient;
      return summary ? { summary } : { success: false, message: `We know nothing of ${name} yet.` };
    },
  );

  answer("GET /api/health/ai-dashboard/:userId", {}, async ({ user }) => {
    const { records, person } = health.own(user._id);
    const told = medicines.onlyTold(user._id).map((name) => ({ name }));
    const taken = [...medicines.current(user._id), ...told];
    return { dashboard: medicalHistory(records, person, taken, clock.now()) };
  });
};
