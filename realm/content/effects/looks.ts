import type { Ctx } from '../pictures/paint/board';
import { die } from '../pictures/parts/die';
import { fade } from '../pictures/theme';

/** Paints one moment of an effect; `t` runs from 0 to 1. */
export type Moment = (g: Ctx, w: number, h: number, t: number) => void;

export interface Effect {
  w: number;
  h: number;
  frames: number;
  /** Milliseconds per frame. */
  interval: number;
  paint: Moment;
  /** It is played on the map, and lies in that folder. */
  isOnMap?: boolean;
  /** Where its atlas lies, unless with the effects of all windows. */
  folder?: string;
}

const TURN = Math.PI * 2;

export function light(g: Ctx, x: number, y: number, radius: number, tint: string, alpha = 1) {
  const shade = g.createRadialGradient(x, y, 0, x, y, radius);
  shade.addColorStop(0, fade('#ffffff', alpha));
  shade.addColorStop(0.25, fade(tint, alpha * 0.85));
  shade.addColorStop(1, fade(tint, 0));
  g.fillStyle = shade;
  g.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A point on the outline of a box, at a share of its length, clockwise from the top left. */
function onBorder(w: number, h: number, edge: number, share: number): [number, number] {
  const [across, down] = [w - edge * 2, h - edge * 2];
  let way = (((share % 1) + 1) % 1) * (across + down) * 2;
  if (way < across) return [edge + way, edge];
  way -= across;
  if (way < down) return [w - edge, edge + way];
  way -= down;
  if (way < across) return [w - edge - way, h - edge];
  return [edge, h - edge - (way - across)];
}

/** Two sparks with tails that run around a box. */
export const orbit =
  (tint: string, edge: number): Moment =>
  (g, w, h, t) => {
    g.globalCompositeOperation = 'lighter';
    const tail = 26;
    for (const start of [0, 0.5]) {
      for (let i = tail; i >= 0; i--) {
        const [x, y] = onBorder(w, h, edge, start + t / 2 - i * 0.009);
        light(g, x, y, edge * 0.72 * (1 - i / (tail * 1.6)), tint, (1 - i / tail) ** 1.6 * 0.9);
      }
    }
  };

/** A ring of light that breathes, with motes rising from it. */
export const halo =
  (tint: string): Moment =>
  (g, w, h, t) => {
    g.globalCompositeOperation = 'lighter';
    const [x, y] = [w / 2, h / 2];
    const breath = 0.5 - Math.cos(t * TURN) / 2;
    const radius = Math.min(w, h) * 0.34;
    for (const [width, alpha] of [
      [9, 0.16],
      [5, 0.3],
      [2, 0.8],
    ]) {
      g.strokeStyle = fade(tint, alpha * (0.45 + breath * 0.55));
      g.lineWidth = width;
      g.beginPath();
      g.arc(x, y, radius + breath * 2, 0, TURN);
      g.stroke();
    }
    for (let i = 0; i < 6; i++) {
      const rise = (t + i / 6) % 1;
      const angle = i * 2.4 + rise;
      const reach = radius + rise * w * 0.13;
      light(
        g,
        x + Math.cos(angle) * reach,
        y + Math.sin(angle) * reach,
        5 * (1 - rise) + 1,
        tint,
        Math.sin(rise * Math.PI),
      );
    }
  };

/** A flash that throws out rays, a ring and sparks, once. */
export const burst =
  (tint: string, rays = 12): Moment =>
  (g, w, h, t) => {
    g.globalCompositeOperation = 'lighter';
    const [x, y] = [w / 2, h / 2];
    const reach = Math.min(w, h) / 2 - 6;
    const out = 1 - (1 - t) ** 3;
    const left = (1 - t) ** 1.4;
    light(g, x, y, reach * (0.35 + out * 0.35), tint, left);
    g.strokeStyle = fade(tint, left * 0.8);
    g.lineWidth = 1 + 7 * left;
    g.beginPath();
    g.arc(x, y, reach * out * 0.92, 0, TURN);
    g.stroke();
    for (let i = 0; i < rays; i++) {
      const angle = (i / rays) * TURN + (i % 2) * 0.12;
      const far = reach * out * (i % 2 ? 0.72 : 0.98);
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      g.strokeStyle = fade('#ffffff', left * 0.55);
      g.lineWidth = 2.4 * left;
      g.beginPath();
      g.moveTo(x + cos * far * 0.45, y + sin * far * 0.45);
      g.lineTo(x + cos * far, y + sin * far);
      g.stroke();
      light(g, x + cos * far, y + sin * far, 2 + 7 * left, tint, left);
    }
  };

/** A sign over somebody's head that bobs in its own light: a stroke, drawn around (0, 0), with a dot below it. */
export const headSign =
  (tint: string, stroke: (g: Ctx) => void): Moment =>
  (g, w, h, t) => {
    g.translate(w / 2, h / 2 + Math.sin(t * TURN) * 3);
    light(g, 0, 0, w / 2, tint, 0.4);
    g.lineCap = g.lineJoin = 'round';
    for (const [width, ink] of [
      [11, '#3a1c08'],
      [7, tint],
      [2, '#fff8dc'],
    ] as const) {
      g.lineWidth = width;
      g.strokeStyle = ink;
      g.beginPath();
      stroke(g);
      g.moveTo(0, 18);
      g.lineTo(0, 18.5);
      g.stroke();
    }
  };

/** A shaft of light that stands on the middle of the picture, with sparks rising in it. */
export const beacon =
  (tint: string): Moment =>
  (g, w, h, t) => {
    const [x, foot] = [w / 2, h / 2];
    const pulse = 0.8 + 0.2 * Math.sin(t * TURN);
    g.save();
    g.translate(x, foot + 8);
    g.scale(1, 0.5);
    light(g, 0, 0, w / 2, tint, pulse);
    g.restore();
    g.save();
    g.beginPath();
    g.rect(0, 0, w, foot);
    g.clip();
    g.translate(x, foot);
    g.scale(0.16, 1);
    light(g, 0, 0, foot, tint, pulse);
    g.restore();
    const sparks = 6;
    for (let i = 0; i < sparks; i++) {
      const risen = (t + i / sparks) % 1;
      light(
        g,
        x + Math.sin(i * 2.4) * w * 0.24,
        foot * (1 - risen * 0.85),
        4,
        tint,
        Math.sin(risen * Math.PI),
      );
    }
  };
/** A faint streak of light that crosses the picture once, and never meets its edges. */
export const sheen =
  (tint: string): Moment =>
  (g, w, h, t) => {
    g.save();
    g.translate(w * (0.25 + t / 2), h / 2);
    g.rotate(0.4);
    g.scale(0.16, 1);
    const light = g.createRadialGradient(0, 0, 0, 0, 0, h * 0.48);
    light.addColorStop(0, `${tint}60`);
    light.addColorStop(1, `${tint}00`);
    g.globalAlpha = Math.sin(t * Math.PI);
    g.fillStyle = light;
    g.fillRect(-h / 2, -h / 2, h, h);
    g.restore();
  };

/** A die that hops and spins, and shows another face in every frame. */
export const tumble: Moment = (g, w, h, t) => {
  g.translate(w / 2 + Math.sin(t * TURN) * 18, h / 2 - Math.abs(Math.sin(t * TURN)) * 20 + 8);
  g.rotate(t * TURN);
  g.scale(1, 0.85 + 0.15 * Math.cos(t * TURN * 3));
  die(g, 116, 1 + (Math.round(t * 60) % 6));
};
