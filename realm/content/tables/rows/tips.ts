/*
 * Holds the wording of general messages and questions and turns it into table rows. Plain lines
 * and gains become tips that differ in type, while questions and spendings pass through their own
 * helpers. Names in braces are placeholders that pass through as written; nothing here fills them.
 */
import { TIP_BUY_GOOD, TIP_REVIVE_FIRST } from '../../../../src/core/commonWords';
import { tipTableUses } from '../../../../src/modules/tips/tables';
import { questions, rows, spendings } from '../rows';

/**
 * This and GAIN are values of the `type` column.
 */
const LINE = 2;
const GAIN = 4;

/**
 * Keyed by tip number. The imported key shares the space with the written ones: if two were equal,
 * the later text would silently replace the earlier.
 */
const lines: Record<number, string> = {
  1: '货币不足',
  13: '需要达到{roleLv}',
  18: '达到{roleLv}后开放',
  21: '暂未开放',
  33: '次数已用完',
  35: '今日次数已用完',
  52: '{name}：达到{roleLv}后可前往',
  58: '{prop}不足',
  60: '上一页没有空位',
  61: '下一页没有空位',
  72: '药品已用完',
  92: '宗门贡献不足',
  119: '背包空间不足，请先整理背包',
  121: '背包已满',
  139: '已达到购买上限',
  155: '贵宾{lv}级开放',
  162: '获得灵宠后开放',
  188: '仓库已满',
  191: '生命已满',
  192: '内力已满',
  196: '此处似乎有什么线索：{hint}',
  248: '仓库已满',
  310: '找不到目标',
  397: '此地不能使用该道具',
  401: '需要达到{roleLv}才能使用',
  424: '请求已发送',
  430: '活动时间：{time}',
  431: '背包快满了，请及时清理',
  436: '开服第{day}天开放',
  471: '请稍后再使用',
  491: '此地不能打开',
  659: '绑定铜钱不足',
  663: '绑定铜钱不足',
  718: '侠名{lv}级开放',
  719: '侠名不足，暂未开放',
  725: '继续主线任务即可开放',
  730: '敬请期待',
  731: '完成主线任务“{task}”后开放',
  734: '装备已更换',
  735: '自动战斗中，双击地面可停止',
  736: '自动寻路中，双击地面可停止',
  856: '积分不足',
  870: '现在不是押镖时间',
  882: '转生等级不足，无法穿戴',
  884: '求助的宗门成员不在此地，无法攻击',
  888: '不能攻击一同援助的宗门成员',
  1100: '背包中没有可以一键使用的道具',
  1101: '职业不符，无法穿戴',
  1102: '条件尚未达成',
  1103: '请求无效，请稍后再试',
  1104: '{text}',
  1105: '已花费{count}张充值券',
  1106: '刚刚用过，请稍候片刻',
  1107: '与玩家交战时无法服药',
  [TIP_REVIVE_FIRST]: '请先复活',
  1207: '与玩家交战时无法骑乘',
};

/** Plain lines of what comes in. */
const gains: Record<number, string> = {
  4: '获得{count}个{item}',
  5: '获得{equip}',
};

/**
 * Numbers must also differ from those in the other lists, since both kinds are looked up by
 * number.
 */
const asked: Record<number, string> = {
  7: '背包空间不足，是否回收旧装备？',
  38: '确定要离开副本吗？',
  55: '确定要销毁{name}×{count}吗？销毁后无法找回。',
  25007: '确定要销毁{name}×{count}吗？销毁得不到任何东西，交给收甲人老钱可换铜钱和精炼石。',
  25008: '确定要销毁{name}×{count}吗？销毁得不到任何东西，挂到市场可以卖钱。',
  68: '确定要恢复默认设置吗？',
  69: '确定要切换账号吗？',
  153: '元宝不足，是否前往充值？',
  432: '背包已满，是否回收旧装备？',
  748: '需要{num}点魂力，击败首领可得，当日有效。是否前往？',
};

/**
 * Object keys arrive as strings, hence Number(id). The two questions about paying stand apart
 * because they alone may be silenced.
 */
export default [
  rows(tipTableUses.tips, [
    ...Object.entries(lines).map(([id, content]) => ({ id: Number(id), type: LINE, content })),
    ...Object.entries(gains).map(([id, content]) => ({ id: Number(id), type: GAIN, content })),
  ]),
  questions(asked),
  spendings({ [TIP_BUY_GOOD]: '购买' }),
  questions({ 51_108: '是否花费{price}张充值券？' }, { mayBeSilenced: true }),
  questions({ 896: '使用需要消耗{num}元宝，确定使用吗？' }, { mayBeSilenced: true }),
];
