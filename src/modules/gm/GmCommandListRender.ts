/*
 * Draws a group's name as a row of the left list in the commands window. The name is the group's
 * key, a command's mainType.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';

/**
 * The width equals that of the list holding these cells.
 */
const size = { width: 180, height: 50 } as const;

const GmListItemUI = view(
  'ui.modules.GmCommand.GmListItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size }),
    label({ name: 'lb_name', ...text.heading, ...size, align: 'center', valign: 'middle' }),
  ]),
);

/** A group of commands. */
export class GmCommandListRender extends GmListItemUI {
  set dataSource(group: string | undefined) {
    this.lb_name.text = group ?? '';
  }
}
