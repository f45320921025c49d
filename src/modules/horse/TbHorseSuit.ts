/*
 * Holds one row of the suit table together with the values worked out from its packed strings. In
 * specialMagicid semicolons part the buffs, and commas part a buff's id from its values; buffLevel
 * runs parallel to it. The function describe joins the two by index into lines of text, so both
 * columns must keep the same order.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { attributes, merged, numbers, powerOf } from '../../core/tables/derived';
import { str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A suit of the mount. */
export class TbHorseSuit extends record(
  {
    id: u32,
    page: u32,
    grade: u32,
    magicName: str,
    magicPar: str,
    specialMagic: str,
    /** Buffs, each with its values. */
    specialMagicid: str,
    /** The level shown for each of them. */
    buffLevel: str,
    /** Its place on the page. */
    coordinate: str,
  },
  {
    // Splits off whole buffs, so the id and values of each stay together: "a,1;b,2" gives "a,1"
    // and "b,2".
    specialMagicidArr: (row) => row.specialMagicid.split(';'),
    buffLevelArr: (row) => row.buffLevel.split(';'),
    propertys: (row) => attributes(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
    position: (row) => {
      const [x, y] = numbers(row.coordinate);
      return { x, y };
    },
    /** A line for each of its buffs. */
    dec: (row): string[] => describe(row.specialMagicid.split(';'), row.buffLevel.split(';')),
  },
) {
  /** By the levels of all mounts together. */
  isReachedAt(totalLevel: number) {
    // The bound is included: a grade of 30 is reached at a total of exactly 30.
    return totalLevel >= this.grade;
  }

  get curPower() {
    return powerOf(this.propertys);
  }
}

function describe(buffs: string[], levels: string[]): string[] {
  return buffs.map((text, index) => {
    const [buffId, ...values] = text.split(',');
    const buff = Global.model.buffConfig.getBufferPropertyProxy(buffId);
    // An unknown buff leaves an empty line instead of being dropped, so the lines keep the index
    // of their buffs.
    if (!buff) return '';
    // Only the first value of the row's first buff is a share in hundredths of a percent: 1250
    // becomes "12.5%".
    if (index === 0) values[0] = `${Number(values[0]) / 100}%`;
    // The values of this buff are attributes, whose names stand in the same order in
    // effectFirstMagicParam. Each is formatted by its name; other buffs show their values as they
    // are.
    const names = buffId === 'SK_horseSuitBuff2' ? buff.effectFirstMagicParam.split(';') : undefined;
    const shown = names
      ? values.map((value, i) => AttributeModel.instance.getAttValueByType(names[i], value))
      : values;
    // The level fills the text's first place, and the values follow.
    return Lang.formatContent(buff.des, [levels[index], ...shown]);
  });
}
