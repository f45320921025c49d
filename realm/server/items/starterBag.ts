import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../src/core/commonItems';
import { TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { lackFor, suitsJob } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { DAY } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { BRONZE_BOX, GREAT_POTION, MANA_POWDER, SKILL_PAGE, STONE } from '../../content/items';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import type { Gift } from './Inventory';

const WEAPON = 1;
const ARMOUR = 3;

/** The plainest piece for a slot that suits the player. */
function plainPiece({ data }: Player, slot: number): EquipVo | undefined {
  return Object.values(rowsOf(propsTables.equipVos))
    .filter(({ poss, jobs, rct }) => poss.includes(slot) && !rct && suitsJob({ jobs }, data.vocation))
    .sort((a, b) => a.lv - b.lv)[0];
}

const idsOf = (player: Player, slots: readonly number[]) =>
  slots.flatMap((slot) => plainPiece(player, slot)?.id ?? []);

/** What everybody wears on the first day, by slot. */
export function starterGear(player: Player): [slot: number, id: string][] {
  return [WEAPON, ARMOUR].flatMap((slot) => idsOf(player, [slot]).map((id): [number, string] => [slot, id]));
}

/** The best that the player's level and job allow, by slot; on the page of a rebirth, too. */
export function bestGear(
  { state }: Player,
  slots: readonly number[],
  rebirth = 0,
): [slot: number, id: string][] {
  const pieces = Object.values(rowsOf(propsTables.equipVos))
    .filter((piece) => piece.rct === rebirth && !lackFor(piece, state))
    .sort((a, b) => b.lv - a.lv);
  return slots.flatMap((slot): [number, string][] => {
    const piece = pieces.find(({ poss }) => poss.includes(slot));
    return piece ? [[slot, piece.id]] : [];
  });
}

/** What everybody brings along: something to drink, to open, to wear, and to dream of. */
export function starterBag(player: Player): Gift[] {
  const rarities = Object.values(rowsOf(propsTables.equipVos)).filter(
    ({ poss, lv, jobs }) =>
      suitsJob({ jobs }, player.data.vocation) && lv / 10 === poss[0] - 1 && poss[0] > 1,
  );
  return [
    { id: POTION, count: 30 },
    { id: MANA_POWDER, count: 20 },
    { id: BRONZE_BOX, count: 5 },
    { id: RANDOM_SCROLL, count: 10 },
    { id: HOME_SCROLL, count: 5 },
    ...idsOf(player, [2, 10, 9, 8]).map((id) => ({ id })),
    ...rarities.map(({ id }) => ({ id, bind: false })),
    { id: STONE, count: 12 },
    { id: SKILL_PAGE, count: 3 },
    { id: GREAT_POTION, count: 3, lasts: 3 * DAY },
    { id: TOPUP_ITEM, count: 100 },
  ];
}
