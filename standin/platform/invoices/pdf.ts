/**
 * Writes one-page PDFs by hand and turns them back into SVG pictures. pdfPage flips coordinates
 * from the top left to PDF's bottom-left origin and returns base64; pdfPicture takes the decoded
 * text of such a file, finds its drawing commands by pattern and flips them back. The two rely on
 * the same command format, so a change to it needs both. invoicePdf only supplies a layout.
 */
interface Line {
  x: number;
  y: number;
  text: string;
  size?: number;
}
const WIDTH = 600;
const HEIGHT = 390;

/** Texts go out as UTF-16; the viewer has the Chinese font. */
const hex = (text: string) =>
  [...Array(text.length).keys()].map(at => text.charCodeAt(at).toString(16).padStart(4, '0')).join('');
const FONT = `<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>/DW 1000/W[1 95 500]/FontDescriptor<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[-25 -254 1000 880]/ItalicAngle 0/Ascent 880/Descent -120/CapHeight 880/StemV 93>>>>]>>`;

/** One page as a PDF in base64: frames (x, y, width, height) and lines of text, measured from the top left. */
export function pdfPage(lines: Line[], frames: number[][]): string {
  // A frame at y 102 with height 262 gets its lower edge at 390 - 102 - 262 = 26. Each command
  // keeps its own line, because pdfPicture looks for frames from line start to line end.
  const drawing = [
    '0.65 0.2 0.15 RG 0.8 w',
    ...frames.map(([x, y, width, height]) => `${x} ${HEIGHT - y - height} ${width} ${height} re S`),
    ...lines.map(({x, y, text, size = 11}) => `BT /F1 ${size} Tf ${x} ${HEIGHT - y} Td <${hex(text)}> Tj ET`),
  ].join('\n');
  // Position gives the object number, so references such as 4 0 R for the font break if the order
  // changes.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${WIDTH} ${HEIGHT}]/Resources<</Font<</F1 4 0 R>>>>/Contents 5 0 R>>`,
    FONT,
    `<</Length ${drawing.length}>>\nstream\n${drawing}\nendstream`,
  ];
  let text = '%PDF-1.4\n';
  // Offsets count characters as bytes, which holds while the text stays ASCII; hex sees to that
  // for the lines. The first object starts at 9, right after the header.
  const offsets = objects.map((object, at) => {
    const offset = text.length;
    text += `${at + 1} 0 obj\n${object}\nendobj\n`;
    return offset;
  });
  // Each entry has to be exactly 20 bytes long, since readers find entries by counting.
  const table = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  // Counts the free entry 0 as well: 6 for five objects.
  const size = objects.length + 1;
  return btoa(
    `${text}xref\n0 ${size}\n0000000000 65535 f \n${table}trailer\n<</Size ${size}/Root 1 0 R>>\nstartxref\n${text.length}\n%%EOF\n`,
  );
}

/** The page as a picture; only documents that were drawn here can be. */
export function pdfPicture(pdf: string): string {
  const frames = [...pdf.matchAll(/^([\d.]+) ([\d.-]+) ([\d.]+) ([\d.]+) re S$/gm)].map(
    ([, x, y, width, height]) =>
      `<rect x="${x}" y="${HEIGHT - Number(y) - Number(height)}" width="${width}" height="${height}" fill="none" stroke="#a63326"/>`,
  );
  // Every four hex digits become one character reference, so an angle bracket in a title cannot
  // break the markup.
  const lines = [...pdf.matchAll(/F1 ([\d.]+) Tf ([\d.]+) ([\d.-]+) Td <([\da-f]*)>/g)].map(([, size, x, y, code]) => {
    const text = (code!.match(/.{4}/g) ?? []).map(each => `&#x${each};`).join('');
    return `<text x="${x}" y="${HEIGHT - Number(y)}" font-size="${size}">${text}</text>`;
  });
  if (!lines.length) throw new Error('该文件无法转为图片');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH * 2}" height="${HEIGHT * 2}"><rect width="100%" height="100%" fill="#fff"/>${frames.join('')}${lines.join('')}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}

interface Invoice {
  number: string;
  date: string;
  buyer: string;
  /**
   * An empty code is printed as a dash.
   */
  code: string;
  seller: string;
  goods: string;
  /** In yuan. */
  amount: string;
}
/** An electronic invoice, as the tax office makes them out. */
export const invoicePdf = ({number, date, buyer, code, seller, goods, amount}: Invoice) =>
  pdfPage(
    [
      {x: 185, y: 45, size: 20, text: '电子发票（普通发票）'},
      {x: 410, y: 72, text: `发票号码：${number}`},
      {x: 410, y: 90, text: `开票日期：${date}`},
      {x: 40, y: 125, text: `购买方名称：${buyer}`},
      {x: 40, y: 147, text: `统一社会信用代码：${code || '—'}`},
      {x: 310, y: 125, text: `销售方名称：${seller}`},
      {x: 40, y: 190, text: '项目名称'},
      {x: 330, y: 190, text: '数量'},
      {x: 470, y: 190, text: '金额'},
      {x: 40, y: 218, text: goods},
      {x: 335, y: 218, text: '1'},
      {x: 470, y: 218, text: `¥${amount}`},
      {x: 40, y: 312, size: 12, text: '价税合计（小写）'},
      {x: 460, y: 312, size: 14, text: `¥${amount}`},
      {x: 40, y: 352, text: '备注：由发票开具助手开具，仅供演示。'},
    ],
    [
      [28, 102, 544, 262],
      [28, 102, 272, 62],
      [28, 164, 544, 36],
      [28, 290, 544, 36],
    ],
  );
