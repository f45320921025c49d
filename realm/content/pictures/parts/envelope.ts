/*
 * Paints a red packet: a brocade body and a shaded flap inside a clip, then the gilded edge over
 * both. The line width comes from w, and the corners and the flap's shadow grow with it.
 */
import { type Ctx, withState } from '../paint/board';
import { damask } from './surfaces';

/** A red packet of brocade, edged with gold. Its flap hangs down to `flap`. */
export function envelope(g: Ctx, w: number, h: number, flap: number) {
  const line = Math.max(w / 140, 1.5);
  const shade = (from: string, to: string, height: number) => {
    const gradient = g.createLinearGradient(0, 0, 0, height);
    gradient.addColorStop(0, from);
    gradient.addColorStop(1, to);
    return gradient;
  };
  const outline = () => {
    g.beginPath();
    g.roundRect(line, line, w - 2 * line, h - 2 * line, line * 6);
  };
  g.strokeStyle = '#f0c060';
  g.lineWidth = line;
  withState(g, () => {
    outline();
    g.clip();
    g.fillStyle = shade('#b3241a', '#6e100c', h);
    g.fillRect(0, 0, w, h);
    damask(g, w, h, 'rgba(255, 200, 120, 0.08)');
    g.beginPath();
    g.moveTo(0, 0);
    g.lineTo(0, flap * 0.75);
    // The middle of the curve lies halfway between 0.75 and 1.25 of flap, so the tip hangs at
    // exactly flap.
    g.quadraticCurveTo(w / 2, flap * 1.25, w, flap * 0.75);
    g.lineTo(w, 0);
    g.shadowColor = 'rgba(30, 0, 0, 0.7)';
    g.shadowBlur = line * 6;
    g.fillStyle = shade('#d23a24', '#a51d14', flap);
    g.fill();
    g.stroke();
  });
  // The flap has replaced the path, so the outline is built again.
  outline();
  g.stroke();
}
