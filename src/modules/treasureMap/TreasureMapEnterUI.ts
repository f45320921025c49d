/*
 * Lays out the window for getting maps: a head picture, the rules and two cards side by side, the
 * common map on the left and the advanced one on the right. The names given to the parts are the
 * fields through which the window's module fills and switches them.
 */
import { box, dialog, embed, image, label, richText } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

const { top, side } = dialogInset;
const INNER = 600;
/**
 * Two cards and the gap between them fill INNER exactly; a gap of 10, say, would make each (600 -
 * 10) / 2 = 295 wide.
 */
const card = { y: 322, width: (INNER - gap.item) / 2, height: 262 } as const;
const piece = { centerX: 0, y: gap.item } as const;
const foot = { centerX: 0, y: 164 } as const;

/**
 * The module adds a line about the digs left and joins all with line breaks, so these three
 * entries make four lines.
 */
export const rules = [
  '◆ 每日可免费领取藏宝图',
  '◆ 展开藏宝图，即抵藏宝之地，动手开挖',
  '◆ 有幸挖出密室，清剿守卫可得更多宝藏',
];

export const TreasureMapEnterUI = dialog(
  'ui.modules.TreasureMap.NpcEnterUI',
  box({ width: INNER + 2 * side, height: 612 }, [
    dialogFrame('TreasureMapUse/title.png'),
    image({ skin: 'bigImage/TreasureMapEnter/head.png', x: side, y: top, width: INNER, height: 140 }),
    label({ name: 'lb_desc', ...text.body, x: 150, y: 202, leading: 4 }),
    box({ x: side, ...card }, [
      image({ skin: 'Common/panel.png', width: card.width, height: card.height }),
      embed(Showpiece, { name: 'box_prop1', ...piece }),
      richText({ name: 'lb_free', ...text.body, y: foot.y + 2, width: card.width, align: 'center' }),
      priced(foot, { name: 'consume1', visible: false }, mainButton({ name: 'btn_1', label: '免费领取' })),
    ]),
    box({ right: side, ...card }, [
      image({ skin: 'Common/panel.png', width: card.width, height: card.height }),
      embed(Showpiece, { name: 'box_prop2', ...piece }),
      priced(foot, { name: 'consume2' }, mainButton({ name: 'btn_2', label: '购 买' })),
    ]),
  ]),
);
