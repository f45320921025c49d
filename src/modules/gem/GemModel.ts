import type { BaoshiData } from '#proto/equippos';
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Single, single } from '../../core/single';
import { GemVo } from './GemVo';
import { materialsOf, upgradesOf } from './terms';

export class GemModel extends Single {
  static get ins(): GemModel {
    return single(GemModel);
  }

  private _gemList: Map<number, GemVo> | undefined;
  private _gemUpgrade: Map<string, string> | undefined;

  /** The kinds of equipment by their ids, in the table's order. */
  get gemList(): ReadonlyMap<number, GemVo> {
    if (!this._gemList) {
      this._gemList = new Map();
      for (const hole of Object.values(Global.model.tabBase.gemData)) {
        const kind = this._gemList.get(hole.id) ?? new GemVo(hole);
        kind.placeDic.set(hole.place, hole);
        this._gemList.set(hole.id, kind);
      }
    }
    return this._gemList;
  }

  /** By a gem, the one that it becomes. */
  get gemUpgrade(): ReadonlyMap<string, string> {
    return (this._gemUpgrade ??= upgradesOf(Global.model.tabBase.gemMixData));
  }

  /** The place of the first kind with a red dot; -1 for none. */
  get redPointIndex(): number {
    return [...this.gemList.values()].findIndex((kind) => kind.isRedPoint);
  }

  /** What the bag has for so many of a gem, and whether that is enough. `boo` is 1 where the gem in the hole counts. */
  getitem(itemId: string, num: number, boo = 0): { arr: ItemInfo[]; boo: boolean } {
    const { tabBase, props } = Global.model;
    const wanted = { id: itemId, count: num, provided: boo };
    const { taken, isEnough } = materialsOf(tabBase.gemMixData, (id) => props.getPropCount(id), wanted);
    return { arr: taken.map(({ id, count }) => itemInfo(id, count)), boo: isEnough };
  }

  /** Holes that are not named keep their gems. */
  setGemInfo(info: readonly BaoshiData[]) {
    for (const { id, map } of info) {
      for (const { key, value } of map) {
        const hole = this.gemList.get(id)?.placeDic.get(key);
        if (hole) hole.insetItem = value || undefined;
      }
    }
  }
}
