/*
 * Holds the measures of the right-hand panel and the heading band that its parts share.
 */
import { box, image, label } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';

/** The page's right side. */
export const GEM_PANEL = { width: 380, height: pageSize.height } as const;
/**
 * Leaves the same margin on both sides, and panelHeading gives every heading this place and width.
 */
export const BAND = { x: gap.edge, width: GEM_PANEL.width - 2 * gap.edge, height: 32 } as const;

export const panelHeading = (words: string, y: number = gap.edge) =>
  box({ ...BAND, y }, [
    image({ skin: 'Common/band.png', width: BAND.width, height: BAND.height }),
    label({ text: words, ...text.heading, centerX: 0, centerY: 0 }),
  ]);
