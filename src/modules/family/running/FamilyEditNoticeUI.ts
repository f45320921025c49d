/*
 * Lays out the notice dialog: a sheet of paper, a multi-line input on it and three buttons below.
 * The reading button starts hidden, because it shares the bottom row with the other two and the
 * mediator shows either the pair or the single one.
 */
import { box, dialog, image, textInput } from '../../../kit/display/layout';
import { dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { LONGEST_NOTICE } from '../terms';

const { top, side, bottom } = dialogInset;

/**
 * The input lies `gap.wide` inside the paper's corner, and `maxChars` stops typing at the longest
 * notice allowed.
 */
export const FamilyEditNoticeUI = dialog(
  'ui.modules.Family.FamilyEditNoticeUI',
  box({ width: 560, height: 400 }, [
    dialogGround('Family/gongGaoFont01.png'),
    image({ skin: 'Common/paper.png', x: side, y: top, width: 500, height: 248 }),
    textInput({
      name: 'text_input',
      ...text.ink,
      x: side + gap.wide,
      y: top + gap.wide,
      width: 452,
      height: 200,
      multiline: true,
      valign: 'top',
      wordWrap: true,
      leading: gap.item,
      maxChars: LONGEST_NOTICE,
    }),
    sideButton({ name: 'btn_editNoticeCancel', label: '取 消', x: 90, bottom }),
    mainButton({ name: 'btn_editNoticeSure', label: '确 定', right: 90, bottom }),
    mainButton({ name: 'btn_yiyue', label: '已 阅', centerX: 0, bottom, visible: false }),
  ]),
);
