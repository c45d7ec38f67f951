/** Shade, body and light of a petal. */
export type Tint = readonly [shade: string, body: string, light: string];

export const tints = {
  red: ['#8f1226', '#cf2b3c', '#ef6466'],
  pink: ['#d4617f', '#f29db0', '#fcd3da'],
  magenta: ['#b3274f', '#e05a7c', '#f79bb0'],
  white: ['#cbbda5', '#f6efe2', '#fffdf8'],
  champagne: ['#c99a72', '#eccba6', '#fbe9d3'],
  peach: ['#dd7d5c', '#f7b091', '#fddcc8'],
  orange: ['#cf5312', '#f28a2e', '#fcbd6a'],
  yellow: ['#d98a0b', '#f8c334', '#fde58a'],
  purple: ['#6a3d98', '#a278c8', '#d6bceb'],
  blue: ['#4a67b5', '#86a4de', '#c9d9f6'],
  green: ['#7d9a4b', '#b9cf86', '#e3edc2'],
} as const satisfies Record<string, Tint>;

export type Colour = keyof typeof tints;

/** The colour between two others. */
export function mix(a: string, b: string, part = 0.5): string {
  const byte = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16);
  return `#${[0, 1, 2]
    .map(i =>
      Math.round(byte(a, i) * (1 - part) + byte(b, i) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

/** Main colour of an advert by the colour word in its name; headers above it take the same one. */
export const advertColours = {
  red: '#f25a50',
  pink: '#e0567a',
  orange: '#e06a1f',
  gold: '#c98414',
  green: '#2f9f66',
  teal: '#17998a',
  blue: '#4c88e8',
  purple: '#8a6ad8',
} as const;
