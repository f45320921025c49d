/*
 * Lays out a strip with a fixed picture and a number beside it, drawn from a sheet of digits;
 * clicks beside its parts pass through.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';

export const ExpCopyCountdownUI = view(
  'ui.modules.ExpCopyTrack.ExpCopyCountdownUI',
  box({ width: 520, height: 84, mouseThrough: true }, [
    image({ skin: 'ExpCopyTrack/veil.png', width: 520, height: 84 }),
    image({ name: 'img_countdown', skin: 'ExpCopyTrack/nextWave.png', x: 84, centerY: 0 }),
    fontClip({
      name: 'fc_countdown',
      skin: 'ExpCopyTrack/seconds.png',
      sheet: '0123456789',
      x: 384,
      centerY: 0,
    }),
  ]),
);
