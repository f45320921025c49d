/*
 * Lays out the start page in two columns: the figure with its title and number on the left, and a
 * panel with description, equips, attributes and button on the right. The number and title given
 * here are first values, which the mediator replaces on opening.
 */
import { box, embed, fontClip, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';

const STAGE = 540;
/**
 * The panel takes what the stage and one gap leave, so the three add up to the page's width.
 */
const side = { x: STAGE + gap.item, width: pageSize.width - STAGE - gap.item };

/**
 * `y` counts within the box that holds the heading: 116 inside `box_award`, 284 inside the panel.
 */
const heading = (words: string, y: number) =>
  box({ centerX: 0, y, width: 400, height: 32 }, [
    image({ skin: 'Common/band.png', width: 400, height: 32 }),
    label({ ...text.heading, text: words, width: 400, height: 32, align: 'center', valign: 'middle' }),
  ]);

/**
 * `const N` keeps the name as a literal type, so `ui.box_prop0` is known to the compiler. The
 * cells inside share the name `propsView`, which is why the mediator looks each one up from its
 * own place.
 */
const piece = <const N extends string>(name: N, centerX: number) =>
  box({ name, centerX, y: 160, width: 80, height: 80 }, [
    embed(PropsView, { name: 'propsView', scale: 1.3 }),
  ]);

/**
 * The title is anchored at its middle, at 540 / 2 = 270, so a picture of another width stays
 * centred. `box_award` holds both heading and places, and one `visible` hides them together.
 */
export const ZhuanshengStartUI = view(
  'ui.modules.ZhuanSheng.ZhuanshengStartUI',
  box(pageSize, [
    image({ skin: 'bigImage/ZhuanSheng/stage.png', width: STAGE, height: pageSize.height }),
    figureBox({ name: 'figure', x: 100, y: 120, width: 340, height: 440 }),
    image({
      name: 'img_zsTitle',
      skin: 'ZhuanSheng/img_zsTitle1.png',
      x: STAGE / 2,
      y: 64,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    fontClip({ name: 'fc_zhuansheng', skin: 'ZhuanSheng/num.png', value: '01', x: 22, y: 20 }),

    box({ ...side, height: pageSize.height }, [
      image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
      label({
        name: 'lb_desc',
        ...text.body,
        x: 30,
        y: gap.edge,
        width: side.width - 60,
        wordWrap: true,
        leading: gap.tight,
      }),
      box({ name: 'box_award', width: side.width }, [
        heading('转生赐宝', 116),
        piece('box_prop0', -130),
        piece('box_prop1', 0),
        piece('box_prop2', 130),
      ]),
      heading('转生属性', 284),
      attributeTable({ name: 'attributes', x: 42, y: 328, width: 420 }),
      label({ name: 'lb_cap', ...text.value, x: 30, bottom: 36 }),
      mainButton({ name: 'btn_start', label: '开始试炼', right: gap.wide, bottom: 20 }),
    ]),
  ]),
);
