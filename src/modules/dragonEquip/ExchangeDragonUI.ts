/*
 * Lays out the exchange page: the figure and the chosen piece on the left, the offers on the
 * right, and a strip along the bottom with the two map links and the currency held. The mediator
 * fills the named parts, and each row of the list is a DragonOffer.
 */
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { price } from '../../ui/widgets/Price';
import { DragonOffer } from './DragonOffer';

const stage = { width: 480, height: pageSize.height } as const;
/**
 * Used for the list and for the strip below it, so the two stay in line.
 */
const offers = { x: stage.width + gap.item, width: 563 } as const;
/**
 * The list is 516 high and starts at the top, which leaves 6 between it and this strip.
 */
const foot = { y: 522, height: 58 } as const;
/**
 * The first link is placed from the left of the page. The second is placed from the right, with
 * the width beyond the stage added, so that it ends as far inside the stage as the first begins.
 */
const link = { ...text.body, color: color.link, underline: true, ...foot, valign: 'middle' } as const;

export const ExchangeDragonUI = view(
  'ui.modules.Equipment.ExchangeDragonUI',
  box(pageSize, [
    image({ skin: 'bigImage/DragonEquip/exchange.jpg', ...stage }),
    figureBox({ name: 'figure', x: 60, y: 90, width: 360, height: 440 }),
    // What he chooses has no figure of its own: its icon tells it from what he holds.
    box({ width: stage.width }, [
      image({ name: 'lb_name', centerX: 0, y: gap.wide }),
      embed(PropsView, { name: 'piece', x: 40, y: 35 }),
    ]),
    image({ skin: 'Common/row.png', width: stage.width, ...foot }),
    label({ name: 'lb_text1', text: '寻宝秘境一层', ...link, x: gap.wide }),
    label({
      name: 'lb_text2',
      text: '寻宝秘境二层',
      ...link,
      right: pageSize.width - stage.width + gap.wide,
    }),
    list({
      name: 'list_1',
      cell: DragonOffer,
      ...offers,
      height: 516,
      spaceY: 6,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
    }),
    box({ ...offers, ...foot }, [
      image({ skin: 'Common/row.png', width: offers.width, height: foot.height }),
      price({ name: 'lb_count', caption: '拥有：', x: gap.wide, centerY: 0 }),
    ]),
  ]),
);
