// Teams. They end with the realm, and who stays away for a minute has left. The realm's own people accept everybody.
import { ResultTypeEnum } from '#proto/base';
import { ChatChannelEnum } from '#proto/chat';
import { SC353_UpdateAttributeSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import * as msg from '#proto/team';
import { MINUTE } from '../../../src/core/timeUnits';
import { RECRUIT_LINE, TeamTip as Tip } from '../../../src/modules/team/TeamEnum';
import { TeamSetting } from '../../../src/modules/team/terms';
import { userTables } from '../../../src/modules/user/tables';
import { siegeMaps } from '../../../src/world/scene/mapKinds';
import { propertyOf, refuse, tell } from '../amounts';
import { on, onQuestion } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { nameLink, systemLine } from '../rules/chat';
import type { Deed } from '../rules/deeds';
import { isAbout, relationsOf, shuns } from '../rules/friends';
import { isResident, residentsOf } from '../rules/residents';
import { membersOf, type Team, teamById, teamOf, teamsOf } from '../rules/teams';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

/**
 * Answers client messages about teams and keeps team membership in step with the rest of the
 * server. The team record in teamsOf(game).byId holds the member ids, with the captain first, and
 * each character's data.teamId points back to it; founding, joining, removing and dissolving
 * change both sides, the second by way of enrol. Applicants and guests are lists of ids on the
 * record, struck off once their owner finds a team. The message handlers check whether a change is
 * allowed and then call these helpers, which check little themselves. The exported functions at
 * the end set up the residents' teams at the start and react to a player entering, loading,
 * travelling, shunning somebody or going away.
 */
const { SUCCESS, FAILURE } = ResultTypeEnum;
const AWAY_LIMIT = MINUTE;
/** The sizes of the teams of the realm's own people. */
const STANDING = [2, 3];

/**
 * A missing row gives NaN, with which each comparison is false: isFull would then find room in
 * every team.
 */
const setting = (key: string) => Number(rowsOf(userTables.gameSet)[key]?.value);
const lowestLevel = () => setting(TeamSetting.teamlv);
const isFull = (team: Team) => team.members.length >= setting(TeamSetting.teamPM);
/**
 * One object for the player, which recruit writes to in place and show reads from; 0 stands for no
 * call so far.
 */
const calls = (player: Player) => player.keep('recruit', () => ({ at: 0 }));
const allTeams = (game: GameServer) => Object.values(teamsOf(game).byId).flatMap((team) => team ?? []);
/**
 * Gives a new array, so a list that is being walked through stays as it was; an id that isn't in
 * it changes nothing.
 */
const without = (ids: readonly string[], id: string) => ids.filter((other) => other !== id);

/** The team that he leads; he is told when there is none. */
function ledBy(player: Player): Team | undefined {
  const team = teamOf(player);
  if (team?.members[0] === player.id) return team;
  tell(player, Tip.NOT_CAPTAIN);
  return undefined;
}

function describe(player: Player, viewer: Player) {
  const { id, common, data, state } = player;
  return {
    id,
    name: common.name,
    lv: common.lv,
    sex: data.sex,
    vocation: data.vocation,
    zhandouli: state.power,
    avatarBodyId: propertyOf(player, PropertyType.avatorBodyId),
    avatarWeaponId: propertyOf(player, PropertyType.avatorWeaponId),
    ...placeOf(player, viewer),
  };
}

/** Two instances of one map are two places: of who is in another, only the map is told. */
function placeOf(player: Player, viewer: Player) {
  const { mapId, point } = player.common;
  if (sceneOf(player).instanceOf(player) !== sceneOf(viewer).instanceOf(viewer)) return { mapId };
  // One of the realm's people is placed by its sprite on the map; players, and residents without a
  // sprite, by their stored point.
  const stroller = isResident(player) ? sceneOf(player).map(mapId)?.sprites.get(player.id) : undefined;
  return { mapId, spritePoint: stroller?.tile ?? point };
}

function show(player: Player) {
  const team = teamOf(player);
  // Also sent to somebody without a team: the team's fields are then left undefined, and only his
  // own recruiting time is filled in.
  player.send(msg.SC556_UpdateTeamMemberMsgSchema, {
    teamId: team?.id,
    teamlist: team && membersOf(player.game, team).map((member) => describe(member, player)),
    cdTime: team?.recruitedAt,
    playerCdTime: calls(player).at,
  });
}

const showAll = (game: GameServer, team: Team) => membersOf(game, team).forEach(show);

/** No longer does that team wait for him. */
function strike({ game, id, common }: Player, team: Team) {
  // An invitation goes silently, but an application was shown to the captain, so his client is
  // told that it is settled, with the same type 1 that an acceptance gives.
  team.invited = without(team.invited, id);
  if (!team.applicants.includes(id)) return;
  team.applicants = without(team.applicants, id);
  const [captain] = membersOf(game, team);
  captain.send(msg.SC560_ResApplyForTeamSchema, { result: SUCCESS, id, name: common.name, type: 1 });
}

/** Whoever sees him may invite him, or not, by that. No other team waits for who has found one, also when he has left it. */
function enrol(player: Player, teamId: string) {
  // Strikes him from waiting lists only when he is given a team, not when he loses one. He gets no
  // attribute update himself; the callers tell him by other messages.
  player.data.teamId = teamId;
  if (teamId) for (const team of allTeams(player.game)) strike(player, team);
  for (const one of sceneOf(player).witnessesOf(player))
    if (one !== player) one.send(SC353_UpdateAttributeSchema, { id: player.id, teamId });
}

function found(captain: Player, isStanding = false): Team {
  const teams = teamsOf(captain.game);
  // Raised before use, so after 4 the next team is team5. Start empties the teams but doesn't
  // reset the counter.
  const id = `team${++teams.lastId}`;
  // The new team isn't in byId yet, so enrol walks through the older ones only.
  enrol(captain, id);
  return (teams.byId[id] = {
    id,
    members: [captain.id],
    applicants: [],
    invited: [],
    recruitedAt: 0,
    isStanding,
  });
}

/**
 * Checks neither room nor level nor whether he has a team already: that is up to the callers.
 */
function join(player: Player, team: Team) {
  // Added at the end, so the captain keeps the first place, and before showAll, so the newcomer is
  // in the list and receives it too.
  team.members.push(player.id);
  enrol(player, team.id);
  showAll(player.game, team);
}

/**
 * Applicants and guests get no message; their entries vanish with the record.
 */
function dissolve(game: GameServer, team: Team) {
  for (const member of membersOf(game, team)) {
    member.send(msg.SC553_DissolveTeamSchema, { result: SUCCESS });
    enrol(member, '');
  }
  delete teamsOf(game).byId[team.id];
}

function remove(player: Player, team: Team) {
  const { game } = player;
  // Kept from before the change, to see below whether the lead has passed on.
  const [captain] = team.members;
  team.members = without(team.members, player.id);
  enrol(player, '');
  const left = membersOf(game, team);
  // For an empty list every gives true, so the leaving of the last member ends the team here as
  // well.
  if (!team.isStanding && left.every(isResident)) return dissolve(game, team);
  // A player leads before one of the realm's people, but for their own teams.
  if (!team.isStanding)
    team.members = left.toSorted((a, b) => Number(isResident(a)) - Number(isResident(b))).map(({ id }) => id);
  // The sorting keeps the order among players. From A, R, B, with R a resident, the leaving of A
  // gives B, R, and B leads; had B left, A would still be first and the rest would just get the
  // new list.
  if (team.members[0] === captain) return showAll(game, team);
  // Who is left alone in it hasn't founded it, and nobody could invite him.
  if (left.length === 1 && !team.applicants.length) return dissolve(game, team);
  // They were his guests.
  team.invited = [];
  // Somebody left alone gets this far only when applications are waiting, and these are now shown
  // to him.
  tellOfCaptain(game, team);
}

const tellWhoLeads = (member: Player, { id, common }: Player) =>
  member.send(msg.SC554_EntrustTeamLeaderSchema, { result: SUCCESS, id, name: common.name });

/** A new one, who may not have expected it. */
function tellOfCaptain(game: GameServer, team: Team) {
  // The caller has already put the new captain first in team.members.
  const members = membersOf(game, team);
  const [captain] = members;
  for (const member of members) tellWhoLeads(member, captain);
  team.isLedUnknown = false;
  // The lead may have passed on again by the time this runs, hence the comparison. The flag makes
  // ready repeat the news to him.
  captain.ifMissed(() => (team.isLedUnknown = team.members[0] === captain.id));
  showAll(game, team);
  showApplications(game, team);
}

function leaveTeam(player: Player) {
  const team = teamOf(player);
  if (!team) return player.send(msg.SC559_LeaveTeamSchema, { result: FAILURE });
  // Sent before remove, for afterwards he is no longer among the members and would not hear of it.
  for (const member of membersOf(player.game, team))
    member.send(msg.SC559_LeaveTeamSchema, { result: SUCCESS, id: player.id, name: player.common.name });
  remove(player, team);
}

/** Why he cannot join, as he would be told; 0 when he can. */
function whyNot(player: Player, team: Team | undefined): number {
  // Comes first, so whoever has a team hears of that even if the other team is gone or full.
  if (teamOf(player)) return Tip.IN_TEAM;
  if (!team) return Tip.GONE;
  return isFull(team) ? Tip.FULL : 0;
}

function invite(player: Player, other: Player | undefined) {
  const team = ledBy(player);
  if (!team) return;
  if (!other || !isAbout(other)) return tell(player, Tip.NOT_NEARBY);
  // The checks from here on run from the guest to the team to the place, and the captain hears
  // only of the first that fails.
  if (other.common.lv < lowestLevel()) return tell(player, Tip.HE_IS_TOO_LOW, lowestLevel());
  if (teamOf(other)) return tell(player, Tip.HE_IS_IN_TEAM);
  if (isFull(team)) return tell(player, Tip.FULL);
  if (siegeMaps.includes(player.common.mapId)) return tell(player, Tip.NOT_HERE);
  // Residents aren't asked, so neither an entry in invited nor an answer is needed.
  if (isResident(other)) return join(other, team);
  // The captain gets no message, and nothing is recorded.
  if (shuns(other, player)) return;
  // Taken out and added again, so nobody is listed twice: from a, b a second invitation to a makes
  // b, a, and it is shown to him once more.
  team.invited = [...without(team.invited, other.id), other.id];
  showInvitation(other, player);
}

function showInvitation(guest: Player, captain: Player) {
  // Carries the captain's id rather than the team's; the answer comes back with it, and the team
  // is looked up through him.
  guest.send(msg.SC557_InviteTeamSchema, { chrId: captain.id, name: captain.common.name });
}

/**
 * Any member may call, not just the captain. Without a team, or with a full one, it fails without
 * a tip.
 */
function recruit(player: Player): boolean {
  const { game } = player;
  const team = teamOf(player);
  if (!team || isFull(team)) return false;
  // The later of the two calls counts, so neither a change of team nor another member gets round
  // the wait. With the team's at 10000, his own at 40000, a pause of 60000 and now at 55500, 44500
  // is left, told as 45 seconds.
  const wait = Math.max(team.recruitedAt, calls(player).at) + setting(TeamSetting.teamRecruitCD) - game.now();
  if (wait > 0) return refuse(player, Tip.RECRUIT_WAIT, Math.ceil(wait / 1000));
  team.recruitedAt = calls(player).at = game.now();
  systemLine(game, { channel: ChatChannelEnum.WORD }, RECRUIT_LINE, nameLink(player), team.id);
  showAll(game, team);
  return true;
}

function showApplication(captain: Player, applicant: Player) {
  const { id, common, data } = applicant;
  const { name, lv, familyName } = common;
  captain.send(msg.SC551_ApplyForTeamSchema, { chrId: id, name, lv, familyName, sex: data.sex });
}

/** To a captain who has not heard of them: he is new, or his page was loaded anew. His client has to know that he leads. */
function showApplications(game: GameServer, team: Team) {
  const [captain] = membersOf(game, team);
  // Whoever is on this captain's blacklist is dropped for good, not just hidden.
  team.applicants = team.applicants.filter((id) => !relationsOf(captain).blacklist.includes(id));
  // Applicants who are offline stay on the list unseen, and can be shown the next time.
  for (const other of game.findCharacters(team.applicants))
    if (other.isOnline && !teamOf(other)) showApplication(captain, other);
}

/** The captain's team and another member of it. */
function memberOf(captain: Player, id: string): [Team, Player] | [] {
  const team = ledBy(captain);
  // The empty tuple leaves both parts undefined for the callers. His own id is refused, so he can
  // neither kick himself nor hand the lead to himself.
  return team && id !== captain.id && team.members.includes(id) ? [team, captain.game.character(id)!] : [];
}

export const messages = [
  on(msg.CS555_GetTeamMemberMsgSchema, show),
  on(msg.CS559_LeaveTeamSchema, leaveTeam),
  on(msg.CS557_InviteTeamSchema, (player, { id }) => invite(player, player.game.character(id))),
  on(msg.CS566_RecruitTeamSchema, (player) =>
    player.send(msg.SC566_RecruitTeamSchema, { result: recruit(player) ? SUCCESS : FAILURE }),
  ),

  on(msg.CS552_CreateTeamSchema, (player) => {
    if (player.common.lv < lowestLevel()) return tell(player, Tip.TOO_LOW_TO_CREATE, lowestLevel());
    const tipId = teamOf(player) ? Tip.IN_TEAM : siegeMaps.includes(player.common.mapId) ? Tip.NOT_HERE : 0;
    if (tipId) return player.send(msg.SC552_CreateTeamSchema, { result: FAILURE, tipId });
    player.send(msg.SC552_CreateTeamSchema, { result: SUCCESS, teamId: found(player).id });
    // found sends its captain no list, so he gets it here, after the reply with the id.
    show(player);
  }),

  on(msg.CS553_DissolveTeamSchema, (player) => {
    const team = ledBy(player);
    if (team) dissolve(player.game, team);
  }),

  on(msg.CS554_EntrustTeamLeaderSchema, (player, { id }) => {
    const [team] = memberOf(player, id);
    if (!team) return;
    // From a, b, c, handing over to c makes c, a, b. Guests stay invited: the old captain is still
    // a member, so their answers still lead to this team.
    team.members = [id, ...without(team.members, id)];
    tellOfCaptain(player.game, team);
  }),

  on(msg.CS558_KickTeamMemberSchema, (player, { id }) => {
    const [team, kicked] = memberOf(player, id);
    if (!team || !kicked) return;
    // Before remove, so that the one who is kicked hears of it too.
    for (const member of membersOf(player.game, team))
      member.send(msg.SC558_KickTeamMemberSchema, { result: SUCCESS, id, name: kicked.common.name });
    remove(kicked, team);
  }),

  on(msg.CS551_ApplyForTeamSchema, (player, { teamId }) => {
    const { game, id, common } = player;
    if (common.lv < lowestLevel()) return tell(player, Tip.TOO_LOW, lowestLevel());
    // He had applied to several teams, and one of them has taken him meanwhile.
    if (teamOf(player)) return show(player);
    const team = teamById(game, teamId);
    const tipId = whyNot(player, team);
    // whyNot covers a missing team already; the first test is there for the type of what follows.
    if (!team || tipId) return player.send(msg.SC551_ApplyForTeamSchema, { tipId });
    const [captain] = membersOf(game, team);
    if (isResident(captain)) return join(player, team);
    if (shuns(captain, player)) return;
    team.applicants = [...without(team.applicants, id), id];
    showApplication(captain, player);
  }),

  on(msg.CS560_ResApplyForTeamSchema, (player, { id, type }) => {
    const team = ledBy(player);
    // Only a waiting applicant can be answered, so a captain can't draw in somebody by id who
    // never asked. Having no team ends here as well.
    if (!team?.applicants.includes(id)) return;
    const other = player.game.character(id)!;
    // Struck before join, or strike would find him there and send the captain a second answer. The
    // application is used up even when the joining fails below.
    team.applicants = without(team.applicants, id);
    const reply = { result: SUCCESS, id, name: player.common.name, type: Number(!!type) };
    player.send(msg.SC560_ResApplyForTeamSchema, reply);
    // Only a refusal is sent to the applicant as such; an acceptance reaches him as the member
    // list from join.
    if (!type) other.send(msg.SC560_ResApplyForTeamSchema, reply);
    else if (!other.isOnline) tell(player, Tip.NOT_NEARBY);
    else if (whyNot(other, team)) tell(player, teamOf(other) ? Tip.HE_IS_IN_TEAM : Tip.FULL);
    else join(other, team);
  }),

  on(msg.CS561_ResInviteTeamSchema, (player, { chrId, type }) => {
    const inviter = player.game.character(chrId);
    const team = inviter && teamOf(inviter);
    // Read before the entry is removed below, which happens whatever the answer is.
    const isInvited = !!team?.invited.includes(player.id);
    // Else it would end a minute later.
    const isAlive = !!team && membersOf(player.game, team).some(isAbout);
    if (team) team.invited = without(team.invited, player.id);
    if (!type) {
      if (isInvited)
        inviter?.send(msg.SC561_ResInviteTeamSchema, { result: SUCCESS, name: player.common.name });
    } else if (isAlive && isInvited && !whyNot(player, team)) join(player, team);
    else player.send(msg.SC561_ResInviteTeamSchema, { result: FAILURE, type: 1 });
  }),

  onQuestion(msg.CS562_TeamPanelRefSchema, (player) => {
    const { game, common } = player;
    // Lists teams with at least one member on the asker's map, whatever the instance; the captain
    // who gives the name and level may be elsewhere.
    const list = allTeams(game).flatMap((team) => {
      const members = membersOf(game, team);
      const [captain] = members;
      if (!members.some((member) => member.common.mapId === common.mapId)) return [];
      return {
        id: team.id,
        name: `${captain.common.name}的队伍`,
        lv: captain.common.lv,
        resId: captain.id,
        list: members.map(({ id, data }) => ({ id, sex: data.sex })),
        count: members.length,
      };
    });
    player.send(msg.SC562_TeamPanelRefSchema, { list });
  }),
];

export function start(game: GameServer) {
  teamsOf(game).byId = {};
  const residents = residentsOf(game);
  // Cleared before any team is founded; players' ids are cleared one by one in enter.
  for (const { data } of residents) data.teamId = '';
  const able = residents.filter(({ common }) => common.lv >= lowestLevel());
  for (const size of STANDING) {
    // Each round takes its people off the front: of five able ones, the first two form one team
    // and the next three the other.
    const [captain, ...others] = able.splice(0, size);
    const team = found(captain, true);
    for (const other of others) join(other, team);
  }
}

export function enter(player: Player) {
  if (!teamOf(player)) player.data.teamId = '';
}

/** Neither takes the other along, whichever of them leads a team. */
export function happened(player: Player, deed: Deed) {
  const shunned = deed.kind === 'shun' && player.game.character(deed.id);
  if (!shunned) return;
  for (const [captain, other] of [
    [player, shunned],
    [shunned, player],
  ]) {
    const team = teamOf(captain);
    // Only open invitations and applications go; if both are already in one team, they stay in it.
    if (team?.members[0] === captain.id) strike(other, team);
  }
}

/** Whose page was loaded anew knows of nobody who waits for his answer. */
export function ready(player: Player) {
  const team = teamOf(player);
  if (!team) return inviteAgain(player);
  // Other members have no answers to give, so nothing is repeated to them.
  if (team.members[0] !== player.id) return;
  if (team.isLedUnknown) tellWhoLeads(player, player);
  team.isLedUnknown = false;
  if (!team.applicants.length) return;
  show(player);
  showApplications(player.game, team);
}

function inviteAgain(player: Player) {
  for (const team of allTeams(player.game)) {
    const [captain] = membersOf(player.game, team);
    // Shown in the name of whoever leads now, who need not be the one who invited him.
    if (team.invited.includes(player.id) && !shuns(player, captain)) showInvitation(player, captain);
  }
}

/** A client asks where its team-mates are only while one of them is on its map: it has to hear of who comes along. */
export function arrived(player: Player) {
  const team = teamOf(player);
  if (team) showAll(player.game, team);
}

export function away(player: Player) {
  const { game } = player;
  if (!teamOf(player)) return;
  // Each departure sets its own timer, so the time is checked again when it fires. Gone at 0, back
  // at 20 and gone again at 50 seconds, he has been away for only 10 at the first timer and stays;
  // the one at 110 finds the full 60 and takes him out.
  game.clock.at(relationsOf(player).leftAt + AWAY_LIMIT, () => {
    if (!player.isOnline && game.now() - relationsOf(player).leftAt >= AWAY_LIMIT) leaveTeam(player);
  });
}
