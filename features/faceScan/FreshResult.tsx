/*
 * Shows the analysis that has just come back, with ways to book a doctor, share it or scan again.
 * Going back and starting a new scan both call the same parent callback, because the earlier steps
 * are state of the parent and not routes of their own.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { FaceAnalysis } from "@/domain/screening";
import { Button } from "@/widgets/kit/Button";
import { Grid } from "@/widgets/kit/Grid";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { BookDoctorButton } from "./BookDoctorButton";
import { Findings } from "./Findings";
import { ScreeningFoot } from "./ScreeningFoot";

interface Props {
  analysis: FaceAnalysis;
  onAgain: () => void;
}

/** What the scan of just now found. */
export function FreshResult({ analysis, onAgain }: Props) {
  // The structured part feeds the findings; the free text in analysis.analysis appears only in the
  // sheet.
  const { structured_data, disclaimer, screening_id: id, timestamp } = analysis;
  const [isDetailed, setDetailed] = useState(false);
  // Only the id travels to the share route, which loads the screening again by it. Without an id
  // the press does nothing.
  const shareWithDoctor = () => id && router.push({ pathname: "/main/ai-doctor/share", params: { id } });
  return (
    <>
      <Screen
        title="Zidezu Analysis"
        onBack={onAgain}
        right={
          <IconButton icon="ℹ️" label="Detailed analysis" onPress={() => setDetailed(true)} flush="right" />
        }
      >
        <Findings findings={structured_data} disclaimer={disclaimer} />
        <BookDoctorButton />
        <Grid columns={2}>
          <Button kind="outline" title="📤 Share Results" onPress={shareWithDoctor} />
          <Button kind="outline" title="🔄 New Scan" onPress={onAgain} />
        </Grid>
        <ScreeningFoot id={id} moment={timestamp} />
      </Screen>
      {isDetailed ? (
        <Sheet title="Detailed Analysis" onClose={() => setDetailed(false)}>
          <Text>{analysis.analysis}</Text>
        </Sheet>
      ) : null}
    </>
  );
}
