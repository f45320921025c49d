/*
 * Describes the window that friends, teams and mail share, with the dots, links, questions and
 * messages around it. The tabs name their red dots, and `redDots` declares the same ids, so the
 * two lists must change together. The dot of friend applications sits on a button inside the
 * friends page and on no tab. Questions and tips are both keyed by FriendTip and TeamTip: the ASK_
 * members are questions, the rest are tips. Words in braces, such as {name} or {roleLv}, are
 * places to be filled in, so their spelling must match what the callers pass.
 */
import { POTION } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { mailTables } from '../../../../src/core/tables/EmailVo';
import {
  FriendTip,
  friendDots,
  NOTICE_BUTTON_4,
  FRIEND_APPLICATION,
} from '../../../../src/modules/friends/terms';
import { MAIL_DOT } from '../../../../src/modules/mail/tables';
import { RECRUIT_LINE, TEAM_DOT, TeamTip } from '../../../../src/modules/team/TeamEnum';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { noticeButtons } from '../noticeButtons';
import { chatLines, questions, rows, texts, tips } from '../rows';
import { links, redDots, system } from '../systems';

/**
 * Used twice, as the key of the link and as the `linkID` of the notice button, so a pressed button
 * and the link cannot drift apart. It opens the window of applications itself, with no page
 * number, though it counts as part of the friends' system. That system has level 5, while the team
 * tab asks for level 10 of its own; the mail and friends tabs name no level.
 */
const LINK_APPLICATIONS = 18_203;
/**
 * Exported, so that other content can lead to the mail by this id. The link opens the shared
 * window with page 1, which matches the mail tab's place as the first of the tabs. Whoever
 * reorders the tabs must look at this number too, as nothing here derives it from them. The one
 * mail written below carries ten potions, in the form of item id, comma, count.
 */
export const LINK_MAIL = 18_204;

