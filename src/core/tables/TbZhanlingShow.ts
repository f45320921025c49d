import { str } from './fieldTypes';
import { record } from './record';

/** How a best reward of the battle pass is shown. */
export class TbZhanlingShow extends record({
  /** The item. */
  id: str,
  modelRes: str,
  imgRes: str,
  scale: str,
  offset: str,
}) {
  get scalex() {
    return Number(this.scale.split(',')[0] || 1);
  }

  get scaley() {
    return Number(this.scale.split(',')[1] || 1);
  }

  get offsetx() {
    return Number(this.offset.split(',')[0] || 0);
  }

  get offsety() {
    return Number(this.offset.split(',')[1] || 0);
  }
}
