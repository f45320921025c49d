// Who is in which guild, and as what. Every change goes through here, and is told to all whom it concerns.
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import * as family from '#proto/family';
import { MINUTE } from '../../../src/core/timeUnits';
import { type FamilyLvVo, familyTables } from '../../../src/modules/family/tables';
import {
  FamilyEventType,
  FamilyPosition,
  FamilyQuanxian,
  FamilyTip,
  MemberChange,
} from '../../../src/modules/family/terms';
import { refuse, tell } from '../amounts';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { Collection } from './Collection';
import { did } from './deeds';
import { isAbout, relationsOf } from './friends';
import { post } from './post';
import { isResident } from './residents';
import { teamOf } from './teams';

const KEPT_EVENTS = 50;

/** Positions stand with the members, as `common.familyOffice`. */
export interface Guild {
  readonly id: string;
  name: string;
  lv: number;
  funds: number;
  notice: string;
  applyLevel: number;
  applyZhandouli: number;
  autoJoin: boolean;
  /** Ids, in the order of their coming. */
  members: string[];
  applicants: string[];
  events: { time: number; type: number; pars: string[] }[];
}

declare module './deeds' {
  interface Deeds {
    /** He has joined or founded one. */
    joinGuild: { guildId: string };
    /** He has left it or was expelled. If he was the last, it is gone. */
    leaveGuild: { guildId: string };
  }
}

const registry = new Collection<Guild>('guilds', 'all');

interface Membership {
  /** What he has earned in his present guild. */
  contribution: number;
  /** He may join none before. */
  barredUntil: number;
  /** When he was let in while away; until he has been welcomed. */
  joinedAway?: number;
}

export const membershipOf = (player: Player) =>
  player.keep<Membership>('guild', () => ({ contribution: 0, barredUntil: 0 }));

// ---------------------------------------------------------------- asking

export const guildsOf = (game: GameServer): readonly Guild[] => registry.all(game);

export const guildById = (game: GameServer, id: string) => registry.get(game, id);

export const guildOf = ({ game, common }: Player) =>
  common.familyId ? guildById(game, common.familyId) : undefined;

/** Also those who are away. */
export const membersOf = (game: GameServer, { members }: Guild) => game.findCharacters(members);

/** Those who play now. */
export const playingMembersOf = (game: GameServer, { members }: Guild): Player[] =>
  members.flatMap((id) => game.players.get(id) ?? []);

export const leaderOf = (game: GameServer, guild: Guild) =>
  membersOf(game, guild).find(({ common }) => common.familyOffice === FamilyPosition.LEADER);

export const levelOf = ({ lv }: Guild): FamilyLvVo => rowsOf(familyTables.familyLvs)[lv];

export const isFull = (guild: Guild) => guild.members.length >= levelOf(guild).totalNum;

/** A row of "family_family_4". */
export const guildSetting = (key: string): string => rowsOf(familyTables.configRows)[key].value;

/** `right` is one of `FamilyQuanxian`. */
export const hasRight = ({ common }: Player, right: number) =>
  rowsOf(familyTables.familyPosition)[common.familyOffice]?.grants(right) ?? false;

/** His guild; without one he is told so. */
export function demandGuild(player: Player): Guild | undefined {
  return guildOf(player) ?? void refuse(player, FamilyTip.NO_FAMILY);
}

/** His guild, if he has that right in it; else he hears the tip. */
export function demandRight(player: Player, right: number, tip: number): Guild | undefined {
  const guild = demandGuild(player);
  return !guild || hasRight(player, right) ? guild : void refuse(player, tip);
}

// ---------------------------------------------------------------- telling

export function sendToGuild<T extends DescMessage>(
  game: GameServer,
  guild: Guild,
  schema: T,
  fields?: MessageInitShape<T>,
) {
  for (const member of playingMembersOf(game, guild)) member.send(schema, fields);
}

/** By letter, when the tip has not reached him. */
export function learnsLater(player: Player, content: string) {
  if (!isResident(player)) player.ifMissed(() => post(player, { title: '宗门来信', content }));
}

