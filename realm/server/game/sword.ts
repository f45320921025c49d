/*
 * Gives each pair of sword position and soul slot a ladder of its own, built once at load and used
 * for every player. What belongs to a player is the ladder's step and the record kept under
 * 'sword'. Raises and bought certainty both pass through demandSoul, which admits a soul only
 * while the worn sword opens its slot, and answer then sends the soul's new state. Activation goes
 * its own way: it sells a base sword and notes the position. The list from swordsOf serves the
 * info answer, the viewed profile and the check before an activation.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import {
  CS2500_ShenJianInfoSchema,
  CS2501_ShenJianLvSchema,
  CS2502_ShenJianProSchema,
  CS2503_ShenJianActivateSchema,
  SC2500_ShenJianInfoSchema,
  SC2501_ShenJianLvSchema,
  SC2503_ShenJianActivateSchema,
} from '#proto/shenjian';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  baseSwords,
  itemKinds,
  soulSlots,
  SURE,
  SwordOutcome,
  swordPositions,
  swordSystems,
  swordTables,
  type SwordUpVo,
} from '../../../src/modules/sword/tables';
import { openSlots, SWORD_ITEM } from '../../../src/modules/sword/terms';
import { ProtoIDEnums } from '../../../src/net/ProtoIDEnums';
import { tell } from '../amounts';
import { on } from '../feature';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { Ladder, TIP_LADDER_TOP } from '../rules/Ladder';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_INVALID } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { canFillSlot } from './equipment';

const TIP_SLOT_CLOSED = 24_110;
const TIP_SURE_ALREADY = 24_111;

/**
 * A position enters `activated` at most once, since the activation handler refuses a position that
 * swordsOf already lists.
 */
interface Kept {
  activated: number[];
  /** The souls whose next raise was bought, by their names. */
  sure: Record<string, true | undefined>;
}

/**
 * The handlers change the returned record in place and write nothing back, so it has to be the
 * kept object itself and not a copy.
 */
const kept = (player: Player) => player.keep<Kept>('sword', () => ({ activated: [], sure: {} }));
const costOf = (entries: string) => readEntries(itemKinds(entries), entries);

/** A soul belongs to its position: it outlasts the sword, but counts only while the worn one opens its slot. */
export const souls = swordPositions.flatMap((equipPos) =>
  soulSlots.map((slot) => {
    // The name identifies the ladder and is also the key in `sure`; with another format, certainty
    // already bought would no longer be found. The underscore keeps sword1_12 and sword11_2 apart.
    const name = `sword${equipPos}_${slot}`;
    const ladder = new Ladder<SwordUpVo>({
      name,
      system: swordSystems.window,
      steps: () =>
        Object.values(rowsOf(swordTables.swordUpVos)).filter(
          (row) => row.equipPos === equipPos && row.position === slot,
        ),
      cost: (row) => costOf(row.consumParams),
      // successRate is measured against SURE: half of SURE gives 0.5, and SURE itself gives 1. A
      // bought mark replaces the rate by 1 whatever the row says.
      chance: (row, player) => (kept(player).sure[name] ? 1 : row.successRate / SURE),
      attributes: (row) => row.propertys,
    });
    return { equipPos, slot, name, ladder };
  }),
);
type Soul = (typeof souls)[number];

/**
 * A position without a worn sword opens no slots, so none of its souls pass, whatever steps they
 * have reached.
 */
function openSouls(player: Player): Soul[] {
  const slots = rowsOf(swordTables.swordPosOpenVos);
  return swordPositions.flatMap((equipPos) => {
    const worn = inventoryOf(player).at(ItemContainerTypeEnum.HeroEquip1, equipPos);
    const sword = worn && equipTemplate(worn.id);
    const open = sword ? openSlots(slots, sword.quality) : [];
    return souls.filter((soul) => soul.equipPos === equipPos && open.includes(soul.slot));
  });
}

/**
 * Both numbers come from the client. They are compared with the open souls alone, so an unknown
 * position, an unknown slot and a closed slot end alike: with the tip and undefined.
 */
function demandSoul(player: Player, { equipPos, pos }: { equipPos: number; pos: number }): Soul | undefined {
  const soul = openSouls(player).find((one) => one.equipPos === equipPos && one.slot === pos);
  if (!soul) tell(player, TIP_SLOT_CLOSED);
  return soul;
}

const recordOf = (player: Player, { slot, name, ladder }: Soul) => ({
  pos: slot,
  lv: ladder.step(player),
  pro: !!kept(player).sure[name],
});

