/*
 * Draws the rune pictures: the stage, the ring with its star of slots, the sockets, and an icon
 * for each kind of rune. The ring takes its radius from the rune module, so picture and slots
 * share one measure. The rune icons pair the kinds with the stones by position.
 */
import { RUNE_RING } from '../../../../src/modules/rune/ring';
import { runeKinds } from '../../tables/runes';
import { banner, crest } from '../banners/banner';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { raise } from '../paint/relief';
import { caption, medal, sized } from '../parts/makers';
import { socket, socketPlus } from '../parts/socket';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Shared by the heart crest and the item icon, so both keep the same look.
 */
const heart = {
  shape: 'crystal-shine',
  of: ['amethyst', 'frost'],
  aura: '#c07bff',
} satisfies ItemIcons[string];

/**
 * Matched to runeKinds by index: a new kind needs a stone at the same place, and reordering either
 * list recolours the runes.
 */
const stones: MaterialName[] = [
  'ruby',
  'leaf',
  'sapphire',
  'flame',
  'indigo',
  'amethyst',
  'cinnabar',
  'bronze',
  'night',
  'jade',
];

/** An eight-sided stone with a sign. */
const runeIcon = (sign: string, material: MaterialName) =>
  sized(120, 120, (g, w, h) => {
    // The gold goes first and the stone covers it, leaving a rim eight wide (56 less 48).
    for (const [stuff, radius] of [['gold', 56] as const, [material, 48] as const]) {
      raise(g, { material: stuff, bevel: 3, shadow: 2 }, (s) => {
        s.beginPath();
        // Starting at a half step puts the corners at 22.5°, 67.5° and so on, so the stone has
        // flat sides at top and bottom. The fill closes the outline by itself.
        for (let i = 0.5; i < 8; i++)
          s.lineTo(
            w / 2 + radius * Math.sin((i * Math.PI) / 4),
            h / 2 + radius * Math.cos((i * Math.PI) / 4),
          );
        s.fill();
      });
    }
    engrave(g, { text: sign, x: w / 2, y: h / 2, size: 62 });
  });

const side = 2 * RUNE_RING.radius + 20;

export const pictures: Pictures = {
  'bigImage/Rune/stage.jpg': banner(591, 580, { colours: 'night', motif: 'stars' }),
  'bigImage/Rune/ring.png': sized(side, side, (g) =>
    raise(g, { material: 'gold', bevel: 1, shadow: 2 }, (s) => {
      const { radius } = RUNE_RING;
      s.lineWidth = 2.5;
      for (const each of [radius + 5, radius - 5]) {
        // A fresh path for each circle, or a line would join the two.
        s.beginPath();
        s.arc(side / 2, side / 2, each, 0, 2 * Math.PI);
        s.stroke();
      }
      // Two squares make a star with a slot at each point.
      s.lineWidth = 1.5;
      // The first square takes the points 0, 2, 4 and 6, the second 1, 3, 5 and 7, which turns it
      // by 45°.
      for (const first of [0, 1]) {
        s.beginPath();
        for (let i = first; i < 8; i += 2)
          s.lineTo(
            side / 2 + radius * Math.sin((i * Math.PI) / 4),
            side / 2 + radius * Math.cos((i * Math.PI) / 4),
          );
        // A stroke doesn't close the outline as a fill does; without this the fourth side would be
        // missing.
        s.closePath();
        s.stroke();
      }
    }),
  ),
  'heart.png': crest(132, { emblem: heart, colours: 'violet', setting: 'sun' }),
  'slot.png': sized(112, 112, (g, w) => socket(g, w, '#7a4ac0')),
  'add.png': socketPlus(81),
  'detail.png': medal(64, 'scroll-unfurled', { face: 'blue' }),
  'resolve.png': medal(64, 'crystalize', { face: 'red' }),
  'title01.png': caption('符文背包', 28),
  'AttFont.png': caption('符文属性', 28),
  'resolveTitle.png': caption('符文分解', 28),
  ...Object.fromEntries(
    runeKinds.map(([kind, , sign], i) => [`assets/icon/icon/rune${kind}.png`, runeIcon(sign, stones[i])]),
  ),
};

export const itemIcons: ItemIcons = {
  runeHeart: heart,
  runeChest: { shape: 'locked-chest', of: ['amethyst', 'gold'] },
  FW002: { shape: 'powder', of: ['amethyst', 'frost'], aura: '#b86bff' },
};
