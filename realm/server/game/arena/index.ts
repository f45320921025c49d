/*
 * Runs the arena for a player: matching, fighting, skipping, quick challenges, purchases, daily
 * rewards and the season's ranking. A match stores an opponent for the player, and entering the
 * arena's map takes that opponent, spends a challenge and starts a timed copy. Quick challenges
 * and skipped fights are reckoned by the same estimate instead of being fought out. However a
 * fight is decided, its outcome goes through the same record of the standing, after which the
 * client is shown its new state. Checks come before any spending, because a refusal must leave the
 * match and the challenges as they were.
 */
import * as arena from '#proto/arena';
import { RankingTypeEnum } from '#proto/base';
import { SC1066_CopyFightResultSchema } from '#proto/copymap';
import { PropertyType } from '#proto/property';
import { POTION } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { readEntries } from '../../../../src/core/helpers/goods';
import { arenaTables } from '../../../../src/modules/arena/tables';
import { ArenaTip, isClosedAt, priceOf, quickCosts } from '../../../../src/modules/arena/terms';
import { restoredBy } from '../../../../src/modules/bag/terms';
import { dailySystems, HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { propertyOf, refuse, tell } from '../../amounts';
import { giveBuff } from '../../combat/buffs';
import { isInPk } from '../../combat/carriedBuffs';
import { type Duellist, standsFor } from '../../combat/duel';
import { fighterOf, type PlayerFighter } from '../../combat/PlayerFighter';
import { revive } from '../../combat/revival';
import { runOf, startCopy } from '../../copies/CopyRun';
import { type Feature, on } from '../../feature';
import { itemTemplate } from '../../items/Inventory';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import { serverDay } from '../../rules/calendar';
import { itemPairs } from '../../rules/itemPairs';
import { buyableToday, nobilityOf } from '../../rules/purchases';
import { isResident } from '../../rules/residents';
import { leadersLevel } from '../../rules/settleResidents';
import { demandOpen, isOpen } from '../../rules/systems';
import { TIP_INVALID } from '../../rules/tips';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { showDaily } from '../daily';
import { chooseOpponent, type Opponent, Rival, strengthOf } from './opponents';
import {
  awaitRecovery,
  record,
  seasonDay,
  seasonOf,
  seasonTime,
  setting,
  settleSeason,
  spendChallenge,
  stageAfter,
  standingOf,
  today,
} from './standing';

/** What the best of the realm's own people win each day: a little more than a player has challenges. */
const MOST_WINS = 7;
// Milliseconds.
const FIGHT_TIME = 90_000;
/**
 * How long a beaten player lies there before he is revived, unless he has left or stood up sooner.
 */
const LYING = 1500;

/** Whom he has been matched with. He may lose his connection on the way there. */
const duel = onePer((_player: Player): { matched?: Opponent } => ({}));
/**
 * Where a fight stands when it is broken off. Whatever is left out counts as untouched: full
 * health on either side and the whole fight time.
 */
interface Standing {
  hp?: number;
  rivalHp?: number;
  /** Milliseconds. */
  time?: number;
}

const isClosed = ({ game }: Player) => isClosedAt(setting('limitTime'), game.now());

/** He drinks potions in it, as he does in any: of a strong player each heals its share. */
function drinks({ maxHp }: PlayerFighter): number {
  // Health per unit of time, as if he drank again the moment the cooldown allows it.
  const { useMagicPropar, cdTime } = itemTemplate(POTION)!;
  return restoredBy(useMagicPropar, maxHp) / Number(cdTime);
}

/** What the fight itself would come to, if both stand and strike: with less time, or wounds, when he breaks it off. */
function beats(player: Player, opponent: Opponent, { hp, rivalHp, time = FIGHT_TIME }: Standing = {}) {
  const fighter = fighterOf(player);
  // Potions count for the challenger alone: the rival's strength carries no healing.
  const his: Duellist = {
    hp: hp ?? fighter.maxHp,
    stats: fighter.statsAgainst({}),
    skills: fighter.skills,
    speed: propertyOf(player, PropertyType.attackSpeed),
    heals: drinks(fighter),
  };
  const rival = strengthOf(opponent, player);
  // How long the rival lasts against him, which is the time that he needs to win.
  const needs = standsFor({ ...rival, hp: rivalHp ?? rival.hp }, his);
  // He must finish before he falls and before time runs out; a tie goes to him. If he needs 80,000
  // ms and would last 95,000, he wins a fresh fight of 90,000 ms, but loses when only 60,000 are
  // left.
  return needs <= Math.min(standsFor(his, rival), time);
}

const buyable = (player: Player) => buyableToday(player, 'arenaBuy', today(player).bought);

function claimable(player: Player) {
  // A reward waits once the day's fights have reached its number and it hasn't been taken. With
  // rewards at 1, 3 and 5, four fights and the first one claimed, only that for 3 remains.
  const { fights, claimed } = today(player);
  return Object.values(rowsOf(arenaTables.tbArenaChallengeData)).filter(
    ({ conts }) => conts <= fights && !claimed.includes(conts),
  );
}

function showStanding(player: Player) {
  const { left: leftCount, bought: buyCount, nextAt: time } = today(player);
  const seasonEndTime = seasonOf(player.game).end;
  player.send(arena.SC2610_ArenaInfoSchema, {
    ...standingOf(player),
    leftCount,
    buyCount,
    time,
    seasonEndTime,
  });
}

function showRewards(player: Player) {
  const { fights: count, claimed } = today(player);
  player.send(arena.SC2608_ArenaChallengeInfoSchema, { count, receiveCounts: [...claimed] });
}

/** The results of a quick challenge are drawn on the second of these. */
function showAll(player: Player) {
  showStanding(player);
  showRewards(player);
  showDaily(player);
}

/**
 * Shared by the match, the entrance and the quick challenge. A false answer means that the player
 * has been told why, so callers just return.
 */
function mayChallenge(player: Player, count = 1): boolean {
  if (!demandOpen(player, dailySystems.arena)) return false;
  if (isClosed(player)) return refuse(player, ArenaTip.CLOSED);
  // The count of a quick challenge comes from the client, so zero and negative numbers are turned
  // away as well.
  return (count > 0 && count <= today(player).left) || refuse(player, ArenaTip.NONE_LEFT);
}

/** Nobody slips out of a duel by it. */
const mayFight = (player: Player) =>
  mayChallenge(player) && (!isInPk(player) || refuse(player, ArenaTip.IN_PK));

function buy(player: Player, count: number) {
  // A negative count would pass the limit below, cost nothing and still be added to the
  // challenges, so it has to stop here.
  if (count <= 0 || !demandOpen(player, dailySystems.arena)) return;
  if (isClosed(player)) return tell(player, ArenaTip.CLOSED_FOR_BUYING);
  if (count > buyable(player)) return tell(player, ArenaTip.BOUGHT_ALL);
  const { bought } = today(player);
  let price = 0;
  // Each purchase is priced by its place in the day: with 2 bought, one more costs the price of
  // the third.
  for (let n = 1; n <= count; n++) price += priceOf(setting('buyExpend'), bought + n);
  // The challenges are added only once the gold has been taken.
  if (trade(player, [{ of: 'gold', count: price }])) today(player).add(count);
}

/** Each fight takes the first cost that he can pay; it ends early when he can pay none. */
function challengeQuickly(player: Player, count: number) {
  if (!nobilityOf(player).arenaCanQuick) return tell(player, ArenaTip.NOT_NOBLE);
  if (!mayChallenge(player, count)) return;
  const costs = quickCosts(setting('fastChallenge')).map(([code, value]) => readEntries(code, value));
  const resultList = [];
  while (resultList.length < count) {
    // Chosen anew for each fight, since the one before may have used up the cheaper goods.
    const cost = costs.find((one) => canPay(player, one));
    if (!cost || !trade(player, cost)) break;
    spendChallenge(player);
    // Drawn by the stage that he holds now, so a win or loss in this series already shifts whom he
    // meets next.
    const isSuccess = beats(player, chooseOpponent(player));
    const rewardItems = record(player, isSuccess ? 'won' : 'lost');
    // Read after the result is recorded, so each entry shows the standing that its own fight led
    // to.
    const { id, star } = standingOf(player);
    resultList.push({ isSuccess, rewardItems, id, star });
  }
  // Fights already made stand and are reported; the tip only explains why there are fewer than he
  // asked for.
  if (resultList.length < count) tell(player, ArenaTip.SHORT);
  player.send(arena.SC2606_ArenaFastChallengeSchema, { resultList });
  showAll(player);
}

function fight(player: Player, mapId: string, opponent: Opponent) {
  const hold = setting('delayMove');
  startCopy(player, mapId, {
    lasts: FIGHT_TIME,
    waves: [],
    losesOnDeath: true,
    overCd: Number(setting('quitCopyCD')) * 1000,
    // Runs on each arrival, also after a reconnection. Once the fight is decided nobody is held
    // any more.
    arrived(run) {
      if (run.outcome) return;
      // Added on the first arrival only: whoever comes back meets the same rival with its wounds.
      if (!run.monsters.size) run.monsters.add(run.map.add(new Rival(run.map, opponent, player)));
      // Also when he is back after a lost connection: his client counts down each time.
      for (const fighter of [...run.monsters, fighterOf(player)]) giveBuff(fighter, hold);
    },
    ended(run, outcome) {
      // The standing has to change first: the result carries the rewards that this returns, and
      // the views sent after it must show the new stage.
      const items = record(player, outcome);
      run.send(SC1066_CopyFightResultSchema, { success: outcome === 'won', items });
      showAll(player);
      if (outcome !== 'left' && player.common.death) run.map.after(LYING, () => revive(player));
    },
  });
}

/** The challenge is spent only here: a match that the player leaves costs nothing. */
export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_ARENA](player, { mapId }) {
    // The order matters: a refusal leaves the match in place for another try, while removing it
    // before the fight means that one match opens one fight.
    const opponent = duel(player).matched;
    if (!opponent) return tell(player, TIP_INVALID);
    if (!mayFight(player)) return;
    delete duel(player).matched;
    spendChallenge(player);
    fight(player, mapId, opponent);
  },
};

