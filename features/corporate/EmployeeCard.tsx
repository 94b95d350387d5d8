/*
 * Shows one employee as a card and lets them be removed after a question. The cross opens an
 * alert, whose destructive answer passes `remove` to `send`; that finds the company, deletes the
 * record and then awaits `onRemoved`. The card keeps no copy of the employee, so it is up to the
 * parent to take them off the list.
 */
import type { CorporateEmployee } from "@/domain/corporate";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useWork } from "@/services/work";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Row } from "@/widgets/kit/Row";
import { ownCompanyId } from "./company";

interface Props {
  employee: CorporateEmployee;
  onRemoved: () => Promise<unknown>;
}

export function EmployeeCard({ employee, onRemoved }: Props) {
  const { id, name, phone, department, designation } = employee;
  const { busy, send } = useWork();
  // Without a name the phone stands in, so the question reads "remove 9876543210?".
  const who = name || phone;

  const remove = async () => {
    const companyId = await ownCompanyId();
    await call("DELETE /api/corporate/company/:companyId/employees/:employeeRecordId", {
      companyId,
      employeeRecordId: id,
    });
    // Comes after the delete on purpose: where that call throws, the parent is told nothing.
    await onRemoved();
  };
  const handleRemoveEmployee = () =>
    showAlert("Remove Employee", `Are you sure you want to remove ${who}?`, [
      { text: "Cancel", style: "cancel" },
      {
        text: "Remove",
        style: "destructive",
        onPress: () => send(remove, "Failed to remove employee"),
      },
    ]);

  return (
    <Card>
      <Row
        icon={<Avatar name={name} />}
        title={name || "No Name"}
        subtitle={`${designation || "Employee"}${department ? ` • ${department}` : ""}\n📱 ${phone || "No Phone"}`}
        right={
          <IconButton
            quiet
            icon="✕"
            label={`Remove ${who}`}
            busy={busy}
            onPress={handleRemoveEmployee}
            flush="right"
          />
        }
      />
    </Card>
  );
}
