/*
 * Builds the rows for the boss bounties: the system with its window and tab, one bounty per entry
 * of `wanted`, the link they share, and a tale for each lord. The numbers in `wanted` key both the
 * bounty rows and, through `taleText`, the tales, so one entry feeds both. Rewards follow the
 * boss's level: level 40 pays 80.
 */
import { goldRewardTables, ID_GOLD_REWARD } from '../../../../src/modules/goldReward/tables';
import { GOLD_REWARD, LINK_ID_BOUNTIES, taleText } from '../../../../src/modules/goldReward/terms';
import { quarry } from '../quarry';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { lordTales } from '../tasks/bountyTales';
import { nameOf } from '../tasks/nameOf';
import { mainTask } from '../tasks/story';

/** For whom there is a bounty. Its number is for good: players keep which they have been paid. */
const wanted = { 1: '黑风寨主', 2: '镇洞石王', 3: '裂地猪妖', 4: '夜行狼妖', 5: '丹顶蛇妖', 6: '嗜血蝠将' };
/**
 * Object keys are strings, so the id is turned back into a number here.
 */
const bounties = Object.entries(wanted).map(([id, name]) => ({ id: Number(id), boss: quarry(name) }));

export default [
  ...system({
    id: ID_GOLD_REWARD,
    name: '首领悬赏',
    task: mainTask('夜闯黑风寨'),
    icon: 'goldReward',
    window: GOLD_REWARD,
    menu: { place: 'top', sort: 90_001 },
    popup: 'none',
    tabs: [{ id: 27_005, name: '首领悬赏' }],
  }),
  rows(
    goldRewardTables.bounties,
    bounties.map(({ id, boss: { id: bossId, link, level } }) => ({
      id,
      bossid: [bossId],
      linkid: [String(LINK_ID_BOUNTIES)],
      golink: [String(link)],
      rewardKinds: ['e_AddGold'],
      rewardParams: [String(level * 2)],
    })),
  ),
  links({
    [LINK_ID_BOUNTIES]: { name: '首领悬赏', system: ID_GOLD_REWARD, opens: [GOLD_REWARD] },
  }),
  texts({ 3818: '查看悬赏奖励' }),
  texts(
    Object.fromEntries(
      Object.entries(wanted).map(([id, lord]) => {
        // Each name in `wanted` needs its entry in `lordTales`; a missing one throws here while
        // the module loads.
        const [of, asks, thanks] = lordTales[lord]!;
        return [taleText(Number(id)), `${nameOf(of)}：|${asks}|${thanks}`];
      }),
    ),
  ),
  tips({ 709: '这名首领尚未现身，请稍后再来' }),
];
