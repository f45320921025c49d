/*
 * Supplies the table, the bowl, six faces of a die and the captions for attack and defence. The
 * faces come from one painter that is called with the numbers 1 to 6.
 */
import { banner } from '../banners/banner';
import { die } from '../parts/die';
import { moonGate } from '../parts/hall';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

const FOLDER = 'assets/ui/module/useitem';

const face = (n: number) =>
  sized(180, 180, (g, w, h) => {
    // Moving before turning makes the die rotate about its own centre, not about the corner of the
    // picture.
    g.translate(w / 2, h / 2 - 4);
    // Gives each face a fixed tilt of its own: 1 gives 5 * 0.07 - 0.2 = 0.15 radians, 3 gives
    // -0.13 and 4 gives 0.22.
    g.rotate(((n * 5) % 7) * 0.07 - 0.2);
    die(g, 116, n);
  });

export const pictures: Pictures = {
  'table.png': banner(602, 380, { colours: 'jade', motif: ['brocade', 'clouds'] }),
  'bowl.png': sized(300, 300, (g, w, h) => moonGate(g, w / 2, h / 2, 132, '#d8402c')),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`${FOLDER}/dice_${n}.png`, face(n)])),
  [`${FOLDER}/attack.png`]: caption('点数越大 攻击越高', 30, { glow: '#ff9a3c' }),
  [`${FOLDER}/defence.png`]: caption('点数越大 防御越高', 30, { glow: '#58b6ff' }),
};

export const itemIcons: ItemIcons = {
  attackDie: { shape: 'perspective-dice-six-faces-six', of: ['ruby'] },
  defenceDie: { shape: 'perspective-dice-six-faces-five', of: ['sapphire'] },
};
