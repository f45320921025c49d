/*
 * Declares the guild boss stage and the pictures for inspiring the troops. The boss's name plate
 * takes both its file name and its lettering from guildBoss, so a changed id moves the file along
 * with it.
 */
import { guildBoss } from '../../maps/places/familyActive';
import { banner } from '../banners/banner';
import { bossName } from '../parts/bossName';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/FamilyActive/bossStage.jpg': banner(620, 534, { colours: 'night', motif: ['storm', 'peaks'] }),
  [`assets/ui/module/Family/Boss/bossName_${guildBoss.id}.png`]: bossName(guildBoss.name),
  'inspireTitle.png': caption('鼓舞士气', 28),
  'inspire.png': banner(480, 130, {
    emblem: { shape: 'drum', of: ['cinnabar', 'gold'] },
    colours: 'ember',
    motif: 'war',
    title: '一鼓作气',
    motto: '每次鼓舞，伤害更高',
  }),
};
