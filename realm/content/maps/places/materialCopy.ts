/*
 * Flattens the table of material copies into one copy map for each of their difficulties. Each map
 * runs three waves: five of the crowd in the middle, three on either side, then a lone boss.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { difficultiesOf, materialCopies } from '../../tables/materialCopies';
import { copyMap, copySpots, crowd, loneBoss } from '../copyMaps';
import type { Places } from '../Places';

const numerals = '一二三四';

export default {
  maps: materialCopies.flatMap((copy) =>
    difficultiesOf(copy).map(({ index, mapId, level }) => {
      // Difficulty 1 takes firstMonster + 10 for the crowd and + 11 for the boss, so difficulties
      // lie ten ids apart.
      const id = copy.firstMonster + index * 10;
      const pack = crowd(String(id), ...copy.crowd, level);
      return copyMap({
        id: mapId,
        name: `${copy.name}·${numerals[index - 1]}阶`,
        ground: copy.ground,
        copyType: GameEnum.MAP_COPY_TYPE_MATERIAL,
        level,
        config: { autoTime: 1000 },
        monsters: [
          { ...pack, wave: 1, count: 5, at: copySpots.middle },
          { ...pack, wave: 2, count: 3, at: copySpots.left },
          { ...pack, wave: 2, count: 3, at: copySpots.right },
          { ...loneBoss(String(id + 1), ...copy.boss, level), wave: 3 },
        ],
      });
    }),
  ),
} satisfies Places;
