const PURPLE = 3;

/** The light over a drop of a quality; none over the common ones. */
export function dropEffectOf(quality: number): string {
  if (quality < PURPLE) return '';
  return quality === PURPLE ? 'dropPurple' : 'dropGold';
}
