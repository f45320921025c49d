// The pages that work on a slot share their ground plan: the chooser on the left, the piece in the middle with its
// attributes below, a column at the side, and the cost at the foot.
import { box, button, embed, image, label } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { CHOOSER_WIDTH, SlotChooser } from './SlotChooser';

const LEFT = CHOOSER_WIDTH + gap.item;
export const SIDE_WIDTH = 236;
export const HEADING = 44;

/** All that is right of the chooser. */
export const work = { x: LEFT, width: pageSize.width - LEFT, height: pageSize.height } as const;
export const STAGE_WIDTH = work.width - SIDE_WIDTH - gap.item;

export const chooser = embed(SlotChooser, { name: 'chooser' });

export const stage = (skin: string, width: number, height: number) =>
  box({ width, height }, [
    image({ name: 'img_rolebg', skin, width, height }),
    powerPlate({ name: 'fc_1', centerX: 0, y: gap.item }),
  ]);

export const helpButton = button({ name: 'box_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge });

/** The ground of a column, with its heading. */
export const column = (heading: string, width: number, height: number) =>
  box({ width, height }, [
    image({ skin: 'Common/panel.png', width, height }),
    image({ skin: 'Common/band.png', x: gap.item, y: gap.item, width: width - 2 * gap.item, height: 32 }),
    label({
      text: heading,
      ...text.value,
      bold: true,
      y: gap.item,
      width,
      height: 32,
      align: 'center',
      valign: 'middle',
    }),
  ]);
