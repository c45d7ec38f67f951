/*
 * Composes two larger scenes, a lesson's cover and a delivery photo, from people, flowers and
 * lettering drawn elsewhere. Each painter makes its own canvas, hands it to the helpers so that
 * their gradients and shapes land in the same picture, and stacks the markup from back to front.
 * The name's text, if there is one, lies on a dark band at the bottom.
 */
import {arrangement, recipeOf, shadow} from './arrangement';
import {mix} from './colours';
import {wrapped} from './flowers';
import {greens} from './greens';
import {line} from './lettering';
import type {PictureName} from './name';
import {person} from './people';
import {Canvas, xml} from './svg';

/** Cover of a lesson: the teacher at work beside today's flowers, the title below. */
export function drawLesson(name: PictureName): string {
  const canvas = new Canvas(480, 300);
  const {random} = name;
  const [light, deep] = random.pick([
    ['#fdeae4', '#f2b3a4'],
    ['#e6f3ea', '#9fcbae'],
    ['#ece7f7', '#b9a8df'],
    ['#fdf3dc', '#eec88a'],
    ['#e4eff7', '#a3c4e2'],
  ]);
  const recipe = recipeOf(name);
  const table = canvas.linear(['#e2bd94', '#c6976a']);
  const vase = canvas.linear(['#8fa9ad', '#eef5f5', '#9db5b9'], 0);
  // The vase follows the flowers to hide their stems, and the table follows the vase and the
  // teacher: it starts at 246 and covers the vase's last 12 units. An empty text leaves out the
  // band along with the title.
  return canvas.finish(
    xml`<rect width="480" height="300" fill="${canvas.linear([light, deep], 60)}"/><circle cx="330" cy="130" r="150" fill="#fff" fill-opacity=".35"/>${canvas.place(greens.eucalyptus(canvas), 30, 262, 1.5, -8)}
<g transform="translate(48 46) scale(1.04)">${person(canvas, name)}</g>${arrangement(canvas, recipe, random, 9, {x: 344, y: 112, rx: 96, ry: 76})}<path d="M316 172H372C368 196 388 208 388 232 388 250 372 258 344 258S300 250 300 232C300 208 320 196 316 172Z" fill="${vase}"/>
<rect y="246" width="480" height="54" fill="${table}"/>${shadow(canvas, 346, 258, 70, 8)}${name.text && `<rect y="242" width="480" height="58" fill="#2a1d1a" fill-opacity=".56"/>${line(name.text, 20, 281, 27, 440, 'font-weight="700" fill="#fff"')}`}`,
  );
}

/** The photo that proves a delivery: the bouquet before the receiver's door. */
export function drawProof(name: PictureName): string {
  const canvas = new Canvas(480, 640);
  const {random} = name;
  const door = random.pick(['#5e7f74', '#8a4f45', '#47617c', '#7b6650', '#6a5a7d']);
  // The lighter sheet is shifted by 4 and 4 smaller, so a dark edge stays at the top and left and
  // the panel looks sunk into the door.
  const panel = (x: number, y: number, height: number) =>
    xml`<rect x="${x}" y="${y}" width="92" height="${height}" rx="4" fill="${mix(door, '#000000', 0.13)}"/><rect x="${x + 4}" y="${y + 4}" width="88" height="${height - 4}" rx="4" fill="${mix(door, '#ffffff', 0.08)}"/>`;
  const mark = name.text
    ? `<rect x="16" y="588" width="448" height="38" rx="6" fill="#000" fill-opacity=".45"/>${line(name.text, 30, 614, 20, 420, 'fill="#fff"')}`
    : '';
  // Panels at 138 and 250, each 92 wide, leave 16 at either side of the door and 20 between them.
  // The group's shift of 36 brings the shadow's middle from 204 to 240, half the width.
  return canvas.finish(
    xml`<rect width="480" height="640" fill="${canvas.linear(['#efe6da', '#e0d2c1'], 20)}"/><rect y="470" width="480" height="170" fill="${canvas.linear(['#b9aa9a', '#d2c6b8'])}"/>
<rect x="104" y="30" width="272" height="446" fill="#f8f3ea"/><rect x="122" y="48" width="236" height="428" fill="${canvas.linear([mix(door, '#ffffff', 0.12), door], 20)}"/>${panel(138, 70, 150)}${panel(250, 70, 150)}${panel(138, 250, 190)}${panel(250, 250, 190)}<rect x="222" y="96" width="36" height="22" rx="4" fill="#f3d58f"/>${line(String(random.pick([101, 302, 508, 601, 1203])), 240, 113, 15, 30, 'text-anchor="middle" font-weight="700" fill="#6b4a1e"')}<circle cx="340" cy="266" r="9" fill="#e6c47c"/><rect x="336" y="262" width="26" height="8" rx="4" fill="#d3ab5c"/>
<path d="M92 492H388L420 540H60Z" fill="#8c7560"/><path d="M100 497H380L402 533H78Z" fill="#a58d75"/><g transform="translate(36 214)">${shadow(canvas, 204, 374, 96, 15)}${wrapped(canvas, name)}</g>${mark}`,
  );
}
