import { fenghaoTables, TIP_TITLE_TOO_LOW } from '../../../../src/modules/fenghao/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import { GATE_LINK, grounds, townKeeper } from '../../maps/places/fenghao';
import { commonLoot, drops } from '../drops';
import { rows, tips } from '../rows';
import { links } from '../systems';
import { equipId } from './equipment';
import { tile } from './maps';

const hoard = [equipId(0, 4, 6), equipId(0, 8, 6), 'I0200002', 'I0200003', 'I0200004'];

const gates = [
  ...grounds.map(({ id, name, title }) => ({
    name,
    transfer: id,
    condition: title ? `checkFengHao,${title}` : '',
  })),
  { name: '返回镇上', transfer: String(townKeeper.id), condition: '' },
];

export default [
  rows(fenghaoTables.enterRows, [
    { id: 'buttonNames', value: gates.map(({ name }) => name).join(';') },
    { id: 'mapTranfers', value: gates.map(({ transfer }) => transfer).join(';') },
    { id: 'mapTranferCondition', value: gates.map(({ condition }) => condition).join(';') },
    { id: 'mapDrops', value: hoard.join(';') },
  ]),
  rows(
    sceneTables.transferData,
    grounds.map(({ id }) => ({
      id,
      mapID: id,
      places: tile(maps.find((map) => map.id === id)!.spawn).join(),
    })),
  ),
  ...grounds.flatMap(({ id, level, title }) => [
    drops(`${id}1`, commonLoot(level)),
    drops(
      `${id}2`,
      hoard.map((item) => [item, 0.3 + title * 0.1]),
    ),
  ]),
  links({ [GATE_LINK]: { name: '爵位禁地', opens: [UIEnum.FenghaoEnter] } }),
  tips({ [TIP_TITLE_TOO_LOW]: '爵位不足，无法进入{name}' }),
];
