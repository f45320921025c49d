import { type FaceName, plateButton, roundButton, type State } from '../parts/buttons';
import { emblem } from '../parts/emblems';
import { innerPanel } from '../parts/frames';
import { sized } from '../parts/makers';
import { sign } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';

/** What is chosen shines, the others are quiet: the second state and the first. */
const light = (state: State) => (state ? 1 : 2);

/** A plate with the job's sign at its left end; the name stands in the middle. */
const job = (shape: string, face: FaceName) =>
  sized(
    200,
    62,
    (g, w, h, state) => {
      g.save();
      g.translate(14, 7);
      plateButton(g, w - 14, h - 14, light(state), face);
      g.restore();
      roundButton(g, h, light(state), { face });
      sign(g, shape, { x: h / 2, y: h / 2, size: h * 0.58 });
    },
    undefined,
    2,
  );

const sex = (shape: string, face: FaceName) =>
  sized(
    108,
    108,
    (g, w, h, state) => {
      if (state) glow(g, w / 2, h / 2, w / 2, '#ffc766', 0.9);
      g.translate(8, 8);
      roundButton(g, w - 16, light(state), { face });
      sign(g, shape, { x: w / 2 - 8, y: h / 2 - 8, size: w * 0.5 });
    },
    undefined,
    2,
  );

/** Loaded while the player enters the game, before the shared pictures are there. */
export const pictures: Pictures = {
  'TipBg.png': sized(72, 72, (g, w, h) => innerPanel(g, w, h, { alpha: 0.9 }), [20, 20, 20, 20]),
  // The create-role screen
  'job1.png': job('yin-yang', 'blue'),
  'job2.png': job('dragon-shield', 'yellow'),
  'job3.png': job('daemon-skull', 'red'),
  'btn_man.png': sex('male', 'blue'),
  'btn_woman.png': sex('female', 'red'),
  'dice.png': sized(40, 40, (g, w, h) =>
    emblem(g, { shape: 'perspective-dice-six-faces-random', of: ['bone', 'ruby'] }, w / 2, h / 2, 35),
  ),
};
