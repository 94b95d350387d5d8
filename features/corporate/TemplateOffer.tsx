/*
 * Makes a spreadsheet from the same `COLUMNS` that the import names to its users, saves it and
 * offers it for sharing.
 */
import { keepFile, saveFile, shareFile } from "@/platform/deviceFiles";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { COLUMNS } from "./employeeList";

const XLSX = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";

/** A spreadsheet to fill in with many employees. */
export function TemplateOffer() {
  const { busy, send } = useWork();
  const handOver = async () => {
    // Loaded at the tap, so the screen need not wait for the spreadsheet code.
    const { templateWith } = await import("@/services/spreadsheet");
    const file = await saveFile("employees.xlsx", XLSX, templateWith(COLUMNS));
    // Keeping the file is the fallback for when `shareFile` does not answer with a yes.
    if (!(await shareFile(file, "Employee Template"))) keepFile(file);
  };
  const offer = () => send(handOver, "The template could not be made. Please try again.", "Template error:");
  return <Button kind="plain" title="Get an Excel Template" busy={busy} onPress={offer} />;
}
