/*
 * Lays out the skill page: at the left a stage with the picture, level and power, at the right a
 * panel with the attributes, the power of the next level and the means to go on.
 * `FamilyXinfaMediator` fills the named parts and switches the alternatives at the foot of the
 * panel. The widths derive from the page and the stage, so the panel follows when either of them
 * changes.
 */
import { box, fontClip, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { raiseAreas } from '../../../ui/frame/raisePage';
import { gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { mainButton } from '../../../ui/widgets/controls';
import { lineup } from '../../../ui/widgets/Lineup';
import { powerPlate } from '../../../ui/widgets/PowerPlate';
import { PRICE_LINE } from '../../../ui/widgets/Price';
import { heading, whole } from '../look';

const { stage } = raiseAreas;
/**
 * What the stage leaves of the page's width, less one gap between the two.
 */
const PANEL = pageSize.width - stage.width - gap.item;
/**
 * Shared by the parts of the panel, so that they keep a margin of `gap.edge` at both sides.
 */
const inner = { x: gap.edge, width: PANEL - 2 * gap.edge } as const;
const foot = { ...inner, bottom: gap.wide, height: 52 } as const;
/**
 * The characters in the order in which the number images hold them. Both clips use it, so both
 * images must keep this order.
 */
const sheet = '0123456789+-';

/**
 * The level is right-aligned in a clip that ends at x = 100, and the word after it starts at 102,
 * so longer numbers grow to the left and keep the distance of 2. Money held and cost are separate
 * labels because only the first changes its colour. `box_upgrade`, `box_limitLv` and `img_max2`
 * share the foot of the panel, so only one of them may be visible at a time.
 */
export const FamilyXinfaUI = view(
  'ui.modules.Family.FamilyXinfaUI',
  box(pageSize, [
    box({ name: 'box_stage', ...stage }, [
      image({ skin: 'bigImage/Family/xinfa.jpg', ...stage }),
      image({ skin: 'Family/xinfaName.png', centerX: 0, y: gap.wide }),
      box({ centerX: 0, y: 462, width: 200, height: gap.thumb }, [
        image({ skin: 'Common/band.png', ...whole }),
        fontClip({
          name: 'fc_lv',
          skin: 'Common/num_gold.png',
          sheet,
          width: 100,
          align: 'right',
          centerY: 0,
        }),
        image({ skin: 'Family/ji.png', x: 102, centerY: 0 }),
      ]),
      powerPlate({ name: 'fc_power1', centerX: 0, bottom: gap.wide }),
    ]),
    box({ right: 0, width: PANEL, height: pageSize.height }, [
      image({ skin: 'Common/panel.png', ...whole }),
      heading('属性加成', gap.edge),
      attributeTable({ name: 'list_attribute', ...inner, y: 58 }),
      box({ name: 'box_power2', ...inner, y: 172, height: gap.thumb }, [
        label({ text: '下一级战力', ...text.caption, x: gap.edge, centerY: 0 }),
        fontClip({
          name: 'fc_power2',
          skin: 'Common/num_green.png',
          sheet,
          right: gap.edge,
          width: 240,
          align: 'right',
          centerY: 0,
        }),
      ]),
      heading('心法要诀', 240),
      label({
        ...text.body,
        x: 2 * gap.edge,
        y: 288,
        width: inner.width - 2 * gap.edge,
        wordWrap: true,
        leading: 12,
        text: '以宗门贡献参悟心法，每参悟一层，属性便提升一分。',
      }),
      image({ skin: 'Common/line.png', ...inner, y: 466 }),
      box({ name: 'box_upgrade', ...inner, bottom: gap.item }, [
        // The page has its own word for what he holds.
        lineup({ centerX: 0 }, [
          label({ text: '贡献：', ...text.caption }),
          image({ skin: 'Common/IconGongxian.png', width: 28, height: 28 }),
          label({ name: 'lb_money1', ...text.value }),
          label({ name: 'lb_money2', ...text.value }),
        ]),
        mainButton({ name: 'btn_upgrade', singleClick: true, label: '参 悟', centerX: 0, y: PRICE_LINE }),
      ]),
      box({ name: 'box_limitLv', ...foot }, [
        label({ name: 'lb_limitLv', ...text.heading, centerX: 0, centerY: 0 }),
      ]),
      image({ name: 'img_max2', skin: 'Common/Maxed.png', centerX: 0, bottom: 10 }),
    ]),
  ]),
);
