// What the realm keeps of bosses, and how it tells clients of them.
import { BossFollowEnum, SC3107_UpdateBossFollowTipsSingleInfoSchema } from '#proto/copymap';
import {
  bossTables,
  type PersonalBossBaseVo,
  battleBossTabBase,
} from '../../../src/modules/battleBoss/tables';
import type { TbFieldBoss } from '../../../src/modules/battleBoss/TbFieldBoss';
import { fieldKinds, FirstChallenge } from '../../../src/modules/battleBoss/terms';
import { sceneTables } from '../../../src/world/scene/tables';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { Challenges } from './Challenges';

/**
 * A boss without an entry reads as undefined, which the readers below turn into 0.
 */
type ByBoss = Record<string, number | undefined>;

/** `beaten` has the bosses whose first challenge he has used; `follows` their ids by `BossFollowEnum`. */
export const careerOf = (player: Player) =>
  player.keep('bosses', () => ({
    beaten: [] as string[],
    backAt: {} as ByBoss,
    follows: [[], [], []] as string[][],
  }));

export const isFirst = (player: Player, bossId: string) => !careerOf(player).beaten.includes(bossId);
const firstChallenge = (player: Player, bossId: string) =>
  isFirst(player, bossId) ? FirstChallenge.OPEN : FirstChallenge.USED;

/** Answers whether it was still open. */
export function useFirstChallenge(player: Player, bossId: string): boolean {
  // Must be read before the push, after which the answer would be false each time. `BossFight`
  // takes a daily challenge only if this answers false, so a first victory costs none.
  const wasOpen = isFirst(player, bossId);
  if (wasOpen) careerOf(player).beaten.push(bossId);
  return wasOpen;
}

// ---------------------------------------------------------------- personal bosses

export const personalRows = () => Object.values(rowsOf(bossTables.personalBossDic));
export const winsToday = (player: Player) => player.daily('personal bosses', (): ByBoss => ({}));

/**
 * With a `bossNum` of 3, no entry for today leaves 3, and one win leaves 2. A `time` of 0 means
 * that none is kept.
 */
export const personalEntry = (player: Player, { id, bossNum }: PersonalBossBaseVo) => ({
  id,
  time: careerOf(player).backAt[id] ?? 0,
  leftCount: bossNum - (winsToday(player)[id] ?? 0),
  firstChallenge: firstChallenge(player, id),
});

export function tellOfPersonal(player: Player, row: PersonalBossBaseVo) {
  if (careerOf(player).follows[BossFollowEnum.PERSON].includes(row.id))
    player.send(SC3107_UpdateBossFollowTipsSingleInfoSchema, { personBoss: personalEntry(player, row) });
}

// ---------------------------------------------------------------- shared bosses

export const fieldRows = (type?: number) =>
  Object.values(rowsOf(battleBossTabBase.tbFieldBossData)).filter(
    (row) => type === undefined || row.type === type,
  );

/**
 * The spawn table is keyed by the same ids as the bosses. There is no fallback, so a boss needs a
 * row in both.
 */
export const mapOf = ({ id }: TbFieldBoss) => rowsOf(sceneTables.mosterresPawn)[id].mapid;

/** When each lives again. */
export const revivalsOf = (game: GameServer) => game.keep('boss revivals', (): ByBoss => ({}));

/**
 * The time outlasts the revival: one that has passed means that the boss lives, as does 0.
 */
export const fieldEntry = (player: Player, { id }: TbFieldBoss) => ({
  id,
  time: revivalsOf(player.game)[id] ?? 0,
  firstChallenge: firstChallenge(player, id),
});

/** A victory would be his: it is his first, or he has a challenge left. */
export const hasChallenge = (player: Player, { id, type }: TbFieldBoss) =>
  isFirst(player, id) || new Challenges(player, type).left > 0;

/**
 * The counts are those of the whole type, even if `rows` names a single boss. Left out, `rows` is
 * every boss of the type.
 */
export const kindState = (player: Player, type: number, rows = fieldRows(type)) => ({
  ...new Challenges(player, type).state,
  yeWaiBossData: rows.map((row) => fieldEntry(player, row)),
});

/**
 * `BossFight.settle` calls this last, when the revival time is set and the challenges are spent,
 * so followers get the new values.
 */
export function tellFollowers(game: GameServer, row: TbFieldBoss) {
  // A type without a kind has no list to follow and no field in the message: nobody is told.
  const kind = fieldKinds.find(({ type }) => type === row.type);
  for (const player of game.players.values())
    if (kind && careerOf(player).follows[kind.follow].includes(row.id))
      player.send(SC3107_UpdateBossFollowTipsSingleInfoSchema, {
        [kind.field]: kindState(player, row.type, [row]),
      });
}
