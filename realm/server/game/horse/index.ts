/*
 * Lets a player activate, promote, wear and ride mounts and skins, and works out what they bring
 * him. A request is checked, paid for by a trade and then written into his stable, the state that
 * all the functions here share. Changes of what he wears or whether he rides go through
 * `showRider`, so that others see them. What he owns counts in `attributes` at all times, while
 * speed is split off into `boosts` and counts only in the saddle.
 */
import { CS1157_RideHorseSchema } from '#proto/fashion';
import * as m from '#proto/horse';
import type { Attribute } from '../../../../src/core/attributes/AttributeModel';
import { TIP_REVIVE_FIRST } from '../../../../src/core/commonWords';
import { readEntries } from '../../../../src/core/helpers/goods';
import { horseTables, type TbHorse } from '../../../../src/modules/horse/tables';
import { horseDots, horseSystems, isSpeed, mayMount, NONE_WORN } from '../../../../src/modules/horse/terms';
import { tell } from '../../amounts';
import { isInPk } from '../../combat/carriedBuffs';
import type { Fighter } from '../../combat/Fighter';
import { PlayerFighter } from '../../combat/PlayerFighter';
import { type Feature, on } from '../../feature';
import type { Player } from '../../Player';
import { did } from '../../rules/deeds';
import { drawByWeight } from '../../rules/draws';
import { TIP_LADDER_TOP } from '../../rules/Ladder';
import { takenBy } from '../../rules/materials';
import { passiveAttributes } from '../../rules/passiveSkills';
import { demandOpen, isOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import {
  firstRows,
  levelOf,
  levelRow,
  mountsOf,
  nextRow,
  showRider,
  skinRow,
  stableOf,
  TIP_ACTIVATED,
  TIP_NOT_ACTIVATED,
} from './stable';
import { hasReachedNode, suitAttributes, suitMessages } from './suit';

const TIP_NO_RIDE_IN_PK = 1207;

const costOf = (row: Pick<TbHorse, 'costType' | 'costValue'>) => readEntries(row.costType, row.costValue);
/**
 * A mount's row has two lists of attributes and both count for him, while `infoOf` sends the first
 * one only.
 */
const givenBy = (row: TbHorse) => [...row.propertys, ...row.propertys2];
const skinsOf = (player: Player) => stableOf(player).skins.flatMap((id) => skinRow(id) ?? []);

const infoOf = (row: TbHorse, progress: number) => ({
  horseId: row.id,
  progress,
  attributeInfos: row.propertys,
});

/**
 * Callers name one of the two and the other falls back to 0, so putting on a skin takes off the
 * mount and the other way round. Which of them is set also decides the reply.
 */
function wear(player: Player, { type = 0, skin = 0 }) {
  stableOf(player).worn = { type, skin };
  showRider(player);
  if (type) player.send(m.SC1172_HorseChangeSchema, { horseType: type });
  else player.send(m.SC1176_SkinChangeSchema, { skinId: skin });
}

/** His first mount or skin is worn at once. */
function gained(player: Player, what: Parameters<typeof wear>[1]) {
  // Mounts and skins share this flag: if his first gain was a skin, a mount activated later isn't
  // put on by itself.
  if (player.state.existActivatedHorse) return;
  player.state.existActivatedHorse = 1;
  wear(player, what);
}

function activate(player: Player, rowId: number) {
  const { mounts } = stableOf(player);
  // A request names a row, and only the first row of a type is accepted. Otherwise a high row
  // could be had for the price of a single activation.
  const first = firstRows().find(({ id }) => id === rowId);
  if (!first || !demandOpen(player, horseSystems.mounts)) return;
  if (mounts[first.horseId]) return tell(player, TIP_ACTIVATED);
  if (!trade(player, costOf(first))) return;
  // The first row holds the price of the activation, and the mount starts on the row after it:
  // paying for row 100 gives row 101, which is level 1. A type with one row only stays on that
  // row.
  const row = nextRow(first) ?? first;
  mounts[row.horseId] = { rowId: row.id, progress: 0 };
  player.send(m.SC1171_HorseActivateSchema, { horseInfo: infoOf(row, 0) });
  gained(player, { type: row.horseId });
  did(player, { kind: 'raise', ladder: `horse${row.horseId}`, step: levelOf(row) });
}

/** What a lucky gain has beyond the bar goes on into the next row. */
function promote(player: Player, type: number) {
  // A mount whose row isn't in the table is left out by `mountsOf`, so it counts as not activated.
  const found = mountsOf(player).find(({ row }) => row.horseId === type);
  if (!found) return tell(player, TIP_NOT_ACTIVATED);
  const { mount, row: from } = found;
  // Asked before the trade, so that a try at the top costs nothing.
  if (!nextRow(from)) return tell(player, TIP_LADDER_TOP);
  if (!trade(player, costOf(from))) return;
  const luck = from.probabilityArr.map(([gain, weight]) => ({ gain: Number(gain), weight: Number(weight) }));
  // One draw by weight decides the gain; if nothing is drawn, the progress stays as it was.
  let progress = mount.progress + (drawByWeight(player.game, luck)?.gain ?? 0);
  let row = from;
  // Each pass takes a full bar off the progress. With bars of 30 and 40, a progress of 29 + 50 =
  // 79 becomes 49 on the second row and 9 on the third. On the last row `next` is undefined, so
  // the loop ends and the surplus stays there as progress.
  for (let next = nextRow(row); next && progress >= row.totalValue; next = nextRow(row)) {
    progress -= row.totalValue;
    row = next;
  }
  stableOf(player).mounts[type] = { rowId: row.id, progress };
  player.send(m.SC1173_HorseLevelUpSchema, { horseInfo: infoOf(row, progress) });
  // Only a rise by a row or more is a deed; a gain that stays within the bar isn't reported.
  if (row !== from) did(player, { kind: 'raise', ladder: `horse${type}`, step: levelOf(row) });
}

function activateSkin(player: Player, skinId: number) {
  const row = skinRow(skinId);
  if (!row || !demandOpen(player, horseSystems.skins)) return;
  // Asked before the trade: a skin is held once and paid for once.
  if (stableOf(player).skins.includes(skinId)) return tell(player, TIP_ACTIVATED);
  if (!trade(player, costOf(row))) return;
  stableOf(player).skins.push(skinId);
  player.send(m.SC1175_SkinActivateSchema, { skinId });
  gained(player, { skin: skinId });
}

function ride(player: Player, isRiding: boolean) {
  const stable = stableOf(player);
  // A wish for what already is ends here, so nothing is sent to the scene twice.
  if (stable.isRiding === isRiding) return;
  const { death } = player.common;
  if (isRiding && !player.state.existActivatedHorse) return;
  // Only mounting has conditions. Getting off must work for the dead and in a fight, which `died`
  // relies on.
  if (isRiding && !mayMount({ death, pkCombat: isInPk(player) }))
    return tell(player, death ? TIP_REVIVE_FIRST : TIP_NO_RIDE_IN_PK);
  stable.isRiding = isRiding;
  showRider(player);
}

/** An activation is certain; how much a mount eats up to its next level is luck. */
const takenByMounts = takenBy({
  // The last row of a type leads nowhere, so nothing is paid on it.
  rows: () => Object.values(rowsOf(horseTables.tbHorseBaseData)).filter(nextRow),
  cost: costOf,
  times(player, row) {
    // With a mount on row 105, rows 100 to 104 take nothing more, and those from 105 on take an
    // unknown number, given as Infinity. Without the mount its first row takes exactly one
    // payment.
    if (row.id < (stableOf(player).mounts[row.horseId]?.rowId ?? 0)) return 0;
    return firstRows().includes(row) ? 1 : Infinity;
  },
});
const takenBySkins = takenBy({
  rows: () => Object.values(rowsOf(horseTables.tbHorseSkinData)),
  cost: costOf,
  // A skin is paid for once: 1 while he lacks it, 0 after that.
  times: (player, { id }) => Number(!stableOf(player).skins.includes(id)),
});
/**
 * The skins are asked only when the mounts answer null or undefined; a 0 from the mounts stands.
 */
export const stillTakes: Feature['stillTakes'] = (player, itemId) =>
  takenByMounts(player, itemId) ?? takenBySkins(player, itemId);

/**
 * `horseId` has two meanings in the requests: a row to CS1171 and a mount type to CS1173. Choosing
 * what to wear needs ownership, and it doesn't put him in the saddle.
 */
export const messages = [
  on(CS1157_RideHorseSchema, (player, wish) => ride(player, wish.ride)),
  on(m.CS1171_HorseActivateSchema, (player, { horseId }) => activate(player, horseId)),
  on(m.CS1172_HorseChangeSchema, (player, { horseType: type }) =>
    stableOf(player).mounts[type] ? wear(player, { type }) : tell(player, TIP_NOT_ACTIVATED),
  ),
  on(m.CS1173_HorseLevelUpSchema, (player, { horseId }) => promote(player, horseId)),
  on(m.CS1174_HorsePanelInfoSchema, (player) =>
    player.send(m.SC1174_HorsePanelInfoSchema, {
      equippedHorseType: stableOf(player).worn.type || NONE_WORN,
      activatedHorseInfos: mountsOf(player).map(({ mount, row }) => infoOf(row, mount.progress)),
    }),
  ),
  on(m.CS1175_SkinActivateSchema, (player, { skinId }) => activateSkin(player, skinId)),
  on(m.CS1176_SkinChangeSchema, (player, { skinId: skin }) =>
    stableOf(player).skins.includes(skin) ? wear(player, { skin }) : tell(player, TIP_NOT_ACTIVATED),
  ),
  on(m.CS1177_SkinPanelInfoSchema, (player) => {
    // The stable keeps 0 for nothing worn; the panel is sent NONE_WORN in its place.
    const { worn, skins } = stableOf(player);
    player.send(m.SC1177_SkinPanelInfoSchema, {
      equippedSkinId: worn.skin || NONE_WORN,
      activatedSkinIds: skins,
    });
  }),
  ...suitMessages,
];

/**
 * Victims of other kinds are passed over, as only players ride.
 */
export function died(victim: Fighter) {
  if (victim instanceof PlayerFighter) ride(victim.player, false);
}

/** All that he owns counts, but for its speed: only the one that he rides brings that. */
export function attributes(player: Player): Attribute[] {
  const rows = mountsOf(player).map(({ row }) => row);
  const skins = skinsOf(player);
  // `costValue` is no price here but the row from which the skill counts: a skill of type 1 with
  // 110 is reached once the mount of that type is on row 110 or higher.
  const skills = Object.values(rowsOf(horseTables.tbHorseSkillData))
    .filter(({ type, costValue }) =>
      rows.some(({ id, horseId }) => horseId === type && id >= Number(costValue)),
    )
    .map(({ skillID }) => skillID);
  return [
    ...rows.flatMap(givenBy),
    ...skins.flatMap((skin) => skin.propertys),
    ...passiveAttributes([...skills, ...skins.flatMap((skin) => skin.skillArr)]),
    ...suitAttributes(player),
  ].filter((one) => !isSpeed(one));
}

/** The speed of what he rides. */
export function boosts(player: Player): Attribute[] {
  const { isRiding, worn, mounts } = stableOf(player);
  if (!isRiding) return [];
  // With a skin on, `worn.type` is 0 and no mount is found, so the speed is taken from the skin.
  const row = levelRow(mounts[worn.type]?.rowId ?? 0);
  return (row ? givenBy(row) : (skinRow(worn.skin)?.propertys ?? [])).filter(isSpeed);
}

export function redDots(player: Player) {
  const { mounts, skins } = stableOf(player);
  const mayBuy = (system: number, rows: Parameters<typeof costOf>[0][]) =>
    isOpen(player, system) && rows.some((row) => canPay(player, costOf(row)));
  // A mount not yet owned is judged by its first row and an owned one by its present row, for the
  // price of a step stands in the row that it leaves. Mounts at their top are left out, since no
  // payment raises them.
  return {
    [horseDots.up]: mayBuy(horseSystems.mounts, [
      ...firstRows().filter(({ horseId }) => !mounts[horseId]),
      ...mountsOf(player).flatMap(({ row }) => (nextRow(row) ? row : [])),
    ]),
    [horseDots.suit]: hasReachedNode(player),
    [horseDots.skins]: mayBuy(
      horseSystems.skins,
      Object.values(rowsOf(horseTables.tbHorseSkinData)).filter(({ id }) => !skins.includes(id)),
    ),
  };
}
