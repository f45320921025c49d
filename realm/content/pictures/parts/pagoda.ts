/*
 * Builds a tower in front of a banner's sky, storey by storey from the ground up. Wall, lanterns
 * and roof share measures derived from the storey's height and the width of its eaves, and a
 * shining finial closes the top.
 */
import { banner, type BannerLook } from '../banners/banner';
import { type Ctx, withState } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { type Picture, picture } from '../Picture';
import { lantern, roof } from './hall';

interface PagodaLook extends BannerLook {
  storeys: number;
  tiles: MaterialName;
  /** Of its windows. */
  light: string;
}

/** By how much the top storey is narrower than the lowest. */
const TAPER = 0.5;

function wall(g: Ctx, x: number, top: number, { w, h, light }: { w: number; h: number; light: string }) {
  const lacquer = g.createLinearGradient(x - w / 2, 0, x + w / 2, 0);
  ['#2a0c09', '#7a2418', '#4a140d', '#1c0806'].forEach((tint, i) => lacquer.addColorStop(i / 3, tint));
  g.fillStyle = lacquer;
  g.fillRect(x - w / 2, top, w, h);
  withState(g, () => {
    g.fillStyle = g.shadowColor = light;
    g.shadowBlur = 18;
    for (const place of [-1, 0, 1]) {
      // The middle window is wider than its neighbours, since place is 0 there.
      const wide = w * (place ? 0.11 : 0.18);
      g.beginPath();
      g.roundRect(x + place * w * 0.3 - wide / 2, top + h * 0.26, wide, h * 0.5, [wide / 2, wide / 2, 0, 0]);
      g.fill();
    }
  });
}

/** A tower of lit storeys that fills the height of a banner. */
export function pagoda(w: number, h: number, { storeys, tiles, light, ...sky }: PagodaLook): Picture {
  return picture(w, h, (g) => {
    withState(g, () => banner(w, h, sky).paint(g, w, h, 0));
    const x = w / 2;
    const foot = h - 8;
    const each = (h * 0.86) / storeys;
    const wide = Math.min(w * 0.86, h * 0.56);
    for (let i = 0; i < storeys; i++) {
      // Needs two storeys or more for the division. With five, the widths are 1, 0.875, 0.75,
      // 0.625 and 0.5 of the lowest.
      const eaves = wide * (1 - (TAPER * i) / (storeys - 1));
      const top = foot - (i + 1) * each;
      // Upper walls reach 0.08 of a storey into the one below, leaving no gap above its roof; the
      // lowest gives that up and ends exactly at the foot.
      wall(g, x, top + each * 0.3, { w: eaves * 0.62, h: each * 0.78 - (i ? 0 : each * 0.08), light });
      for (const side of [-1, 1])
        lantern(g, x + side * eaves * 0.44, top + each * 0.56, { radius: each * 0.08, cord: each * 0.16 });
      roof(g, x, top, { w: eaves, h: each * 0.46, tiles });
    }
    const summit = foot - storeys * each;
    g.fillStyle = g.shadowColor = light;
    g.shadowBlur = 24;
    g.fillRect(x - 1.5, summit - each * 0.4, 3, each * 0.45);
    g.beginPath();
    g.arc(x, summit - each * 0.42, each * 0.11, 0, 2 * Math.PI);
    g.fill();
  });
}
