import {unstable_createElement as element} from 'react-native-web';
import {type LineIconProps, linesOf} from './iconLines';

const pictures = new Map<string, string>();
/** The icon as a picture: browsers draw one far faster than shapes in the page. */
function pictureOf(lines: string[], color: string, strokeWidth: number | string, fill: string): string {
  const key = [...lines, color, strokeWidth, fill].join(' ');
  let picture = pictures.get(key);
  if (!picture) {
    const paths = lines.map(line => `<path d="${line}"/>`).join('');
    const look = `fill="${fill}" stroke="${color}" stroke-width="${strokeWidth}" stroke-linecap="round" stroke-linejoin="round"`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" ${look}>${paths}</svg>`;
    picture = `url("data:image/svg+xml,${encodeURIComponent(svg)}")`;
    pictures.set(key, picture);
  }
  return picture;
}

/** Draws every icon of the set; see `LineIcon.tsx`. */
export default function LineIcon(props: LineIconProps) {
  const {icon, color = '#000', size = 24, strokeWidth = 2, fill = 'none', style, ...rest} = props;
  const backgroundImage = pictureOf(linesOf(icon), String(color), strokeWidth, String(fill));
  const look = {
    // Within a sentence it stands between the words.
    display: 'inline-block',
    width: Number(size),
    height: Number(size),
    flexShrink: 0,
    backgroundSize: '100% 100%',
    backgroundImage,
  };
  return element('div', {...rest, style: [look, style]});
}
