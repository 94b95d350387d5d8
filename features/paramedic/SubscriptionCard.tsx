import type { ParamedicSubscription } from "@/domain/paramedic";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Progress } from "@/widgets/kit/Progress";
import { Row } from "@/widgets/kit/Row";
import { planStatusOf } from "./plan";

/** One plan of visits, and how far it has come. */
export function SubscriptionCard({ subscription }: { subscription: ParamedicSubscription }) {
  const { service_icon, service_name, hospital_name, frequency_label } = subscription;
  const { completed_visits, total_visits, assigned_paramedic, next_visit } = subscription;
  const { label, tone, color } = planStatusOf(subscription);
  const progress = `${completed_visits}/${total_visits} visits`;
  return (
    <Card>
      <Row icon={service_icon} title={service_name} subtitle={hospital_name} />
      <Badge text={label} tone={tone} />
      <Grid columns={2}>
        <Fact below label="FREQUENCY" value={frequency_label} />
        <Fact below label="PROGRESS" value={progress} />
        {assigned_paramedic ? <Fact below label="PARAMEDIC" value={assigned_paramedic} /> : null}
        {next_visit ? (
          <Fact below label="NEXT VISIT" value={new Date(next_visit).toLocaleDateString()} />
        ) : null}
      </Grid>
      <Progress label={progress} value={completed_visits / Math.max(1, total_visits)} fill={color} />
    </Card>
  );
}
