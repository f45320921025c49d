/*
 * Draws a side banner and one small caption for each entry of courseNames, and gives a tab title
 * and a system icon. The captions are numbered from 1 by their place in the table, so reordering
 * it moves names to other files.
 */
import { courseNames } from '../../tables/tasks/courseNames';
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'side.png': banner(264, 580, {
    emblem: { shape: 'mountain-road', of: ['jade', 'gold'] },
    colours: 'jade',
    motif: ['peaks', 'clouds'],
    setting: 'moon',
  }),
  // Over the head of who has finished a course
  ...Object.fromEntries(
    courseNames.map((name, i) => [`assets/ui/module/Counse/mintitle/${i + 1}.png`, caption(name, 18)]),
  ),
};

export const titles = { CourseTask: ['历程'] };

export const systemIcons: SystemIcons = {
  course: { shape: 'mountain-road', of: ['jade', 'gold'], text: '历程' },
};