export const messages = [
  on(arena.CS2610_ArenaInfoSchema, showStanding),
  on(arena.CS2608_ArenaChallengeInfoSchema, showRewards),
  on(arena.CS2606_ArenaFastChallengeSchema, (player, { count }) => challengeQuickly(player, count)),
  on(arena.CS2612_ArenaReplyCountSchema, (player) => {
    showStanding(player);
    showDaily(player);
  }),
  on(arena.CS2613_ArenaBuyCountSchema, (player, { buyCount }) => {
    // The standing is sent whether or not the purchase went through, so the client gets the true
    // count either way.
    buy(player, buyCount);
    showStanding(player);
    showDaily(player);
  }),
  on(arena.CS2607_ArenaChallengeReceiveSchema, (player, { count }) => {
    // Looking only among the claimable rows rejects unknown numbers, rewards not yet reached and
    // second claims alike.
    const row = claimable(player).find(({ conts }) => conts === count);
    // The claim is noted only if the goods were handed over; otherwise the reward keeps waiting.
    if (row && trade(player, [], itemPairs(row.awardParam))) today(player).noteClaim(count);
    showRewards(player);
  }),
  on(arena.CS2611_ArenaMatchSchema, (player) => {
    if (!mayFight(player)) return;
    // Replaces an earlier match that wasn't used. It costs nothing, but is refused under the same
    // conditions as the fight.
    const { double, spawnId, name, sex } = (duel(player).matched = chooseOpponent(player));
    // A double is shown with its own stage, a robot with the challenger's.
    const { id } = standingOf(double ?? player);
    player.send(arena.SC2611_ArenaMatchSchema, {
      robot: !double,
      monsterRefreshId: double ? '' : spawnId,
      id,
      name,
      sex,
    });
  }),
  on(arena.CS2609_ArenaSkipFightSchema, (player) => {
    const run = runOf(player);
    const [rival] = run?.monsters ?? [];
    // Also covers a player without a run and one in another kind of copy: the message then does
    // nothing.
    if (!(rival instanceof Rival)) return;
    // Measured now, so that wounds and time already spent count: after 30,000 ms he has 60,000
    // left to win in.
    const standing = { hp: fighterOf(player).hp, rivalHp: rival.hp, time: FIGHT_TIME - run!.elapsed };
    run!.finish(beats(player, rival.opponent, standing) ? 'won' : 'lost');
  }),
];

