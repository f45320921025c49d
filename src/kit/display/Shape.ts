import { Graphics } from 'pixi.js';
import { Node } from './Node';

/** Simple drawn shapes: masks, shades, lines. */
export class Shape extends Node {
  private readonly _graphics = this.addSkin(new Graphics());

  clear(): this {
    this._graphics.clear();
    return this;
  }

  rect(x: number, y: number, width: number, height: number, color = 0xffffff, alpha = 1): this {
    this._graphics.rect(x, y, width, height).fill({ color, alpha });
    return this;
  }

  circle(x: number, y: number, radius: number, color = 0xffffff, alpha = 1): this {
    this._graphics.circle(x, y, radius).fill({ color, alpha });
    return this;
  }

  /** A slice from one angle to another, in degrees clockwise from the right. */
  pie(x: number, y: number, radius: number, from: number, to: number, color = 0xffffff, alpha = 1): this {
    const radian = Math.PI / 180;
    this._graphics
      .moveTo(x, y)
      .arc(x, y, radius, from * radian, to * radian)
      .lineTo(x, y)
      .fill({ color, alpha });
    return this;
  }

  /** A line through points given as x, y, x, y … */
  line(points: readonly number[], color = 0xffffff, width = 1, alpha = 1): this {
    this._graphics.moveTo(points[0], points[1]);
    for (let i = 2; i < points.length; i += 2) this._graphics.lineTo(points[i], points[i + 1]);
    this._graphics.stroke({ color, width, alpha });
    return this;
  }
}
