import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, view } from '../../../kit/display/layout';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { rankList } from '../../../ui/widgets/RankList';
import type { FamilyShareRankVo } from '../FamilyModel';
import { sharePage } from './FamilySharedUI';

const FamilySharedRankUI = view(
  'ui.modules.Family.FamilySharedRankUI',
  box(sharePage, [
    rankList({ name: 'list', x: gap.edge, y: 14, width: 612, height: 408, columns: ['名称', '今日共享'] }),
  ]),
);

const entryOf = ({ index, RankInfo: { name, counter } }: FamilyShareRankVo) => ({
  place: index,
  texts: [name, counter],
});

export class FamilyShareRankMediator extends UIBase<InstanceType<typeof FamilySharedRankUI>> {
  override get mdrName() {
    return 'FamilyShareRankMediator';
  }

  protected override initMdr() {
    this._view = new FamilySharedRankUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_SHARE_RANK, () => {
      const { familyShareList = [], myFamilyShareRank: own } = Global.model.family;
      this._view.list.show({ entries: familyShareList.map(entryOf), own: own && entryOf(own) });
    });
  }

  protected override opened() {
    Global.model.familyProxy.send911();
  }
}
