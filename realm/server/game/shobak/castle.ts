// Who holds the castle, and the course of a siege.
import { PropertyType } from '#proto/property';
import {
  SC691_SandCityInfoSchema,
  SC692_SandCityActivityInfoSchema,
  SC694_SandCityRewardInfoSchema,
} from '#proto/sandcity';
import { GameEnum } from '../../../../src/core/GameEnum';
import { MINUTE } from '../../../../src/core/timeUnits';
import { FamilyPosition } from '../../../../src/modules/family/terms';
import { shobakTables } from '../../../../src/modules/shobak/tables';
import {
  currentRewardRow,
  OFFICES,
  ShobakTip,
  SIEGE_LINE,
  SiegeReward,
} from '../../../../src/modules/shobak/terms';
import { siegeMaps } from '../../../../src/world/scene/mapKinds';
import { maps } from '../../../content/maps';
import { TREASURY } from '../../../content/maps/places/shobak';
import { propertyOf, setAmounts, tell } from '../../amounts';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { everybody, systemLine } from '../../rules/chat';
import { meets } from '../../rules/conditions';
import { mayEnter } from '../../rules/entering';
import { type Guild, guildById, membersOf } from '../../rules/guilds';
import { itemPairs } from '../../rules/itemPairs';
import { isOfUse } from '../../rules/needless';
import { post } from '../../rules/post';
import { isResident } from '../../rules/residents';
import { type Terms, trade } from '../../rules/trade';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';
import { promote } from '../family/residentGuilds';
import { combatantsIn, foesOf, forgetWaves, muster } from '../shobak/muster';

/** Milliseconds. */
const TICK = 1000;
const PROTECTION = MINUTE;
/** Who stands his ground gets a point for so many ticks. */
const TICKS_FOR_A_POINT = 10;
/** Points of one siege that make somebody worth an office. */
const WORTH_AN_OFFICE = 100;
/**
 * Milliseconds for which a guild's own people hold the palace without its players, and when they call for these. As long as
 * a player stands with them, the time grows.
 */
const [WATCH, ALARM] = [3 * MINUTE, MINUTE];

interface Besieger {
  score: number;
  gold: number;
  /** Each enemy counts fully once. */
  slain: string[];
}

interface Castle {
  holderId: string;
  /** Of the siege that runs; 0 between sieges. */
  end: number;
  robCdTime: number;
  besiegers: Record<string, Besieger>;
  /** The `SiegeReward` of the last siege that a character has yet to claim. */
  rewards: Record<string, number | undefined>;
  /** The one that he has claimed. Older realms have none. */
  claimed?: Record<string, number | undefined>;
}

export const castleOf = (game: GameServer) =>
  game.keep<Castle>('siege', () => ({ holderId: '', end: 0, robCdTime: 0, besiegers: {}, rewards: {} }));

export const besiegerOf = ({ game, id }: Player) =>
  (castleOf(game).besiegers[id] ??= { score: 0, gold: 0, slain: [] });

export const isAtSiege = ({ common }: Player) => siegeMaps.includes(common.mapId);

const holderOf = (game: GameServer) => guildById(game, castleOf(game).holderId);
const presentAt = (game: GameServer) => [...game.players.values()].filter(isAtSiege);

export const leadOut = (player: Player) => void sceneOf(player).switchMap(player, maps[0].id);

/** The treasury is for those alone who hold the castle now, also if he is in it. */
export function guardTreasury(player: Player) {
  if (player.common.mapId !== TREASURY || mayEnter(player, TREASURY)) return;
  leadOut(player);
  tell(player, ShobakTip.NOT_A_HOLDER);
}

function handOver(game: GameServer, guildId: string) {
  castleOf(game).holderId = guildId;
  for (const player of game.players.values()) {
    showHolders(player);
    guardTreasury(player);
  }
}

/** Of the siege's shop, what brings something that he can't use. */
const uselessTo = (player: Player) =>
  Object.values(rowsOf(shobakTables.tbSandCityExchangeData)).flatMap(({ id, getMagicAtt }) =>
    isOfUse(player, itemPairs(getMagicAtt)) ? [] : id,
  );

