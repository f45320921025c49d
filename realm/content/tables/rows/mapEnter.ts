/*
 * Describes three entrances that share one window. A link opens the window and passes the row's
 * id, which selects the map, title and countdown.
 */
import { mapEnterTables } from '../../../../src/modules/mapEnter/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { rows, texts } from '../rows';
import { RUNE_TOWER_MAP } from '../runeLayers';
import { links } from '../systems';
import { errands } from '../tasks/errands';

/**
 * Used both as row ids and as the links' `extras`, so the two can't drift apart.
 */
const [CAVE, MINE, RUNE_TOWER] = [1, 2, 3];

/**
 * Two link ids come from `errands`, so its tasks lead here.
 */
export default [
  rows(mapEnterTables.mapEnterLgfVos, [
    { id: CAVE, mapId: '1003', titlePar: 'youdong', countDown: 5 },
    { id: MINE, mapId: 'F400', titlePar: 'kuangdong', countDown: 5 },
    { id: RUNE_TOWER, mapId: RUNE_TOWER_MAP, titlePar: 'fuwenta', countDown: 5 },
  ]),
  links({
    4101: { name: '探访幽洞', opens: [UIEnum.MAP_ENTER_LGF], extras: [CAVE] },
    [errands.mine.link]: { name: '灵石矿洞', opens: [UIEnum.MAP_ENTER_LGF], extras: [MINE] },
    [errands.runeTower.link]: { name: '符文塔', opens: [UIEnum.MAP_ENTER_LGF], extras: [RUNE_TOWER] },
  }),
  texts({ 3473: "<font color='#7dff6a'>{num}</font> 秒后自动进入" }),
];
