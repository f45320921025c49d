/** The colours that every picture is mixed from: dark lacquer, worn gold, parchment, a touch of jade and vermilion. */
export const colour = {
  ink: '#0b0807',
  lacquer: '#1d1311',
  lacquerLight: '#33211b',
  lacquerRed: '#4a1712',
  goldDark: '#5b3a14',
  gold: '#c9983f',
  goldLight: '#f3d68c',
  goldPale: '#fff3cf',
  parchment: '#e6d3a8',
  parchmentDark: '#b08f5a',
  jade: '#3fae8c',
  jadeLight: '#a7f0d2',
  vermilion: '#c4392a',
  vermilionLight: '#ff8a5c',
  night: '#101a2b',
  mist: '#9db7c4',
} as const;

/** The colour of each item quality, in the order of the quality numbers: 0 white to 6 red. */
export const quality = {
  white: '#b9b3a6',
  green: '#4fb35a',
  blue: '#3d8fe0',
  violet: '#a355e6',
  orange: '#f08a24',
  pink: '#f06fb0',
  red: '#e2402f',
  gold: '#f5c542',
} as const;

export type Quality = keyof typeof quality;

type Rgb = [number, number, number];

export function rgb(hex: string): Rgb {
  const n = parseInt(hex.slice(1, 7), 16);
  return [n >> 16, (n >> 8) & 255, n & 255];
}

/** A CSS colour with opacity. */
export function fade(hex: string, alpha: number): string {
  const [r, g, b] = rgb(hex);
  return `rgba(${r},${g},${b},${alpha})`;
}

/** The colour between two others. */
export function mix(from: string, to: string, part: number): string {
  const a = rgb(from);
  const b = rgb(to);
  const value = a.map((c, i) => Math.round(c + (b[i] - c) * part));
  return `#${value.map((c) => c.toString(16).padStart(2, '0')).join('')}`;
}
