/*
 * Lays out a window that warns before a dangerous place is entered: a picture, a line of advice, a
 * row of skill buttons and an underlined text for going on regardless. It holds no logic; the
 * named nodes are there for whoever opens it to fill and listen to.
 */
import { box, dialog, image, label, list } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
/**
 * Sizes both the list's cell and the list's own height, so the single row is exactly as high as
 * its buttons.
 */
export const PACK_BUTTON = { width: 156, height: 52 };

export const MapEnterTipUI = dialog(
  'ui.tips.MapEnterTipUI',
  box({ width: 580, height: 440 }, [
    dialogFrame('MapEnter/adviceTitle.png'),
    image({ name: 'img_name', x: side, y: top, width: 520, height: 210 }),
    label({ ...text.caption, text: '此地凶险，建议先习得以下技能', centerX: 0, y: top + 222 }),
    list({
      name: 'list_skill',
      cell: box(PACK_BUTTON, [sideButton({ name: 'btn_skill' })]),
      centerX: 0,
      y: top + 254,
      height: PACK_BUTTON.height,
      repeatY: 1,
      spaceX: gap.edge,
      sideways: true,
    }),
    label({
      name: 'lb_go',
      ...text.body,
      text: '直接前往',
      color: color.enough,
      underline: true,
      align: 'center',
      valign: 'middle',
      width: 160,
      height: gap.thumb,
      centerX: 0,
      bottom: bottom - gap.tight,
    }),
  ]),
);
