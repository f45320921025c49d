import { box, button, image } from '../../kit/display/layout';

/** From a dialog's edges to what is in it. */
export const dialogInset = { top: 56, side: 30, bottom: 28 } as const;

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export const dialogGround = (title: string) =>
  box(whole, [
    image({ name: 'img_bg', skin: 'Common/window.png', ...whole }),
    image({ skin: 'Common/title.png', centerX: 0, y: -16, width: 320, height: 64 }),
    image({ name: 'img_title', skin: title, centerX: 0, y: -3 }),
  ]);

export const closeButton = <const N extends string>(name: N) =>
  button({ name, skin: 'Common/btn_close.png', right: -6, y: -6, width: 52, height: 52 });

/** Ground, title and close button of a dialog. It fills the dialog, and follows when that changes its height. */
export const dialogFrame = (title: string) => box(whole, [dialogGround(title), closeButton('btn_close')]);
