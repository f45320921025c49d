/*
 * Lays out the window in two columns: a dancing figure on the left, and on the right the offer
 * with its text, rewards, pay button and menu. The names given here are the fields by which the
 * mediator fills and switches the parts, so a renamed part must be renamed there too, also in its
 * `menu` table.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { payButton } from '../../ui/widgets/PayButton';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * Spread into the parts of the right column, so that they share one left edge and reach the page's
 * right edge.
 */
const offer = { x: 500, width: pageSize.width - 500 } as const;
/**
 * Buttons 128 wide at steps of 136 leave gaps of 8: place 2 spans 272 to 400.
 */
const menuButton = <const N extends string>(name: N, label: string, place: number) =>
  sideButton({ name, label, x: place * 136, width: 128 });
/**
 * Takes the same step as `menuButton`, so a stamp sits at the left edge of the button with the
 * same `place`.
 */
const stamp = <const N extends string>(name: N, place: number) =>
  image({ name, skin: 'Common/duigou.png', x: place * 136, width: 24, height: 24 });

export const SkillsGiftBagUI = view(
  'ui.modules.SkillsGiftBag.SkillsGiftBagUI',
  box(pageSize, [
    image({ skin: 'bigImage/SkillsGiftBag/stage.png', width: offer.x - gap.edge, height: pageSize.height }),
    figureBox({ name: 'box_player', x: 42, y: 70, width: 400, height: 460, action: 'dance' }),
    image({ skin: 'bigImage/SkillsGiftBag/head.png', ...offer, height: 190 }),
    image({ skin: 'Common/panel.png', ...offer, y: 202, height: 378 }),
    label({ name: 'lb_text', ...text.body, ...offer, y: 226, align: 'center', leading: gap.item }),
    rewardRow({ name: 'list_icon', ...offer, y: 310, names: true }),
    payButton({ name: 'btn_buy', x: offer.x + 175, y: 440, width: 200, height: 56 }),
    image({ name: 'buyOver', skin: 'Common/HasBuy.png', x: offer.x + 230, y: 438 }),
    box({ name: 'boxMenu', x: offer.x + gap.item, y: 516, visible: false }, [
      menuButton('btnLeft', '绝技', 0),
      menuButton('btnMiddle', '群攻', 1),
      menuButton('btnMiddle2', '护主', 2),
      menuButton('btnRight', '神通', 3),
      stamp('img_has01', 0),
      stamp('img_has02', 1),
      stamp('img_has03', 2),
      stamp('img_has04', 3),
    ]),
  ]),
);
