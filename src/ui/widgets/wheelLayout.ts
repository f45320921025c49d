import { color, fontSize } from '../theme';

// For a box whose origin is the wheel's middle.

/** Stands with its middle on its place, and turns about it. */
export const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

export const wheelButton = {
  x: -62,
  y: -62,
  width: 124,
  height: 124,
  labelSize: fontSize.title,
  labelColors: color.bright,
  labelBold: true,
  labelStroke: 3,
  labelStrokeColor: color.outline,
} as const;
