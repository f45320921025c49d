/*
 * Handles what townspeople do for a player: exchanges with a daily limit, healing for a fee, and
 * the fires that open a boss's ground. Each takes its price through `trade` and changes something
 * only if that succeeds. The number of lit fires outlasts the day and is read by the map's entry
 * condition; winning the fight there sets it back to 0.
 */
import * as base from '#proto/base';
import { CS45_NpcAddHpSchema } from '#proto/common';
import {
  CS405_NpcExchangeOpenSchema,
  CS406_NpcExchangeSchema,
  SC405_NpcExchangeOpenSchema,
} from '#proto/npc';
import { PropertyType } from '#proto/property';
import { readEntries } from '../../../src/core/helpers/goods';
import { MINUTE, SECOND } from '../../../src/core/timeUnits';
import {
  healingFee,
  LIGHT_NEXT,
  npcEnterTables,
  TIP_HEALTHY,
  TIP_NO_EXCHANGE_LEFT,
  npcEnterTabBase,
} from '../../../src/modules/npcEnter/tables';
import { userTables } from '../../../src/modules/user/tables';
import { FIRE_GROUND, people } from '../../content/fieldPlay';
import { maps } from '../../content/maps';
import { propertyOf, tell } from '../amounts';
import { startCopy } from '../copies/CopyRun';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { chance } from '../rules/draws';
import { TIP_TIME_UP } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { isNear } from '../scene/isNear';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const { SUCCESS, FAILURE } = base.ResultTypeEnum;
const TIP_FAR_FROM_HEALER = 21_205;
/** Takes the minutes. */
const TIP_FIRE_TIME = 21_206;
/** Takes the seconds. */
const TIP_PICK_UP = 21_207;
// Milliseconds
const FIRE_TIME = 10 * MINUTE;
/** To pick up what the boss has dropped. */
const AFTERMATH = 25_000;

// ---------------------------------------------------------------- exchanges

const exchanged = (player: Player) =>
  player.daily<Record<number, number | undefined>>('npcExchange', () => ({}));

/**
 * An id without a row has a limit of 0, so nothing is left of it and `exchange` stops before it
 * reads the missing row.
 */
const exchangesLeft = (player: Player, id: number) =>
  (rowsOf(npcEnterTabBase.npcExchangeVos)[id]?.dayLimit ?? 0) - (exchanged(player)[id] ?? 0);

const showExchange = (player: Player, id: number) =>
  player.send(SC405_NpcExchangeOpenSchema, { leftCount: exchangesLeft(player, id) });

function exchange(player: Player, id: number, type: number) {
  if (exchangesLeft(player, id) <= 0) return tell(player, TIP_NO_EXCHANGE_LEFT);
  const row = rowsOf(npcEnterTabBase.npcExchangeVos)[id];
  // The type picks which cost and gain of the row apply. An exchange counts towards the day only
  // when the trade went through.
  if (trade(player, readEntries(...row.costOf(type)), readEntries(...row.gainOf(type))))
    exchanged(player)[id] = (exchanged(player)[id] ?? 0) + 1;
}

// ---------------------------------------------------------------- healing

function heal(player: Player) {
  const [town] = maps;
  // The healer is looked for on the first map, and the `!` counts on his standing there.
  const healer = town.npcs.find(({ id }) => id === people.healer)!;
  const whole = propertyOf(player, PropertyType.maxHp);
  // A dead player gets the same answer as one who stands too far away.
  if (player.common.death || !isNear(player, town.id, tileOf(healer.at)))
    return tell(player, TIP_FAR_FROM_HEALER);
  if (propertyOf(player, PropertyType.nowHp) >= whole) return tell(player, TIP_HEALTHY);
  const fee = healingFee(rowsOf(userTables.gameSet).NpcAddHp.value, player.common.lv);
  // A fee of 0 heals without any trade. Otherwise he must be able to pay, or his health stays as
  // it is.
  if (!fee || trade(player, [{ of: 'bindMoney', count: fee }]))
    sceneOf(player).change(player, { [PropertyType.nowHp]: whole });
}

// ---------------------------------------------------------------- the holy fires

const fires = (player: Player) => player.keep('holyFires', () => ({ num: 0 }));
const showFires = (player: Player) => player.send(base.SC2625_FireBossInfoSchema, fires(player));

function light(player: Player) {
  // The next fire is one above the number lit. After the last there is no row, and the request
  // passes without an answer.
  const row = rowsOf(npcEnterTables.fireBossVos)[fires(player).num + 1];
  if (!row) return;
  const [[itemId, count]] = row.consumeParam;
  // The items are spent before the draw, so a failed attempt costs as much as a lucky one.
  if (!trade(player, [items(itemId, Number(count))])) return;
  // The rate is in percent: with a rate of 30, a draw of 0.25 gives 25 and lights the fire, while
  // 0.4 gives 40 and does not.
  const isLit = chance(player.game) * 100 < row.rate;
  if (isLit) fires(player).num++;
  player.send(base.SC2626_FireBossActiveSchema, { type: LIGHT_NEXT, result: isLit ? SUCCESS : FAILURE });
}

export const conditions: Feature['conditions'] = {
  // The condition's parameter is turned into a number before it is compared.
  checkFireBossOpenTime: (player, least) => fires(player).num >= Number(least),
};

/** The map's terms have asked for the fires; only a victory puts them out. */
export function takesTransfer(player: Player, mapId: string): boolean {
  // False means that this transfer is not handled here.
  if (mapId !== FIRE_GROUND.mapId) return false;
  startCopy(player, mapId, {
    lasts: FIRE_TIME,
    overCd: AFTERMATH,
    // Rounded up, so a comer with 9 minutes and 1 second left is told 10.
    arrived: ({ endTime }, comer) =>
      tell(comer, TIP_FIRE_TIME, Math.ceil((endTime - comer.game.now()) / MINUTE)),
    ended({ players }, outcome) {
      // Only the player who opened the run has his fires put out. After a defeat they stay lit, so
      // he can try again without paying for them anew.
      if (outcome === 'won') fires(player).num = 0;
      showFires(player);
      for (const one of players)
        if (outcome === 'won') tell(one, TIP_PICK_UP, AFTERMATH / SECOND);
        else tell(one, TIP_TIME_UP);
    },
  });
  return true;
}

export const messages = [
  on(CS405_NpcExchangeOpenSchema, (player, { id }) => showExchange(player, id)),
  on(CS406_NpcExchangeSchema, (player, { id, type }) => {
    exchange(player, id, type);
    // The remaining count is sent after a refusal, too, so the window matches the realm.
    showExchange(player, id);
  }),
  on(CS45_NpcAddHpSchema, heal),
  on(base.CS2625_FireBossInfoSchema, showFires),
  on(base.CS2626_FireBossActiveSchema, (player, { type }) => type === LIGHT_NEXT && light(player)),
];
