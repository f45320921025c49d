import type { Place } from '../../core/helpers/tiles';
import { LittleMapNodeUI } from './LittleMapUI';
import type { Marker } from './markers';
import type { Named } from './placeNames';

/** Somebody or something on the little map. */
export class LittleMapNode extends LittleMapNodeUI {
  /** `scale` is pixels of the picture per map pixel. */
  initData({ icon, name, color, at }: Marker, scale: number): this {
    this.img.skin = `LittleMap/${icon}.png`;
    this.lb_name.text = name;
    this.lb_name.color = color;
    return this.pos(Math.round(at.x * scale), Math.round(at.y * scale));
  }

  get named(): Named {
    return { x: this.x, y: this.y, width: this.lb_name.text ? this.lb_name.width : 0 };
  }

  /** `corner` is in pixels of the picture; without one there is no room for the name. */
  placeName(corner: Place | undefined) {
    this.lb_name.visible = !!corner;
    if (corner) this.lb_name.pos(Math.round(corner.x - this.x), Math.round(corner.y - this.y));
  }
}
