/*
 * Lets monsters drop an extra prize a few times a day. Kills and charms fill a ring of energy, and
 * each full ring, like the free count and the cards, earns one more drop for the day. While a drop
 * is left, a kill or a loot may draw a prize, which then waits in the visit's queue until the
 * player claims it. The day's record holds raw energy and the drops made, and standingOf works out
 * the rest from these two.
 */
import * as boom from '#proto/luckyboom';
import { type BoomSetting, luckyBoomTables } from '../../../src/modules/luckyBoom/tables';
import { ID_BIGBOMM_ICON, usefulEnergy } from '../../../src/modules/luckyBoom/terms';
import { GOLD_BOX, MAGIC_KEY, SKILL_BOOK, STAR_STONE } from '../../content/items';
import { TREASURE_KEY } from '../../content/tables/treasurePools';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { cardsOf } from '../rules/cards';
import type { Deed } from '../rules/deeds';
import { payPrize, startDraw } from '../rules/draws';
import { isOpen } from '../rules/systems';
import { items } from '../rules/trade';
import { isLucky } from '../rules/windfalls';
import { rowsOf } from '../tables';
import { privilegeCardsOf } from './privilege';

const SYSTEM = ID_BIGBOMM_ICON;
const TIP_DAY_FULL = 30_122;
const FREE_A_DAY = 1;
/**
 * The keys are kinds of deeds, and happened looks the odds up by them.
 */
const ODDS = { kill: 0.003, loot: 0.2 };

const prizes = [
  { id: SKILL_BOOK, weight: 1 },
  { id: GOLD_BOX, weight: 2 },
  { id: MAGIC_KEY, weight: 3 },
  { id: STAR_STONE, weight: 4 },
  { id: TREASURE_KEY, weight: 5 },
];

/** Kills. The client asks by what it has heard whether a charm would be wasted. */
const TOLD_EVERY = 10;

const setting = (name: BoomSetting) => rowsOf(luckyBoomTables.BigBoom)[name].value;
/**
 * Energy is the day's whole sum and isn't lowered when a ring is full. Drops are item ids and
 * count against the day from the moment they appear, claimed or not.
 */
const today = (player: Player) => player.daily('luckyBoom', () => ({ energy: 0, drops: [] as string[] }));
/** The names under which his unclaimed drops wait, the oldest first. Leaving pays them. */
const queueOf = (player: Player) => player.visit('luckyBoom', () => ({ names: [] as string[], last: 0 }));

const extraOf = (player: Player) =>
  [...cardsOf(player), ...privilegeCardsOf(player)].reduce((sum, card) => sum + card.addLuckyBoom, 0);

function standingOf(player: Player) {
  const { energy, drops } = today(player);
  const ring = setting('ringProgress');
  // With a ring of 100, no cards and 250 energy, 1 + 0 + 2 = 3 are earned, unless the day's
  // maximum is lower. After two drops one is left, and the ring shows 50.
  const earned = Math.min(FREE_A_DAY + extraOf(player) + Math.floor(energy / ring), setting('dayMaxCount'));
  // The earned count is worked out anew each time and can shrink when the extra from cards does,
  // so the difference is kept from going below 0.
  return { earned, count: Math.max(earned - drops.length, 0), energy: energy % ring };
}

const showIcon = (player: Player) =>
  isOpen(player, SYSTEM) &&
  player.send(boom.SC333_LuckyBoomIconSchema, { ...standingOf(player), dayMaxCount: setting('dayMaxCount') });

function showPanel(player: Player) {
  const { count, energy } = standingOf(player);
  const extraCount = extraOf(player);
  const todayRewardList = today(player).drops;
  player.send(boom.SC334_LuckyBoomOpenPanelSchema, {
    count,
    energy,
    curExtraCount: extraCount,
    extraCount,
    todayRewardList,
  });
}

function drop(player: Player, monsterId: string) {
  const queue = queueOf(player);
  // Numbered by a counter of its own, since the queue gets shorter with each claim and its length
  // would give a name twice.
  const name = `luckyBoom${++queue.last}`;
  const prize = startDraw(player, name, {
    cost: [],
    prizes,
    rewardOf: ({ id }) => [items(id)],
    title: '幸运掉宝',
  });
  if (!prize) return;
  queue.names.push(name);
  // Must come before showIcon, which would otherwise still count this drop as left.
  today(player).drops.push(prize.id);
  player.send(boom.SC336_LuckyBoomAppearSchema, { itemId: prize.id });
  showIcon(player);
  const notice = { playerName: player.common.name, monsterId, itemId: prize.id };
  // The other players hear of the drop; he himself has had his own message.
  for (const other of player.game.players.values())
    if (other !== player) other.send(boom.SC338_LuckyBoomNoticeSchema, notice);
}

export const messages = [
  on(boom.CS334_LuckyBoomOpenPanelSchema, showPanel),
  // The cards' extra counts are added unasked.
  on(boom.CS335_LuckyBoomAddCurExtraCountSchema, showPanel),
  on(boom.CS337_LuckyBoomReceiveSchema, (player) => payPrize(player, queueOf(player).names.shift() ?? '')),
];

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'level' || deed.kind === 'card') return void showIcon(player);
  // Past this line the kind is kill or loot, as the odds below require.
  if ((deed.kind !== 'kill' && deed.kind !== 'loot') || !isOpen(player, SYSTEM)) return;
  // The energy rises before the standing is read, so the kill that fills a ring can already use
  // the drop it earns. The icon is sent when the sum reaches a multiple of 10, not at each kill.
  if (deed.kind === 'kill' && ++today(player).energy % TOLD_EVERY === 0) showIcon(player);
  if (standingOf(player).count && isLucky(player, ODDS[deed.kind])) drop(player, deed.monsterId);
}

export const uses: Feature['uses'] = {
  M_AddLuckyBoomEnergy(player, energy, count) {
    const now = standingOf(player);
    // Refused with a tip before any energy is added; 0 is the answer when the charm has worked.
    if (!usefulEnergy(now.earned, now.energy, setting('dayMaxCount'), setting('ringProgress')))
      return TIP_DAY_FULL;
    today(player).energy += Number(energy) * count;
    showIcon(player);
    return 0;
  },
};

/**
 * At the start of a day and on entering, all that is needed is to send the present standing.
 */
export { showIcon as newDay, showIcon as ready };