export const ready = awaitRecovery;
export const start = settleSeason;
export const midnight = settleSeason;

export function newDay(player: Player) {
  if (!isOpen(player, dailySystems.arena)) return;
  showStanding(player);
  showRewards(player);
}

/**
 * The realm's own people never fight. Those to whom the arena is open win so many fights on each day of the season, by
 * their levels: somebody is always just ahead, also of who has won but once.
 */
function reputeOf(resident: Player) {
  const { game, common } = resident;
  if (!isOpen(resident, dailySystems.arena)) return 0;
  const day = serverDay(game, seasonTime(game));
  // Neither the season nor the realm's own age may be exceeded: on the tenth day of a season, a
  // realm in its fourth day counts 4.
  const days = Math.min(seasonDay(game), day);
  // The level weighs by its square: over 4 days a resident at the leaders' level has 4 * 7 = 28
  // wins, one at half of it 7. Rounding up gives even the lowest at least one.
  const value = Math.ceil(days * MOST_WINS * (common.lv / leadersLevel(day)) ** 2);
  return { counter: stageAfter(value), value };
}

export const rankings: Feature['rankings'] = {
  [RankingTypeEnum.ARENARANK](player) {
    if (isResident(player)) return reputeOf(player);
    const { id, winCount, seasonAllCount } = standingOf(player);
    // The counter is 0 until the first fight of the season, so a stage alone earns no place.
    return { counter: seasonAllCount && id, value: winCount };
  },
};

export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.ARENA]: ({ kind }) => kind === 'arena',
};

export const dailyEntries: Feature['dailyEntries'] = {
  [HuoYueDuTaskMainEnum.ARENA]: (player) => ({ left: today(player).left, buyable: buyable(player) }),
};

export const unclaimed = (player: Player) => ({
  竞技场每日奖励: claimable(player).flatMap(({ awardParam }) => itemPairs(awardParam)),
});

/**
 * Each waiting reward counts, but the challenges add 1 together: two rewards and four challenges
 * give 3. During closing hours the challenges add nothing.
 */
export const redDots = (player: Player) => ({
  Daily_2:
    isOpen(player, dailySystems.arena) &&
    claimable(player).length + Number(today(player).left > 0 && !isClosed(player)),
});
