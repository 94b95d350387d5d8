import { z } from "zod";
import { isSampleReport, type LabReportAnalysis, LONGEST_REPORT } from "@/domain/labReport";
import { isRecent, withoutHaste } from "@/domain/records";
import { dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { pressingOn } from "../health/noPacket";
import { onceUnderWay } from "../http/onceUnderWay";
import { notFound, Refusal, sendingKey, text } from "../http/requests";
import { upload } from "../http/uploads";
import { readPerson } from "../knowledge/labReports/person";
import { understand, understandPaper } from "../knowledge/understand";
import { readPaper } from "../papers";

const report = z.object({
  report_text: z
    .string()
    .max(LONGEST_REPORT, "This text is too long. Please paste only the values.")
    .optional(),
  image_base64: upload("picture").optional(),
  image_type: text,
  report_name: z.string().trim().max(200, "Please use a shorter name.").optional(),
  save_to_records: z.literal(true),
});

/** Said where the paper itself tells neither age nor sex. */
const YOUR_RANGES =
  'The normal ranges are those for you. Is this another person\'s report? Type the values, with "Age/Sex: 60/M" above them.';

const TO_KEEP = "To keep it, add it to your records.";
const NO_LAB = `This is no lab report. ${TO_KEEP}`;

const NO_REPORT = 'This looks like a prescription. Scan it under "Medications".';

/** Lab reports, photographed or typed, explained value by value. */
export const labReport: EndpointFamily = (
  answer,
  { records, labReports, healthRecords, facts, files, clock },
) => {
  const once = onceUnderWay<LabReportAnalysis | { error: string }>();

  const analyse = async (
    userId: string,
    { report_text = "", image_base64: photo, report_name }: z.output<typeof report>,
    key?: string,
  ) => {
    const paper = photo ? (await readPaper(photo.bytes, userId)).join("\n") : report_text;
    const isSample = isSampleReport(paper);
    const read = await understandPaper(userId, [paper], clock.now(), (name) => facts.onPaper(userId, name));
    const { medications, flaggedValues, testResults, isUrgent, isUnread, summary = "" } = read.aiAnalysis;
    // Its doses would be told as values.
    if (read.documentType === "prescription" && medications && !flaggedValues && !testResults)
      return { error: [...pressingOn(read, clock.now()), NO_REPORT].join("\n\n") };
    const patient = read.aiAnalysis.patientInfo?.name;
    const about = await understand(userId, "valuesOn", paper, facts.onPaper(userId, patient));
    // "Take a clearer photo" is no answer to what a scan shows, or a culture or a biopsy tells in words.
    const isTold = !!summary && (isUrgent || (!isUnread && read.documentType !== "other"));
    if ("error" in about)
      return isTold
        ? { error: `${summary}\n\n${read.documentType === "lab_report" ? TO_KEEP : NO_LAB}` }
        : about;

    const { age, sex } = readPerson(paper);
    const isOld = !isRecent({ day: read.day, uploadDate: dayInIndia(clock.now()) }, clock.now());
    // Only the whole paper tells that it is old, or what else stands on it.
    const { summary: said, recommendations } =
      isOld || read.documentType === "lab_report"
        ? { recommendations: [], ...read.aiAnalysis, summary }
        : about;
    // So does what a culture or a smear found, and no figure tells.
    const isPressing = !isOld && (isUrgent || flaggedValues?.some(({ status }) => status === "critical"));
    const analysis: LabReportAnalysis = {
      ...about,
      ...(isPressing &&
        about.urgency !== "urgent" && {
          overall_status: "concerning",
          urgency: "urgent",
          follow_up_in: isUrgent ? "now" : "today",
        }),
      ...(isOld && about.follow_up_in && { urgency: "soon", follow_up_in: "this week" }),
      summary: isSample ? `This is an example, not your own report. ${said}` : said,
      values: about.values.map(({ test_name, value, unit, normal_range, status, level, explanation }) => ({
        test_name,
        value,
        unit,
        normal_range,
        status: level === "misread" ? level : status,
        explanation: isOld ? withoutHaste(explanation) : explanation,
      })),
      recommendations: [...recommendations, ...(patient || age || sex ? [] : [YOUR_RANGES])],
    };
    const name = report_name || about.report_type;
    const pages = photo ? [await files.add(userId, photo, { key })] : [];
    records.together(() => {
      labReports.add(userId, { name: isSample ? `Example: ${name}` : name, analysis }, { key });
      if (isSample) return;
      const whose = healthRecords.patientNamed(userId, patient);
      healthRecords.add(userId, { documentName: name, ...read, ...whose, pages }, key);
    });
    return analysis;
  };

  answer("POST /api/lab-report/analyze", { body: report, megabytes: 15 }, async (request) => {
    const { user, body } = request;
    if (!body.image_base64 && !body.report_text?.trim())
      throw new Refusal(400, "Please take a photo of the report, or type its values.");
    const key = sendingKey(request);
    const known = key && labReports.byKey(key)?.data.analysis;
    return { analysis: known || (await once(key, () => analyse(user._id, body, key))) };
  });

  answer("GET /api/lab-report/history/:userId", {}, async ({ user }) => ({
    reports: labReports.of(user._id).map(({ id, at, data: { name, analysis } }) => ({
      id,
      report_name: name,
      report_type: analysis.report_type,
      overall_status: analysis.overall_status,
      summary: analysis.summary,
      created_at: new Date(at).toISOString(),
      values_count: analysis.values.length,
      abnormal_count: analysis.values.filter(({ status }) => status !== "normal").length,
    })),
  }));

  answer("GET /api/lab-report/detail/:reportId", {}, async ({ user, params }) => {
    const row = labReports.get(params.reportId);
    if (row?.owner !== user._id) throw notFound("This report");
    return { report: { analysis: row.data.analysis } };
  });
};
