/*
 * Sends a lab report, as typed text or as a photo, to be analysed and shows what comes back. Both
 * ways in meet in analyzeReport, which builds one request body and runs it through useAnalyser.
 * That hook holds which part is in view and the value the result is drawn from, while the typed
 * name and text live in state here. The shown value is either a fresh analysis or the id of a past
 * report, and the result branch tells them apart by the presence of "id".
 */
import { useState } from "react";
import type { LabReportAnalysis, LabReportAnalyzeRequest } from "@/domain/labReport";
import { ask, detailOf, isUnsuccessful, RequestError } from "@/platform/request";
import { asPicture, photoToRead } from "@/services/photoToRead";
import { useUserId } from "@/stores/auth";
import { AnalyserScreen, NotAnalysed } from "./AnalyserScreen";
import { LabReportInput, type TypedReport } from "./LabReportInput";
import { LabReportResult, PastLabReport } from "./LabReportResult";
import { PastLabReports } from "./PastLabReports";
import { useAnalyser } from "./useAnalyser";

const ANALYSING = {
  title: "Analyzing Your Report...",
  text: "Our AI is extracting values, checking ranges, and preparing your personalized analysis.",
  steps: [
    "📄 Reading report data",
    "🔍 Extracting lab values",
    "📊 Checking normal ranges",
    "💡 Generating insights",
  ],
};

/**
 * Both the starting state and what the form is reset to. Changes are spread into a new object, so
 * this one is not mutated.
 */
const NOTHING_TYPED: TypedReport = { name: "", text: "" };

const troubleOf = (error: unknown) => {
  // Tested first, so the offline check below sees just the errors that are not of this kind. The
  // pair returned is a title and a text.
  if (isUnsuccessful(error))
    return ["Error", detailOf(error, "Could not analyze the report. Please try again.")] as const;
  const isOffline = error instanceof RequestError && error.kind === "offline";
  const advice = isOffline
    ? "There is no connection. Please try again when you are online."
    : "Please try again with a clearer report.";
  return ["Analysis Failed", detailOf(error, advice)] as const;
};

/** A lab report, photographed or typed, explained value by value. */
export function LabReportAnalyzer() {
  const userId = useUserId();
  const [report, setReport] = useState(NOTHING_TYPED);
  /** The analysis of just now, or the id of a former one. */
  const analyser = useAnalyser<
    { analysis: LabReportAnalysis | { error: string }; picture?: string } | { id: string }
  >();

  const analyzeReport = async (content: Pick<LabReportAnalyzeRequest, "report_text" | "image_base64">) => {
    // Without a user id the call ends here, before any request and with no change of view.
    if (!userId) return;
    // A caller passes either report_text or image_base64. The name typed in the form goes along
    // with a photo too, and an empty name becomes undefined instead of an empty string.
    const body: LabReportAnalyzeRequest = {
      user_id: userId,
      ...content,
      image_type: "image/jpeg",
      report_name: report.name || undefined,
      save_to_records: true,
    };
    await analyser.analyse(
      async () => {
        const key = analyser.keyFor(body);
        const { analysis } = await ask("POST /api/lab-report/analyze", { body, key, timeout: 60_000 });
        // An answer can arrive and still hold an error in place of an analysis. The form is
        // emptied just for a real analysis, so a retry from NotAnalysed finds the name and text
        // still there.
        if (!("error" in analysis)) setReport(NOTHING_TYPED);
        const photo = content.image_base64;
        // For a typed report there is no photo, so picture stays undefined.
        return { analysis, picture: photo && asPicture(photo) };
      },
      troubleOf,
      "Analysis error:",
    );
  };

  const pickImage = async (camera: boolean) => {
    const image_base64 = await photoToRead(
      { camera, edit: true },
      ["Permission needed", "Camera access is required to take photos of lab reports."],
      "Could not pick image. Please try again.",
    );
    // Without an image nothing is sent and the form stays as it was.
    if (image_base64) await analyzeReport({ image_base64 });
  };

  return (
    <AnalyserScreen
      title="Lab Report Analyzer"
      subtitle="AI-Powered Analysis"
      analyser={analyser}
      analysing={ANALYSING}
      input={
        <LabReportInput
          report={report}
          onChange={(changes) => setReport({ ...report, ...changes })}
          onPhoto={pickImage}
          onAnalyze={() => analyzeReport({ report_text: report.text })}
        />
      }
      result={(shown) =>
        "id" in shown ? (
          <PastLabReport id={shown.id} onAnother={analyser.toInput} />
        ) : "error" in shown.analysis ? (
          <NotAnalysed text={shown.analysis.error} onRetry={analyser.toInput} />
        ) : (
          <LabReportResult {...shown} analysis={shown.analysis} onAnother={analyser.toInput} />
        )
      }
      history={<PastLabReports onOpen={(id) => analyser.show({ id })} onFirst={analyser.toInput} />}
    />
  );
}
