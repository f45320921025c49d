import { box, fontClip, image } from '../../kit/display/layout';

/** The box of a `PowerClip`, 280 wide. */
export const powerBox = (x: number, y: number) =>
  box({ name: 'box_power', x, y, width: 280, height: 44 }, [
    image({ name: 'image_bgpower', skin: 'Common/band.png', width: 280, height: 44 }),
    image({ name: 'image_power', skin: 'Equipment/power.png', x: 70, centerY: 0 }),
    fontClip({
      name: 'fc_1',
      skin: 'Common/num_gold.png',
      sheet: '0123456789+-',
      value: 0,
      x: 140,
      centerY: 0,
    }),
  ]);
