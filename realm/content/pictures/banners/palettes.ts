/** The colours of a banner, from its shadows to its light. */
export interface Palette {
  dark: string;
  main: string;
  light: string;
}

/**
 * `satisfies` checks each entry and still keeps the exact keys, from which `Colours` takes its
 * names.
 */
export const palettes = {
  vermilion: { dark: '#1c0605', main: '#9c2417', light: '#ffb070' },
  ember: { dark: '#170703', main: '#b04a10', light: '#ffd070' },
  gold: { dark: '#1a0f04', main: '#96661c', light: '#ffe9a8' },
  moss: { dark: '#0a1206', main: '#4a7026', light: '#e0f0a0' },
  jade: { dark: '#041412', main: '#1c7a62', light: '#b5ffdf' },
  frost: { dark: '#071420', main: '#3a7ea8', light: '#dcf6ff' },
  night: { dark: '#05071a', main: '#27388c', light: '#a8c4ff' },
  violet: { dark: '#100619', main: '#612a98', light: '#e2b5ff' },
  rose: { dark: '#1c0811', main: '#a83c62', light: '#ffd0dc' },
  ink: { dark: '#0a0a0b', main: '#50555a', light: '#eee4cc' },
} satisfies Record<string, Palette>;

/**
 * Either a name from the list or a palette of one's own, for a look that none of the named ones
 * gives.
 */
export type Colours = keyof typeof palettes | Palette;

/**
 * Only a string is looked up; a palette is handed back as the same object, not a copy.
 */
export const paletteOf = (colours: Colours): Palette =>
  typeof colours === 'string' ? palettes[colours] : colours;
