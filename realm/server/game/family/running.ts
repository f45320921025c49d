/*
 * Answers members' requests for the running of a guild: its lists, offices, expulsions, terms of
 * entry, notice, name and level. A handler gets its guild from demandGuild or demandRight and
 * stops if there is none. It then checks the request, changes the shared Guild object and sends
 * the news to the player or the whole guild. The helpers above the handlers hold the rules on
 * rank, seats and funds. raiseGuild checks nothing itself, so isAtTop and hasFundsToRise have to
 * be asked first.
 */
import { ResultTypeEnum } from '#proto/base';
import * as family from '#proto/family';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { numbers } from '../../../../src/core/tables/derived';
import { familyTables } from '../../../../src/modules/family/tables';
import {
  FamilyEventType,
  FamilyPosition,
  FamilyQuanxian as Right,
  FamilyTip,
  LONGEST_NOTICE,
  readDemand,
} from '../../../../src/modules/family/terms';
import { tell } from '../../amounts';
import { on, onQuestion } from '../../feature';
import type { GameServer } from '../../GameServer';
import { inventoryOf, itemTemplate } from '../../items/Inventory';
import type { Player } from '../../Player';
import {
  appoint,
  demandGuild,
  demandRight,
  describeMember,
  type Guild,
  guildChanged,
  guildSetting,
  learnsLater,
  leaveGuild,
  levelOf,
  logEvent,
  membersOf,
  renameGuild,
  sendToGuild,
  showGuild,
} from '../../rules/guilds';
import { TIP_RENAMED } from '../../rules/tips';
import { rowsOf } from '../../tables';
import { admitWaiting, demandFreeName, meetDemand } from './joining';
import { givePacket } from './packets';

const { BACKPACK } = ItemContainerTypeEnum;
/** What the red packet for a new level holds, for each level. */
const LEVEL_PACKET = 50;

/**
 * The table of levels sets the limit: a guild is at the top when there is no row for lv + 1.
 */
export const isAtTop = ({ lv }: Guild) => !rowsOf(familyTables.familyLvs)[lv + 1];
export const hasFundsToRise = (guild: Guild) => levelOf(guild).canRiseWith(guild.funds);

/** The member of that id, if he stands below the player. */
function subordinate(player: Player, guild: Guild, id: string): Player | undefined {
  // A smaller office number is a higher rank. The strict comparison leaves out the player himself
  // and those of equal rank, so an undefined result can mean a stranger to the guild, a peer or a
  // superior.
  return membersOf(player.game, guild).find(
    (one) => one.id === id && one.common.familyOffice > player.common.familyOffice,
  );
}

/**
 * Tells whether one more member can hold the office at the guild's present level. Someone who
 * already holds it is counted too.
 */
export function hasSeat(game: GameServer, guild: Guild, office: number): boolean {
  // Offices count from 1 and the array from 0, so office 2 reads vicePresidentNum, and the sixth
  // office is measured against totalNum. With two seats and two holders, 2 < 2 is false. An office
  // outside 1 to 6 finds undefined, and a comparison with that is false as well.
  const { presidentNum, vicePresidentNum, eldersNum, tangzhuNum, eliteNum, totalNum } = levelOf(guild);
  const seats = [presidentNum, vicePresidentNum, eldersNum, tangzhuNum, eliteNum, totalNum][office - 1];
  return membersOf(game, guild).filter(({ common }) => common.familyOffice === office).length < seats;
}

/** For one that is not at the top, and has the funds. */
export function raiseGuild(guild: Guild, by: Player) {
  const { game } = by;
  // The price is that of the level being left, so it has to be taken before lv goes up; the other
  // way round the guild would pay the price of the next level.
  guild.funds -= Number(levelOf(guild).needzijin);
  guild.lv++;
  logEvent(game, guild, FamilyEventType.UPGRADE, guild.lv);
  sendToGuild(game, guild, family.SC905_NoticeFamilyInfoChangeSchema, { lv: guild.lv, money: guild.funds });
  // The packet grows with the level just reached: a rise from 3 to 4 gives 50 * 4 = 200.
  givePacket(by, LEVEL_PACKET * guild.lv);
  guildChanged(game, guild);
}

function useRenameCard(player: Player, realId: string, position: number): boolean {
  const inventory = inventoryOf(player);
  const card = inventory.at(BACKPACK, position);
  // The slot must still hold the very item that the client named, and that item must be a rename
  // card. If something else lies there by now, nothing is taken and the result is false.
  const isCard = card?.realId === realId && itemTemplate(card.id)?.subType === PropTypeEnum.CHANG_FAMILYNAME;
  return isCard && inventory.transaction(() => inventory.take(BACKPACK, position, 1));
}

