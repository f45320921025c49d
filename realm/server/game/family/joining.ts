/*
 * Brings players into guilds and out of them: by founding one, applying, accepting an invitation
 * or leaving. Each way in is checked by `obstacle` or `obstacleToApplying`, which answer with a
 * tip number where 0 means free to go on. Applications wait as player ids in `guild.applicants`
 * until `review` takes them off, called either by an officer's message or by the timer of
 * `awaitResidents`. Invitations are kept by guest instead, and end when he answers or when
 * `inviteAgain` finds them outdated.
 */
import { ResultTypeEnum } from '#proto/base';
import * as family from '#proto/family';
import { GameEnum } from '../../../../src/core/GameEnum';
import { isName } from '../../../../src/core/helpers/playerText';
import { MINUTE } from '../../../../src/core/timeUnits';
import {
  ApplicationAnswer,
  APPLY,
  type Demand,
  FamilyQuanxian,
  FamilyTip,
  InvitationAnswer,
  PENALTY_MINUTES,
  readCreateOptions,
  REFUSED_AS_FULL,
  GAMEENUM_TIP_ID783,
} from '../../../../src/modules/family/terms';
import { refuse, tell } from '../../amounts';
import { on, onQuestion } from '../../feature';
import type { GameServer } from '../../GameServer';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import { isAbout, shuns } from '../../rules/friends';
import {
  applicantsChanged,
  demandGuild,
  demandRight,
  describeGuild,
  foundGuild,
  type Guild,
  guildById,
  guildChanged,
  guildOf,
  guildSetting,
  guildsOf,
  hasRight,
  isFull,
  joinGuild,
  leaderOf,
  learnsLater,
  leaveGuild,
  membershipOf,
  showApplicants,
  successorOf,
} from '../../rules/guilds';
import { isResident } from '../../rules/residents';
import { demandOpen, isOpen } from '../../rules/systems';
import { TIP_NAME_TAKEN, TIP_NO_NAME, TIP_VIP } from '../../rules/tips';
import { trade } from '../../rules/trade';

const { SUCCESS, FAILURE } = ResultTypeEnum;
/** After leaving of his own will, a player joins no guild for so long. */
const PENALTY = PENALTY_MINUTES * MINUTE;
/** The realm's own people take so long to read an application. */
const RESIDENTS_REVIEW = 2 * MINUTE;

/** Those that he has not answered: who invites, and to which guild. */
const invitationsOf = onePer((_guest: Player) => new Set<string>());

/**
 * A guest who shuns the inviter sees nothing, yet the invitation stays recorded and the inviter
 * has been told that it was sent.
 */
function showInvitation(guest: Player, inviter: Player, { id, name: familyname }: Guild) {
  if (shuns(guest, inviter)) return;
  const { common } = inviter;
  guest.send(family.SC874_NoticebeInviteSchema, { id, realId: inviter.id, name: common.name, familyname });
}

/** Whose page was loaded anew knows of nobody who waits for his answer. */
export function inviteAgain(guest: Player) {
  // Deleting from a Set during its own loop is well defined: the entries not yet visited still
  // have their turn.
  for (const invitation of invitationsOf(guest)) {
    // The same "inviterId guildId" text that the invite handler stores, so neither id may contain
    // a space.
    const [inviterId, guildId] = invitation.split(' ');
    const inviter = guest.game.character(inviterId);
    const guild = inviter && guildOf(inviter);
    // An invitation lapses once its inviter has left that guild, even for another, or once the
    // guest has a guild himself.
    if (inviter && guild?.id === guildId && !guildOf(guest)) showInvitation(guest, inviter, guild);
    else invitationsOf(guest).delete(invitation);
  }
}

/** A cost or a condition of the guild's settings. */
export function meetDemand(player: Player, { kind, amount }: Demand): boolean {
  // The VIP level is only compared; every other kind goes through `trade`, whose outcome is the
  // answer.
  if (kind === 'checkVipLv') return player.data.vipLv >= amount || refuse(player, TIP_VIP, amount);
  return trade(player, [{ kind, parts: [String(amount)] }]);
}

/**
 * Names are compared exactly, against all guilds of the realm.
 */
export function demandFreeName(player: Player, name: string): boolean {
  if (!isName(name)) return refuse(player, TIP_NO_NAME);
  return guildsOf(player.game).every((guild) => guild.name !== name) || refuse(player, TIP_NAME_TAKEN);
}

/** The tip that says why he cannot join; 0 if he can. */
function obstacle(player: Player, guild: Guild): number {
  if (guildOf(player)) return FamilyTip.IN_FAMILY;
  // The bar ends at the very moment it names: at `barredUntil` itself he may join again.
  if (membershipOf(player).barredUntil > player.game.now()) return FamilyTip.PENALTY;
  return isFull(guild) ? FamilyTip.FULL : 0;
}

/**
 * What bars him from any joining is named before the guild's own conditions. Level and power must
 * both suffice: level 59 at a guild with `applyLevel` 60 gives BELOW_CONDITIONS, however high his
 * power.
 */
