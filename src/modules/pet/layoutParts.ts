// What the pages of the pet window have in common: a stage at the left, and a sheet at the right.
import { box, button, image, label } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';

export const stageSize = { width: 640, height: pageSize.height } as const;
export const sheet = { x: 648, width: 403, height: pageSize.height } as const;
export const inSheet = { x: gap.edge, width: sheet.width - 2 * gap.edge } as const;

export const sheetGround = () =>
  image({ skin: 'Common/panel.png', width: sheet.width, height: sheet.height });

export const heading = (words: string, y: number) =>
  box({ ...inSheet, y, height: 32 }, [
    image({ skin: 'Common/band.png', left: 0, right: 0, height: 32 }),
    label({ ...text.heading, text: words, left: 0, right: 0, height: 32, align: 'center', valign: 'middle' }),
  ]);

export const helpButton = () =>
  button({ name: 'box_help', skin: 'Common/btn_help.png', x: stageSize.width - 50, y: 12 });
