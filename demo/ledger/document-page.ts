/*
 * Turns a document into one self-contained HTML page, with its style inline and its amounts turned
 * from cents into formatted money. The rows and the total share one cell builder, so they look
 * alike and are escaped alike.
 */
import { formatMoney } from '../../src/ui/format/money';
import type { Company } from '../records';

import { fromCents } from './book';
import type { Document } from './documents';

const STYLE = `
body { font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 2rem auto; padding: 0 1rem; color: #222 }
h1 { font-size: 1.5rem; margin: 0 } p { margin: 0 0 1.5rem; color: #666 }
table { width: 100%; border-collapse: collapse } td { padding: .5rem 0; border-bottom: 1px solid #ddd }
td:last-child { text-align: right; white-space: nowrap; font-variant-numeric: tabular-nums }
tfoot td { font-weight: 600; border: 0 }`;

/** For the browser, which can print it. */
export function documentPage({ name, currency }: Company, { title, about, rows, total }: Document): string {
  const toRow = ([text, cents]: [string, number]) =>
    `<tr><td>${escape(text)}</td><td>${formatMoney(fromCents(cents), currency)}</td></tr>`;
  return `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escape(`${title} · ${name}`)}</title>
<style>${STYLE}</style>
<h1>${escape(title)}</h1>
<p>${escape(`${name} · ${about}`)}</p>
<table>
<tbody>${rows.map(toRow).join('\n')}</tbody>
<tfoot>${toRow(total)}</tfoot>
</table>
</html>`;
}

/**
 * Replaces each mark with its numeric reference, such as 38 for an ampersand. A single pass does
 * it all, so the ampersands it adds aren't replaced again.
 */
function escape(text: string): string {
  return text.replace(/[&<>"]/g, (mark) => `&#${mark.charCodeAt(0)};`);
}
