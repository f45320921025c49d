import type { Place } from '../../../core/helpers/tiles';

export interface JumpStep {
  readonly motion: string;
  /** Played where the character stands; the other steps fly. */
  readonly isTakeOff: boolean;
  /** Map pixels: where it flies to, or looks. */
  readonly through: Place;
  /** Milliseconds; absent for as long as the motion takes. */
  readonly duration: number | undefined;
}

export interface JumpScript {
  readonly steps: readonly JumpStep[];
  readonly landing: string;
}

/**
 * Reads "jump_start,200;jump,310,485,600;jump_end". A step is a motion, then perhaps a map pixel, then perhaps a
 * duration. One without a pixel leads to `goal`. Of the last step only the motion counts.
 */
export function parseJumpScript(text: string, goal: Place): JumpScript {
  const lines = text.split(';').map((step) => step.split(','));
  const [landing] = lines.pop()!;
  const steps = lines.map(([motion, ...fields]) => {
    const numbers = fields.map((field) => Number(field) || 0);
    return {
      motion,
      isTakeOff: motion.includes('start'),
      through: numbers.length >= 2 ? { x: numbers[0], y: numbers[1] } : goal,
      duration: numbers.length === 1 || numbers.length === 3 ? numbers.at(-1) : undefined,
    };
  });
  return { steps, landing };
}
