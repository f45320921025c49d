/*
 * Builds the logo from back to front on a board of 640 by 236: mist, a dark glowing underlay of
 * the letters, the engraved letters, the seal and the motto. Both passes over the name use the
 * same places, so they line up. The finished board is then reduced to the output size.
 */
import { gameMotto, gameName } from '../gameName';
import { type Canvas, board, reduce } from '../paint/board';
import { engrave, write } from '../paint/lettering';
import { fbm } from '../paint/noise';
import { rounded } from '../paint/ornaments';
import { glow, grain } from '../parts/surfaces';
import { fade } from '../theme';

/** The game's name in gilded brush strokes over a breath of mist, with the painter's seal. */
export function logo(): Canvas {
  const [w, h] = [640, 236];
  const g = board(w, h);
  const chars = [...gameName];
  // Mist behind the letters keeps them apart from any ground.
  g.save();
  // Squashes the glow to an ellipse and moves its centre too: 236 * 1.4 * 0.34 puts it at about
  // 112.
  g.scale(1, 0.34);
  glow(g, w / 2, h * 1.4, w * 0.48, '#050a12', 0.78);
  g.restore();
  glow(g, w * 0.7, h * 0.42, 96, '#ffd78a', 0.24);
  // x, y and size for each letter; a name longer than four has no place here and would throw.
  const places = [
    [118, 96, 142],
    [252, 104, 128],
    [384, 92, 138],
    [514, 104, 148],
  ];
  const put = (draw: (text: string, x: number, y: number, size: number) => void) =>
    chars.forEach((text, i) => draw(text, places[i][0], places[i][1], places[i][2]));
  g.save();
  g.fillStyle = g.strokeStyle = '#1c0b06';
  g.shadowColor = fade('#ff9a3c', 0.75);
  g.shadowBlur = 44;
  put((text, x, y, size) => write(g, { text, x, y, size, weight: 11 }));
  g.restore();
  put((text, x, y, size) => engrave(g, { text, x, y, size, rimWidth: 3, weight: 1.5 }));
  // The seal
  g.save();
  g.translate(602, 150);
  rounded(g, -15, -30, 30, 60, 4);
  g.fillStyle = '#b32a1c';
  g.shadowColor = '#000000';
  g.shadowBlur = 8;
  g.fill();
  g.shadowBlur = 0;
  g.clip();
  g.translate(-15, -30);
  grain(g, 30, 60, 0.5, (x, y) => fbm(x * 0.3, y * 0.3, 3) - 0.55);
  g.translate(15, 30);
  g.fillStyle = '#ffe6c4';
  write(g, { text: '仙侠', x: 0, y: 0, size: 24, face: 'brush', vertical: true, weight: 0.4 });
  g.restore();
  engrave(g, { text: gameMotto, x: w / 2, y: 206, size: 23, spacing: 6 });
  return reduce(g.canvas, w, h);
}
