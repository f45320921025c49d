/*
 * Pays players for staying on one map while its activity runs. An entrance lets a player in only
 * if the section can be demanded for him; his arrival tells the client where the middle is and
 * starts a timer that pays glory and coins every ten seconds, twice as much near the middle. Once
 * the section is over, the next tick leads him out instead. Kills of other players there pay glory
 * as well. The sums live in one record per visit, which each payment updates and sends whole.
 */
import * as bubblepoint from '#proto/bubblepoint';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { BUBBLE_MAP } from '../../content/fieldPlay';
import { maps } from '../../content/maps';
import { copySpots } from '../../content/maps/copyMaps';
import { tell } from '../amounts';
import type { Fighter } from '../combat/Fighter';
import { PlayerFighter } from '../combat/PlayerFighter';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import type { Timer } from '../rules/Clock';
import { demandSection, runningSection } from '../rules/schedules';
import { TIP_COPY_OVER } from '../rules/tips';
import { trade } from '../rules/trade';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { addPrestige } from './godPower';

/** Milliseconds. */
const PERIOD = 10_000;
// For each period, at a rate of 1.
const GLORY = 2;
const COINS = 200;
const GLORY_FOR_A_KILL = 10;
/** Tiles from the middle within which the rate is doubled. */
const CIRCLE = 3;

const middle = tileOf(copySpots.middle);

/** The client takes what the sums have grown by since its login. */
const stayOf = (player: Player) =>
  player.visit<{
    glory: number;
    money: number;
    killNum: number;
    rate: number;
    timer?: Timer;
  }>('bubblePoint', () => ({ glory: 0, money: 0, killNum: 0, rate: 0 }));

const isRunning = ({ game }: Player) => !!runningSection(game, ActivityIds.BUBBLE_POINT);

function gain(player: Player, glory: number, coins = 0) {
  const stay = stayOf(player);
  stay.glory += glory;
  addPrestige(player, glory);
  // Coins enter the sum only if the trade went through, so the client is never shown money that he
  // did not get. A kill passes no coins and skips the trade.
  if (coins && trade(player, [], [{ of: 'bindMoney', count: coins }])) stay.money += coins;
  player.send(bubblepoint.SC2402_BubblePointTraceSchema, {
    glory: stay.glory,
    money: stay.money,
    killNum: stay.killNum,
  });
}

function soak(player: Player) {
  const stay = stayOf(player);
  const tile = sceneOf(player).travellerOf(player)?.tile;
  if (!tile) return;
  // This comes before the check for death, so that a dead player is led out too. While the section
  // runs, the dead stay but earn nothing.
  if (!isRunning(player)) return leadOut(player);
  if (player.common.death) return;
  // Straight distance, not steps: 2 tiles aside and 2 down is 2.83 and pays double, while 3 aside
  // and 1 down is 3.16 and pays once.
  const rate = Math.hypot(tile.x - middle.x, tile.y - middle.y) <= CIRCLE ? 2 : 1;
  // The stored rate begins at 0, which is neither 1 nor 2, so the first paid tick of a visit tells
  // the rate in any case.
  if (rate !== stay.rate) player.send(bubblepoint.SC2401_BubblePointRateSchema, { rate });
  stay.rate = rate;
  gain(player, GLORY * rate, COINS * rate);
}

/** Whoever has come to be paid would stand there all night. */
function leadOut(player: Player) {
  tell(player, TIP_COPY_OVER);
  sceneOf(player).switchMap(player, maps[0].id);
}

export const entrances: Feature['entrances'] = {
  [BUBBLE_MAP](player) {
    if (demandSection(player, ActivityIds.BUBBLE_POINT)) sceneOf(player).switchMap(player, BUBBLE_MAP);
  },
};

export const leave = (player: Player) => stayOf(player).timer?.cancel();

export function arrived(player: Player, map: SceneMap) {
  // Cancelling first keeps a second arrival from leaving two timers running, which would pay
  // twice.
  leave(player);
  if (map.facts.id !== BUBBLE_MAP) return;
  player.send(bubblepoint.SC2400_BubblePointInfoSchema, { pointData: [{ id: 'middle', point: middle }] });
  stayOf(player).timer = player.game.clock.every(
    PERIOD,
    () => player.common.mapId === BUBBLE_MAP && soak(player),
  );
}

/** Each victim counts once a day, or two friends could feed each other. */
export function died(victim: Fighter, { player }: Fighter) {
  if (!(victim instanceof PlayerFighter) || victim.map.facts.id !== BUBBLE_MAP) return;
  if (!player || player === victim.player || !isRunning(player)) return;
  const slain = player.daily('bubbleVictims', (): string[] => []);
  const isNew = !slain.includes(victim.id);
  if (isNew) slain.push(victim.id);
  // A victim already slain today still raises the count. The gain of 0 glory is called all the
  // same, as it sends the new count to the client.
  stayOf(player).killNum++;
  gain(player, isNew ? GLORY_FOR_A_KILL : 0);
}
