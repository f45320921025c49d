import { Global } from '../Global';
import { Single, single } from '../single';
import { flag, i8, numeric, str } from '../tables/fieldTypes';
import { record } from '../tables/record';
import { Trace } from '../Trace';
import { PropertyType } from './PropertyType';

/** How an attribute of `PropertyType` is called, shown and valued. */
export class AttInfoVo extends record({
  id: str,
  attName: str,
  /** Combat power per point. */
  powerRate: numeric,
  /** 0: not in panels, 1: a number, 2: a percentage. */
  showType: i8,
  /** What 100% is. */
  convertRate: numeric,
  /** 1: in the list of the role window. */
  showRoleView: i8,
  isWhole: flag,
}) {
  /** "0" for fractions. */
  get isInteger() {
    return this.isWhole ? '1' : '0';
  }
}

export interface Attribute {
  key: string;
  value: number;
}

/** A row for the eye: a minimum and its maximum are one text, "10-20". */
export interface ShownAttribute {
  key: string;
  value: number | string;
}

/** The values that are shown as one range, by the key of the minimum. */
const maximumOf: Record<string, string> = {
  [PropertyType.MIN_ATK]: PropertyType.MAX_ATK,
  [PropertyType.MIN_DEF]: PropertyType.MAX_DEF,
};
const maxima = Object.values(maximumOf);

/** Lists of attributes: from table texts, summed, valued and shown. */
export class AttributeModel extends Single {
  static get instance() {
    return single(AttributeModel);
  }

  private _attInfo: Record<string, AttInfoVo> | undefined;

  get attInfo(): Record<string, AttInfoVo> {
    return (this._attInfo ??= Global.tableToObject('unlike_serverConfig_3', AttInfoVo) ?? {});
  }

  /** The attributes that the role window lists. */
  get otherAttribute(): AttInfoVo[] {
    return Object.values(this.attInfo).filter((info) => info.showRoleView === 1);
  }

  /** Empty names are left out; of a value such as "3,120" the last part counts. */
  formatPropertyArr(names: readonly string[], values: readonly string[] | number): Attribute[] {
    const list: Attribute[] = [];
    names.forEach((key, i) => {
      const value = typeof values === 'number' ? values : Number(values[i]?.split(',').at(-1) ?? 0);
      if (key) list.push({ key, value });
    });
    return list;
  }

  formatPropertyStringArr(names: readonly string[], values: readonly string[]) {
    return names.map((key, i) => ({ key, value: values[i] })).filter(({ key }) => key);
  }

  formatPropertyObj(names: readonly string[], values: readonly string[]): Record<string, number> {
    return Object.fromEntries(
      this.formatPropertyStringArr(names, values).map((one) => [one.key, Number(one.value)]),
    );
  }

  formatPropertyStringObj(names: readonly string[], values: readonly string[]): Record<string, string> {
    return Object.fromEntries(this.formatPropertyStringArr(names, values).map((one) => [one.key, one.value]));
  }

  /** For display: a minimum and its maximum become one row; one that is missing counts as 0. */
  mergeMaxMinPropertys(list: readonly Attribute[]): ShownAttribute[] {
    const valueOf = (key: string) => list.find((one) => one.key === key)?.value;
    const rows: ShownAttribute[] = [];
    for (const { key, value } of list) {
      const maximum = maximumOf[key];
      if (!maxima.includes(key))
        rows.push({ key, value: maximum ? `${value}-${valueOf(maximum) ?? 0}` : value });
    }
    for (const [minimum, maximum] of Object.entries(maximumOf)) {
      const lone = valueOf(minimum) === undefined ? valueOf(maximum) : undefined;
      if (lone !== undefined) rows.push({ key: minimum, value: `0-${lone}` });
    }
    return rows;
  }

  /** Adds (mode 1) or subtracts the second list to the first, in place; new keys are appended as they are. */
  calcProperty(target: Attribute[], other: readonly Attribute[], mode = 1) {
    for (const { key, value } of other) {
      const known = target.find((one) => one.key === key);
      if (known) known.value += mode === 1 ? value : -value;
      else target.push({ key, value });
    }
  }

  /** What `next` has more than `now`. */
  gains(now: readonly Attribute[], next: readonly Attribute[]): Attribute[] {
    const gains = next.map((one) => ({ ...one }));
    this.calcProperty(gains, now, -1);
    return gains;
  }

  /** The same for each attribute that panels show: "+12". */
  shownGains(now: readonly Attribute[], next: readonly Attribute[]): string[] {
    const gains = this.gains(now, next);
    return this.filterShowInPanel(this.mergeMaxMinPropertys(gains)).map(({ value }) => `+${value}`);
  }

  getPowerByAttarr(list: readonly ShownAttribute[]): number {
    return powerOf(list, this.attInfo);
  }

  getPowerByAttobj(values: Record<string, number | string>): number {
    return this.getPowerByAttarr(Object.entries(values).map(([key, value]) => ({ key, value })));
  }

  /** Buffs add nothing to the combat power. */
  getPowerByBuffId(_buffId: string): number {
    return 0;
  }

  getIsShowInPanel(key: string): boolean {
    return !!this.find(key)?.showType;
  }

  filterShowInPanel<T extends { key: string }>(list: readonly T[]): T[] {
    return list.filter(({ key }) => this.getIsShowInPanel(key));
  }

  getAttName(key: string): string {
    return this.find(key)?.attName ?? missing(key);
  }

  getAttValueByType(key: string, value: number | string | undefined): string {
    if (!key) return '';
    const info = this.find(key);
    return info ? this.getAttValue(info, value) : missing(key);
  }

  getAttValue(info: AttInfoVo | undefined, value: number | string | undefined): string {
    if (!info) return '';
    if (info.showType === 2) return `${Math.round((Number(value || 0) / info.convertRate) * 10000) / 100}%`;
    return String(value || 0);
  }

  /** The player's own value of a server property (a number of the schema's `PropertyType`). */
  getValueStr(property: number): number | undefined {
    return Global.model.user.userData?.playerData?.base[property];
  }

  private find(key: string): AttInfoVo | undefined {
    const info = this.attInfo[key];
    if (!info) Trace.log(missing(key));
    return info;
  }
}

function missing(key: string) {
  return `${key}属性Vo不存在`;
}

/** The combat power of a list. A value such as "hp_zl_a,120" is valued as that attribute. */
export function powerOf(list: readonly ShownAttribute[], attInfo: Record<string, AttInfoVo>): number {
  let power = 0;
  for (const { key, value } of list) {
    if (!attInfo[key]) continue;
    const isNumber = !isNaN(Number(value));
    const [valuedAs, amount] = isNumber ? [key, value] : String(value).split(',');
    power += Number(amount ?? 0) * (attInfo[valuedAs]?.powerRate ?? 0);
  }
  return Math.floor(power);
}
