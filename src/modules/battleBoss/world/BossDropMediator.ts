/*
 * Lists the treasures that bosses have dropped, under a band with three headings. Opening only
 * sends a request; the rows come later, with the `BOSS_DROP_RECORD` event, whose handler fills the
 * list. Each row is drawn by `BossDropRender` from one record.
 */
import type { SC179_JiZhanBossDropRecord } from '#proto/monster';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { BossDropRender, dropColumns } from './BossDropRender';

const title = { ...text.caption, y: 9, align: 'center' } as const;

export const BossDropUI = view(
  'ui.modules.BattleBoss.BossDropUI',
  box(pageSize, [
    image({ skin: 'Common/band.png', width: pageSize.width, height: 36 }),
    label({ ...title, ...dropColumns.type, text: '等级' }),
    label({ ...title, ...dropColumns.time, text: '时间' }),
    label({ ...title, ...dropColumns.record, text: '记录' }),
    list({
      name: 'list',
      cell: BossDropRender,
      y: 44,
      width: pageSize.width,
      height: 531,
      spaceY: 5,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    emptyNote({ name: 'box_empty', text: '还没有人夺得珍宝，去击败首领吧' }),
  ]),
);

/** The latest treasures that bosses have left to anybody. */
export class BossDropMediator extends UIBase<InstanceType<typeof BossDropUI>> {
  override get mdrName() {
    return 'BossDropMediator';
  }

  protected override initMdr() {
    this._view = new BossDropUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.BOSS_DROP_RECORD, this.showRecords);
  }

  protected override opened() {
    // Nothing is cleared here: until the event arrives, the list keeps what it held.
    Global.model.battleBossProxy.sendJiZhanBossDropRecord();
  }

  /**
   * A message replaces the whole list and is not added to it, so the view goes back to the top.
   * With 0 records the empty note shows; with one or more it is hidden again.
   */
  private showRecords({ list: records }: SC179_JiZhanBossDropRecord) {
    this._view.list.array = records;
    this._view.list.scrollTo(0);
    this._view.box_empty.showIf(!records.length);
  }
}
