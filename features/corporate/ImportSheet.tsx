/*
 * Lets somebody look over a chosen spreadsheet before it is sent. The state lives in `bulk`, and
 * what is drawn follows from its `list`: an object with employees becomes a preview with counts,
 * faults and rows, a string is shown as the reason why the file cannot be used, and otherwise
 * there is an invitation to choose one. From the preview, rows can be dropped one by one before
 * the rest is handed to `handleBulkUpload`.
 */
import { Button } from "@/widgets/kit/Button";
import { Figures } from "@/widgets/kit/Figures";
import { IconButton } from "@/widgets/kit/IconButton";
import { LongList } from "@/widgets/kit/LongList";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { COLUMNS, type EmployeeList, linesText } from "./employeeList";
import { TemplateOffer } from "./TemplateOffer";
import type { Import } from "./useImport";

/** Which lines of the file cannot be used, and why. */
function Faults({ employees, nameless }: EmployeeList) {
  // Nameless lines are given the same shape as faulty employees, so that both can be grouped by
  // reason below.
  const faults = [
    ...employees.filter(({ error }) => error),
    ...nameless.map((line) => ({ line, error: "Neither a name nor a phone number" })),
  ];
  if (!faults.length) return null;
  const linesWith = (reason?: string) =>
    linesText(faults.filter(({ error }) => error === reason).map(({ line }) => line));
  // A set keeps a reason once, in the order in which it first appears.
  const reasons = [...new Set(faults.map(({ error }) => error))];
  return (
    <Notice
      tone="care"
      icon="⚠️"
      title="These lines will not be uploaded"
      lines={reasons.map((reason) => `${linesWith(reason)}: ${reason}`)}
    />
  );
}

/** What a chosen spreadsheet holds, before it is sent. */
export function ImportSheet({ bulk }: { bulk: Import }) {
  const { list, isReading, isSending, drop, handlePickExcelFile, handleBulkUpload } = bulk;
  // Asks for at least one employee too: once the last row has been dropped, the sheet goes back to
  // the invitation.
  const preview = typeof list === "object" && list.employees.length ? list : undefined;
  // Worked out anew on each render, so dropping a row corrects the figures: 10 rows with 2 faulty
  // make 8 valid, and without one of the faulty it is 9 rows, 1 invalid and still 8 valid.
  // Nameless lines are in none of these figures, only in the notice.
  const invalid = preview?.employees.filter(({ error }) => error).length ?? 0;
  const valid = (preview?.employees.length ?? 0) - invalid;
  // The main button while there is nothing to upload, an outlined one beside Upload. It is
  // disabled during sending, as are closing and dropping, so the preview is not changed by hand
  // under a running upload.
  const choose = (title: string) => (
    <Button
      kind={preview ? "outline" : "primary"}
      title={title}
      busy={isReading}
      disabled={isSending}
      onPress={handlePickExcelFile}
    />
  );

  return (
    <Sheet
      firm
      visible={bulk.isOpen}
      title="Bulk Upload Employees"
      onClose={bulk.close}
      closable={!isSending}
      footer={
        preview ? (
          <>
            {choose("Choose Different File")}
            <Button
              title={`Upload ${valid} Employees`}
              busy={isSending}
              disabled={!valid}
              onPress={() => handleBulkUpload(preview)}
            />
          </>
        ) : (
          choose(typeof list === "string" ? "Choose Another File" : "Choose File")
        )
      }
    >
      {preview ? (
        <>
          <Figures
            figures={[
              { label: "Total", value: preview.employees.length },
              { label: "Valid", value: valid, tone: "good" },
              { label: "Invalid", value: invalid, tone: invalid ? "care" : "dim" },
            ]}
          />
          <Faults {...preview} />
          <LongList items={preview.employees} keyOf={({ line }) => `${line}`}>
            {({ line, name, phone, department, error }) => (
              <Row
                title={`${name || "No Name"}${error ? " ⚠️" : ""}`}
                subtitle={`📱 ${phone || "No Phone"}${department ? ` • ${department}` : ""}`}
                right={
                  <IconButton
                    quiet
                    icon="✕"
                    label={`Leave out ${name || phone}`}
                    disabled={isSending}
                    onPress={() => drop(line)}
                    flush="right"
                  />
                }
              >
                {error ? (
                  <Text kind="small" tone="emergency">
                    {error}
                  </Text>
                ) : null}
              </Row>
            )}
          </LongList>
        </>
      ) : typeof list === "string" ? (
        <>
          <Empty icon="⚠️" title={list} />
          <TemplateOffer />
        </>
      ) : (
        <>
          <Empty
            icon="📊"
            title="Upload Excel File"
            text={`Your Excel file should have columns like:\n${COLUMNS.join(", ")}\n\nSupported: .xlsx, .xls, .csv`}
          />
          <TemplateOffer />
        </>
      )}
    </Sheet>
  );
}