export function showHolders(player: Player) {
  const guild = holderOf(player.game);
  const playerData = (guild ? membersOf(player.game, guild) : [])
    .filter(({ common }) => common.familyOffice < FamilyPosition.NORMAL)
    // Among equals the players: they are told that they stand here.
    .sort(
      (a, b) =>
        a.common.familyOffice - b.common.familyOffice || Number(isResident(a)) - Number(isResident(b)),
    )
    .slice(0, OFFICES)
    .map((member) => ({
      pos: member.common.familyOffice,
      name: member.common.name,
      sex: member.data.sex,
      vocation: member.data.vocation,
      avatorBodyId: propertyOf(member, PropertyType.avatorBodyId),
      avatorWeaponId: propertyOf(member, PropertyType.avatorWeaponId),
    }));
  player.send(SC691_SandCityInfoSchema, {
    familyId: guild?.id,
    familyName: guild?.name,
    playerData,
    useless: uselessTo(player),
  });
}

export function showSiege(player: Player) {
  const { score, gold } = besiegerOf(player);
  player.send(SC692_SandCityActivityInfoSchema, {
    familyName: holderOf(player.game)?.name,
    totalScore: score,
    totalGold: gold,
    robCdTime: castleOf(player.game).robCdTime,
  });
}

export function gain(player: Player, score: number, gold = 0) {
  besiegerOf(player).score += score;
  setAmounts(player, { sandCityScore: player.state.sandCityScore + score });
  if (gold && trade(player, [], [{ of: 'gold', count: gold }])) besiegerOf(player).gold += gold;
  showSiege(player);
}

/** A siege begins with the first who comes. It goes on after a restart of the realm. */
export function runSiege(game: GameServer, end: number) {
  castleOf(game).end = end;
  forgetWaves(game);
  callPeople(game);
  let ticks = 0;
  let watch = WATCH;
  const timer = game.clock.every(TICK, () => {
    if (game.now() >= end) {
      timer.cancel();
      return settle(game);
    }
    callPeople(game);
    const standing = presentAt(game).filter(({ common }) => !common.death);
    contest(game, standing);
    watch = watchAfter(game, watch, standing);
    if (++ticks % TICKS_FOR_A_POINT === 0) for (const player of standing) gain(player, 1);
  });
}

/** The realm's own people fight while the players of one guild are alone, and leave the field to a second one. */
export function callPeople(game: GameServer) {
  const castle = castleOf(game);
  const present = presentAt(game);
  const [own, rival] = new Set(present.map(({ common }) => common.familyId));
  const foes = own && !rival ? foesOf(game, own, castle.holderId) : undefined;
  if (!foes) return muster(game);
  if (!holderOf(game)) {
    handOver(game, foes.id);
    present.forEach(showSiege);
  }
  muster(game, { own, players: present, foes, holderId: castle.holderId });
}

/** The guild that stands alone in the palace takes it; the realm's own only from those who have come. */
function contest(game: GameServer, standing: readonly Player[]) {
  const castle = castleOf(game);
  if (game.now() < castle.robCdTime) return;
  const inPalace = standing.filter(({ common }) => common.mapId === GameEnum.MAP_ID_SHOBAK_PALACE);
  const hasCome = presentAt(game).some(({ common }) => common.familyId === castle.holderId);
  const people = combatantsIn(game, GameEnum.MAP_ID_SHOBAK_PALACE).filter(({ isDead }) => !isDead);
  const [guildId, rival] = new Set([
    ...inPalace.map(({ common }) => common.familyId),
    ...(inPalace.length || hasCome ? people.map((one) => one.guildId) : []),
  ]);
  const taker = !rival && guildId !== castle.holderId ? guildById(game, guildId) : undefined;
  if (taker) return take(game, taker);
  if (!castle.robCdTime) return;
  castle.robCdTime = 0;
  presentAt(game).forEach(showSiege);
}

