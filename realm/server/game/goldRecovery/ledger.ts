// Who has recovered how much gold: the ranking, its rewards, and the log.
import { SC2106_ZsRecycleGoldRankInfoSchema } from '#proto/zsrecycle';
import { readEntries } from '../../../../src/core/helpers/goods';
import { numbers } from '../../../../src/core/tables/derived';
import { goldRecoveryTables, LogKind } from '../../../../src/modules/goldRecovery/tables';
import type { Feature } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { serverDay } from '../../rules/calendar';
import { post } from '../../rules/post';
import { inFront } from '../../rules/rankings';
import { isResident, residentsOf } from '../../rules/residents';
import { rowsOf } from '../../tables';

/**
 * Limits the rewards as well as the list, since settle pays from the same cut ranking.
 */
const RANKS = 20;
const LOG_LENGTH = 30;

interface LogEntry {
  type: number;
  time: number;
  name: string;
  params: string[];
  gold: number;
}

/**
 * One ledger for the whole server. Settling a round empties gold, while log and redPackets run on.
 */
export const ledgerOf = (game: GameServer) =>
  game.keep('goldRecovery', () => ({
    /** By character. */
    gold: {} as Record<string, number>,
    log: [] as LogEntry[],
    /** All that was ever paid for red packets. */
    redPackets: 0,
  }));

export function enterGain(player: Player, gain: Omit<LogEntry, 'time' | 'name'>) {
  const { game, id, common } = player;
  const ledger = ledgerOf(game);
  ledger.gold[id] = (ledger.gold[id] ?? 0) + gain.gold;
  // The newest entry stands first, and the thirty-first drops off the end.
  ledger.log = [{ ...gain, time: game.now(), name: common.name }, ...ledger.log].slice(0, LOG_LENGTH);
  if (gain.type === LogKind.RED_PACKET) ledger.redPackets += gain.gold;
}

const CONTEST = 'goldRecovery';

/**
 * Offers the sum under the same key that the ranking passes to inFront to order players with equal
 * gold.
 */
export const contests: Feature['contests'] = ({ game, id }) => ({ [CONTEST]: ledgerOf(game).gold[id] ?? 0 });

const ranking = (game: GameServer) =>
  Object.entries(ledgerOf(game).gold)
    .flatMap(([id, counter]) => {
      // Ids without a character drop out before the cut, so they take up no rank.
      const player = game.character(id);
      return player ? [{ player, counter }] : [];
    })
    .sort((a, b) => b.counter - a.counter || inFront(a.player, b.player, CONTEST))
    .slice(0, RANKS);

/**
 * A player outside the first 20 gets rank 0, because findIndex gives -1, but still sees his own
 * sum.
 */
export function showRanking(player: Player) {
  const { gold, log } = ledgerOf(player.game);
  const ranks = ranking(player.game);
  player.send(SC2106_ZsRecycleGoldRankInfoSchema, {
    rankList: ranks.map(({ player: { common }, counter }) => ({ name: common.name, counter })),
    logList: log,
    myRank: ranks.findIndex((rank) => rank.player.id === player.id) + 1,
    myCount: gold[player.id] ?? 0,
  });
}

/** The realm's own people open an empty ranking. */
export function seedRanking(game: GameServer) {
  // One entry is enough to prevent seeding, so a ranking in progress is left as it is.
  if (Object.keys(ledgerOf(game).gold).length) return;
  const [{ itemId, gold }] = rowsOf(goldRecoveryTables.redpackRecovery);
  for (const [i, resident] of residentsOf(game).slice(0, 6).entries()) {
    // The counts are 3, 7, 11 and so on up to 23 for the sixth, so the last resident leads.
    const count = 3 + i * 4;
    enterGain(resident, { type: LogKind.RED_PACKET, params: [itemId, String(count)], gold: count * gold });
  }
}

/** Pays the ranks, if a round has ended within the days that have passed. */
export function settle(game: GameServer, days: number) {
  const round = rowsOf(goldRecoveryTables.settings).find(({ key }) => key === 'rankingDays');
  // The remainder is the number of days since the current round began. With rounds of 7 days, day
  // 10 gives 2: that pays if 3 days have passed at once, but not if only 1 has.
  if ((serverDay(game) - 1) % Number(round?.value) >= days) return;
  const ranks = ranking(game);
  for (const { type, awardMagic, awardMagicPar } of Object.values(rowsOf(goldRecoveryTables.recoveryRank))) {
    const [first, last] = numbers(type);
    // A row for ranks 4 to 10 takes the indexes 3 to 9, and i starts at 0 again, so the rank is
    // first + i. Residents hold their ranks but get no letter.
    for (const [i, { player }] of ranks.slice(first - 1, last).entries()) {
      const content = `你在本轮元宝排行中名列第 ${first + i}，请收下奖励。`;
      if (!isResident(player))
        post(player, { title: '元宝排行奖励', content, reward: readEntries(awardMagic, awardMagicPar) });
    }
  }
  // Emptied only after the letters are written, and before seeding, which does nothing while any
  // gold is entered.
  ledgerOf(game).gold = {};
  seedRanking(game);
}
