import { chatFace, faceLooks } from '../parts/faces';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = Object.fromEntries(
  faceLooks.map((look, i) => [
    `assets/face/${i + 1}.png`,
    sized(36, 36, (g, w, h) => chatFace(g, w, h, look)),
  ]),
);
