/*
 * Shows the readings of one metric over a chosen number of days as a chart, a summary and a list.
 * The metric and the period are the only state here; changing either gives the load another key.
 * The loaded points carry a flag that tells whether they are examples, and the notice on top
 * depends on it. Chart and list expect the points oldest first and take names, colours and units
 * from the metric table, so they need no case for a single metric.
 */
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { dateOf } from "@/domain/date";
import type { WearableHistoryPoint } from "@/domain/monitoring/wearable";
import { read } from "@/platform/request";
import { color, space } from "@/platform/theme";
import { keyOf, logged, useLoad } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Bars } from "@/widgets/kit/Bars";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { LongList } from "@/widgets/kit/LongList";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Strip } from "@/widgets/kit/Strip";
import { Tabs } from "@/widgets/kit/Tabs";
import { generateMockHistory } from "./exampleHistory";
import { calculateAverage, calculateRange, HISTORY_METRICS, type MetricId, metricOf } from "./historyMetrics";

/**
 * The tabs follow the order in which the metric table is written. The cast is needed because
 * Object.keys is typed as plain strings.
 */
const METRICS = Object.keys(HISTORY_METRICS) as MetricId[];
const TABS = METRICS.map((id) => {
  const { name: label, icon, color: fill } = metricOf(id);
  return { id, label, icon, fill };
});
/**
 * The ids are text for the tabs; "as const" keeps them literal, so that Period is exactly "7",
 * "14" or "30".
 */
const PERIODS = [
  { id: "7", label: "7 Days" },
  { id: "14", label: "14 Days" },
  { id: "30", label: "30 Days" },
] as const;
type Period = (typeof PERIODS)[number]["id"];

/**
 * One constant for the key and for the request, so that the two cannot drift apart.
 */
const HISTORY = "GET /api/smartwatch/history/:userId/:metric";

/** The readings of a watch, or an example of them where there is none. */
function useHistory(metric: MetricId, period: Period) {
  const userId = useUserId();
  // Turns "14" into 14. The cast repeats the ids of PERIODS by hand, so a new period has to be
  // added here too.
  const days = Number(period) as 7 | 14 | 30;
  // Whatever the request depends on has to be in the key as well, or one metric or period could be
  // given the points of another.
  const given = { userId, metric, query: { days } };
  return useLoad(keyOf(HISTORY, given, "points"), async () => {
    const { data } = await logged(
      "loading history",
      read(HISTORY, { userId: userId!, metric, query: { days } }),
    );
    // Only an answer without points is replaced by an example. For the ECG the example is empty
    // too, so the flag is set while there are still no points, and the screen shows the empty
    // state.
    return data.length
      ? { points: data, isSample: false }
      : { points: generateMockHistory(metric, days), isSample: true };
  });
}

/** One metric of a watch over some days. */
export function SmartwatchHistoryScreen() {
  // The route can carry any text at run time whatever its type says, hence the check against
  // METRICS; an unknown or absent metric opens the heart rate. It only sets the first state, so a
  // later change of the parameter does not move the tab.
  const asked = useLocalSearchParams<{ metric?: MetricId }>().metric;
  const [metric, setMetric] = useState<MetricId>(asked && METRICS.includes(asked) ? asked : "heart_rate");
  const [period, setPeriod] = useState<Period>("7");
  const load = useHistory(metric, period);
  const { name, icon } = metricOf(metric);
  return (
    <Screen
      title="Zidezu History"
      refresh={load}
      part={metric}
      bar={
        <Strip>
          <Tabs label="Metric" options={TABS} value={metric} onChange={setMetric} />
        </Strip>
      }
    >
      {load.data?.isSample ? (
        <Notice icon="ℹ️" text="Showing sample data. Connect your device to see real history." />
      ) : null}
      <Card>
        <Tabs label="Period" options={PERIODS} value={period} onChange={setPeriod} />
        <Row kind="heading" title={`${icon} ${name} Trend`} />
        <Loaded load={load} loading="Loading history...">
          {({ points }) =>
            points.length ? (
              <Chart points={points} metric={metric} />
            ) : (
              <Empty title="No readings" text={`There is no ${name} reading in these days.`} />
            )
          }
        </Loaded>
      </Card>
      {load.data?.points.length ? <Details points={load.data.points} metric={metric} /> : null}
    </Screen>
  );
}

/**
 * The screen renders both users of these props only when there is at least one point; the chart
 * relies on it, as Math.min of nothing is Infinity.
 */
interface Props {
  points: readonly WearableHistoryPoint[];
  metric: MetricId;
}

/**
 * Readings taken at a moment have a timestamp, those of a whole day may have only a date.
 */
const momentOf = ({ timestamp, date = "" }: WearableHistoryPoint) =>
  timestamp ? new Date(timestamp) : dateOf(date);

/** The newest ten readings, drawn between the least and the greatest of all. */
function Chart({ points, metric }: Props) {
  const { name, measure, color: fill } = metricOf(metric);
  // The scale comes from all points while only the last ten become bars. Seven example days of
  // heart rate are 28 points, so the bars cover two and a half days on the scale of the whole
  // week. When all values are 0, the upper end becomes 1 so that the scale keeps a height.
  const values = points.map(measure);
  return (
    <Bars
      label={`${name} Trend`}
      fill={fill}
      low={Math.min(...values)}
      high={Math.max(...values) || 1}
      bars={points.slice(-10).map((point) => {
        const moment = momentOf(point);
        // Day before month, and getMonth counts from 0: the first of March reads "1/3".
        return { label: `${moment.getDate()}/${moment.getMonth() + 1}`, value: measure(point) };
      })}
    />
  );
}

/**
 * Both formatters are made once, since building one for each row of a long list would be costly.
 */
const dayText = new Intl.DateTimeFormat("en-GB", { day: "numeric", month: "short" });
const timeText = new Intl.DateTimeFormat("en-US", { hour: "2-digit", minute: "2-digit", hour12: true });

const Details = ({ points, metric }: Props) => {
  const { color: hue, lines } = metricOf(metric);
  // Each point keeps its original index before the order is turned: three points come out as 2, 1,
  // 0. The index is the key of the row, and the one equal to the length less one marks the top
  // row, which gets no line above it. The map makes a new array, so reversing leaves the loaded
  // points as they were.
  const newestFirst = points.map((point, i) => ({ point, i })).reverse();
  return (
    <>
      <Card title="📊 Summary">
        <Figures
          figures={[
            { label: "Records", value: points.length, hue },
            { label: "Average", value: calculateAverage(points, metric), hue },
            { label: "Range", value: calculateRange(points, metric), hue },
          ]}
        />
      </Card>
      <Section title="📋 Detailed History">
        <Card>
          <LongList items={newestFirst} keyOf={({ i }) => `${i}`}>
            {({ point, i }) => {
              // The flag is taken out because it sets the tone; the rest goes to the row as its
              // title and subtitle.
              const { isLow, ...line } = lines(point);
              const moment = momentOf(point);
              // A point with only a date has no hour to show.
              const time = point.timestamp ? `, ${timeText.format(moment)}` : "";
              return (
                <View style={i < points.length - 1 ? styles.next : null}>
                  <Row
                    {...line}
                    tone={isLow ? "emergency" : undefined}
                    right={`${dayText.format(moment)}${time}`}
                  />
                </View>
              );
            }}
          </LongList>
        </Card>
      </Section>
    </>
  );
};

const styles = StyleSheet.create({
  next: { paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
});
