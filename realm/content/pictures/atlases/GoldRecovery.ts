/*
 * Holds banners and a caption, and derives two further sets from tables: a name picture for each
 * first-kill boss and an envelope icon for each red packet. A new row in either table thus gets
 * its picture without a change here.
 */
import { firstKillBosses } from '../../tables/firstKillBosses';
import { redPackets } from '../../tables/redPackets';
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * The firstKill files count from one, so the boss at index 0 gives firstKill1.png. Their order
 * follows the table.
 */
export const pictures: Pictures = {
  'bigImage/GoldRecovery/collection.jpg': banner(939, 150, {
    title: '集甲成金',
    motto: '披挂越齐，元宝越多',
    emblem: { shape: 'breastplate', of: ['steel', 'gold'] },
    colours: 'gold',
    motif: 'war',
  }),
  'bigImage/GoldRecovery/bg_bossKill.jpg': banner(1051, 580, { colours: 'ink', motif: ['storm', 'peaks'] }),
  'bigImage/GoldRecovery/redPackets.jpg': banner(360, 340, {
    title: '红包换元宝',
    emblem: { shape: 'envelope', of: ['cinnabar', 'gold'] },
    setting: 'sun',
    colours: 'vermilion',
    motif: 'brocade',
  }),
  'bigImage/GoldRecovery/bg_dajinpaihang.jpg': banner(250, 580, { colours: 'night', motif: 'palace' }),
  'yijisha.png': caption('已击杀', 20),
  ...Object.fromEntries(
    firstKillBosses.map(({ name }, i) => [
      `assets/ui/module/battleboss/firstKill${i + 1}.png`,
      caption(name, 28),
    ]),
  ),
};

/**
 * Keyed by the packet's icon; were two packets to share one, the trim of the later would win.
 */
export const itemIcons: ItemIcons = Object.fromEntries(
  redPackets.map(({ icon, trim }) => [icon, { shape: 'envelope', of: ['cinnabar', trim] }]),
);
