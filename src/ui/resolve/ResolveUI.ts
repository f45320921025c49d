/*
 * Lays out the resolve page: a list in two columns on the left, and on the right the chosen piece
 * above what it gives, with the stock and the button at the foot. `ResolvePage` reaches the parts
 * by their names, so renaming one here means changing it there too. `lb_choose` and `box_lb` share
 * the same area, and the page shows one or the other.
 */
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { Showpiece } from '../cells/Showpiece';
import { pageSize } from '../frame/CommonModuleUI';
import { gap, text } from '../theme';
import { mainButton } from '../widgets/controls';
import { price } from '../widgets/Price';
import { ResolveRow } from './ResolveRow';

/**
 * The list takes what is left of `x`, less one gap. Two rows of 310 make 620, so 31 px remain of
 * the 651 for the gap between the columns and the one before the furnace.
 */
const furnace = { x: 651, width: 400, height: pageSize.height } as const;

export const ResolveUI = view(
  'ui.modules.Forging.ResolveUI',
  box(pageSize, [
    list({
      name: 'list_2',
      cell: ResolveRow,
      width: furnace.x - gap.item,
      height: pageSize.height,
      repeatX: 2,
      spaceX: gap.item,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
    }),
    box(furnace, [
      image({ skin: 'bigImage/Resolve/furnace.jpg', width: furnace.width, height: furnace.height }),
      label({ name: 'lb_choose', text: '请选择要分解的装备', ...text.title, centerX: 0, y: 210 }),
      box({ name: 'box_lb', width: furnace.width, height: 440, visible: false }, [
        embed(Showpiece, { name: 'box_resolveicon', centerX: 0, y: 44 }),
        image({ skin: 'Common/band.png', centerX: 0, y: 214, width: 340, height: 36 }),
        label({ text: '分解可得', ...text.heading, centerX: 0, y: 220 }),
        embed(Showpiece, { name: 'box_resolveitem', centerX: 0, y: 272 }),
      ]),
      box({ x: gap.item, y: 494, width: furnace.width - 2 * gap.item, height: 76 }, [
        image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
        price({ name: 'lb_hascount', caption: '拥有：', x: gap.edge, centerY: 0 }),
        mainButton({ name: 'btn_resolve', label: '分 解', right: gap.edge, centerY: 0 }),
      ]),
    ]),
  ]),
);
