/*
 * Paints the folding button of the main screen in two directions, and adds digits, activity
 * ribbons, a soft light and the words of the VIP window. The result is a map from file path to
 * picture, in which the two arrows come from one painter and take a density of 2 on top of what it
 * returns.
 */
import type { Ctx } from '../paint/board';
import { raise } from '../paint/relief';
import { roundButton } from '../parts/buttons';
import { digits } from '../parts/digits';
import { buttonWord } from '../parts/icons';
import { caption, sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';

/** The button that folds the menus: level with the faces of the icons, and smaller. Its word says what a press does. */
const foldArrow = (direction: 1 | -1, word: string) =>
  sized(80, 80, (g: Ctx, w) => {
    // The origin moves to (19, 9), so a button of 42 is centred on (40, 30), the point from which
    // the chevrons are drawn as well.
    const [size, y] = [42, 30];
    g.save();
    g.translate((w - size) / 2, y - size / 2);
    roundButton(g, size, 0, { face: 'red' });
    g.restore();
    raise(g, { material: 'gold', bevel: 1.2, tone: 0.2, shadow: 1.2 }, (s) => {
      s.translate(w / 2, y);
      // The strokes span -8 to 8, so a scale of -1 turns them round without moving them off the
      // centre.
      s.scale(direction, 1);
      s.lineWidth = 3.4;
      for (const x of [-8, 1]) {
        s.beginPath();
        s.moveTo(x, -8);
        s.lineTo(x + 7, 0);
        s.lineTo(x, 8);
        s.stroke();
      }
    });
    buttonWord(g, word, w / 2, 62, 18);
  });

/** Files of the main screen's menus and flights. Its atlas is `NewGameMain`. */
export const pictures: Pictures = {
  'assets/ui/sysIconMobile/btn_MainArrow01.png': { ...foldArrow(1, '收起'), density: 2 },
  'assets/ui/sysIconMobile/btn_MainArrow02.png': { ...foldArrow(-1, '全部'), density: 2 },
  'assets/ui/sysIconMobile/font.png': digits('0123456789', { size: 24 }),
  'assets/ui/module/daily/ActivityLabel01.png': sized(50, 22, (g, w, h) =>
    ribbon(g, w, h, '预告', '#2f7fb8'),
  ),
  'assets/ui/module/daily/ActivityLabel02.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '进行')),
  'assets/effect_ui/VIP/11034.png': sized(36, 36, (g, w, h) => {
    // The violet light goes first, because the white core of half its radius has to lie on top.
    glow(g, w / 2, h / 2, w / 2, '#b98cff');
    glow(g, w / 2, h / 2, w / 4, '#ffffff');
  }),
  'assets/ui/module/VIP/Fontsoul_01.png': caption('魂力', 26, { material: 'amethyst' }),
  'assets/ui/module/VIP/Fontsoul_02.png': digits('1234567890+', { size: 26 }),
};
