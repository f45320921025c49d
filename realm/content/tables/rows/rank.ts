import { GameEnum } from '../../../../src/core/GameEnum';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { rows, texts, tips } from '../rows';
import { links, redDots, system } from '../systems';

/** The god power window asks for this one. */
const GOD_POWER_TAB = 26;

export default [
  ...system({
    id: GameEnum.ID_RANK,
    name: '排行榜',
    level: 15,
    window: UIEnum.PEAKRANK,
    tabs: [
      { id: 22_201, name: '战力排行' },
      { id: 22_202, name: '等级排行' },
      { id: 22_203, name: '竞技排行' },
      { id: 22_204, name: '试炼排行' },
      { id: GOD_POWER_TAB, name: '神威排行' },
    ],
  }),
  // Its button is the one by the small map, so it has a place in no menu.
  rows(sharedTables.tbMainMenuData, [{ id: GameEnum.ID_RANK, modName: UIEnum.PEAKRANK }]),
  redDots([
    {
      id: 'PeakRank_button',
      children: [UIEnum.PEAKRANK],
      MdrName: 'MainMapPhoneMediator',
      BtnInfo: 'btn_rank',
      pos: ['32', '0'],
    },
  ]),
  links({ 22_201: { name: '排行榜', icon: 'arena', system: GameEnum.ID_RANK, opens: [UIEnum.PEAKRANK] } }),
  texts({ 2127: '玩家信息' }),
  tips({ 712: '今日已膜拜过，明日再来吧' }),
];
