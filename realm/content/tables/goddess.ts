// What the goddess's rows and the realm both know of her: her system, her bosses and their spoils.
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { COIN_BAG } from '../items';
import { pieceId } from './rows/equipmentSets';

export const GODDESS = 2303;
export const GODDESS_TEAR = 'I2310008';
/** Minutes after which a boss that nobody kills goes again. */
export const BOSS_STAYS = 5;
const SLOTS = 8;
/** From this grade on her bosses leave pieces of the second set. */
const FINE_GRADE = 3;

export const goddessBossOf = (grade: number) => String(23100 + grade);

/** Sets count from 1. */
export const goddessPieces = (set: number) =>
  Array.from({ length: SLOTS }, (_, i) => pieceId(EquipPosEnum.NS_TOUKUI + i, set));

/** The sets whose pieces her bosses leave, the one that comes first before the other. */
export const goddessSets = (grade: number) => (grade < FINE_GRADE ? [1] : [2, 1]);

/** Who needs no piece any more is given tears in its place. */
export function goddessSpoils(grade: number, withPiece: boolean, piece?: string) {
  const tears = 1 + grade;
  return [
    ...(withPiece && piece ? [{ key: piece, value: 1 }] : []),
    { key: GODDESS_TEAR, value: withPiece && !piece ? 2 * tears : tears },
    { key: COIN_BAG, value: 1 },
  ];
}
