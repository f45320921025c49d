/*
 * Supplies the wording for the conditions on entering a map: a short form that shows the
 * requirement and a message for when it isn't met. Both come from one record keyed by the name of
 * the condition.
 */
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { rows } from '../rows';

/** By condition: what is needed, and why not. */
const texts: Record<string, [view: string, tip: string]> = {
  checkLv: ['{roleLv}', '需要达到{roleLv}'],
  checkLv2: ['{roleLv}-{roleLv}', '仅限{roleLv}至{roleLv}的玩家进入'],
  checkFengHao: ['爵位达到{name}', ''],
  checkSuit: ['{name}', '需要激活{name}'],
  checkZhuanShengLv: ['{lv}转', '需要达到{lv}转'],
  checkLotteryCount: ['寻宝{count}次', '需要累计寻宝{count}次'],
  checkItem: ['{name}', '缺少{name}'],
  checkUseItem: ['使用过{name}', '需要先使用{name}'],
  checkWingLv: ['羽翼{grade}阶', '羽翼需达到{grade}阶'],
  checkGoldIntoRule: ['{gold}元宝', '元宝不足{gold}'],
  checkEveryDayRecharge2: ['今日充值{sum}', '今日充值需达到{sum}'],
  checkVip: ['侠名{lv}级', '侠名需达到{lv}级'],
  checkActivity: ['{name}期间', '活动尚未开始'],
  checkEnterSandCityMine: ['占领王城的宗门', '只有占领王城的宗门才能进入'],
  checkZhandouli: ['战力{power}', '战力需达到{power}'],
  checkIsHefu: ['合服后', '合服后开放'],
  checkGuanZhi: ['', '需要官职{name}'],
  checkFireBossOpenTime: ['点亮{count}盏圣火', '需要点亮{count}盏圣火'],
  checkPrivilegesBoss: ['', '需要特权卡'],
  checkNobleLv: ['贵宾{lv}级', '需要贵宾{lv}级'],
  checkCourseId: ['历程{id}', '需要完成历程{id}'],
};

/**
 * The key becomes the row's id, so it has to match the condition's name exactly. Placeholders in
 * braces are stored unfilled, and an empty wording is written as it stands.
 */
export default [
  rows(
    sharedTables.tbMapEnterConditionData,
    Object.entries(texts).map(([id, [viewStr, tipStr]]) => ({ id, viewStr, tipStr })),
  ),
];
