import { box, dialog, panel, richText } from '../../../kit/display/layout';
import { ruleFrame, RULES, ruleText } from './ruleLayout';

/** Lines that are seen without scrolling, and the least height of one. */
const LINES = 8;
export const LINE_HEIGHT = 22;
/** The scroll bar stands beside the text, and doesn't touch it. */
const BAR = 17;

const place = { x: RULES.textX, y: RULES.textY };

/** The rules of a feature: lines that scroll, or one rich text. */
export const ModuleFunctionTipUI = dialog(
  'ui.tips.ModuleFunctionTipUI',
  box({ width: RULES.width, height: RULES.height }, [
    ...ruleFrame('Common/ruleTitle.png'),
    panel({
      name: 'panel_lines',
      ...place,
      width: RULES.textWidth + BAR,
      height: LINES * LINE_HEIGHT,
      vScrollBarSkin: 'Common/vscroll.png',
    }),
    richText({
      name: 'html_desc',
      ...ruleText,
      ...place,
      width: RULES.textWidth,
      leading: 8,
      visible: false,
    }),
  ]),
);
