/*
 * Lays out the teleport window: a portal, the seconds left, a line that says why, and a button.
 * The module writes the seconds and the line, and listens for clicks on the whole window instead
 * of on the button.
 */
import { box, dialog, fontClip, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const { top, side } = dialogInset;

/**
 * The digits are held by their right edge at 416 - 200 = 216, just before the picture at 218, so
 * that going from 10 to 9 leaves no gap.
 */
export const AutomaticChangeUI = dialog(
  'ui.modules.AutomaticChange.AutomaticChangeUI',
  box({ width: 416, height: 262 }, [
    dialogFrame('AutomaticChange/title.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 122 }),
    image({ skin: 'AutomaticChange/portal.png', x: 38, y: top + 4 }),
    fontClip({
      name: 'fc_time',
      skin: 'AutomaticChange/digits.png',
      sheet: '0123456789',
      right: 200,
      y: top + 6,
    }),
    image({ skin: 'AutomaticChange/second.png', x: 218, y: top + 18 }),
    label({ ...text.heading, text: '后自动传送', x: 258, y: top + 25 }),
    label({ name: 'lb_tip', ...text.body, x: 160, y: top + 64, width: 218, wordWrap: true, leading: 4 }),
    mainButton({ name: 'btn_transfer', label: '点击传送', centerX: 0, bottom: 22 }),
  ]),
);
