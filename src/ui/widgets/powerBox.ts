/*
 * Lays out a band with a picture and a number in picture digits, which starts at 0.
 */
import { box, fontClip, image } from '../../kit/display/layout';

/**
 * Box and band share this size, so the band fills the box.
 */
export const POWER_BOX = { width: 280, height: 44 } as const;

/** The box of a `PowerClip`. */
export const powerBox = (x: number, y: number) =>
  box({ name: 'box_power', x, y, ...POWER_BOX }, [
    image({ name: 'image_bgpower', skin: 'Common/band.png', ...POWER_BOX }),
    image({ name: 'image_power', skin: 'Common/zhandouli.png', x: 40, centerY: 0, scale: 0.7 }),
    fontClip({ name: 'fc_1', skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 0, x: 140, centerY: 0 }),
  ]);
