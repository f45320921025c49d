/*
 * Lays out the warning of low health: a framed panel with picture, text and a box to tick, and two
 * buttons beneath. The mediator reaches the parts by their names, so a renamed part has to be
 * renamed there too.
 */
import { box, checkBox, image, richText, view } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';

/**
 * Picture, text and box are placed from `top` like the panel, so they move with it when the
 * frame's inset changes.
 */
const { top, side, bottom } = dialogInset;

export const HptipUI = view(
  'ui.tips.HptipUI',
  box({ width: 480, height: 284, mouseEnabled: true }, [
    dialogFrame('Tipscommon/lowHealthTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 136 }),
    image({ skin: 'Tipscommon/lowHealth.png', x: side + gap.item, y: top + gap.item }),
    richText({
      name: 'html_text',
      ...text.body,
      x: 164,
      y: top + 22,
      width: 280,
      leading: 6,
      wordWrap: true,
    }),
    checkBox({
      name: 'btn_select',
      skin: 'Common/checkbox.png',
      label: '本次登录不再提醒',
      labelSize: fontSize.small,
      labelColors: color.caption,
      x: 164,
      y: top + 92,
    }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 60, bottom }),
    mainButton({ name: 'btn_sure', label: '前 往', right: 60, bottom }),
  ]),
);
