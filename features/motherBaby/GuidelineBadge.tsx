import { GUIDELINE_INFO } from "@/domain/journey";
import { Badge } from "@/widgets/kit/Badge";

/** A source that nobody knows counts as good practice. */
export const getGuidelineInfo = (source: string) =>
  Object.entries(GUIDELINE_INFO).find(([key]) => key === source)?.[1] ?? GUIDELINE_INFO.General;

/** Whose advice something follows. */
export function GuidelineBadge({ source }: { source: string }) {
  const { icon, color } = getGuidelineInfo(source);
  return <Badge hue={color} text={`${icon} ${source}`} />;
}
