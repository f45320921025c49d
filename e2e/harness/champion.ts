/*
 * Brings a character to the far end of one feature after another by changing the realm's Player
 * directly. `ends` maps a page to the function that gets him there, through ladders, kept records,
 * items or developer's commands. Tops that are looked up come from tables or a ladder's steps, and
 * so move with them. `champion` adds one command to the veteran role and runs the whole map on one
 * hero.
 */
import { Pass } from '../../realm/server/game/battlePass/Pass';
import { blades } from '../../realm/server/game/dualBlades';
import { godPower } from '../../realm/server/game/godPower';
import { firstRows, nextRow, stableOf } from '../../realm/server/game/horse/stable';
import { souls } from '../../realm/server/game/knifeSoul';
import { relics } from '../../realm/server/game/shengwu';
import { topUp } from '../../realm/server/game/topUp';
import { bone, cutting } from '../../realm/server/game/weaponCut';
import { wing } from '../../realm/server/game/wing';
import { equipTemplate, inventoryOf } from '../../realm/server/items/Inventory';
import { dress } from '../../realm/server/items/looks';
import type { Player } from '../../realm/server/Player';
import { command } from '../../realm/server/rules/commands';
import type { Ladder } from '../../realm/server/rules/Ladder';
import { rowsOf } from '../../realm/server/tables';
import { GameEnum } from '../../src/core/GameEnum';
import { TOPUP_ITEM } from '../../src/core/helpers/goods';
import { sharedTables } from '../../src/core/tables/TabBaseModel';
import { propsTables } from '../../src/modules/bag/tables';
import { equipmentTables } from '../../src/modules/equipment/tables';
import { horseTables } from '../../src/modules/horse/tables';
import { orderWarTables } from '../../src/modules/orderWar/tables';
import { runeTowerTables } from '../../src/modules/runeTower/tables';
import { userTables } from '../../src/modules/user/tables';
import { UIEnum } from '../../src/ui/UIEnum';
import type { Role } from './playAs';
import { veteran } from './veteran';

type Rise = (hero: Player) => void;

const climb =
  (...ladders: readonly Pick<Ladder<unknown>, 'steps' | 'moveTo'>[]): Rise =>
  (hero) => {
    // Steps count from 0, so a ladder of 10 steps ends at 9.
    for (const ladder of ladders) ladder.moveTo(hero, ladder.steps.length - 1);
  };

/** Of each place the best sign. */
function wearZodiac(hero: Player) {
  const signs = Object.keys(rowsOf(propsTables.equipVos))
    .map((id) => equipTemplate(id)!)
    .filter(({ subType }) => subType === GameEnum.SHENGXIAO_EQUIP)
    .sort((a, b) => a.phase - b.phase);
  // A sign can fit several slots. As phases rise, the highest one for a slot comes last in the
  // list.
  const gear = signs.flatMap(({ id, poss }) => poss.map((slot): [number, string] => [slot, id]));
  // The comma has the callback answer true, whatever dress returns.
  inventoryOf(hero).transaction(() => (dress(hero, gear), true));
}

function rideAll(hero: Player) {
  const stable = stableOf(hero);
  for (const first of firstRows()) {
    let row = first;
    // The row moves on only while there is a next one, so it ends on the last of its chain: a, b,
    // c leaves c.
    for (let next; (next = nextRow(row));) row = next;
    stable.mounts[row.horseId] = { rowId: row.id, progress: 0 };
  }
  // The count stands for the last suit's id, which holds while ids run from 1 without gaps.
  stable.suitId = Object.keys(rowsOf(horseTables.tbHorseSuitData)).length;
}

function finishPass(hero: Player) {
  const pass = new Pass(hero);
  pass.gain(1e6);
  // What waits is read after the gain, and its keys are collected before `claimed` grows.
  pass.state.claimed.push(...pass.waiting.map(({ key }) => key));
}

function finishWar(hero: Player) {
  const { pass } = hero.keep('orderWar', () => ({ pass: { season: 0 } }));
  const levels = rowsOf(orderWarTables.datas).filter(({ season }) => season === pass.season);
  // Indexes within this season's rows: 3 rows give lv 3 and claimed 0, 1, 2.
  const claimed = [...levels.keys()];
  Object.assign(pass, { lv: levels.length, isHigh: true, claimed, claimedHigh: claimed });
}

function raisePets(hero: Player) {
  const { rows } = hero.keep('pets', () => ({ rows: {} as Record<number, number> }));
  // Later rows of a pet replace earlier ones, so its last row in the table stays.
  for (const { id, petId } of Object.values(rowsOf(sharedTables.tbPetBaseData))) if (petId) rows[petId] = id;
  command(hero, `@elf ${Object.keys(rowsOf(sharedTables.tbElvesBaseData)).length}`);
  Object.assign(
    hero.keep('elves', () => ({})),
    { levels: true },
  );
  hero.keep<Record<string, number>>('ladders', () => ({})).goddess = 1000;
}

/** Pages that look different once their end is reached, as the tour names them, and what brings one there. */
export const ends: Record<string, Rise> = {
  [UIEnum.LI_LIAN]: () => {},
  // The rune tower.
  [`${UIEnum.COPY_HALL}-3`]: (hero) =>
    (hero.state.fuwentaMaxIndex = Object.keys(rowsOf(runeTowerTables.runeinfo)).length),
  DualBlades: climb(blades),
  EarnDiamond: finishPass,
  [`${UIEnum.EQUIPMENT}-6`]: wearZodiac,
  GodPower: climb(godPower),
  HorseSuit: rideAll,
  KnifeSoul: climb(...souls),
  OrderWar: finishWar,
  Shengwu: climb(...relics),
  // The wheel of who has topped up.
  'DoubleEdgedActivity-4': (hero) => {
    inventoryOf(hero).give({ id: TOPUP_ITEM, count: 1000 });
    // topUp gets the row's key in the table, not its id column; without a row of id 1000 this
    // throws.
    topUp(hero, Object.entries(rowsOf(userTables.topUpVo)).find(([, { id }]) => id === 1000)![0]);
  },
  WeaponCut: climb(cutting, bone),
  Pet: raisePets,
  'Horse-1': rideAll,
  [`${UIEnum.EQUIPMENT}-5`]: (hero) =>
    command(hero, `@title ${Object.keys(rowsOf(equipmentTables.fenghaoLvs)).length - 1}`),
  'Wing-1': climb(wing),
};

/** Somebody who has everything at its top. */
export const champion: Role = {
  ...veteran,
  commands: [...veteran.commands!, '@merge'],
  // playAs runs this after the commands and before it saves him. rideAll comes twice, under two
  // pages, and sets the same values again.
  prepare: (hero) => Object.values(ends).forEach((rise) => rise(hero)),
};