/** Has the red dots of those who play looked at again. */
export function guildChanged(game: GameServer, guild: Guild) {
  for (const member of playingMembersOf(game, guild)) member.changed();
  game.turn.mustSave();
}

export function describeGuild(
  game: GameServer,
  guild: Guild,
): MessageInitShape<typeof family.FamilyInfoSchema> {
  const { id, name, lv, funds, notice, applyLevel, applyZhandouli, autoJoin, members } = guild;
  return {
    familyId: id,
    familyname: name,
    name: leaderOf(game, guild)?.common.name,
    count: members.length,
    familyMoney: funds,
    zhandouli: membersOf(game, guild).reduce((sum, { state }) => sum + state.power, 0),
    lv,
    notice,
    applyLevel,
    applyZhandouli,
    autoJoin,
  };
}

export function describeMember(player: Player): MessageInitShape<typeof family.FamilyDataSchema> {
  const { id, common, data, state, game } = player;
  const { contribution } = membershipOf(player);
  const { leftAt } = relationsOf(player);
  return {
    id,
    name: common.name,
    lv: common.lv,
    vocation: data.vocation,
    sex: data.sex,
    vip: data.vipLv,
    power: state.power,
    status: isAbout(player) ? 0 : Math.max(1, Math.floor((game.now() - leftAt) / MINUTE)),
    rank: common.familyOffice,
    count: state.familyMoney,
    totalContribute: contribution,
    familyId: common.familyId,
    familyName: common.familyName,
    teamId: data.teamId,
    teamIsLeader: teamOf(player)?.members[0] === id,
  };
}

export function showGuild(player: Player) {
  const guild = guildOf(player);
  player.send(family.SC853_FamilyInfoSchema, { familyInfo: guild && describeGuild(player.game, guild) });
}

/** `type` is a `MemberChange`. */
export function showMember(guild: Guild, member: Player, type: number) {
  sendToGuild(member.game, guild, family.SC904_NoticeMemberInfoChangeSchema, {
    type,
    familyData: describeMember(member),
  });
}

export function showApplicants(player: Player, { applicants }: Guild) {
  const familyList = player.game.findCharacters(applicants).map(describeMember);
  player.send(family.SC867_FamilyApplyListSchema, { familyList });
}

/** All who may answer them see them come and go. */
export function applicantsChanged(game: GameServer, guild: Guild) {
  for (const member of playingMembersOf(game, guild))
    if (hasRight(member, FamilyQuanxian.SAW_APPLY)) showApplicants(member, guild);
  guildChanged(game, guild);
}

export function logEvent(game: GameServer, guild: Guild, type: number, ...pars: (string | number)[]) {
  guild.events = [...guild.events, { time: game.now(), type, pars: pars.map(String) }].slice(-KEPT_EVENTS);
}

// ---------------------------------------------------------------- changing; the caller has checked that it may be

/** Writes guild and position into his record, and tells him and all who see him. */
function badge(player: Player, guild: Guild | undefined, office: number) {
  const news = { familyId: guild?.id ?? '', familyName: guild?.name ?? '' };
  player.game.turn.guard(player.state);
  Object.assign(player.common, news, { familyOffice: office });
  for (const one of sceneOf(player).witnessesOf(player))
    one.send(family.SC877_UpdateFamilyAttributeSchema, { id: player.id, office, ...news });
}

export function foundGuild(leader: Player, name: string, lv = 1): Guild {
  const guild: Guild = {
    id: `guild${registry.newNumber(leader.game)}`,
    name,
    lv,
    funds: 0,
    notice: '',
    applyLevel: Number.parseInt(guildSetting('applyLevel')),
    applyZhandouli: 0,
    autoJoin: false,
    members: [],
    applicants: [],
    events: [],
  };
  registry.add(leader.game, guild);
  joinGuild(leader, guild, FamilyPosition.LEADER);
  return guild;
}

