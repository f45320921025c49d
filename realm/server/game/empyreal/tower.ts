// A round of the cross-server tower: who has climbed how far, the transfers, and the end.
import { SC1112_EmpyrealTransferNextTimeSchema, SC1113_EmpyrealMyRankInfoSchema } from '#proto/empyreal';
import { empyrealTables, type TbEmpyrealMap } from '../../../../src/modules/empyreal/tables';
import { rewardOfPlace } from '../../../../src/modules/empyreal/terms';
import { maps } from '../../../content/maps';
import { endCrossing } from '../../crossing';
import type { Feature } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { itemPairs } from '../../rules/itemPairs';
import { award, post } from '../../rules/post';
import { reachedAt } from '../../rules/rankings';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';

/** Milliseconds. */
const TRANSFER_EVERY = 15_000;
/** Who has not closed his result by then is sent home. */
const LINGERING = 30_000;

/**
 * What one player has done in the current round. A change of layer sets `kills` back, while
 * `score` and `slain` last for the whole round.
 */
interface Climber {
  score: number;
  layer: number;
  /**
   * The highest layer reached in this round. It decides about the climbing reward and doesn't sink
   * with a fall.
   */
  highest: number;
  /** On this layer. */
  kills: number;
  /** The players whom he has scored for: each counts once, or friends could feed each other. */
  slain?: string[];
}

/** `end` is 0 between rounds; the climbers stay for the ranking until the next begins. */
export const roundOf = (game: GameServer) =>
  game.keep('empyreal', () => ({ end: 0, nextTransfer: 0, climbers: {} as Record<string, Climber> }));

/**
 * Asking makes the entry if there is none, so a mere look at a player enrols him. With a score of
 * 0 he still stays out of the rankings.
 */
export const climberOf = ({ game, id }: Player) =>
  (roundOf(game).climbers[id] ??= { score: 0, layer: 1, highest: 1, kills: 0 });

/**
 * The table is keyed by map id, so the result also tells whether he is in the tower: undefined
 * means outside.
 */
export const layerOf = ({ common }: Player): TbEmpyrealMap | undefined =>
  rowsOf(empyrealTables.tbEmpyrealMapData)[common.mapId];

const inTower = (game: GameServer) => [...game.players.values()].filter(layerOf);

/**
 * `rankings` asks under this same name when a score was reached, so it must match the key in
 * `contests`.
 */
const CONTEST = 'empyreal';

/**
 * Reads the climbers directly, since `climberOf` would enrol everybody who is asked about.
 */
export const contests: Feature['contests'] = ({ game, id }) => ({
  [CONTEST]: roundOf(game).climbers[id]?.score ?? 0,
});

interface Scored {
  score: number;
  /** When it was reached: of equals, who got there first leads. */
  since: number;
}

/**
 * A negative result puts `a` first: the higher score, or at equal scores the earlier time.
 */
const byScore = (a: Scored, b: Scored) => b.score - a.score || a.since - b.since;

/** Of those with a score, the best first. */
export function rankings(game: GameServer) {
  const scored = Object.entries(roundOf(game).climbers).flatMap(([id, { score }]) => {
    const player = game.character(id);
    // Leaves out climbers whose character can't be found and those without a score.
    if (!player || !score) return [];
    return { player, score, since: reachedAt(player, CONTEST), serverId: player.character.serverId };
  });
  const guilds = new Map<string, { id: string; name: string; serverId: string } & Scored>();
  for (const { player, serverId, ...own } of scored) {
    const { familyId: id, familyName: name } = player.common;
    const { score, since } = guilds.get(id) ?? { score: 0, since: 0 };
    // A guild reached its sum when its last scorer reached his own: 20 at time 5 and 30 at time 9
    // make 50 since 9. Players without a guild have an empty id and are passed over.
    if (id)
      guilds.set(id, { id, name, serverId, score: score + own.score, since: Math.max(since, own.since) });
  }
  return {
    players: scored.map((one) => ({ ...one, name: one.player.common.name })).sort(byScore),
    guilds: [...guilds.values()].sort(byScore),
  };
}

function standingOf(player: Player, { players, guilds }: ReturnType<typeof rankings>) {
  const own = players.findIndex((one) => one.player === player);
  // A guild's place counts for those who have scored.
  const guild = own < 0 ? -1 : guilds.findIndex(({ id }) => id === player.common.familyId);
  // A missing place is -1, which turns into rank 0 and an undefined score.
  return {
    personRank: own + 1,
    personScore: players[own]?.score,
    familyRank: guild + 1,
    familyScore: guilds[guild]?.score,
  };
}

/**
 * A caller with many players to tell passes one ranking for all, or it would be worked out again
 * for each.
 */
