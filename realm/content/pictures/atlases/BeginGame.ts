/*
 * Paints the opening scroll, a dusk landscape with a greeting between two rods, and the caption
 * that starts the game. Later strokes cover earlier ones, so the scene is built from back to
 * front, then shaded, then lettered, and the rods come last to hide the paper's side edges.
 */
import { withState } from '../paint/board';
import { engrave } from '../paint/lettering';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { landscape, moods } from '../paintings/landscape';
import { crane, pagoda, petals, plumBranch, swordsman } from '../paintings/scenery';
import { caption, sized } from '../parts/makers';
import { glow, parchment, vignette } from '../parts/surfaces';
import type { Pictures } from '../Picture';

/** A hand scroll, unrolled: the thickness of its rods, and the paper around its painting. */
const ROD = 26;
const MARGIN = 16;

const scroll = sized(1018, 462, (g, w, h) => {
  // With a sheet of 1018 by 462 the paper measures 966 by 430, and the painting inside its margin
  // 934 by 398.
  const [wide, high] = [w - 2 * ROD, h - 2 * MARGIN];
  withState(g, () => {
    g.translate(ROD, MARGIN);
    parchment(g, wide, high);
    g.translate(MARGIN, MARGIN);
    const [pw, ph] = [wide - 2 * MARGIN, high - 2 * MARGIN];
    // Without the clip, the plum branch, which starts at x -10, would run onto the paper's margin.
    g.beginPath();
    g.rect(0, 0, pw, ph);
    g.clip();
    // Both x and top are shares of the painting's height, not its width: 2.05 * 398 puts the hill
    // at about 816 of 934. The landscape and the figures use the same records, so a figure moves
    // with its ground.
    const [rock, hill] = [
      { x: 0.36, top: 0.74, width: 0.16, near: 1 },
      { x: 2.05, top: 0.56, width: 0.12, near: 0.8 },
    ];
    landscape(g, pw, ph, {
      mood: moods.dusk,
      seed: 21,
      moon: { x: 1.86, y: 0.24, r: 0.13 },
      stands: [rock, hill],
    });
    pagoda(g, hill.x * ph, hill.top * ph + 4, 1.1, { haze: '#8a4c48', fog: 0.15 });
    swordsman(g, rock.x * ph, rock.top * ph + 4, 0.8);
    crane(g, 700, 62, 0.5, { lift: 1, tone: '#fff1dc' });
    plumBranch(g, -10, 30, 220, 0.12, { seed: 33, tint: '#e8604a' });
    petals(g, pw, ph, 30, 5, '#ff8a6a');
    vignette(g, pw, ph, 0.45);
    const x = pw / 2;
    // Doubling x turns the round glow into a flat ellipse, 340 to each side and 170 up and down.
    // It darkens the ground before the words are written on it.
    withState(g, () => {
      g.translate(x, 170);
      g.scale(2, 1);
      glow(g, 0, 0, 170, '#1b1020', 0.75);
    });
    engrave(g, { text: '初入江湖', x, y: 104, size: 84, spacing: 10, glow: '#d9683a' });
    ['西山夜夜地动，百兽发狂，驿道已断。', '少侠，镇长正在等你。'].forEach((text, line) =>
      engrave(g, { text, x, y: 196 + line * 40, size: 25, material: 'bone' }),
    );
  });
  // Left edges of the rods, 4 and 988. Each rod overlaps the paper by 4, so no gap shows.
  for (const x of [4, w - ROD - 4]) {
    // The gold core runs from y 1 to 460 and the ruby sleeve over it from 12 to 450, so gold stays
    // visible at both ends.
    raise(g, { material: 'gold', bevel: 5, shadow: 2 }, (s) => {
      rounded(s, x + 4, 1, ROD - 8, h - 3, 8);
      s.fill();
    });
    raise(g, { material: 'ruby', bevel: 10, shadow: 3 }, (s) => {
      rounded(s, x, 12, ROD, h - 24, 6);
      s.fill();
    });
  }
});

export const pictures: Pictures = {
  'bigImage/BeginGame/scroll.webp': scroll,
  'start.png': caption('开始探索', 36),
};
