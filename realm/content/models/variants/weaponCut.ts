import { boneNames, cuttingNames } from '../../tables/bladeLooks';
import { exhibit, graded, gradeDyes, moved, upright } from '../grades';
import { boneHand } from '../props/boneHand';
import { sabre, sword } from '../props/weapons';
import type { Variant } from '../Sculptor';

/** A weapon for the hand is too thin to be looked at alone. */
const BROADER = 1.7;

/** Without its tassel, which would stand off sideways. */
const weapon = (grade: number) =>
  moved(upright((grade % 2 ? sabre() : sword()).slice(0, -1), 18), ([x, y, z]) => [
    x * BROADER,
    y * BROADER,
    z,
  ]);

/** Ivory is too pale to take a dye as it is. */
const boneDyes = Object.values(gradeDyes).map((dye) => `brightness(0.6) ${dye} brightness(1.35)`);

export default [
  ...graded(cuttingNames, (grade) => ({ id: `qiege${grade}`, ...exhibit(120, () => weapon(grade)) })),
  ...graded(boneNames, (grade) => ({
    id: `tigu${grade}`,
    dye: boneDyes[grade - 1],
    ...exhibit(120, boneHand),
  })),
] satisfies Variant[];
