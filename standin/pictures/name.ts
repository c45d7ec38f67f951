import {Random} from './random';

/** What a picture's name asks for: "flowers/rose-red-11.png", "adverts/mall-2~text on it.png". */
export class PictureName {
  /** Folders and file in lower case, without ending and text: "flowers/rose-red-11". */
  readonly path: string;
  /** The file alone: "rose-red-11". */
  readonly file: string;
  readonly words: string[];
  readonly fileWords: string[];
  /** What follows "~": a text that stands in the picture. */
  readonly text: string;
  readonly animated: boolean;
  readonly random: Random;

  constructor(name: string) {
    const full = decode(name).replace(/^\/+/, '');
    const cut = full.indexOf('~');
    const file = cut < 0 ? full : full.slice(0, cut);
    const ending = /\.(png|jpe?g|gif|svg|webp)$/i;
    this.animated = /\.gif$/i.test(full);
    this.text =
      cut < 0
        ? ''
        : full
            .slice(cut + 1)
            .replace(ending, '')
            .trim();
    const bare = file.replace(ending, '');
    this.path = bare.toLowerCase();
    this.file = this.path.replace(/^.*\//, '');
    this.words = wordsOf(bare);
    this.fileWords = wordsOf(bare.replace(/^.*\//, ''));
    this.random = new Random(this.path);
  }

  has(...words: string[]) {
    return words.some(word => this.words.includes(word));
  }

  /** The number at the end of the name ("rose-red-11"), else the one given. */
  number(otherwise = 0): number {
    const last = /(\d{1,4})$/.exec(this.path);
    return last ? Number(last[1]) : otherwise;
  }
}

function decode(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

const wordsOf = (text: string) =>
  text
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .toLowerCase()
    .split(/[^\p{L}\d]+/u)
    .filter(Boolean);
