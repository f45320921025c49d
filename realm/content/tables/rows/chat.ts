/*
 * Fills the chat tables: the channels, the templates of chat lines, the timed official notices,
 * and the texts and tips around them. The notices hold only text ids, and the words stand in the
 * `texts` call of the same export.
 */
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import { chatTables, gainTemplates } from '../../../../src/modules/chat/tables';
import { chatLines, rows, texts, tips } from '../rows';

const { ALL, SYSTEM, WORLD, FAMILY, TEAM, SECRET, CROSS, MESSAGE } = ChatEnum.CHANNEL;

/**
 * Shares one object with the ids of `gainTemplates`, so it must differ from them: of two equal
 * keys only the later line would remain.
 */
export const GREETING = 3;

/**
 * `content` lists text ids with commas: the first notice joins 18011 and 18012. Whoever renumbers
 * those texts must change the notices too.
 */
export default [
  rows(chatTables.channels, [
    { id: 1, type: ALL, channel_name: '综合' },
    { id: 2, type: WORLD, channel_name: '世界' },
    { id: 3, type: FAMILY, channel_name: '宗门' },
    { id: 4, type: TEAM, channel_name: '队伍' },
    { id: 5, type: SECRET, channel_name: '私聊' },
    { id: 6, type: CROSS, channel_name: '跨服', forceClose: 1 },
    { id: 7, type: SYSTEM, channel_name: '系统' },
    { id: 8, type: MESSAGE, channel_name: '消息' },
  ]),
  chatLines({
    [gainTemplates.gained]: '获得 {item} ×{count}',
    [gainTemplates.lost]: '消耗 {item} ×{count}',
    [GREETING]: '{player}，欢迎来到江湖！',
    [gainTemplates.gloryGained]: '获得威望 {count} 点',
    [gainTemplates.gloryLost]: '消耗威望 {count} 点',
  }),
  rows(chatTables.gmContentData, [
    { id: 1, time: 1000, content: '18011,18012' },
    { id: 2, time: 1500, content: '18013' },
  ]),
  texts({
    2124: '系统频道不能发言',
    2126: '点击输入',
    2132: '{count}条新消息',
    2133: '我在{place}',
    2135: '点击他人的头像，即可与其私聊',
    2143: '这里记录你的得失，不能发言',
    2144: '加入宗门后可在此频道发言',
    3214: '达到{roleLv}或侠名{vipLv}级后可在此频道发言',
    3215: '加入队伍后可在此频道发言',
    3258: '邀请交易',
    18011: '官方人员不会索要你的密码，请勿轻信中奖、代充等消息。',
    18012: '文明发言，以和为贵，共建清朗江湖。',
    18013: '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  }),
  tips({
    43: '你说话太快了，请{seconds}秒后再试',
    44: '请先输入内容',
    56: '内容太长，放不下了',
    57: '请在“/对方名字 ”之后输入内容',
    59: '该位置不在当前地图',
    81: '这是你自己',
    265: '对方在你的黑名单中',
    18001: '该频道现在不能发言',
    18002: '达到{roleLv}后可在此频道发言',
    18003: '你还没有加入宗门或队伍',
    18004: '对方不在线',
  }),
];