/** Friends, teams and mail, which share a window. */
export default [
  ...system({
    id: GameEnum.ID_FRIEND,
    name: '社交',
    level: 5,
    window: UIEnum.FRIEND,
    tabs: [
      { id: 18_200, name: '邮件', dots: [MAIL_DOT] },
      { id: GameEnum.ID_TEAM, name: '组队', level: 10, dots: [TEAM_DOT] },
      { id: 18_202, name: '好友', dots: [friendDots.messages] },
    ],
  }),
  redDots([
    {
      id: 'Friend_Button',
      children: [UIEnum.FRIEND],
      MdrName: 'MainMapPhoneMediator',
      BtnInfo: 'btn_friend',
      pos: ['32', '0'],
    },
    { id: MAIL_DOT },
    { id: TEAM_DOT },
    { id: friendDots.messages },
    {
      id: friendDots.applications,
      MdrName: 'FriendsMediator',
      BtnInfo: 'btn_application',
      pos: ['136', '0'],
    },
  ]),
  links({
    [LINK_MAIL]: { name: '邮件', system: GameEnum.ID_FRIEND, opens: [UIEnum.FRIEND, 1] },
    [LINK_APPLICATIONS]: { name: '好友申请', system: GameEnum.ID_FRIEND, opens: [FRIEND_APPLICATION] },
  }),
  noticeButtons({ [NOTICE_BUTTON_4]: { icon: 'friend', mark: 'glow', linkID: LINK_APPLICATIONS } }),
  rows(mailTables.emailVo, [
    {
      id: 1,
      title: '江湖补给',
      content: '少侠安好：\n江湖路远，风高浪急。特备薄礼一份，聊助行程，望乞笑纳。',
      rewardType: 'e_AddItem',
      reward: `${POTION},10`,
    },
  ]),
  chatLines({ [RECRUIT_LINE]: '{player} 的队伍正在招募队友 {team}' }),
  texts({
    3126: '在线',
    3127: '离线',
    3199: '你还没有好友',
    3200: '附近没有同门',
    3201: '附近没有可以邀请的玩家',
    3231: '请输入对方的名字',
    3232: '请输入要拉黑的玩家名字',
    3721: '达到{roleLv}后才能私聊',
    3722: '对方未达到{roleLv}，无法私聊',
  }),
  questions({
    [FriendTip.ASK_DELETE]: '确定要删除好友{name}吗？',
    [FriendTip.ASK_BLACKLIST]: '确定将{name}加入黑名单吗？你将不再收到对方的消息，好友关系也会解除。',
    [FriendTip.ASK_FAMILY]: '{name}邀请你加入宗门{family}，是否同意？',
    [FriendTip.ASK_EXPEL]: '确定将{name}逐出宗门吗？',
    [TeamTip.ASK_JOIN]: '{name}邀请你加入队伍，是否同意？',
    [TeamTip.ASK_KICK]: '确定将{name}请离队伍吗？',
    [TeamTip.ASK_TRANSFER]: '确定将队长之位交给{name}吗？',
    [TeamTip.ASK_DISSOLVE]: '确定要解散队伍吗？',
  }),
  tips({
    [FriendTip.OFFLINE]: '对方不在线，无法私聊',
    [FriendTip.DELETED]: '已删除好友{name}',
    [FriendTip.BLACKLISTED]: '已将{name}加入黑名单',
    [FriendTip.DELETED_BY]: '{name}与你解除了好友关系',
    [FriendTip.ASKED]: '好友申请已发出',
    [FriendTip.NOT_ASKED]: '好友申请未能发出',
    [FriendTip.OFFLINE_FOR_TEAM]: '对方不在线，无法邀请组队',
    [FriendTip.LOGGED_IN]: '你的好友{name}上线了',
    [FriendTip.LOGGED_OUT]: '你的好友{name}下线了',
    [FriendTip.OFFLINE_FOR_FAMILY]: '对方不在线',
    [FriendTip.AGREED]: '你与{name}成为了好友',
    [FriendTip.REFUSED]: '{name}拒绝了你的好友申请',
    [FriendTip.PARDONED]: '已将{name}移出黑名单',
    [FriendTip.HIS_CLOSED]: '对方尚未开启好友功能',
    [FriendTip.TEAM_FULL]: '队伍人数已满',
    [FriendTip.HE_HAS_NO_TEAM]: '对方没有队伍',
    [FriendTip.HE_IS_NO_CAPTAIN]: '对方不是队长',
    [FriendTip.CAPTAIN_OFFLINE]: '对方不在线，无法申请入队',
    [FriendTip.IN_FAMILY]: '你已经有宗门了',
    [FriendTip.HE_IS_IN_FAMILY]: '对方已经有宗门了',
    [FriendTip.NO_FAMILY]: '你还没有加入宗门',
    [FriendTip.SELF_AS_FRIEND]: '不能添加自己为好友',
    [FriendTip.FRIEND_ALREADY]: '对方已经是你的好友',
    [FriendTip.SELF_AS_FOE]: '不能将自己加入黑名单',
    [FriendTip.MINE_CLOSED]: '你尚未开启好友功能',
    [FriendTip.BLACKLISTED_ALREADY]: '对方已在黑名单中',
    [FriendTip.NOBODY]: '没有找到这位玩家',
    [FriendTip.MY_LIST_FULL]: '你的名单已满',
    [FriendTip.HIS_LIST_FULL]: '对方的好友已满',

    [TeamTip.KICKED_OUT]: '你已被请离队伍',
    [TeamTip.HE_JOINED]: '{name}加入了队伍',
    [TeamTip.I_JOINED]: '你已加入队伍',
    [TeamTip.INVITATION_REFUSED]: '{name}拒绝了你的组队邀请',
    [TeamTip.HE_APPLIES]: '{name}申请加入队伍',
    [TeamTip.APPLICATION_REFUSED]: '{name}拒绝了你的入队申请',
    [TeamTip.HE_LEFT]: '{name}离开了队伍',
    [TeamTip.HE_WAS_KICKED]: '{name}已被请离队伍',
    [TeamTip.NOT_CAPTAIN]: '只有队长才能这样做',
    [TeamTip.IN_TEAM]: '你已经有队伍了',
    [TeamTip.CREATED]: '队伍创建成功',
    [TeamTip.CANNOT_JOIN]: '未能加入：队伍已满，或邀请已失效',
    [TeamTip.I_LEFT]: '你已离开队伍',
    [TeamTip.APPLIED]: '入队申请已发出',
    [TeamTip.DISSOLVED]: '队伍已解散',
    [TeamTip.TOO_LOW_TO_CREATE]: '达到{roleLv}后才能创建队伍',
    [TeamTip.HE_IS_TOO_LOW]: '对方未达到{roleLv}，无法组队',
    [TeamTip.NO_APPLICATIONS]: '暂时没有入队申请',
    [TeamTip.I_LEAD]: '你成为了队长',
    [TeamTip.HE_LEADS]: '{name}成为了队长',
    [TeamTip.INVITED]: '组队邀请已发出',
    [TeamTip.BLACKLISTED]: '对方在你的黑名单中，无法组队',
    [TeamTip.HE_INVITES]: '{name}邀请你组队',
    [TeamTip.HE_IS_IN_TEAM]: '对方已经有队伍了',
    [TeamTip.NOT_HERE]: '当前地图不能组队',
    [TeamTip.TOO_LOW]: '达到{roleLv}后才能组队',
    [TeamTip.NOT_NEARBY]: '对方不在附近',
    [TeamTip.RECRUITED]: '招募消息已发往世界频道',
    [TeamTip.CANNOT_RECRUIT]: '队伍已满或招募过于频繁',
    [TeamTip.RECRUIT_WAIT]: '{seconds}秒后才能再次招募',
    [TeamTip.FULL]: '队伍人数已满',
    [TeamTip.GONE]: '该队伍已经解散',
  }),
];
