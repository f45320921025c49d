/*
 * Lists mounts that share the body `60001` and differ by dye, with names and numbers from the
 * tables. The two skins also get an ornament and an aura.
 */
import { mountSkins, mountTypes } from '../../tables/mountLooks';
import { crown, horns } from '../beasts/regalia';
import type { Variant } from '../Sculptor';

/**
 * The tables hold `model` as a number, but these ids are text, hence `String`.
 */
const horse = ({ model, name }: { model: number; name: string }, dye: string): Variant => ({
  id: String(model),
  of: '60001',
  name,
  dye,
  dyeSkin: true,
});

/** The first two types are the catalogue's own. */
export default [
  horse(mountTypes[2], 'brightness(0.46) sepia(1) hue-rotate(-42deg) saturate(3.4) contrast(1.1)'),
  {
    ...horse(mountSkins[0], 'brightness(0.72) sepia(1) hue-rotate(165deg) saturate(2.2) brightness(1.15)'),
    adorn: horns('#9fe8ff', { size: 0.9, shift: [0, 2, -6] }),
    effect: 'ef/monster/iceAura',
  },
  {
    ...horse(mountSkins[1], 'brightness(0.7) sepia(1) saturate(3.2) brightness(1.12)'),
    adorn: crown('#ff5a3a', { size: 0.7, shift: [0, 0, -10] }),
    effect: 'ef/monster/goldAura',
  },
] satisfies Variant[];
