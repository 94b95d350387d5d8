import type { ReactNode } from "react";
import { Card } from "@/widgets/kit/Card";
import { Point } from "@/widgets/kit/Paragraphs";

interface Props {
  title: string;
  /** Nothing is drawn without any. */
  points: readonly string[];
  /** In place of the dots. */
  mark?: string;
  /** For what is dangerous. */
  edge?: string;
  /** Before the points. */
  children?: ReactNode;
}

/** Several things to know of one kind. */
export const PointsCard = ({ title, points, mark, edge, children }: Props) =>
  points.length ? (
    <Card title={title} edge={edge} tone={edge ? "emergency" : undefined}>
      {children}
      {points.map((point) => (
        <Point key={point} mark={mark} text={point} />
      ))}
    </Card>
  ) : null;
