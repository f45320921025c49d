import { captions } from '../captions';
import { caption, plate, tab } from '../parts/makers';
import type { Pictures } from '../Picture';

/** The push buttons of the windows, and the captions that lie on them. */
export const pictures: Pictures = {
  'btn_blue01.png': plate(130, 46, 'blue', '', 2),
  'btn_biaoqian01.png': tab(85, 36),
  'btn_biaoqian02.png': tab(150, 46),
  'btnFont_zhuansheng.png': caption('转生试炼', 20),
  ...Object.fromEntries(
    Object.entries(captions)
      .filter(([name]) => /^btn(Comm)?Font/.test(name))
      .map(([name, text]) => [`${name}.png`, caption(text, 20)]),
  ),
};

/** The answers of a question that comes before the tables. */
export const early = ['btnCommFont01.png', 'btnCommFont02.png'];
