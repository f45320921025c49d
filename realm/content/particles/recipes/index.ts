// All that a file in `effects/` needs.
export { drawn, type Picture } from '../Picture';
export * from '../shapes';
export { breathe, easeIn, easeOut, fade, type Track } from '../Track';
export { card, flipbook, ground, model, skinned, solid } from './cards';
export { along, burst, wake } from './clouds';
export type { Effects, Layer } from './layer';
export { ribbon, trail } from './ribbons';
