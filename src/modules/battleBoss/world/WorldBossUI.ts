/*
 * Lays out a page with two lists: the tabs in list_1, and in list_2 the maps, below a picture and
 * a band of four column titles. It has no behaviour of its own; whoever creates it finds the lists
 * by name and fills them.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { lair, names, namesGround } from '../pageParts';
import { columns, ROW_WIDTH, WorldBossItemRender } from './WorldBossItemRender';
import { WorldBossTabRender } from './WorldBossTabRender';

/**
 * The column's x and width pass straight into the label, which centres the words over that column.
 */
const title = (words: string, column: { x: number; width: number }) =>
  label({ ...text.caption, ...column, text: words, y: 9, align: 'center' });

/**
 * The band of titles ends at 178 + 36 = 214, so the maps at 220 begin 6 pixels below it.
 */
export const WorldBossUI = view(
  'ui.modules.BattleBoss.WorldBossUI',
  box(pageSize, [
    namesGround(),
    list({ name: 'list_1', cell: WorldBossTabRender, ...names }),
    image({ skin: 'bigImage/BattleBoss/world.png', x: lair.x }),
    box({ x: lair.x, y: 178 }, [
      image({ skin: 'Common/band.png', width: ROW_WIDTH, height: 36 }),
      title('地图', columns.map),
      title('进入条件', columns.terms),
      title('首领数量', columns.count),
      title('进入地图', columns.enter),
    ]),
    list({
      name: 'list_2',
      cell: WorldBossItemRender,
      x: lair.x,
      y: 220,
      width: ROW_WIDTH,
      height: 360,
      spaceY: gap.tight,
      selectEnable: false,
    }),
  ]),
);
