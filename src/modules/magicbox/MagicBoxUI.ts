/*
 * Lays out the box window: the ring with its light on the left, and on the right a column with the
 * text, the row for the key and its cost, and the button that opens. Named parts are the ones
 * other code can reach; `box_items` starts empty and has to be filled from outside.
 */
import { box, embed, image, label, richText, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

/**
 * The column ends at 596 + 455 = 1051. Its children count from its own left edge, so a full-width
 * one needs only the width.
 */
const side = { x: 596, width: 455 } as const;
/**
 * It scales the whole box with its children: something placed 100 from the middle appears 125 away
 * from it.
 */
const RING_SCALE = 1.25;
/**
 * Gives markup, so the result belongs in the `html` of a rich text.
 */
const stress = (words: string) => `<font color="${color.gold}">${words}</font>`;

/**
 * `boxSelect` comes after `box_items` so that the light lies over the prizes, and it takes no
 * mouse input so that they can still be clicked.
 */
export const MagicBoxUI = view(
  'ui.modules.MagicBox.MagicBoxUI',
  box(pageSize, [
    image({ skin: 'bigImage/MagicBox/ring.png' }),
    // Its origin is the ring's middle.
    box({ name: 'box_ring', x: 290, y: 290, scale: RING_SCALE }, [
      box({ name: 'box_items' }),
      image({ name: 'boxSelect', skin: 'MagicBox/Select.png', mouseEnabled: false }, [
        image({ name: 'img_receive', skin: 'MagicBox/HasReceive.png', centerX: 0, centerY: 0 }),
      ]),
    ]),
    box({ ...side, height: pageSize.height }, [
      image({ skin: 'MagicBox/head.png' }),
      image({ skin: 'Common/panel.png', y: 182, width: side.width, height: 292 }),
      richText({
        name: 'box_text',
        ...text.body,
        html: `宝盒需要对应钥匙开启，每个宝盒拥有${stress('11')}个<br>极品道具，花费${stress('魔纹钥匙')}才可以开启`,
        y: 212,
        width: side.width,
        align: 'center',
        leading: 12,
      }),
      label({
        name: 'lb_text',
        ...text.value,
        color: color.enough,
        y: 292,
        width: side.width,
        align: 'center',
      }),
      image({ skin: 'Common/line.png', x: gap.wide, y: 332, width: side.width - 2 * gap.wide }),
      box({ x: gap.wide, y: 362, width: 407, height: 96 }, [
        image({ skin: 'Common/row.png', width: 407, height: 96 }),
        embed(PropsView, { name: 'box_icon', x: gap.edge, y: 17 }),
        label({ name: 'lb_icon', ...text.value, bold: true, x: 94, centerY: 0 }),
        priced(
          { right: gap.edge, centerY: 0 },
          { name: 'lbCost' },
          sideButton({ name: 'lb_get', label: '购 买', width: 120, height: 46 }),
        ),
      ]),
      priced(
        { centerX: 0, bottom: gap.item },
        { name: 'box_consume', withHeld: true },
        mainButton({ name: 'btn_open', width: 200, height: 58 }),
      ),
    ]),
  ]),
);
