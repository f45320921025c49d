/*
 * Draws two grounds and a glowing caption for each of dragonOffers, and gives the tab titles,
 * system icon and item icon that go with dragon equipment.
 */
import { dragonOffers } from '../../tables/dragonOffers';
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/**
 * The zero in Name0 is fixed: the first offer is Name01.png, but a tenth would be Name010.png. The
 * order of dragonOffers decides which name lands in which file.
 */
export const pictures: Pictures = {
  'bigImage/DragonEquip/stage.jpg': banner(591, 580, { colours: 'jade', motif: ['rays', 'waves'] }),
  'bigImage/DragonEquip/exchange.jpg': banner(480, 580, { colours: 'gold', motif: ['rays', 'palace'] }),
  ...Object.fromEntries(
    dragonOffers.map(({ name }, i) => [
      `assets/ui/module/DragonEquip/Name0${i + 1}.png`,
      caption(name, 40, { glow: '#a04a10', spacing: 8 }),
    ]),
  ),
};

export const titles = { DragonEquip: ['兑换', '龙装', '分解'] };

export const systemIcons: SystemIcons = {
  dragonEquip: { shape: 'dragon-head', of: ['gold', 'jade'], text: '龙装' },
};

export const itemIcons: ItemIcons = {
  dragonSoul: { shape: 'dragon-spiral', of: ['amber', 'gold'], aura: '#ffcf5a' },
};
