/*
 * Shows one demon emblem on the picture of the place and on the system icon. The pictures are
 * keyed by full asset paths, not by short names.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const demon: Emblem = { shape: 'oni', of: ['flame', 'gold'] };

export const pictures: Pictures = {
  'assets/ui/module/ToMap/name/fengmotai.png': caption('屠魔台', 30, { spacing: 8 }),
  'assets/ui/module/ToMap/image/fengmotai.png': banner(521, 317, {
    emblem: demon,
    colours: 'ember',
    motif: ['storm', 'flames'],
    setting: 'none',
    edge: 'none',
  }),
};

/**
 * Spread into a copy, so the banner's emblem gets no text.
 */
export const systemIcons: SystemIcons = { demonKing: { ...demon, text: '全民屠魔' } };
