import type { ShownAttribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { ATTRIBUTE_LINE } from '../../ui/cells/ECAttributeItemRender';
import { CloseHandle } from '../../ui/CloseHandle';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { ForgingTipsUI } from './ForgingTipsUI';
import type { SlotLevels } from './SlotLevels';
import { StarSlot } from './stars/StarSlot';
import { type Success, SuccessKind } from './Success';
import { starOwn } from './terms';
import { wornAt } from './worn';

const SECONDS = 15;
const MOST_LINES = 3;

interface Content {
  readonly title: string;
  gains(slot: number, rebirths: number, lv: number): readonly ShownAttribute[] | undefined;
}

const forge = () => Global.model.equipStrengThen;

const suitTier = (levels: () => SlotLevels): Content => ({
  title: 'bigImage/Common/tzjh.png',
  gains: (slot, _, lv) =>
    levels()
      .tiersOf(slot)
      .find(({ threshold }) => threshold >= lv)?.mergePropertys0,
});

const contents: Record<number, Content | undefined> = {
  [SuccessKind.STRENGTHEN]: suitTier(() => forge().strengthening),
  [SuccessKind.CASTING_SOUL]: suitTier(() => forge().castingSoul),
  [SuccessKind.STAR]: {
    title: 'bigImage/Forging/sxcg.png',
    gains: (slot, rebirths, star) =>
      starOwn(forge().getUpstarVo(rebirths, slot, star), forge().getUpstarSuperLv(rebirths, slot) >= star),
  },
  [SuccessKind.LUCK]: {
    title: 'bigImage/Forging/xyclcg.png',
    gains: (slot, rebirths, lv) => forge().getLuckVo(rebirths, slot, lv)?.mergePropertys0,
  },
};

/** What a step has gained. A further success takes its place, but not more of its time. */
export class ForgingTipsModule extends UIBase<InstanceType<typeof ForgingTipsUI>, Success> {
  override get mdrName() {
    return 'ForgingTipsModule';
  }

  protected override initMdr() {
    this._view = new ForgingTipsUI();
    new CloseHandle(this, this._view.btn_sure);
    this.mobileScaleShow(this._view);
  }

  protected override registerN() {
    this._view.lal_count.start(SECONDS, () => this.hide());
  }

  protected override opened([kind, slot, rebirths, lv]: Success) {
    const { img_title, list_attr1, box_selectitem } = this._view;
    const content = contents[kind];
    if (content) {
      const gains = content.gains(slot, rebirths, lv) ?? [];
      img_title.skin = content.title;
      list_attr1.height = Math.min(gains.length, MOST_LINES) * (ATTRIBUTE_LINE + gap.item) - gap.item;
      list_attr1.array = gains;
    }
    const marks = kind === SuccessKind.STAR ? new StarSlot(rebirths, slot).marks : {};
    box_selectitem.showWorn(wornAt(rebirths, slot), marks);
  }
}