function take(game: GameServer, { id, name }: Guild) {
  const castle = castleOf(game);
  const concerned = [...game.players.values()].filter(
    (one) => isAtSiege(one) || one.common.familyId === castle.holderId,
  );
  castle.robCdTime = game.now() + PROTECTION;
  handOver(game, id);
  forgetWaves(game);
  for (const player of concerned) {
    if (isAtSiege(player)) showSiege(player);
    tell(player, ShobakTip.TAKEN, name);
  }
}

/** What is left of it after a tick. When it is over, the palace is lost. */
function watchAfter(game: GameServer, watch: number, standing: readonly Player[]): number {
  const { holderId, besiegers } = castleOf(game);
  const isOurs = ({ common }: Player) => common.familyId === holderId;
  // The realm's own people need nobody's help to hold it.
  if (!game.findCharacters(Object.keys(besiegers)).some(isOurs)) return WATCH;
  if (standing.some((one) => isOurs(one) && one.common.mapId === GameEnum.MAP_ID_SHOBAK_PALACE))
    return watch + TICK;
  const foes = presentAt(game).every(isOurs) && foesOf(game, holderId);
  if (!foes) return watch;
  if (watch <= 0) {
    take(game, foes);
    return WATCH;
  }
  if (watch === ALARM)
    for (const player of game.players.values())
      if (isOurs(player)) tell(player, ShobakTip.IN_NEED, foes.name);
  return watch - TICK;
}

function rewardOf({ game, common }: Player): number {
  if (!common.familyId || common.familyId !== castleOf(game).holderId) return SiegeReward.FIGHTERS;
  return common.familyOffice === FamilyPosition.LEADER ? SiegeReward.LORD : SiegeReward.HOLDERS;
}

const rewardRowOf = (player: Player) =>
  currentRewardRow(Object.values(rowsOf(shobakTables.tbSandCityRewardData)), (kinds, values) =>
    meets(player, kinds, values),
  );

/** What he has yet to claim of the last siege. */
export function spoilsOf(player: Player): Terms | undefined {
  const [row, type] = [rewardRowOf(player), castleOf(player.game).rewards[player.id]];
  return row && type ? itemPairs([row.rewardPar1, row.rewardPar2, row.rewardPar3][type - 1]) : undefined;
}

export function showReward(player: Player) {
  const { rewards, claimed } = castleOf(player.game);
  player.send(SC694_SandCityRewardInfoSchema, {
    id: rewardRowOf(player)?.id,
    type: rewards[player.id],
    claimed: claimed?.[player.id],
  });
}

/** Who has fought well stands beside the lord of the castle. */
function honourFighters(game: GameServer) {
  const { besiegers, holderId } = castleOf(game);
  const guild = holderOf(game);
  if (!guild) return;
  const scoreOf = ({ id }: Player) => besiegers[id].score;
  const fighters = game
    .findCharacters(Object.keys(besiegers))
    .filter((one) => one.common.familyId === holderId && scoreOf(one) >= WORTH_AN_OFFICE)
    .sort((a, b) => scoreOf(b) - scoreOf(a));
  for (const player of fighters) if (promote(player, guild)) tell(player, ShobakTip.HONOURED);
}

function settle(game: GameServer) {
  const castle = castleOf(game);
  // The window has room for the reward of one siege only.
  for (const player of game.findCharacters(Object.keys(castle.rewards))) {
    const reward = spoilsOf(player);
    if (reward)
      post(player, { title: '攻城战奖励', content: '这是你在上一次攻城战中尚未领取的奖励。', reward });
  }
  const besiegers = game.findCharacters(Object.keys(castle.besiegers));
  const rewards = Object.fromEntries(besiegers.map((player) => [player.id, rewardOf(player)]));
  honourFighters(game);
  Object.assign(castle, { end: 0, robCdTime: 0, besiegers: {}, rewards, claimed: {} });
  muster(game);
  const holder = holderOf(game);
  const outcome = holder ? `${holder.name}入主王城` : '王城无主';
  systemLine(game, everybody, SIEGE_LINE, outcome);
  presentAt(game).forEach(leadOut);
  for (const player of game.players.values()) {
    // His page of rewards may be open.
    showReward(player);
    if (rewards[player.id]) tell(player, ShobakTip.OVER, outcome);
    player.changed();
  }
  game.turn.mustSave();
}
