import { boneNames, cuttingNames } from '../../tables/bladeLooks';
import { exhibit, graded, moved, upright } from '../grades';
import { boneHand } from '../props/boneHand';
import { sabre, sword } from '../props/weapons';
import type { Variant } from '../Sculptor';

/** A weapon for the hand is too thin to be looked at alone. */
const BROADER = 1.7;

const weapon = (grade: number) =>
  moved(upright(grade % 2 ? sabre() : sword(), 18), ([x, y, z]) => [x * BROADER, y * BROADER, z]);

export default [
  ...graded(cuttingNames, (grade) => ({ id: `qiege${grade}`, ...exhibit(120, () => weapon(grade)) })),
  ...graded(boneNames, (grade) => ({ id: `tigu${grade}`, ...exhibit(120, boneHand) })),
] satisfies Variant[];
