/*
 * Lays out the page for welfare packs: a banner, a single row of goods centred below it, and a bar
 * with the player's money and the note on when the limits reset. `PackMediator` fills the named
 * parts.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { GoodsCell, goodsCellSize } from '../../ui/widgets/GoodsCell';
import { price } from '../../ui/widgets/Price';

const HEAD = 230;
const ACROSS = 5;
const SPACE = 18;
/**
 * Five cells and the four spaces between them; the last cell's space is taken off again so that
 * the row centres exactly.
 */
const shelf = ACROSS * (goodsCellSize.width + SPACE) - SPACE;

export const PackUI = view(
  'ui.modules.Fuli.PackUI',
  box(pageSize, [
    image({ name: 'img_banner', width: pageSize.width, height: HEAD }),
    image({ skin: 'Common/row.png', y: 534, width: pageSize.width, height: 46 }),
    price({ name: 'purse', caption: '您当前拥有：', x: gap.wide, y: 542 }),
    label({ name: 'lb_reset', ...text.hint, right: gap.wide, y: 534, height: 46, valign: 'middle' }),
    list({
      name: 'list_pack',
      cell: GoodsCell,
      x: Math.round((pageSize.width - shelf) / 2),
      y: HEAD + 10,
      width: shelf,
      height: goodsCellSize.height,
      sideways: true,
      repeatY: 1,
      spaceX: SPACE,
      selectEnable: false,
    }),
  ]),
);
