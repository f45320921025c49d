/*
 * Turns the aims of each VIP level into trial rows, and registers the feature with its window, tab
 * and link. The aims come from `aimsFor`, while ids and points come from the shared trial terms,
 * so the number of aims has to fit what `trialsOf` returns.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { lilianTables } from '../../../../src/modules/lilian/tables';
import { ID_LIlian } from '../../../../src/modules/lilian/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { rows, texts } from '../rows';
import { links, system } from '../systems';
import { aims } from '../tasks/aims';
import { POINTS_PER_LEVEL, TOP_VIP_LEVEL, TRIALS_PER_LEVEL, trialsOf } from '../tasks/trials';

/** What leads to a VIP level. Its trials open at ten times its number. */
const aimsFor = (vip: number) => [
  aims.level(vip * 10 + 5),
  aims.kills(vip * vip * 20),
  vip < 2 ? aims.story('古树将枯') : aims.bounties((vip - 1) * 3),
  vip < 2 ? aims.buy(1) : aims.recycle((vip - 1) * 5),
];

/**
 * An aim's position picks its id and its `sort`, so reordering the aims moves ids to other tasks.
 * VIP 3 asks for level 35, 180 kills, 6 bounties and 10 recyclings; each pays 15 gold and 3000
 * money beside its share of the points.
 */
export default [
  rows(
    lilianTables.tbLilianTaskData,
    Array.from({ length: TOP_VIP_LEVEL }, (_, i) => i + 1).flatMap((vip) =>
      aimsFor(vip).map(({ text, type, subject, count, link }, sort) => ({
        id: trialsOf(vip)[sort],
        title: text,
        type,
        pars: `${subject},${count}`,
        awardMagic: 'e_AddLilian;e_AddGold;e_AddMoney',
        awardPars: [POINTS_PER_LEVEL / TRIALS_PER_LEVEL, vip * 5, vip * 1000].join(';'),
        sort,
        link,
      })),
    ),
  ),
  ...system({
    id: ID_LIlian,
    name: '侠名晋升',
    level: 10,
    icon: 'lilian',
    window: UIEnum.LI_LIAN,
    tabs: [{ id: 1741, name: '侠名晋升' }],
  }),
  links({
    [GameEnum.LINK_ID_TRIALS]: {
      name: '侠名晋升',
      icon: 'lilian',
      system: ID_LIlian,
      opens: [UIEnum.LI_LIAN],
    },
  }),
  texts({ 3896: '升至{vip}' }),
];
