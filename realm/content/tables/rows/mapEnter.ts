import { mapEnterTables } from '../../../../src/modules/mapEnter/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { rows, texts } from '../rows';
import { links } from '../systems';

const CAVE = 1;

export default [
  rows(mapEnterTables.mapEnterLgfVos, [{ id: CAVE, mapId: '1003', titlePar: 'youdong', countDown: 5 }]),
  links({ 4101: { name: '探访幽洞', opens: [UIEnum.MAP_ENTER_LGF], extras: [CAVE] } }),
  texts({ 3473: "<font color='#7dff6a'>{num}</font> 秒后自动进入" }),
];
