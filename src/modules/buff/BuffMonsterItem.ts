/*
 * Fills a line from the trait's row in the buff base table, or for the resistance from a language
 * text that takes its value.
 */
import { BuffType } from '../../core/BuffType';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { nested } from '../../core/tables/derived';
import type { BuffDisplayData } from './BuffDisplayModel';
import { BuffLine } from './BuffLine';

const TEXT_INCISE_RESIST = 3368;
const LEAST_HEIGHT = 91;

/** A trait of a monster. */
export class BuffMonsterItem extends BuffLine {
  show({ buffKey, buffValue }: BuffDisplayData): this {
    const base = Global.model.tabBase.tbBuffBaseData[buffKey];
    const isResistance = buffKey === BuffType.MONSTER_BUFF.INCISE_RESIST;
    const text = isResistance ? Lang.get(TEXT_INCISE_RESIST, buffValue) : (base?.buffDes ?? '');
    // Without a row the key itself serves as title.
    this.showHead(base?.buffTitle ?? buffKey, base?.buffIcon ?? '');
    // "A:1;B" becomes two rows, "A：" with 1 and "B：" with nothing behind it.
    this.showRows(
      nested(text, ';', ':').map(([name, value = '']) => ({ key: name && `${name}：`, value })),
      LEAST_HEIGHT,
    );
    return this;
  }
}
