/*
 * Writes a one-page PDF by hand: the drawing commands first, then the numbered objects, then the
 * index of where each object starts. The index counts characters as if they were bytes, which
 * holds because the text is reduced to Latin-1 before it is placed and written out in that
 * encoding.
 */
import type { StoredFile } from '../world/world.ts';

/** One A4 page: a title on a coloured band, and paragraphs below it. */
export function pdf(title: string, paragraphs: readonly string[]): StoredFile {
  // Breaks lines at spaces, with at most 80 characters each. A longer word gets a line to itself,
  // and an empty paragraph stays as a blank line.
  const lines = paragraphs.flatMap((paragraph) => paragraph.match(/\S.{0,79}(?=\s|$)|\S+/g) ?? ['']);
  const content = [
    '0 0.43 0.47 rg 0 742 595 100 re f',
    `BT 1 1 1 rg /F2 22 Tf 56 782 Td ${literal(title)} Tj ET`,
    `BT 0.06 0.14 0.17 rg /F1 12 Tf 20 TL 56 716 Td ${lines.map((line) => `${literal(line)} '`).join(' ')} ET`,
    `BT 0.4 0.4 0.4 rg /F1 9 Tf 56 40 Td ${literal('Documento de demonstração, sem valor.')} Tj ET`,
  ].join('\n');
  // An object's number is its position counted from 1, and the references such as 4 0 R rely on
  // it. A new object belongs at the end.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];
  let text = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, at) => {
    // The offset must be noted before the object is appended; the first is 9, the length of the
    // header. Entries have to be exactly 20 bytes long, hence the padding and the space before the
    // line break.
    index += `${String(text.length).padStart(10, '0')} 00000 n \n`;
    text += `${at + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF\n`;
  return { type: 'application/pdf', bytes: Buffer.from(text + index + trailer, 'latin1') };
}

function font(name: string): string {
  return `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
}

/** The built-in fonts know the letters of Portuguese, and little beyond. */
function literal(text: string): string {
  // A character beyond ÿ becomes a hyphen, and so does a line break. Backslashes and brackets are
  // escaped, since they would otherwise end or alter the string.
  return `(${text.replace(/[^ -ÿ]/gu, '-').replace(/[\\()]/g, '\\$&')})`;
}