function obstacleToApplying(player: Player, guild: Guild): number {
  const isFit = player.common.lv >= guild.applyLevel && player.state.power >= guild.applyZhandouli;
  return obstacle(player, guild) || (isFit ? 0 : FamilyTip.BELOW_CONDITIONS);
}

/**
 * Checks no obstacle itself, so callers must have asked `obstacleToApplying` first. A repeated
 * application neither doubles the id nor starts another timer.
 */
function apply(player: Player, guild: Guild) {
  const { game, id } = player;
  if (guild.autoJoin) return joinGuild(player, guild);
  if (guild.applicants.includes(id)) return;
  guild.applicants.push(id);
  applicantsChanged(game, guild);
  awaitResidents(game, guild);
}

/** One of the realm's own people who leads a guild agrees to all, after a while; where it has filled up meanwhile, he has to refuse. */
export function awaitResidents(game: GameServer, guild: Guild) {
  // Each application starts its own timer, but the first to fire answers everyone then waiting.
  // With applications at 0:00 and 1:30, both are answered at 2:00, and the timer due at 3:30 finds
  // neither.
  game.clock.after(RESIDENTS_REVIEW, () => {
    const leader = leaderOf(game, guild);
    // The leader is looked up when the timer fires, so a change of leader meanwhile counts. The
    // loop runs over a copy because `review` changes the list, and fullness is asked anew for each
    // id: with one seat left, the first gets in and the next is refused.
    if (leader && isResident(leader))
      for (const id of guild.applicants.slice()) review(leader, guild, id, !isFull(guild));
  });
}

/** Who waits when a guild gives up reviewing comes in as if he applied now: he cannot apply again. */
export function admitWaiting(game: GameServer, guild: Guild) {
  // The check runs again for each applicant, so seats taken by those before him count.
  for (const applicant of game.findCharacters(guild.applicants))
    if (!obstacleToApplying(applicant, guild)) joinGuild(applicant, guild);
  applicantsChanged(game, guild);
}

/**
 * Settles one application. Agreeing while the guild is full changes nothing, so the applicant
 * keeps waiting; otherwise he leaves the list before anything else happens, even if he then turns
 * out unable to join. Only `obstacle` is asked here, so an officer may admit somebody below the
 * guild's level or power.
 */
function review(officer: Player, guild: Guild, id: string, agrees: boolean) {
  const applicant = guild.applicants.includes(id) && officer.game.character(id);
  // He has joined another, or thought better of it; unless it is a second press.
  if (!applicant) return agrees && !guild.members.includes(id) && refuse(officer, FamilyTip.HE_MAY_NOT_JOIN);
  if (agrees && isFull(guild)) return refuse(officer, FamilyTip.FULL);
  guild.applicants = guild.applicants.filter((one) => one !== id);
  guildChanged(officer.game, guild);
  if (!agrees) {
    tell(applicant, FamilyTip.APPLICATION_REFUSED, guild.name);
    learnsLater(applicant, `宗门「${guild.name}」拒绝了你的申请。`);
  } else if (obstacle(applicant, guild)) refuse(officer, FamilyTip.HE_MAY_NOT_JOIN);
  else joinGuild(applicant, guild);
}

/**
 * Page 0 holds all guilds at once, and any later page is empty.
 */
function showList(player: Player, page = 0) {
  const { game, id } = player;
  const guilds = page ? [] : guildsOf(game);
  player.send(family.SC871_FamilyListSchema, {
    familyInfo: game.look(() =>
      guilds.map((guild) => ({ ...describeGuild(game, guild), apply: guild.applicants.includes(id) })),
    ),
    backFamilyTime: membershipOf(player).barredUntil,
  });
}

const demandReviewer = (player: Player) =>
  demandRight(player, FamilyQuanxian.SAW_APPLY, FamilyTip.MAY_NOT_REVIEW);

