import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { potionTables } from './tables';

export class FortifiersModel extends readLater(potionTables) {
  static get instance(): FortifiersModel {
    return single(FortifiersModel);
  }

  /** How many of each have been drunk. */
  private _fortifierDatas: Map<string, number> | undefined;

  /** The server has told of them. */
  get hasData(): boolean {
    return !!this._fortifierDatas;
  }

  /** The place in `getType` of the first type with a potion to drink; -1 for none. */
  get redPointIndex(): number {
    return this.getType().findIndex((type) => this.getHongdian(type));
  }

  initDatas(list: readonly { key: string; value: number }[] = []) {
    this._fortifierDatas ??= new Map(Object.keys(this.fortifiersVos).map((id) => [id, 0]));
    for (const { key, value } of list) this._fortifierDatas.set(key, value);
  }

  getValue(id: string): number {
    return this._fortifierDatas?.get(id) ?? 0;
  }

  getMaxNum(id: string): number {
    return this.fortifiersVos[id]?.maxAt(Global.model.user.lv) ?? 0;
  }

  getType(): number[] {
    return [...new Set(Object.values(this.fortifiersVos).map(({ type }) => type))];
  }

  /** Empty until the server has told. */
  getDataByType(type: number): string[] {
    return [...(this._fortifierDatas?.keys() ?? [])].filter((id) => this.fortifiersVos[id]?.type === type);
  }

  canDrink(id: string): boolean {
    return Global.model.props.getPropCount(id) > 0 && this.getValue(id) < this.getMaxNum(id);
  }

  getHongdian(type: number): boolean {
    return this.getDataByType(type).some((id) => this.canDrink(id));
  }
}
