/*
 * Turns the list of trial bosses into the rows of the trial table and names the map they are
 * fought on. Conditions, rewards and the suggested power follow from a boss's level and its place
 * in the list, so a new boss needs no numbers here.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { petLinks } from '../../../../src/modules/pet/terms';
import { trialCopyTables } from '../../../../src/modules/trialCopy/tables';
import { FAIL_LINKS } from '../../../../src/modules/vipCopy/terms';
import { LUCK_STONE, STONE } from '../../items';
import { rows, scrollingTips } from '../rows';
import { TRIAL_MAP, trialBosses, trialSeconds } from '../trials';

/**
 * The second of the links offered after a defeat. Keys, icons and links are matched by position,
 * so FAIL_LINKS must supply the two for forging and shop, in that order.
 */
const FIRST_TOP_UP_LINK = 621;
/** The last animation of a pass. */
const BURST = 11040;

/**
 * The boss at place 2 asks for 20 in checkHunZhi. Grade A lists 8 stones and 6000 money, grade S
 * 20 gold and 2 luck stones.
 */
export default [
  rows(trialCopyTables.tbTrialConfigData, [{ id: 'mapId', param: TRIAL_MAP }]),
  rows(
    trialCopyTables.tbTrialCopyData,
    trialBosses.map(({ id, place, boss }) => ({
      id,
      BossId: boss.id,
      bossName: boss.of[1],
      condition: 'checkLv;checkHunZhi',
      conditionParam: `${boss.level};${place * 10}`,
      SCondition: trialSeconds.s,
      ACondition: trialSeconds.a,
      conditionTip: `${trialSeconds.s}秒内击败才算通过`,
      ARewardMagic: ['e_AddItem', 'e_AddMoney'],
      ARewardParam: [[STONE, String(place * 4)], [String(place * 3000)]],
      SRewardMagic: ['e_AddGold', 'e_AddItem'],
      SRewardParam: [[String(place * 10)], [LUCK_STONE, String(place)]],
      failGiftKey: `pet;${GameEnum.TRIAL_KEY_FIRST_TOP_UP};forging;shop`,
      failGiftIcon: 'pet;firstCharge;forging;shop',
      failGiftLink: [petLinks.raisePet, FIRST_TOP_UP_LINK, ...FAIL_LINKS].join(';'),
      needPower: boss.level * 120,
      baoDian: BURST,
    })),
  ),
  scrollingTips({ 20105: 'S级时限已过，现在击败首领只能得A级' }),
];