export const runningMessages = [
  on(family.CS853_FamilyInfoSchema, showGuild),
  onQuestion(family.CS857_FamilyMemberSchema, (player) => {
    const guild = demandGuild(player);
    if (guild)
      player.send(family.SC857_FamilyMemberSchema, {
        familyData: membersOf(player.game, guild).map(describeMember),
      });
  }),
  on(family.CS888_FamilyEventListSchema, (player) => {
    const guild = demandGuild(player);
    if (guild) player.send(family.SC888_FamilyEventListSchema, { familyItemData: guild.events });
  }),

  on(family.CS858_FamilyAppointPositionSchema, (player, { id, type: office }) => {
    const guild = demandRight(player, Right.EDIT_POSITION, FamilyTip.MAY_NOT_APPOINT);
    if (!guild) return;
    // The member must stand below the player both here and in the new office, which the next
    // checks see to.
    const member = subordinate(player, guild, id);
    if (!member) return tell(player, FamilyTip.ABOVE_APPOINTING);
    // Only offices below the player's own can be given, down to NORMAL: a player of office 2 can
    // give 3 and lower ranks, but neither 1 nor 2.
    if (office <= player.common.familyOffice || office > FamilyPosition.NORMAL)
      return tell(player, FamilyTip.MAY_NOT_APPOINT);
    // This comes before the count of seats, because the member fills one of them himself: in a
    // full office he would otherwise be told that there is no seat.
    if (office === member.common.familyOffice) return;
    if (!hasSeat(player.game, guild, office)) return tell(player, FamilyTip.NO_SEAT);
    appoint(guild, member, office, player);
  }),
  on(family.CS862_FamilyLeaderChangeSchema, (player, { id }) => {
    const guild = demandRight(player, Right.TRANSFER_POSITION, FamilyTip.MAY_NOT_TRANSFER);
    if (!guild) return;
    const member = subordinate(player, guild, id);
    if (!member) return tell(player, FamilyTip.ABOVE_TRANSFER);
    // They change places, so no position has more holders than before.
    const [higher, lower] = [player.common.familyOffice, member.common.familyOffice];
    // Both offices were read before the first call, so the second does not depend on what the
    // first has changed. If a player of office 1 picks a member of office 4, the member gets 1 and
    // the player 4.
    appoint(guild, member, higher, player);
    appoint(guild, player, lower, player);
  }),
  on(family.CS860_ExpelSchema, (player, { id: ids }) => {
    const guild = demandRight(player, Right.KICK_MEMBER, FamilyTip.MAY_NOT_EXPEL);
    if (!guild) return;
    // The ids are worked through in order. The first one that is not a subordinate ends the
    // request with a tip, and those before it stay expelled.
    for (const id of ids) {
      const member = subordinate(player, guild, id);
      if (!member) return tell(player, FamilyTip.MAY_NOT_EXPEL);
      leaveGuild(member, guild);
      tell(member, FamilyTip.EXPELLED, guild.name);
      learnsLater(member, `你已被请出宗门「${guild.name}」。`);
    }
  }),

  on(family.CS866_FamilyAutoSchema, (player, { type }) => {
    const guild = demandRight(player, Right.SAW_APPLY, FamilyTip.MAY_NOT_REVIEW);
    if (!guild) return;
    // Only type 1 turns automatic entry on; any other value turns it off. The guild is sent the
    // stored result as 1 or 0, not the number that came in.
    guild.autoJoin = type === 1;
    sendToGuild(player.game, guild, family.SC866_FamilyAutoSchema, { type: Number(guild.autoJoin) });
    // Turning it on also deals with those who have applied already, not just with later
    // applicants.
    if (guild.autoJoin) admitWaiting(player.game, guild);
  }),
  on(family.CS882_FamilySetTheApplySchema, (player, { level, zhandouli }) => {
    const guild = demandRight(player, Right.SAW_APPLY, FamilyTip.MAY_NOT_REVIEW);
    // The setting lists the values that can be chosen, so a number made up by a client is not
    // stored.
    const isOffered = (key: string, value: number) => numbers(guildSetting(key)).includes(value);
    // Both values must be on offer, or neither is stored. A value that is not offered gets no
    // answer.
    if (!guild || !isOffered('applyLevel', level) || !isOffered('applyZhandouli', zhandouli)) return;
    const conditions = { applyLevel: level, applyZhandouli: zhandouli };
    // The same object is stored and sent out, so members see exactly the conditions that now hold.
    Object.assign(guild, conditions);
    sendToGuild(player.game, guild, family.SC905_NoticeFamilyInfoChangeSchema, conditions);
  }),
  on(family.CS854_FamilyNoticeUpdateSchema, (player, message) => {
    const guild = demandRight(player, Right.EDIT_NOTICE, FamilyTip.MAY_NOT_EDIT_NOTICE);
    // Array.from splits the text by code points, so the cut at LONGEST_NOTICE cannot halve a
    // character that takes two UTF-16 units, such as an emoji. A notice of nothing but spaces ends
    // up empty and is ignored.
    const info = Array.from(message.info.trim()).slice(0, LONGEST_NOTICE).join('');
    if (!guild || !info) return;
    guild.notice = info;
    player.send(family.SC854_FamilyNoticeUpdateSchema, { result: ResultTypeEnum.SUCCESS, info });
    sendToGuild(player.game, guild, family.SC905_NoticeFamilyInfoChangeSchema, { info });
  }),
  on(family.CS925_FamilyModifyNameSchema, (player, { name, realId, position }) => {
    const guild = demandRight(player, Right.EDIT_NAME, FamilyTip.MAY_NOT_RENAME);
    // The right and the name are checked before anything is paid, so a refused name costs neither
    // card nor price.
    if (!guild || !demandFreeName(player, name)) return;
    const isPaid = realId
      ? useRenameCard(player, realId, position)
      : meetDemand(player, readDemand(guildSetting('familyModifyName')));
    // A request that names a card is paid with that card or not at all: if the card fails, the
    // ordinary price is not charged instead.
    if (!isPaid) return;
    renameGuild(player.game, guild, name);
    tell(player, TIP_RENAMED);
  }),
  on(family.CS880_FamilyLevelUpSchema, (player) => {
    const guild = demandRight(player, Right.UPGRADE, FamilyTip.MAY_NOT_UPGRADE);
    if (!guild) return;
    // These two checks are what raiseGuild relies on: it would subtract the price even from funds
    // that are too small.
    if (isAtTop(guild)) return tell(player, FamilyTip.TOP_LEVEL);
    if (!hasFundsToRise(guild)) return tell(player, FamilyTip.SHORT_OF_FUNDS);
    raiseGuild(guild, player);
  }),
];
