/*
 * Fills one line in one of three ways, chosen by the kind of entry. Lasting bonuses and dungeon
 * buffs become rows of attributes, while a carried buff shows its description, stacks and time
 * left.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { BuffVo } from '../../world/combat/buff/BuffVo';
import { OF_A_BUFF } from './BuffDisplayModel';
import { BuffLine } from './BuffLine';
import { bonusOf } from './buffSources';
import { LINE_HEIGHT } from './BuffUI';
import { TbBuffDisplayType } from './tables';

const TEXT_STACKS = 3895;
/** Between a description and the end of its line, beside the stacks' label. */
const PADDING = 10;

/** A line of the player's list: a lasting bonus, or a buff that he carries. */
export class BuffPlayerItem extends BuffLine {
  show(entry: TbBuffDisplayType | BuffVo): this {
    // A dungeon's buff also comes as a `TbBuffDisplayType`, but with only `id` and `exType` set,
    // so its title and icon must be looked up by id.
    if (!(entry instanceof TbBuffDisplayType)) this.showBuff(entry);
    else if (entry.exType === OF_A_BUFF) this.showEvent(entry.id);
    else this.showSource(entry);
    return this;
  }

  private showSource({ id, buffTitle, buffIcon }: TbBuffDisplayType) {
    const source = bonusOf(id);
    // Only a source that has a level fills the title's placeholder.
    this.showHead(source?.level ? Lang.formatContent(buffTitle, [source.level()]) : buffTitle, buffIcon);
    this.showRows(Global.model.buffDisplay.getPlayerBuffDesData(source?.attributes() ?? []));
  }

  private showEvent(buffId: string) {
    const { buffConfig, buffDisplay } = Global.model;
    const row = buffConfig.getBufferPropertyProxy(buffId);
    this.showHead(row?.buffName ?? buffId, row?.icon ?? '');
    this.showRows(row ? buffDisplay.getBuffDesc2(row.effectFirstMagic, row.effectFirstMagicParam) : []);
  }

  private showBuff({ id, buffName, buffIcon, des, count, leftTime: end }: BuffVo) {
    this.showHead(buffName || id, buffIcon);
    // The rows and the description share one place, so one must be hidden.
    this.list_buff.visible = false;
    this.des.html = des;
    this.cengTxt.text = `${Lang.get(TEXT_STACKS)}${count}`;
    // Read after the text is set, as its height depends on how it wraps.
    const needed = this.des.height + this.cengTxt.height + PADDING;
    if (this.desSp.y + needed > LINE_HEIGHT) {
      this.desSp.height = needed;
      this.fit(this.desSp.y + needed);
    }
    // An end of 0 means no countdown.
    this.sTxt.visible = !!end;
    if (end) this.sTxt.until(end);
  }
}
