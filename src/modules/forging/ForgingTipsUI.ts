/*
 * Lays out the success popup: the forged piece on the left, a panel with the gained attributes
 * beside it, and below them the button and the countdown that close it.
 */
import { box, dialog, embed, image, label, list } from '../../kit/display/layout';
import { ECAttributeItemRender } from '../../ui/cells/ECAttributeItemRender';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { ForgedPiece } from './ForgedPiece';

/**
 * ForgingTipsModule reaches the parts by their `name`, so renaming one breaks it. The list has no
 * height here, because the module sets it from the number of gains; `centerY` then keeps it
 * centred.
 */
export const ForgingTipsUI = dialog(
  'ui.modules.Forging.ForgingTipsUI',
  box({ width: 850, height: 320 }, [
    image({ skin: 'bigImage/Forging/bg_success.png', width: 850, height: 320 }),
    image({ name: 'img_title', skin: 'bigImage/Common/tzjh.png', centerX: 0, y: gap.edge }),
    embed(ForgedPiece, { name: 'box_selectitem', x: 220, y: 92 }),
    image({ skin: 'Common/panel.png', x: 400, y: 100, width: 240, height: 124 }),
    list({
      name: 'list_attr1',
      cell: ECAttributeItemRender,
      x: 424,
      centerY: 4,
      width: 200,
      repeatX: 1,
      spaceY: gap.item,
      selectEnable: false,
    }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, y: 246 }),
    label({ text: '自动关闭倒计时：', ...text.overlay, x: 524, y: 264 }),
    countDown({ name: 'lal_count', format: 'seconds', ...text.overlay, color: color.gold, x: 670, y: 264 }),
  ]),
);
