/*
 * Lays out a command's row: the title above, the parameters and the send button below.
 * GmCommandInfoRender extends this view and hides the caption, the field and its background
 * together.
 */
import { box, image, label, textInput, view } from '../../kit/display/layout';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const size = { width: 500, height: 100 } as const;
/**
 * The caption and the field share this line, whose middle is at 48 + 20 = 68. The button, at 45
 * with a height of 46, has its middle there too.
 */
const line = { y: 48, height: 40, valign: 'middle' } as const;

export const GmInfoItemUI = view(
  'ui.modules.GmCommand.GmInfoItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    label({ name: 'lb_Info', ...text.value, x: gap.edge, y: gap.edge }),
    label({ name: 'lb_parem', ...text.caption, ...line, text: '参数：', x: gap.edge }),
    image({ name: 'img_input', skin: 'Common/input.png', x: 73, y: line.y, width: 284, height: line.height }),
    textInput({ name: 'txt_input', ...text.body, ...line, x: 82, width: 264 }),
    mainButton({
      name: 'button',
      label: '发 送',
      labelSize: fontSize.body,
      right: gap.edge,
      y: 45,
      width: 120,
      height: 46,
    }),
  ]),
);
