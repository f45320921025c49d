/*
 * Supplies the wheel, its lights, pointer and hub, with the ground and head banner around them.
 * The wheel and both sector lights are built from the same size and number of sectors, so a light
 * fits exactly over one sector.
 */
import { banner } from '../banners/banner';
import { hub, pointer, sectorLight, wheel } from '../parts/wheel';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const SIZE = 550;
/**
 * Eight sectors of 45 degrees. The head's motto also speaks of eight, so the two must change
 * together.
 */
const SECTORS = 8;

export const pictures: Pictures = {
  'bigImage/Turnplate/ground.jpg': banner(620, 580, { colours: 'vermilion', motif: ['brocade', 'clouds'] }),
  'bigImage/Turnplate/wheel.png': wheel(SIZE, SECTORS, ['#b8302a', '#d99a3a']),
  'light.png': sectorLight(SIZE, SECTORS, '#fff3c4'),
  'Select.png': sectorLight(SIZE, SECTORS, '#140806'),
  'pointer.png': pointer(),
  'hub.png': hub(),
  'head.png': banner(423, 170, {
    emblem: { shape: 'two-coins', of: ['gold'] },
    colours: 'vermilion',
    motif: 'rays',
    title: '充值转盘',
    motto: '八转八宝 转转不空',
  }),
};

export const systemIcons: SystemIcons = {
  turnplate: { shape: 'ship-wheel', of: ['gold', 'ruby'], text: '转盘' },
};
