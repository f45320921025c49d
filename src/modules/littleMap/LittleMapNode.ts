import { LittleMapNodeUI } from './LittleMapUI';
import type { Marker } from './markers';

/** Somebody or something on the little map. */
export class LittleMapNode extends LittleMapNodeUI {
  /** `scale` is pixels of the picture per map pixel. */
  initData({ icon, name, color, at }: Marker, scale: number): this {
    this.img.skin = `LittleMap/${icon}.png`;
    this.lb_name.text = name;
    this.lb_name.color = color;
    return this.pos(Math.round(at.x * scale), Math.round(at.y * scale));
  }
}
