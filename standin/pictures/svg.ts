type Value = string | number | undefined | false | Value[];

const plain = (value: Value): string => {
  if (typeof value === 'number') return String(Math.round(value * 10) / 10);
  if (Array.isArray(value)) return value.map(plain).join('');
  return value || '';
};

/** Markup with short numbers: one decimal is enough for every picture, and keeps them light. */
export const xml = (parts: TemplateStringsArray, ...values: Value[]): string =>
  parts.reduce((text, part, i) => text + plain(values[i - 1]) + part);

export const escapeText = (text: string): string =>
  text
    // Characters that no XML text may hold would make the whole picture unreadable.
    .replace(/[^\t\n\r\u0020-\uD7FF\uE000-\uFFFD\u{10000}-\u{10FFFF}]/gu, '')
    .replace(/&/g, '&amp;')
    .replace(/</g, '&lt;')
    .replace(/>/g, '&gt;')
    .replace(/"/g, '&quot;');

export const repeat = (count: number, draw: (i: number) => string): string =>
  Array.from({length: Math.max(0, Math.round(count))}, (_, i) => draw(i)).join('');

/** Colours of a gradient, each with its place if they are not spread evenly: "#ffffff80 30%". */
type Stops = readonly string[];

const stopTags = (stops: Stops) =>
  stops
    .map((stop, i) => {
      const [colour, at = xml`${(i / (stops.length - 1)) * 100}%`] = stop.split(' ');
      return `<stop offset="${at}" stop-color="${colour}"/>`;
    })
    .join('');

/** One picture in the making. Gradients and shapes that it uses more than once are kept once. */
export class Canvas {
  private readonly ids = new Map<string, string>();
  private defs = '';

  constructor(
    readonly width = 400,
    readonly height = 400,
    /** Backgrounds fill whatever room they get, and frames stretch; everything else keeps its proportions. */
    readonly fills: boolean | 'stretched' = false,
  ) {}

  private define(markup: (id: string) => string): string {
    const key = markup('');
    let id = this.ids.get(key);
    if (!id) {
      id = `i${this.ids.size}`;
      this.ids.set(key, id);
      this.defs += markup(id);
    }
    return id;
  }

  /** A straight gradient over the painted shape; 90 runs from top to bottom, 0 from left to right. */
  linear(stops: Stops, turn = 90): string {
    const x = Math.cos((turn * Math.PI) / 180) / 2;
    const y = Math.sin((turn * Math.PI) / 180) / 2;
    const end = (value: number) => Math.round((0.5 + value) * 100) / 100;
    const line = `x1="${end(-x)}" y1="${end(-y)}" x2="${end(x)}" y2="${end(y)}"`;
    return `url(#${this.define(id => `<linearGradient id="${id}" ${line}>${stopTags(stops)}</linearGradient>`)})`;
  }

  /** A round gradient in the coordinates of the drawing. */
  radial(stops: Stops, r: number, x = 0, y = 0): string {
    const place = xml`gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${r}"`;
    return `url(#${this.define(id => `<radialGradient id="${id}" ${place}>${stopTags(stops)}</radialGradient>`)})`;
  }

  /** A round gradient over the painted shape, its light at (x, y) of 0 to 1. */
  glow(stops: Stops, x = 0.5, y = 0.5, r = 0.5): string {
    const place = `cx="${x}" cy="${y}" r="${r}"`;
    return `url(#${this.define(id => `<radialGradient id="${id}" ${place}>${stopTags(stops)}</radialGradient>`)})`;
  }

  /** Draws a shape at a place; however often it is drawn, its markup is kept once. */
  place(shape: string, x: number, y: number, size = 1, turn = 0): string {
    const id = this.define(key => `<g id="${key}">${shape}</g>`);
    const scale = size === 1 ? '' : ` scale(${Math.round(size * 1000) / 1000})`;
    const rotate = turn ? ` rotate(${Math.round(turn)})` : '';
    return xml`<use href="#${id}" transform="translate(${x} ${y})${rotate}${scale}"/>`;
  }

  /** A soft edge for shadows; one or two in a picture, for it costs time. */
  blur(size: number): string {
    return `url(#${this.define(id => `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${size}"/></filter>`)})`;
  }

  clip(shape: string): string {
    return `url(#${this.define(id => `<clipPath id="${id}">${shape}</clipPath>`)})`;
  }

  finish(body: string): string {
    const ratio = this.fills === 'stretched' ? 'none' : 'xMidYMid slice';
    const fit = this.fills ? ` preserveAspectRatio="${ratio}"` : '';
    const defs = this.defs && `<defs>${this.defs}</defs>`;
    const size = `width="${this.width}" height="${this.height}" viewBox="0 0 ${this.width} ${this.height}"`;
    return `<svg xmlns="http://www.w3.org/2000/svg" ${size}${fit}>${defs}${body}</svg>`;
  }
}
