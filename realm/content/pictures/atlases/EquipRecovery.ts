/*
 * Draws the equipment recycling page: a furnace banner, the rows and arrow of a drop-down menu, a
 * tick, a ribbon and captions. The two menu rows come from one helper and differ only in whether
 * they are lit. The system icon repeats the furnace's cauldron, so the two need changing together.
 */
import { banner } from '../banners/banner';
import { row } from '../parts/cells';
import { caption, sized } from '../parts/makers';
import { arrow, ribbon, tick } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';
import { colour } from '../theme';

export const titles = { EquipRecovery: ['装备回收'] };

/** It hangs over other things, and lets nothing of them through. */
const menuRow = (isLit: boolean) =>
  sized(
    120,
    44,
    (g, w, h) => {
      // The ink fills the whole rectangle, corners included, and must come before the row: painted
      // after it, it would cover the row.
      g.fillStyle = colour.ink;
      g.fillRect(0, 0, w, h);
      row(g, w, h, isLit ? { strong: true, tint: colour.gold } : {});
    },
    [12, 12, 12, 12],
  );

/**
 * The two comboBox pictures share size and insets, so one can stand in for the other without a
 * shift.
 */
export const pictures: Pictures = {
  'furnace.png': banner(264, 580, {
    emblem: { shape: 'cauldron', of: ['bronze', 'flame', 'gold'] },
    colours: 'ember',
    motif: 'flames',
    setting: 'octagon',
    title: '回炉重铸',
    motto: '旧甲熔金 去芜存菁',
  }),
  'comboBox04.png': menuRow(false),
  'comboBox05.png': menuRow(true),
  'unfold.png': sized(22, 16, (g, w, h) => arrow(g, w, h, 'down')),
  'tick.png': sized(34, 30, (g, w, h) => tick(g, w, h)),
  'privilege.png': sized(64, 24, (g, w, h) => ribbon(g, w, h, '特权')),
  'bigImage/EquipRecovery/result.png': caption('回收成功', 28),
  'invite.png': caption('铜钱精石 一炉双得', 18),
};

export const itemIcons: ItemIcons = { refinedStone: { shape: 'crystal-growth', of: ['flame', 'amber'] } };

export const systemIcons: SystemIcons = {
  recycling: { shape: 'cauldron', of: ['bronze', 'flame', 'gold'], text: '回收' },
};