/** The client takes every position that is listed for activated. */
const swordsOf = (player: Player) =>
  swordPositions
    .map((pos) => ({
      pos,
      data: souls
        .filter(({ equipPos }) => equipPos === pos)
        .map((soul) => recordOf(player, soul))
        .filter(({ lv, pro }) => lv || pro),
    }))
    .filter(({ pos, data }) => data.length || kept(player).activated.includes(pos));

/**
 * The record is read at the moment of sending, so a caller must have changed the step or the mark
 * before it calls this.
 */
function answer(player: Player, soul: Soul, status: number, id: number) {
  player.send(
    SC2501_ShenJianLvSchema,
    { equipPos: soul.equipPos, posData: recordOf(player, soul), status },
    id,
  );
}

export const messages = [
  on(CS2500_ShenJianInfoSchema, (player) =>
    player.send(SC2500_ShenJianInfoSchema, { data: swordsOf(player) }),
  ),

  on(CS2501_ShenJianLvSchema, (player, request) => {
    const soul = demandSoul(player, request);
    const attempt = soul?.ladder.raise(player);
    // Without an attempt nothing is answered here, and a bought mark stays for the next try.
    if (!soul || !attempt) return;
    // The ladder's chance reads this mark, so it may go only after the raise; it must go before
    // the answer, whose `pro` is read from it. An attempt uses it up whether it succeeds or fails.
    delete kept(player).sure[soul.name];
    answer(
      player,
      soul,
      attempt === 'raised' ? SwordOutcome.RAISED : SwordOutcome.FAILED,
      ProtoIDEnums.SWORD_UP,
    );
  }),

  on(CS2502_ShenJianProSchema, (player, request) => {
    const soul = demandSoul(player, request);
    if (!soul || !demandOpen(player, swordSystems.window)) return;
    const row = soul.ladder.at(player);
    // Certainty is bought for a coming raise, so there must be a next step as well as a current
    // row with the price.
    if (!row || !soul.ladder.next(player)) return tell(player, TIP_LADDER_TOP);
    // A row whose rate reaches SURE succeeds anyway, and a second purchase would add nothing to
    // the first; both are turned away before any payment.
    if (row.successRate >= SURE || kept(player).sure[soul.name]) return tell(player, TIP_SURE_ALREADY);
    // The mark is set only once the price is paid; a failed trade leaves without it.
    if (!trade(player, readEntries(row.addSuccessMagic, row.addSuccessPar))) return;
    kept(player).sure[soul.name] = true;
    answer(player, soul, SwordOutcome.NONE, ProtoIDEnums.SWORD_UPRATE);
  }),

  // It gives the position's plainest sword, once. Wearing a sword needs no activation.
  on(CS2503_ShenJianActivateSchema, (player, { equipPos }) => {
    const row = rowsOf(swordTables.swordUnlockVos)[equipPos];
    // swordsOf also lists a position that has a raised or assured soul, so such progress bars the
    // activation just as an earlier activation does.
    if (!row || swordsOf(player).some(({ pos }) => pos === equipPos)) return tell(player, TIP_INVALID);
    // baseSwords is read at the index that the position has in swordPositions, so the two lists
    // must keep the same order.
    const sword = items(baseSwords[swordPositions.indexOf(equipPos)]);
    // Price and sword go through one trade, and the position is noted only when that succeeds.
    if (!demandOpen(player, swordSystems.window) || !trade(player, costOf(row.attributeParam), [sword]))
      return;
    kept(player).activated.push(equipPos);
    player.send(SC2503_ShenJianActivateSchema, { equipPos });
  }),
];

export const attributes = (player: Player) =>
  openSouls(player).flatMap(({ ladder }) => ladder.attributes(player));

/**
 * canFillSlot is not told of any system, so the window's gate is checked here beside it; the
 * ladders were given theirs when they were built.
 */
export const redDots = (player: Player) => ({
  [SWORD_ITEM]:
    openSouls(player).some(({ ladder }) => ladder.canRaise(player)) ||
    (isOpen(player, swordSystems.window) && canFillSlot(player, GameEnum.SWORD_EQUIP)),
});

export const viewed = (player: Player) => ({ shenJian: swordsOf(player) });

/**
 * A closed system yields an empty set of rules instead of undefined, so a caller can look up a row
 * either way.
 */
export const resolveRules = (player: Player) =>
  isOpen(player, swordSystems.resolve) ? rowsOf(swordTables.swordResolve) : {};
