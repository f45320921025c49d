/*
 * Names chat faces by their place in faceLooks, counted from 1, so reordering the looks renames
 * files.
 */
import { chatFace, faceLooks } from '../parts/faces';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = Object.fromEntries(
  faceLooks.map((look, i) => [
    `assets/face/${i + 1}.png`,
    { ...sized(44, 44, (g, w, h) => chatFace(g, w, h, look)), density: 2 },
  ]),
);
