import { box, embed, image, label, richText, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { price } from '../../ui/widgets/Price';

const side = { x: 596, width: 455 } as const;
const RING_SCALE = 1.25;
const stress = (words: string) => `<font color="${color.gold}">${words}</font>`;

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
      image({ skin: 'Common/panel.png', y: 182, width: side.width, height: 310 }),
      richText({
        name: 'box_text',
        ...text.body,
        html: `盒中藏有${stress('11')}件珍品<br>每用一把${stress('魔纹钥匙')}，取出其中一件`,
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
      image({ skin: 'Common/line.png', x: gap.wide, y: 336, width: side.width - 2 * gap.wide }),
      box({ x: gap.wide, y: 368, width: 407, height: 96 }, [
        image({ skin: 'Common/row.png', width: 407, height: 96 }),
        embed(PropsView, { name: 'box_icon', x: gap.edge, y: 17 }),
        label({ name: 'lb_icon', ...text.value, bold: true, x: 94, y: 20 }),
        price({ name: 'lbCost', x: 92, y: 48 }),
        sideButton({ name: 'lb_get', label: '购 买', right: gap.edge, centerY: 0, width: 120, height: 46 }),
      ]),
      box({ name: 'box_consume', x: gap.wide, y: 524 }, [
        label({ ...text.caption, text: '消耗：', y: 8 }),
        image({ name: 'img_icon', x: 52, width: 36, height: 36 }),
        label({ name: 'lb_comsumenum', ...text.value, x: 94, y: 8 }),
      ]),
      mainButton({ name: 'btn_open', right: gap.item, y: 512, width: 200, height: 58 }),
    ]),
  ]),
);
