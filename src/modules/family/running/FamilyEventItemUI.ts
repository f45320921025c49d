/*
 * Lays out one line of the event log: small outlined rich text, 520 wide, centred vertically in a
 * 30 high row.
 */
import { box, richText, view } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';

export const FamilyEventItemUI = view(
  'ui.modules.Family.FamilyEventItemUI',
  box({ width: 550, height: 30 }, [
    richText({
      name: 'html_event',
      ...text.body,
      fontSize: fontSize.small,
      stroke: 1,
      strokeColor: color.outline,
      x: 12,
      centerY: 0,
      width: 520,
    }),
  ]),
);