export function joinGuild(player: Player, guild: Guild, office: number = FamilyPosition.NORMAL) {
  const { game, id, common } = player;
  for (const other of guildsOf(game).filter(({ applicants }) => applicants.includes(id))) {
    other.applicants = other.applicants.filter((one) => one !== id);
    applicantsChanged(game, other);
  }
  membershipOf(player).contribution = 0;
  badge(player, guild, office);
  showMember(guild, player, MemberChange.JOINED);
  sendToGuild(game, guild, family.SC905_NoticeFamilyInfoChangeSchema, { count: guild.members.length + 1 });
  guild.members.push(id);
  logEvent(game, guild, FamilyEventType.JOIN, common.name);
  showGuild(player);
  if (game.players.has(id)) welcome(player, guild, game.now());
  else membershipOf(player).joinedAway = game.now();
  guildChanged(game, guild);
  did(player, { kind: 'joinGuild', guildId: guild.id });
}

function welcome(player: Player, guild: Guild, time: number) {
  const familyLeaderName = leaderOf(player.game, guild)?.common.name;
  player.send(family.SC884_FamilyWelcomeSchema, { familyName: guild.name, familyLeaderName, time });
}

/** Who was let in while away hears of it when he is back. */
export function welcomeLate(player: Player) {
  const membership = membershipOf(player);
  const guild = guildOf(player);
  if (guild && membership.joinedAway) welcome(player, guild, membership.joinedAway);
  delete membership.joinedAway;
}

/** Who leads once the leader has gone: a player, while there is one; the highest in position, and of those the strongest. */
export function successorOf(game: GameServer, guild: Guild): Player | undefined {
  return membersOf(game, guild)
    .filter(({ common }) => common.familyOffice !== FamilyPosition.LEADER)
    .sort(
      (a, b) =>
        Number(isResident(a)) - Number(isResident(b)) ||
        a.common.familyOffice - b.common.familyOffice ||
        b.state.power - a.state.power,
    )[0];
}

/** A leader's successor takes over; the last member takes the guild with him. */
export function leaveGuild(player: Player, guild: Guild) {
  const { game, id, common } = player;
  const successor = common.familyOffice === FamilyPosition.LEADER && successorOf(game, guild);
  guild.members = guild.members.filter((one) => one !== id);
  badge(player, undefined, 0);
  showMember(guild, player, MemberChange.LEFT);
  sendToGuild(game, guild, family.SC905_NoticeFamilyInfoChangeSchema, { count: guild.members.length });
  logEvent(game, guild, FamilyEventType.EXIT, common.name);
  if (successor) appoint(guild, successor, FamilyPosition.LEADER, player);
  if (!guild.members.length) registry.remove(game, guild.id);
  guildChanged(game, guild);
  did(player, { kind: 'leaveGuild', guildId: guild.id });
}

export function appoint(guild: Guild, member: Player, office: number, by: Player) {
  const { game, common } = member;
  badge(member, guild, office);
  showMember(guild, member, MemberChange.CHANGED);
  // Who steps down in a hand-over is appointed by nobody.
  if (member !== by) {
    const { name } = rowsOf(familyTables.familyPosition)[office];
    logEvent(game, guild, FamilyEventType.CHANGE_POSITION, by.common.name, common.name, office);
    tell(member, FamilyTip.APPOINTED, by.common.name, name);
    learnsLater(member, `${by.common.name}任命你为「${guild.name}」的${name}。`);
  }
  guildChanged(game, guild);
}

export function renameGuild(game: GameServer, guild: Guild, name: string) {
  guild.name = name;
  for (const member of membersOf(game, guild)) badge(member, guild, member.common.familyOffice);
  sendToGuild(game, guild, family.SC925_FamilyModifyNameSchema, { name });
  guildChanged(game, guild);
}

/** A member's reward `{ of: 'familyFunds', count }` comes here too. */
export function addFunds(game: GameServer, guild: Guild, amount: number) {
  guild.funds += amount;
  sendToGuild(game, guild, family.SC905_NoticeFamilyInfoChangeSchema, { money: guild.funds });
  guildChanged(game, guild);
}
