/*
 * Supplies the banners of three stages, the seals that tell how a stage stands, and a picture for
 * the locked state. The stages come from a list and are numbered from zero, so the one with the
 * shield is stage2.png. The system icon repeats that shield's shape and materials in its own
 * words, so a new look for it has to be written in both places.
 */
import { banner, type BannerLook } from '../banners/banner';
import { sized } from '../parts/makers';
import { seal } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/** The third stage of each three is that of a boss with a shield. */
const stages: BannerLook[] = [
  {
    emblem: { shape: 'beast-eye', of: ['gold', 'flame'] },
    colours: 'moss',
    motif: 'peaks',
    setting: 'lozenge',
  },
  {
    emblem: { shape: 'daemon-skull', of: ['silver', 'amethyst'] },
    colours: 'violet',
    motif: 'storm',
    setting: 'moon',
  },
  {
    emblem: { shape: 'dragon-shield', of: ['gold', 'cinnabar'] },
    colours: 'vermilion',
    motif: 'war',
    setting: 'sun',
  },
];

/**
 * Without a tint, undefined is passed on and the seal falls back to its own default, as 已领取 does.
 */
const stamp = (w: number, h: number, words: string, tint?: string) =>
  sized(w, h, (g) => seal(g, w, h, words, tint));

export const pictures: Pictures = {
  ...Object.fromEntries(stages.map((look, i) => [`stage${i}.png`, banner(234, 234, look)])),
  'tgz.png': stamp(96, 60, '未开启', '#8c8478'),
  'ytg.png': stamp(96, 60, '已通关', '#4fb06a'),
  'klq.png': stamp(72, 52, '可领取', '#ffc84a'),
  'ylq.png': stamp(72, 52, '已领取'),
  'bigImage/VipCopy/locked.png': banner(843, 580, {
    emblem: { shape: 'locked-fortress', of: ['steel', 'gold'] },
    colours: 'ink',
    motif: ['palace', 'clouds'],
    setting: 'octagon',
  }),
};

export const titles = { DiamondCopy: ['侠名试炼'] };
export const systemIcons: SystemIcons = {
  vipTrial: { shape: 'dragon-shield', of: ['gold', 'cinnabar'], text: '侠名试炼' },
};
