/*
 * Fills the tile of one soul from its entry: name and icon by type, and a red dot when it can be
 * raised.
 */
import { Global } from '../../core/Global';
import { UIHelper } from '../../ui/UIHelper';
import { KnifeSoulItemUI } from './KnifeSoulItemUI';

const DOT_FROM_RIGHT = 30;

export interface SoulEntry {
  /** The soul's type. */
  readonly id: number;
  readonly canRaise: boolean;
}

export class KnifeSoulRender extends KnifeSoulItemUI {
  private _entry: SoulEntry | undefined;

  get dataSource(): SoulEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: SoulEntry | undefined) {
    this._entry = entry;
    // An empty entry leaves the last pictures.
    if (!entry) return;
    this.img_name.skin = `KnifeSoul/SoulName0${entry.id}.png`;
    this.img_icon.skin = `${Global.uiModulesPath}shuangRen/lingren00${entry.id}.png`;
    // On a tile of 134 the dot stands at 104.
    UIHelper.showBtnRedPoint(this, entry.canRaise, this.width - DOT_FROM_RIGHT);
  }
}
