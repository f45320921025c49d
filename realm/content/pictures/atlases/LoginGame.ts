/*
 * Draws the pictures of the login screen, from panels and fields to buttons, server lamps and a
 * falling petal. Most are painters wrapped by sized, which hands them the width, the height and,
 * for buttons and server rows, the number of the state to draw. The server row has two states and
 * turns red and strong in the second. The lamps share one painter and differ only in tint.
 */
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import { field } from '../parts/bars';
import { plateButton, roundButton } from '../parts/buttons';
import { row, slot } from '../parts/cells';
import { innerPanel } from '../parts/frames';
import { closer, medal, plate, sized, tab } from '../parts/makers';
import { divider, ribbon, sign, tick } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import { fade, mix } from '../theme';

/** A small lamp: how busy a server is. */
const lamp = (tint: string) => (g: Ctx, w: number, h: number) => {
  glow(g, w / 2, h / 2, w / 2, tint, 0.6);
  // In a picture of 24 the body has radius 6 and the glow 12, so half the reach is left to the
  // light.
  const r = w * 0.25;
  // The bright point lies 1.8 left of and 2.4 above the middle, well inside the body, which makes
  // the lamp look round.
  const body = g.createRadialGradient(w / 2 - r * 0.3, h / 2 - r * 0.4, 0, w / 2, h / 2, r);
  body.addColorStop(0, mix(tint, '#ffffff', 0.75));
  body.addColorStop(0.6, tint);
  body.addColorStop(1, mix(tint, '#000000', 0.5));
  g.fillStyle = body;
  g.beginPath();
  g.arc(w / 2, h / 2, r, 0, Math.PI * 2);
  g.fill();
  // The path of the body is still current, so this stroke rims the same circle.
  g.strokeStyle = fade('#ffe2a8', 0.8);
  g.lineWidth = 1;
  g.stroke();
};

/** The login screen loads before anything else: keep this list short and its pictures small. */
export const pictures: Pictures = {
  'panel.png': sized(72, 72, (g, w, h) => innerPanel(g, w, h, { alpha: 0.78 }), [20, 20, 20, 20]),
  'input.png': sized(60, 44, field, [12, 12, 12, 12]),
  'btn_enter.png': plate(190, 58, 'red'),
  'btn_second.png': plate(130, 46, 'blue'),
  'btn_start.png': sized(
    260,
    78,
    (g, w, h, state) => {
      // State 1 brightens the halo from 0.35 to 0.6; the other two share the weaker one. It is
      // painted before the shift so that it spreads over the whole picture.
      glow(g, w / 2, h / 2, w * 0.5, '#ffb04a', state === 1 ? 0.6 : 0.35);
      // Centres the plate: 12 + 236 + 12 = 260 and 6 + 66 + 6 = 78. Change the plate and the
      // margins together.
      g.translate(12, 6);
      plateButton(g, 236, 66, state, 'red');
    },
    undefined,
    3,
  ),
  'serverBar.png': sized(80, 46, (g, w, h) => row(g, w, h, { tint: '#1d1512' }), [14, 20, 14, 20]),
  'server.png': sized(
    80,
    52,
    (g, w, h, s) => row(g, w, h, s ? { tint: '#6a2a1a', strong: true } : {}),
    [14, 16, 14, 16],
    2,
  ),
  'tab.png': tab(120, 44),
  'line.png': sized(200, 10, divider),
  'box.png': sized(26, 26, slot),
  'sp_gou.png': sized(26, 26, (g, w, h) => tick(g, w, h)),
  'img_serverState0.png': sized(24, 24, lamp('#8c8478')),
  'img_serverState1.png': sized(24, 24, lamp('#4fd06a')),
  'img_serverState2.png': sized(24, 24, lamp('#f0522e')),
  'sp_tuijian.png': sized(50, 24, (g, w, h) => ribbon(g, w, h, '推荐')),
  'sp_player.png': sized(24, 24, (g, w, h) => engrave(g, { text: '侠', x: w / 2, y: h / 2, size: 19 })),
  'close1.png': closer(44),
  'petal.png': sized(24, 18, (g, w, h) => {
    const tone = g.createLinearGradient(0, 0, w, 0);
    tone.addColorStop(0, '#a82f38');
    tone.addColorStop(1, '#f7a48f');
    g.fillStyle = tone;
    g.beginPath();
    g.moveTo(1, h / 2);
    // The first control point lies above the picture, yet the curve itself turns about half a
    // pixel inside the top edge. The last curve mirrors it below.
    g.bezierCurveTo(w * 0.3, -h * 0.2, w * 0.8, 0, w - 1, h * 0.35);
    // Pulls the broad end inwards by about a pixel, which gives the petal its notch.
    g.quadraticCurveTo(w * 0.86, h / 2, w - 1, h * 0.65);
    g.bezierCurveTo(w * 0.8, h, w * 0.3, h * 1.2, 1, h / 2);
    g.fill();
  }),
  'btn_notice.png': medal(52, 'scroll-unfurled'),
  'btn_clear.png': sized(30, 30, (g, w, h) => {
    // The button is laid first, since the sign is drawn on top of it.
    roundButton(g, w, 0);
    sign(g, 'cancel', { x: w / 2, y: h / 2, size: 24, material: 'bone' });
  }),
};
