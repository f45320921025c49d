/*
 * Draws the group's code on a sheet of paper, dot by dot from rows of text, and writes the group's
 * number below.
 */
import { GROUP_NUMBER, groupCode } from '../../pages/group';
import type { Ctx } from '../paint/board';
import { write } from '../paint/lettering';
import { paperPanel } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';
import { colour } from '../theme';

const DOT = 8;

function codeSheet(g: Ctx, w: number, h: number) {
  paperPanel(g, w, h);
  // Takes the number of rows for the width too, so the code must be square: 21 rows would be 168
  // wide and start at 34.
  const left = (w - groupCode.length * DOT) / 2;
  g.fillStyle = colour.ink;
  // Only # is painted; any other character leaves the paper bare.
  groupCode.forEach((line, y) =>
    [...line].forEach((dot, x) => dot === '#' && g.fillRect(left + x * DOT, 30 + y * DOT, DOT, DOT)),
  );
  write(g, { text: `群号 ${GROUP_NUMBER}`, x: w / 2, y: h - 26, size: 19 });
}

export const pictures: Pictures = {
  'title.png': caption('玩家交流群', 28),
  'code.png': sized(236, 248, codeSheet),
};

export const systemIcons: SystemIcons = {
  chatGroup: { shape: 'discussion', of: ['jade', 'gold'], text: '玩家群' },
};
