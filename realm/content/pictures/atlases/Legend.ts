/*
 * Supplies the stage, crest, medals and icons of a set of eight pieces. The name pictures follow
 * the table of pieces by position, while the icons are found by key, so only the former depend on
 * the table's order.
 */
import { type LegendKey, legendPieces } from '../../tables/legendPieces';
import { banner, crest } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption, medal } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, TintedIcons } from '../PictureList';

/**
 * The name files count from one: the first piece becomes 1.png, with 风云 set before its name.
 * Moving a piece in the table changes which file bears its name.
 */
export const pictures: Pictures = {
  'bigImage/Legend/stage.jpg': banner(591, 538, { colours: 'violet', motif: ['rays', 'clouds'] }),
  'bigImage/Legend/crest.png': crest(240, {
    emblem: { shape: 'whirlwind', of: ['gold'] },
    colours: 'violet',
    setting: 'wings',
  }),
  'left.png': medal(76, 'wind-slap', { face: 'green' }),
  'skill.png': medal(76, 'lightning-storm', { face: 'red' }),
  'right.png': medal(76, 'fluffy-swirl', { face: 'blue' }),
  ...Object.fromEntries(
    legendPieces.map(({ name }, i) => [
      `assets/ui/module/Equipment/Legend/name/${i + 1}.png`,
      caption(`风云${name}`, 40, { glow: '#b86bff', spacing: 8 }),
    ]),
  ),
};

/**
 * The record type makes the compiler ask for an emblem for each LegendKey and refuse unknown ones,
 * so a new key in the table has to be given its emblem here.
 */
const pieces: Record<LegendKey, Emblem> = {
  legendSword: { shape: 'rune-sword', of: ['frost', 'gold'] },
  legendBell: { shape: 'ringing-bell', of: ['gold', 'ruby'] },
  legendSabre: { shape: 'machete', of: ['silver', 'gold'] },
  legendPagoda: { shape: 'pagoda', of: ['gold', 'cinnabar'] },
  legendStaff: { shape: 'crystal-wand', of: ['gold', 'jade'] },
  legendCauldron: { shape: 'cauldron', of: ['jade', 'gold'] },
  legendRing: { shape: 'chakram', of: ['jade', 'gold'] },
  legendGourd: { shape: 'round-potion', of: ['amethyst', 'gold'] },
};

/**
 * The pieces are spread first, so an entry written below them would win over a piece with the same
 * key.
 */
export const itemIcons: ItemIcons = {
  ...pieces,
  legendShard: { shape: 'broken-tablet', of: ['amethyst', 'gold'] },
  legendSoul: { shape: 'whirlwind', of: ['amber', 'gold'], aura: '#ffc14a' },
};

/**
 * The same storm shape as on skill.png, here in gold on a violet tint.
 */
export const buffIcons: TintedIcons = {
  legendStorm: { shape: 'lightning-storm', of: ['gold'], tint: '#6a3ab0' },
};
