import { createCanvas } from '@napi-rs/canvas';
import type { Paint } from './Paint';
import type { Shell } from './Shell';

const skin = /^(head|neck|hand|hair)/;

/** The same surface in other colours; skin and hair stay as they are. `filter` is written as in CSS. */
export function dyed(shells: Shell[], filter: string, all = false): Shell[] {
  return shells.map((shell) => {
    if (!all && skin.test(shell.bones[0]!)) return shell;
    return {
      ...shell,
      paint: (paint: Paint) => {
        shell.paint(paint);
        const { canvas } = paint.color;
        const copy = createCanvas(canvas.width, canvas.height);
        const context = copy.getContext('2d');
        context.filter = filter;
        context.drawImage(canvas, 0, 0);
        paint.color.resetTransform();
        paint.color.clearRect(0, 0, canvas.width, canvas.height);
        paint.color.drawImage(copy, 0, 0);
      },
    };
  });
}
