/*
 * Draws the markers of a small map: emblems, gems in three materials and a gold arrow. Each is
 * painted in a box little bigger than itself, and the dark or glowing edges set it off from the
 * ground.
 */
import type { MaterialName } from '../paint/materials';
import { raise } from '../paint/relief';
import { type Emblem, emblem } from '../parts/emblems';
import { sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Picture, Pictures } from '../Picture';

export const titles = { LittleMap: ['地图'] };

/**
 * The emblem takes 80 per cent of the box: 25.6 of 32 pixels, which leaves 3.2 on each side for
 * its aura.
 */
const mark = (size: number, what: Emblem): Picture =>
  sized(size, size, (g) => emblem(g, what, size / 2, size / 2, size * 0.8));

/** A gem in a dark rim, which stands out on any ground. */
const bead = (size: number, material: MaterialName): Picture =>
  sized(size, size, (g) => {
    // Returns a painter instead of painting at once, so the same disc can be run on this context
    // or handed to raise, which calls it with a context of its own choosing.
    const disc = (radius: number) => (s: typeof g) => {
      s.beginPath();
      s.arc(size / 2, size / 2, radius, 0, Math.PI * 2);
      s.fill();
    };
    g.fillStyle = '#140a06';
    // The dark disc goes first. For a size of 15 it has radius 7 and the gem 5.5, so 1.5 pixels of
    // rim stay visible.
    disc(size / 2 - 0.5)(g);
    raise(g, { material, bevel: size * 0.3, tone: 0.3 }, disc(size / 2 - 2));
  });

export const pictures: Pictures = {
  'MapIcon01.png': mark(32, { shape: 'vortex', of: ['frost'], aura: '#6fc8ff' }),
  // The player: it points to the right and turns about the first quarter.
  'MapIcon02.png': sized(36, 32, (g) => {
    glow(g, 16, 16, 16, '#1a0f08', 0.8);
    raise(g, { material: 'gold', bevel: 3.4, profile: 'cut', tone: 0.2, shadow: 2 }, (s) => {
      s.beginPath();
      // The first lineTo after beginPath only sets the starting point, and fill closes the
      // outline. The third point, at x 10, cuts the notch into the tail.
      for (const [x, y] of [
        [33, 16],
        [4, 4],
        [10, 16],
        [4, 28],
      ])
        s.lineTo(x, y);
      s.fill();
    });
  }),
  'MapIcon03.png': mark(30, { shape: 'daemon-skull', of: ['bone'], aura: '#ff3d2a' }),
  'MapIcon04.png': bead(15, 'ruby'),
  'MapIcon05.png': bead(15, 'jade'),
  'MapIcon06.png': bead(15, 'frost'),
  'MapIcon07.png': mark(30, { shape: 'flying-flag', of: ['cinnabar', 'gold'] }),
};
