/*
 * Shows an article's text in a sheet, with the author where one is given. A summary that contains
 * "14416" also brings up NotAlone, which gets the same onClose, so that leaving through it closes
 * the sheet.
 */
import type { WellnessResource } from "@/domain/wellness";
import { Paragraphs } from "@/widgets/kit/Paragraphs";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { NotAlone } from "@/widgets/sos/NotAlone";

interface Props {
  article: WellnessResource;
  onClose: () => void;
}

/** An article to read, of which its card shows the beginning. */
export const ArticleSheet = ({ article, onClose }: Props) => (
  <Sheet title={article.title} onClose={onClose}>
    <Paragraphs text={article.summary} />
    {article.author_name ? (
      <Text kind="small" tone="dim">
        By {article.author_name}
      </Text>
    ) : null}
    {article.summary.includes("14416") ? <NotAlone onLeave={onClose} /> : null}
  </Sheet>
);
