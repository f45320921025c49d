/*
 * Turns each artefact of the table into four pictures: an icon, a large and a small name, and its
 * motto. The first artefact also appears on the notice button, so the table must not be empty.
 */
import { artefacts } from '../../tables/treasureLooks';
import { banner } from '../banners/banner';
import { emblem } from '../parts/emblems';
import { noticeIcon } from '../parts/hudBottom';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * The motto's number is padded to two digits: an id of 3 gives InfoFont_03.png.
 */
export const pictures: Pictures = {
  'bigImage/Shenqi/bg.jpg': banner(505, 580, { colours: 'violet', motif: ['stars', 'peaks'] }),
  'assets/ui/module/noticeButton/artefact_mobile.png': noticeIcon(artefacts[0], '在线'),
  ...Object.fromEntries(
    artefacts.flatMap((look) => [
      [`icon_${look.res}.png`, sized(88, 88, (g, w, h) => emblem(g, look, w / 2, h / 2, 72))],
      [`name1_${look.res}.png`, caption(look.name, 40, { glow: look.tint, spacing: 8 })],
      [`name2_${look.res}.png`, caption(look.name, 26)],
      [`InfoFont_${String(look.id).padStart(2, '0')}.png`, caption(look.motto, 26, { material: 'jade' })],
    ]),
  ),
};
