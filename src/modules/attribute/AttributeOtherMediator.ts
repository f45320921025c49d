/*
 * Shows the attributes that the first page leaves out, as one scrolling list, and fills it anew on
 * each change of the role's attributes.
 */
import { EventEnum } from '../../core/EventEnum';
import { box, view } from '../../kit/display/layout';
import { UIBase } from '../../ui/UIBase';
import { pageOfPanel } from './AttributeMainUI';
import { lineList, numbered } from './lineList';
import { otherLines } from './sheets';

const AttributeOtherUI = view(
  'ui.modules.AttributeDisplay.AttributeOtherUI',
  box(pageOfPanel, [lineList(0)]),
);

export class AttributeOtherMediator extends UIBase<InstanceType<typeof AttributeOtherUI>> {
  protected override initMdr() {
    this._view = new AttributeOtherUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.opened);
  }

  protected override opened() {
    // The lines are built from the models each time; their numbers decide which ones get a stripe.
    this._view.list.array = numbered(otherLines());
  }
}
