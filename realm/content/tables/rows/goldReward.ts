import { goldRewardTables, ID_GOLD_REWARD } from '../../../../src/modules/goldReward/tables';
import { GOLD_REWARD, LINK_ID_BOUNTIES } from '../../../../src/modules/goldReward/terms';
import { quarry } from '../quarry';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { mainTask } from '../tasks/story';

const bosses = ['黑风寨主', '镇洞石王', '裂地猪妖', '夜行狼妖', '丹顶蛇妖', '嗜血蝠将'].map(quarry);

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
    bosses.map(({ id, link, level }, i) => ({
      id: i + 1,
      bossid: [id],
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
  tips({ 709: '这名首领尚未现身，请稍后再来' }),
];
