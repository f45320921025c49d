/*
 * Makes the skill pictures: job banners, branch crests and the words shown when a branch takes
 * effect. Those words are generated when the module loads: each job's first skill is dropped, and
 * each remaining one is paired with every branch into a path and a caption. Icon and branch type
 * together form the file name, so they must stay in step with whatever loads the picture.
 */
import { branches, branchNames } from '../../../../src/modules/skill/terms';
import { jobSkills } from '../../tables/skills/jobSkills';
import { banner, crest } from '../banners/banner';
import { paletteOf } from '../banners/palettes';
import { settings } from '../banners/settings';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Width and height, spread into the three job banners to keep them equal. The const assertion
 * makes it a tuple, which the spread arguments need.
 */
const HEAD = [735, 220] as const;
/**
 * Looked up once, since the skill icon's setting uses it both for the glow and for the sun.
 */
const gold = paletteOf('gold');

/** What strikes the screen when a branch takes effect. The plain attacks have no branches. */
const strokes = [...jobSkills.values()].flatMap(([, ...skills]) =>
  skills.flatMap(({ icon, name }) =>
    branches.map((type) => [
      `assets/ui/module/RoleSkill/attachName/${icon}_${type}.png`,
      caption(`${branchNames[type]}·${name}`, 46, { glow: '#ff6a1e' }),
    ]),
  ),
);

export const pictures: Pictures = {
  'bigImage/RoleSkill/job1.png': banner(...HEAD, { colours: 'violet', motif: ['stars', 'peaks'] }),
  'bigImage/RoleSkill/job2.png': banner(...HEAD, { colours: 'ember', motif: 'war' }),
  'bigImage/RoleSkill/job3.png': banner(...HEAD, { colours: 'jade', motif: ['peaks', 'clouds'] }),
  'bigImage/RoleSkill/learned.png': banner(420, 240, { colours: 'vermilion', motif: ['rays', 'clouds'] }),
  'bigImage/RoleSkill/tipHead.png': sized(330, 108, (g, w, h) => {
    // Stretches the round glow into an ellipse. The factor is 330 / 108 / 2, about 1.53, so a
    // circle 108 wide becomes 165 wide and fills the left half of the picture.
    g.scale(w / h / 2, 1);
    glow(g, h / 2, h / 2, h / 2, paletteOf('night').main, 0.9);
  }),
  // Around a skill's icon.
  'setting.png': sized(200, 200, (g, w, h) => {
    glow(g, w / 2, h / 2, w / 2, gold.main, 0.9);
    // The sun is given no centre, so the origin moves to the middle first. The glow above counts
    // from the corner and has to come before this.
    g.translate(w / 2, h / 2);
    settings.sun(g, w * 0.48, gold);
  }),
  'branch1.png': crest(108, {
    emblem: { shape: 'fist', of: ['gold'] },
    colours: 'ember',
    setting: 'octagon',
  }),
  'branch2.png': crest(108, {
    emblem: { shape: 'meditation', of: ['frost'] },
    colours: 'frost',
    setting: 'lotus',
  }),
  'branch3.png': crest(108, {
    emblem: { shape: 'dragon-spiral', of: ['gold'] },
    colours: 'violet',
    setting: 'sun',
  }),
  'learnedTitle.png': caption('习得新技能', 28),
  ...Object.fromEntries(strokes),
};

export const titles = { RoleSkill: ['技能', '升级', '秘籍'] };

export const itemIcons: ItemIcons = {
  jobBook1: { shape: 'spell-book', of: ['amethyst', 'gold'] },
  jobBook2: { shape: 'spell-book', of: ['cinnabar', 'gold'] },
  jobBook3: { shape: 'spell-book', of: ['jade', 'gold'] },
  secretBook1: { shape: 'secret-book', of: ['sapphire', 'silver'] },
  secretBook2: { shape: 'secret-book', of: ['ruby', 'gold'], aura: '#ff7a3c' },
  secretBox1: { shape: 'book-pile', of: ['sapphire', 'silver'] },
  secretBox2: { shape: 'book-pile', of: ['ruby', 'gold'], aura: '#ff7a3c' },
};
