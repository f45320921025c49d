// What the layouts of the three pages share.
import { box, image, label } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';

/** All that stands beside the page's banner. */
const column = { x: 272, width: 779 } as const;
const HEAD = 44;
const FOOT = 58;

/** A panel with a heading. */
export const section = (title: string, hint: string, y: number, height: number) =>
  box({ ...column, y, height }, [
    image({ skin: 'Common/panel.png', width: column.width, height }),
    image({ skin: 'Set/heading.png', x: 3, y: 3 }),
    image({ skin: title, x: gap.edge, centerY: (HEAD - height) / 2 }),
    label({ ...text.hint, text: hint, x: 140, height: HEAD, valign: 'middle' }),
  ]);

/** The place of what is in the section at that height. */
export const within = (y: number) => ({
  x: column.x + gap.edge,
  y: y + HEAD,
  width: column.width - 2 * gap.edge,
});

/** Of a list of switches. */
export const switchGrid = { repeatX: 3, spaceX: 6, selectEnable: false } as const;

export const foot = box({ ...column, bottom: 0, height: FOOT }, [
  image({ skin: 'Common/row.png', width: column.width, height: FOOT }),
  label({ ...text.hint, text: '更改立即生效，并随角色保存', x: gap.wide, height: FOOT, valign: 'middle' }),
  sideButton({ name: 'box_change', right: 184, y: 5, height: 48 }),
  sideButton({ name: 'box_default', right: gap.edge, y: 5, height: 48 }),
]);
