import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { text } from '../../ui/theme';
import type { BuffVo } from '../../world/combat/buff/BuffVo';

const SIZE = 26;
/** A finger needs more than its picture: below it, and beside it up to the next one, which lies above this one's room. */
const REACH = 48;
const HALF_GAP = 2;

const BuffItemUI = view(
  'ui.main.BuffItemUI',
  box({ width: SIZE, height: SIZE }, [
    image({ name: 'icon', width: SIZE, height: SIZE }),
    label({ name: 'num', ...text.overlay, right: 0, bottom: 0 }),
  ]),
);

/** A buff under a health bar. A tap tells of it. */
export class BuffItem extends BuffItemUI {
  private _buff: BuffVo | undefined;

  constructor() {
    super();
    this.hitArea = { x: -HALF_GAP, y: (SIZE - REACH) / 2, width: REACH, height: REACH };
    this.on('click', this, this.showTip);
  }

  get dataSource(): BuffVo | undefined {
    return this._buff;
  }
  set dataSource(buff: BuffVo | undefined) {
    if (!buff) return;
    this._buff = buff;
    this.icon.skin = `${Global.buffIconPath}${buff.buffIcon}.png`;
    this.num.text = buff.count > 1 ? String(buff.count) : '';
  }

  private async showTip() {
    if (!this._buff) return;
    MediatorDisPlayManager.addsuspensionMdr(this, await Global.model.tips.showBufferTips(this._buff));
  }
}
