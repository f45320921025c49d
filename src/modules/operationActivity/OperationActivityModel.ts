import type { SC824_MysteryShopInfo } from '#proto/activity';
import type { StringIntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIEnum } from '../../ui/UIEnum';

/** The tabs of the operation window, as the server has last listed them. */
export class OperationActivityModel {
  /** The panel whose tabs the window shows or waits for; 0 for none. */
  curPanelType = 0;
  /** The window opens with the next list. */
  isTryOpen = false;
  /** One event for each tab, and the number of its page. */
  tbMainList: readonly TbMainActivity[] = [];
  tabData: readonly number[] = [];
  scretShopInfo: SC824_MysteryShopInfo | undefined;

  /** Events of one `tabType` make one tab, whose red dot is lit by any of them. Unknown ones are left out. */
  onInitCurType(list: readonly Pick<StringIntKeyValue, 'key' | 'value'>[]) {
    const { tbMainActivityData } = Global.model.tabBase;
    const known = list.flatMap(({ key, value }) =>
      tbMainActivityData[key] ? [{ row: tbMainActivityData[key], value }] : [],
    );
    const tabs = [...groupBy(known, ({ row }) => row.tabType).values()].sort(
      ([a], [b]) => a.row.sort - b.row.sort,
    );
    this.tbMainList = tabs.map(([{ row }]) => row);
    this.tabData = this.tbMainList.map((row) => Number(row.tabSkin));
    tabs.forEach((events, i) => {
      const waiting = events.reduce((sum, { value }) => sum + value, 0);
      HongdianManager.instance.changeHongDianValue(
        `${UIEnum.OPERATION_ACTIVITY}_${this.tabData[i]}`,
        waiting,
      );
    });
  }
}
