/*
 * Pairs picture paths with gold banners, a lotus seal and captions, and adds one glowing name
 * picture for each entry of goldBodyNames. The meditation figure recurs in the seal and the system
 * icon.
 */
import { goldBodyNames } from '../../tables/treasureLooks';
import { banner, crest } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const popup = 'bigImage/GoldEquipmentActivation';

/**
 * The Font files are numbered from zero by place in goldBodyNames: the first name becomes
 * Font0.png. Reordering that table therefore moves names to other files.
 */
export const pictures: Pictures = {
  'bigImage/GoldEquipment/bg.jpg': banner(533, 580, { colours: 'gold', motif: ['rays', 'clouds'] }),
  // Another's body has the whole page.
  'bigImage/GoldEquipment/otherBg.jpg': banner(1051, 580, { colours: 'gold', motif: ['rays', 'clouds'] }),
  'seal.png': crest(300, {
    emblem: { shape: 'meditation', of: ['gold'] },
    colours: 'gold',
    setting: 'lotus',
  }),
  'bigImage/GoldEquipment/attributeTitle.png': caption('金身属性', 28),
  [`${popup}/Title2.png`]: caption('金身觉醒', 28),
  [`${popup}/stage.png`]: banner(522, 308, { colours: 'vermilion', motif: ['rays', 'clouds'] }),
  ...Object.fromEntries(
    goldBodyNames.map((name, type) => [
      `${popup}/Font${type}.png`,
      caption(name, 40, { glow: '#ff9a2a', spacing: 8 }),
    ]),
  ),
};

export const systemIcons: SystemIcons = { goldBody: { shape: 'meditation', of: ['gold'], text: '金身' } };

export const itemIcons: ItemIcons = { goldBodyStone: { shape: 'crystal-shrine', of: ['gold', 'amber'] } };