export function showStanding(player: Player, ranked = rankings(player.game)) {
  const { end, nextTransfer } = roundOf(player.game);
  player.send(SC1112_EmpyrealTransferNextTimeSchema, {
    time: nextTransfer,
    ascends: hasEarnedAscent(player),
  });
  player.send(SC1113_EmpyrealMyRankInfoSchema, {
    ...standingOf(player, ranked),
    isEnd: !end,
    kills: climberOf(player).kills,
  });
}

export function moveTo(player: Player, layer: number) {
  const climber = climberOf(player);
  const row = Object.values(rowsOf(empyrealTables.tbEmpyrealMapData)).find((one) => one.layer === layer);
  // Above the top layer there is no row, so an ascent from there changes nothing.
  if (!row) return;
  // Back on the same layer, after a lost connection for instance, he keeps his kills.
  if (layer !== climber.layer) Object.assign(climber, { layer, kills: 0 });
  // Each layer pays once a round: who falls from 4 to 3 and climbs back gets nothing more for 4.
  // Layer 1 never pays, as `highest` starts there.
  if (layer > climber.highest) {
    climber.highest = layer;
    const letter = { title: '九天至尊塔登层奖励', content: `背包已满，这是你登上第${layer}层的奖励。` };
    award(player, itemPairs(row.rewardArr.join(';')), letter);
  }
  sceneOf(player).switchMap(player, row.id);
}

/** To a lower layer, at once if he is in the tower. */
export function drop(player: Player, layer: number) {
  // Outside the tower just the record changes, and `crossed` puts him on that layer when he
  // returns.
  if (layerOf(player)) moveTo(player, layer);
  else Object.assign(climberOf(player), { layer, kills: 0 });
}

function hasEarnedAscent(player: Player): boolean {
  const needed = layerOf(player)?.killNum;
  // A layer whose row asks for no kills is never left upwards, and neither is any layer between
  // rounds.
  return !!needed && !!roundOf(player.game).end && climberOf(player).kills >= needed;
}

/** The dead wait for a later transfer. */
export function ascend(player: Player) {
  if (hasEarnedAscent(player) && !player.common.death) moveTo(player, layerOf(player)!.layer + 1);
}

export function sendHome(player: Player) {
  // The crossing is closed before the map changes, so that on arrival outside `arrived` no longer
  // finds him marked as crossed.
  endCrossing(player);
  if (layerOf(player)) sceneOf(player).switchMap(player, maps[0].id);
}

export function beginRound(game: GameServer, end: number) {
  // The climbers of the last round are dropped here and not at its end, so the old ranking can be
  // read until now.
  Object.assign(roundOf(game), { end, climbers: {} });
  awaitTransfer(game);
}

export function awaitTransfer(game: GameServer) {
  const round = roundOf(game);
  // The last interval is cut short at the end of the round: with 40 seconds left, transfers come
  // after 15, 30 and 40.
  round.nextTransfer = Math.min(game.now() + TRANSFER_EVERY, round.end);
  game.clock.at(round.nextTransfer, () => {
    // Comes before the check for the end, so that kills made in the last interval still lift their
    // climber.
    for (const player of inTower(game)) ascend(player);
    // The last transfer is the end of the round.
    if (game.now() >= roundOf(game).end) return settle(game);
    // The next time is set before the standings go out, because they carry it.
    awaitTransfer(game);
    const ranked = rankings(game);
    for (const player of inTower(game)) showStanding(player, ranked);
  });
}

const PERSONAL = '个人排名';

function payPlace(player: Player, kind: string, place: number) {
  const row = rewardOfPlace(rowsOf(empyrealTables.tbEmpyrealRewardList), place);
  // A place for which the table has no row brings no letter.
  if (!row) return;
  const reward = itemPairs(row.reward);
  // This changes the text alone; the reward is the row's for the first place, too.
  const chest = kind === PERSONAL && place === 1 ? '，至尊宝箱中的珍宝尽归于你' : '';
  post(player, {
    title: `至尊塔${kind}奖励`,
    content: `九天至尊塔${kind}第${place}名的奖励${chest}。`,
    reward,
  });
}

function settle(game: GameServer) {
  const ranked = rankings(game);
  // Has to come before the standings are sent: an `end` of 0 tells the clients that the round is
  // over and stops further ascents.
  roundOf(game).end = 0;
  // Goes through the ranked, not those in the tower, so that who has scored and left is paid as
  // well.
  for (const { player } of ranked.players) {
    const { personRank, familyRank } = standingOf(player, ranked);
    payPlace(player, PERSONAL, personRank);
    payPlace(player, '宗门排名', familyRank);
  }
  for (const player of inTower(game)) showStanding(player, ranked);
  // Who is in the tower is asked when the time is up, so those who have left by then aren't moved.
  game.clock.after(LINGERING, () => inTower(game).forEach(sendHome));
  game.turn.mustSave();
}
