/*
 * Lays out the strategy page: the player's card above the topics in a left column, and the entries
 * in the rest of the width. The two lists bring their own cell classes, and the mediator supplies
 * the rows and handlers. Changes to a cell's size must be weighed against the list heights here.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { StrategyInfoRender } from './StrategyInfoRender';
import { StrategyListRender } from './StrategyListRender';

const side = 300;
/**
 * The last fact starts at y 216, so the card has room for three; the topics are placed from its
 * height.
 */
const card = { width: side, height: 262 } as const;

const fact = <const N extends string>(name: N, caption: string, line: number) =>
  box({ x: gap.wide, y: 152 + line * 32 }, [
    image({ skin: 'Common/band.png', width: side - 2 * gap.wide, height: gap.line }),
    label({ ...text.caption, text: caption, x: gap.wide, y: 5 }),
    label({ name, ...text.value, x: 108, y: 5, width: 120, align: 'right' }),
  ]);

/**
 * The topics' height fits five tabs exactly: 5 * 58 for the cells and 4 * 5 between them make 310.
 * Further topics need scrolling.
 */
export const StrategyUI = view(
  'ui.modules.Strategy.StrategyUI',
  box(pageSize, [
    image({ skin: 'Strategy/card.png', ...card }),
    image({ skin: 'NewGameMain/headFrame.png', x: 98, y: 12, width: 104, height: 104 }),
    image({ name: 'img_head', x: 110, y: 24, width: 80, height: 80 }),
    button({ name: 'btn_vip', skin: 'Strategy/vip.png', x: 204, y: 62, width: 56, height: gap.thumb }),
    label({
      name: 'lb_name',
      ...text.title,
      fontSize: text.heading.fontSize,
      y: 118,
      width: side,
      align: 'center',
    }),
    fact('lb_level', '等级', 0),
    fact('lb_power', '战力', 1),
    fact('lb_rank', '战力排名', 2),
    list({
      name: 'list_topics',
      cell: StrategyListRender,
      y: card.height + gap.item,
      width: side,
      height: 310,
      repeatY: 5,
      spaceY: 5,
      sideways: true,
      elastic: 100,
    }),
    list({
      name: 'list_entries',
      cell: StrategyInfoRender,
      x: side + gap.item,
      width: pageSize.width - side - gap.item,
      height: pageSize.height,
      repeatX: 1,
      spaceY: 5,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 200,
      selectEnable: false,
    }),
  ]),
);
