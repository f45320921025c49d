/*
 * Declares the pictures for joining or founding a sect. The two founding cards are built alike and
 * differ in emblem, colours, motif and name, which sets the modest choice apart from the grand
 * one.
 */
import { caption, sized } from '../parts/makers';
import { sectCard } from '../parts/sect';
import type { Pictures } from '../Picture';
import { colour, fade } from '../theme';

export const pictures: Pictures = {
  'title.png': caption('加入宗门', 28),
  'createTitle.png': caption('创建宗门', 28),
  'shade.png': sized(
    16,
    16,
    (g, w, h) => {
      // One flat tone over the whole tile, so the shade looks the same at whatever size the tile
      // is stretched to.
      g.fillStyle = fade(colour.ink, 0.7);
      g.fillRect(0, 0, w, h);
    },
    [4, 4, 4, 4],
  ),
  'humble.png': sectCard(
    { emblem: { shape: 'vertical-banner', of: ['silk', 'gold'] }, colours: 'moss', motif: 'bamboo' },
    '自立门户',
  ),
  'grand.png': sectCard(
    {
      emblem: { shape: 'pagoda', of: ['gold', 'gold', 'gold', 'cinnabar'] },
      colours: 'vermilion',
      motif: ['rays', 'palace'],
    },
    '开宗立派',
  ),
};
