/*
 * Lays out the crest, backing, lettering and knob to which `Lock` adds the behaviour.
 */
import { box, dialog, image } from '../../kit/display/layout';

export const lockSkins = { closed: 'bigImage/Lock/suo_1.png', open: 'bigImage/Lock/suo_jiekai.png' } as const;

/**
 * The knob comes last and so lies over the lettering. Its x of -31 equals `MIN_X` in `Lock`.
 */
export const LockUI = dialog(
  'ui.modules.LockUI',
  box({ width: 229, height: 67 }, [
    image({ skin: 'bigImage/Lock/crest.png', centerX: 0, y: -170, width: 160, height: 160 }),
    image({ name: 'bg', skin: 'bigImage/Lock/bg.png', y: 8, width: 229, height: 52 }),
    image({ name: 'zi', skin: 'bigImage/Lock/font.png', x: 56, y: 16, width: 160, height: 36 }),
    image({ name: 'suo', skin: lockSkins.closed, x: -31, y: -28, width: 124, height: 124 }),
  ]),
);
