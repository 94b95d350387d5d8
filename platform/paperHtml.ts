import type { Line, Paper } from "@/domain/paper";

const escapes: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;",
};

const safe = (text: string) => text.replace(/[&<>"']/g, (sign) => escapes[sign]!);

const inline = (line: Line) => {
  if (typeof line === "string") return safe(line);
  const { bold, text, color } = line;
  return `${bold ? `<strong>${safe(bold)}</strong> ` : ""}${color ? `<b style="color:${color}">${safe(text)}</b>` : safe(text)}`;
};

const list = (lines: Line[]) => `<ul>${lines.map((line) => `<li>${inline(line)}</li>`).join("")}</ul>`;

const table = ([head = [], ...rows]: Line[][]) => {
  const row = (cells: Line[], tag: string) =>
    `<tr>${cells.map((cell) => `<${tag}>${inline(cell)}</${tag}>`).join("")}</tr>`;
  return `<table>${row(head, "th")}${rows.map((cells) => row(cells, "td")).join("")}</table>`;
};

const style = `
  body { margin: 0; padding: 24px; font-family: sans-serif; color: #1e293b; line-height: 1.45; }
  header { padding: 24px; border-radius: 12px; color: #fff; background: linear-gradient(135deg, #1b5e20, #43a047); -webkit-print-color-adjust: exact; print-color-adjust: exact; }
  header p { margin: 4px 0 0; } .icon { font-size: 36px; } h1 { margin: 0; font-size: 24px; }
  section { margin-top: 16px; padding: 12px 16px; border: 1px solid #e2e8f0; border-radius: 8px; break-inside: avoid-page; }
  h2 { margin: 0 0 8px; font-size: 16px; } p { margin: 0 0 4px; } ul { margin: 0; padding-left: 20px; }
  table { width: 100%; border-collapse: collapse; } th { background: #f1f5f9; text-align: left; }
  th, td { padding: 6px 8px; border-bottom: 1px solid #e2e8f0; font-size: 14px; }
  footer { margin-top: 24px; padding-top: 8px; border-top: 1px solid #e2e8f0; color: #64748b; font-size: 11px; text-align: center; }`;

/** The page that a phone prints a paper from. */
export const paperHtml = ({ title, icon, about = [], parts, foot }: Paper) => `<!DOCTYPE html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${safe(title)}</title><style>${style}</style></head>
<body>
<header>${icon ? `<div class="icon">${safe(icon)}</div>` : ""}<h1>${safe(title)}</h1>${about.map((line) => `<p>${safe(line)}</p>`).join("")}</header>
${parts
  .map(
    ({ heading, lines = [], listed, rows }) =>
      `<section>${heading ? `<h2>${safe(heading)}</h2>` : ""}${listed ? list(lines) : lines.map((line) => `<p>${inline(line)}</p>`).join("")}${rows ? table(rows) : ""}</section>`,
  )
  .join("\n")}
${foot ? `<footer>${safe(foot)}</footer>` : ""}
</body></html>`;
