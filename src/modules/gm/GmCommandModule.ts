/*
 * Shows the commands by group. The left list holds the groups' names, and selecting one makes
 * showGroup fill the right list with its commands.
 */
import { groupBy } from '../../core/helpers/groupBy';
import { readLater } from '../../core/tables/readLater';
import { UIBase } from '../../ui/UIBase';
import { GmCommandUI } from './GmCommandUI';
import { gmTables } from './tables';

const tables = new (readLater(gmTables))();

/** The developers' commands. Anybody can open it: they are chat texts, and the server decides whom it obeys. */
export class GmCommandModule extends UIBase<InstanceType<typeof GmCommandUI>> {
  /**
   * Keys and values come in the same order, so a row's index in list1 also finds its commands.
   */
  private readonly _groups = groupBy(tables.gmCommands, ({ mainType }) => mainType);

  protected override initMdr() {
    this._view = new GmCommandUI();
    this._view.list1.selectHandler = (index) => this.showGroup(index);
  }

  protected override opened() {
    const { list1 } = this._view;
    list1.array = [...this._groups.keys()];
    // With index 0 already selected, assigning 0 would be no change to react to, so the group is
    // shown directly.
    if (list1.selectedIndex === 0) this.showGroup(0);
    else list1.selectedIndex = 0;
  }

  private showGroup(index: number) {
    this._view.list2.array = [...this._groups.values()][index];
    this._view.list2.scrollTo(0);
  }
}
