import { box, dialog, richText } from '../../../kit/display/layout';
import { ruleFrame, RULES, ruleText } from '../rules/ruleLayout';

/** A description as rich text. */
export const ModuleDescTipUI = dialog(
  'ui.tips.ModuleDescTipUI',
  box({ width: RULES.width, height: RULES.height }, [
    ...ruleFrame('Common/ruleTitle.png'),
    richText({
      name: 'html_desc',
      ...ruleText,
      x: RULES.textX,
      y: RULES.textY,
      width: RULES.textWidth,
      leading: 8,
    }),
  ]),
);
