/*
 * Supplies the wing pictures: stages, streaks, a crest, two banners, medals, digits, name captions
 * and item icons. The captions follow the table of wing looks and the piece icons follow the list
 * of shapes. Both are numbered from 1 by their place, so reordering either gives existing numbers
 * another picture.
 */
import { wingLooks } from '../../tables/wingLooks';
import { banner, crest } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption, medal, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/** Behind a pill's name. */
const streak = (tone: string) =>
  sized(220, 32, (g, w, h) => {
    const fading = g.createLinearGradient(0, 0, w, 0);
    // Appends two hex digits of alpha, so the tone must be written with six: c0 is 192 of 255,
    // about three quarters opaque.
    fading.addColorStop(0, `${tone}c0`);
    // The same tone with no opacity, so the streak thins out without shifting to another colour.
    fading.addColorStop(1, `${tone}00`);
    g.fillStyle = fading;
    g.fillRect(0, 0, w, h);
  });

/**
 * The number is padded to two digits: the first look becomes A_10001.png and the tenth
 * A_10010.png. The glow is the third of a look's colours, so each look needs at least three.
 */
export const pictures: Pictures = {
  'bigImage/Wing/stage.jpg': banner(591, 580, { colours: 'night', motif: ['stars', 'clouds'] }),
  'bigImage/Wing/equipStage.jpg': banner(591, 580, { colours: 'frost', motif: ['rays', 'clouds'] }),
  'bigImage/Wing/FontBg01.png': streak('#17502c'),
  'bigImage/Wing/FontBg02.png': streak('#173a6a'),
  'bigImage/Wing/FontBg03.png': streak('#6a4410'),
  'crest.png': crest(320, { emblem: { shape: 'feather', of: ['gold'] }, colours: 'frost', setting: 'wings' }),
  'pills.png': banner(420, 130, {
    colours: 'jade',
    motif: 'clouds',
    title: '灵丹淬羽',
    motto: '服食仙丹，羽翼更丰',
    place: 'right',
  }),
  'suits.png': banner(420, 100, {
    colours: 'violet',
    motif: 'clouds',
    title: '羽装成套',
    motto: '五件振翅，十件翱翔',
    place: 'right',
  }),
  'btn_pills.png': medal(92, 'dragon-balls', { face: 'red' }),
  'btn_suit.png': medal(84, 'angel-wings', { face: 'red' }),
  'shuzi.png': digits('0123456789', { size: 32, material: 'amber' }),
  ...Object.fromEntries(
    wingLooks.map(({ name, colors }, i) => [
      `assets/ui/module/wing/A_100${String(i + 1).padStart(2, '0')}.png`,
      caption(name, 40, { glow: colors[2], spacing: 8 }),
    ]),
  ),
};

/** In the order of the slots. */
const pieceShapes = [
  'wing-cloak',
  'bat-wing',
  'fairy-wings',
  'crystal-shine',
  'winged-emblem',
  'scroll-unfurled',
  'winged-shield',
  'two-feathers',
  'winged-scepter',
  'angel-wings',
];

/**
 * The ten shapes become wingPiece1 to wingPiece10, all in frost and gold, so the shape alone tells
 * them apart.
 */
export const itemIcons: ItemIcons = {
  wingSilk: { shape: 'wool', of: ['silver', 'frost'] },
  wingPill1: { shape: 'dragon-balls', of: ['jade', 'silver'] },
  wingPill2: { shape: 'dragon-balls', of: ['frost', 'silver'], aura: '#b5f0ff' },
  wingPill3: { shape: 'dragon-balls', of: ['gold', 'ruby'], aura: '#ffcf5a' },
  ...Object.fromEntries(
    pieceShapes.map((shape, i) => [`wingPiece${i + 1}`, { shape, of: ['frost', 'gold'] }]),
  ),
};
