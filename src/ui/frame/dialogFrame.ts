import { box, button, image } from '../../kit/display/layout';

/** From a dialog's edges to what is in it. */
export const dialogInset = { top: 56, side: 30, bottom: 28 } as const;

/** Ground, title and close button of a dialog. It fills the dialog, and follows when that changes its height. */
export const dialogFrame = (title: string) =>
  box({ left: 0, right: 0, top: 0, bottom: 0 }, [
    image({ name: 'img_bg', skin: 'Common/window.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: 'Common/title.png', centerX: 0, y: -16, width: 320, height: 64 }),
    image({ name: 'img_title', skin: title, centerX: 0, y: -3 }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -6, y: -6, width: 52, height: 52 }),
  ]);
