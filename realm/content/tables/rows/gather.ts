import { sceneTables } from '../../../../src/world/scene/tables';
import { rows } from '../rows';
import { GATHER_TIME, gatherables } from '../tasks/gatherables';
import { tile } from './maps';

export default [
  rows(
    sceneTables.caijiTemplate,
    Object.values(gatherables).map(({ id, name, title, mapId, spots }) => ({
      id,
      name,
      title,
      mapId,
      resId: id,
      time: GATHER_TIME,
      roleActionEffect: 'gathering',
      posStr: tile(spots[0]).join(),
      transferId: Number(id),
      ishow: true,
    })),
  ),
];
