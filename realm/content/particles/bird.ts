import { smooth, turn } from '../models/core/vec';
import { UP } from './motifs';
import { skinned, surface } from './recipes';
import type { Basics } from './recipes/layer';

/** Half the span of the wings, and where they leave the body. */
const [span, shoulder] = [38, 7];

/** A bird that beats its wings. Its bones: the body, then arm and hand of each wing. */
export const bird = (flight: Omit<Basics, 'picture'>) =>
  skinned({
    ...flight,
    picture: 'bird',
    blend: 'cover',
    tilt: [0, 0, -14],
    mesh: surface(12, 4, (u, v) => [(u * 2 - 1) * span, 0, (1 - v * 2) * span]),
    beat: 530,
    bonesOf([x]) {
      const [arm, out] = [x < 0 ? 1 : 3, Math.abs(x)];
      return out < shoulder
        ? [0, arm, smooth(0, shoulder, out)]
        : [arm, arm + 1, smooth(shoulder, span, out)];
    },
    pose(moment) {
      const lift = (lag: number) => Math.sin((moment - lag) * 2 * Math.PI);
      const shift = [0, -3 * lift(0), 0] as const;
      // The hands follow the arms a little later.
      const wing = (side: number) => [
        { turn: turn([0, 0, side], 40 * lift(0)), shift },
        { turn: turn([0, 0, side], 50 * lift(0.12)), about: [side * shoulder, 0, 0] as const, shift },
      ];
      return [{ turn: turn(UP, 0), shift }, ...wing(-1), ...wing(1)];
    },
  });