export const joiningMessages = [
  onQuestion(family.CS871_FamilyListSchema, (player, { page }) => showList(player, page)),
  on(family.CS851_FamilyCreateSchema, (player, { name, type }) => {
    const option = readCreateOptions(guildSetting('create'))[type];
    if (!option || !demandOpen(player, GameEnum.ID_ZHONGMEN)) return;
    if (guildOf(player)) return tell(player, FamilyTip.IN_FAMILY);
    // The cost comes last: a bad name or an unmet condition must end the request before he pays.
    if (
      !demandFreeName(player, name) ||
      !meetDemand(player, option.condition) ||
      !meetDemand(player, option.cost)
    )
      return;
    player.send(family.SC851_FamilyCreateSchema, { result: SUCCESS });
    foundGuild(player, name, option.lv);
  }),
  on(family.CS852_FamilyApplyOrCancelSchema, (player, { id, type }) => {
    if (!demandOpen(player, GameEnum.ID_ZHONGMEN)) return;
    const guild = guildById(player.game, id);
    // Withdrawing needs no check: if he never applied, the filter leaves the list as it was.
    if (guild && type !== APPLY) {
      guild.applicants = guild.applicants.filter((one) => one !== player.id);
      return applicantsChanged(player.game, guild);
    }
    const tip = guild ? obstacleToApplying(player, guild) : FamilyTip.GONE;
    if (!guild || tip) {
      if (tip === FamilyTip.FULL)
        player.send(family.SC852_FamilyApplyOrCancelSchema, { result: FAILURE, id, msg: REFUSED_AS_FULL });
      else tell(player, tip);
      // The list that he chose from is out of date.
      return showList(player);
    }
    // Only an application that will wait gets this reply; with `autoJoin`, `apply` makes him a
    // member at once.
    if (!guild.autoJoin) player.send(family.SC852_FamilyApplyOrCancelSchema, { result: SUCCESS, id });
    apply(player, guild);
  }),
  on(family.CS870_FamilyOneKeyApplySchema, (player) => {
    if (!demandOpen(player, GameEnum.ID_ZHONGMEN)) return;
    // Asked ahead of the filter, which would otherwise drop every guild and leave him with
    // NONE_TO_APPLY instead of the real reason.
    if (membershipOf(player).barredUntil > player.game.now()) return tell(player, FamilyTip.PENALTY);
    const open = guildsOf(player.game).filter((guild) => !obstacleToApplying(player, guild));
    if (!open.length) return tell(player, FamilyTip.NONE_TO_APPLY);
    // One guild that takes him at once ends the request. The loop below therefore meets only
    // guilds that review, and applying to several cannot make him a member halfway through.
    const welcoming = open.find(({ autoJoin }) => autoJoin);
    if (welcoming) return joinGuild(player, welcoming);
    for (const guild of open) apply(player, guild);
    tell(player, FamilyTip.APPLIED);
    showList(player);
  }),

  on(family.CS867_FamilyApplyListSchema, (player) => {
    const guild = demandReviewer(player);
    if (guild) showApplicants(player, guild);
  }),
  on(family.CS868_FamilyAgreeOrRefuseSchema, (player, { type, id: ids }) => {
    const guild = demandReviewer(player);
    if (!guild) return;
    for (const id of ids) review(player, guild, id, type === ApplicationAnswer.AGREE);
    // Once after the whole batch, since `review` leaves this call to its callers.
    applicantsChanged(player.game, guild);
  }),

  on(family.CS873_FamilyInviteSchema, (player, { id }) => {
    const guild = demandGuild(player);
    const guest = player.game.character(id);
    if (!guild) return;
    if (!guest || !isAbout(guest)) return tell(player, FamilyTip.OFFLINE);
    if (guildOf(guest)) return tell(player, FamilyTip.HE_IS_IN_FAMILY);
    if (!isOpen(guest, GameEnum.ID_ZHONGMEN)) return tell(player, FamilyTip.HE_IS_LOCKED);
    if (isFull(guild)) return tell(player, FamilyTip.FULL);
    tell(player, FamilyTip.INVITATION_SENT);
    if (isResident(guest)) return joinGuild(guest, guild);
    // Being a Set, it holds a repeated invitation from the same inviter to the same guild once.
    invitationsOf(guest).add(`${player.id} ${guild.id}`);
    showInvitation(guest, player, guild);
  }),
  on(family.CS875_FamilyInviteResultSchema, (player, { type, id, realId }) => {
    // `delete` is true only if the invitation was there, so each can be answered once, and an
    // answer to none leaves `inviter` undefined.
    const inviter = invitationsOf(player).delete(`${realId} ${id}`)
      ? player.game.character(realId)
      : undefined;
    if (type !== InvitationAnswer.ACCEPT)
      return inviter && tell(inviter, FamilyTip.INVITATION_REFUSED, player.common.name);
    const guild = inviter && guildOf(inviter);
    if (!inviter || guild?.id !== id) return tell(player, FamilyTip.GONE);
    // Who may not agree to an application cannot let anybody in by inviting him either.
    const isAdmitted = hasRight(inviter, FamilyQuanxian.SAW_APPLY);
    // The inviter's right counts as it is now, not when he invited. With it, a guest of level 59
    // enters a guild with `applyLevel` 60 directly; without it, he is told BELOW_CONDITIONS.
    const tip = isAdmitted ? obstacle(player, guild) : obstacleToApplying(player, guild);
    if (tip) return tell(player, tip);
    if (isAdmitted) return joinGuild(player, guild);
    if (!guild.autoJoin) tell(player, FamilyTip.APPLIED);
    apply(player, guild);
  }),

  on(family.CS886_GetFamilySecondLeaderSchema, (player) => {
    const guild = demandRight(player, FamilyQuanxian.TRANSFER_POSITION, FamilyTip.MAY_NOT_TRANSFER);
    if (!guild) return;
    // The last of the others may have left a moment ago.
    const { familyOffice, name } = (successorOf(player.game, guild) ?? player).common;
    tell(player, GAMEENUM_TIP_ID783, familyOffice, name);
  }),
  on(family.CS865_FamilyLeaveSchema, (player) => {
    const guild = demandGuild(player);
    if (!guild) return;
    // Set here and not for every departure: the `guild` command calls `leaveGuild` without it.
    membershipOf(player).barredUntil = player.game.now() + PENALTY;
    leaveGuild(player, guild);
  }),
];
