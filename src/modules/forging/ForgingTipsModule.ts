/*
 * Shows what a successful forging step has gained, together with the piece it was made on. The
 * `Success` tuple that opens the window carries the kind, which picks a title and a way to work
 * out the gains from `contents`. `opened` writes both into the view, while the countdown started
 * in `registerN` closes the window.
 */
import type { ShownAttribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { gainOver, merged } from '../../core/tables/derived';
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
  /**
   * May answer undefined where the tables have no fitting row; `opened` then shows an empty list.
   */
  gains(slot: number, rebirths: number, lv: number): readonly ShownAttribute[] | undefined;
}

/**
 * A function, because `contents` is built when the module loads, whereas the model is wanted at
 * the time of showing.
 */
const forge = () => Global.model.equipStrengThen;

const suitTier = (levels: () => SlotLevels): Content => ({
  title: 'bigImage/Common/tzjh.png',
  // Takes the first tier at or above the level, so it relies on the tiers standing in rising
  // order. With tiers at 5, 10 and 15, level 10 finds the second.
  gains: (slot, _, lv) =>
    levels()
      .tiersOf(slot)
      .find(({ threshold }) => threshold >= lv)?.mergePropertys0,
});

const star: Content = {
  title: 'bigImage/Forging/sxcg.png',
  gains: (slot, rebirths, lv) => starOwn(forge().getUpstarVo(rebirths, slot, lv), false),
};

const contents: Record<number, Content | undefined> = {
  [SuccessKind.STRENGTHEN]: suitTier(() => forge().strengthening),
  [SuccessKind.CASTING_SOUL]: suitTier(() => forge().castingSoul),
  [SuccessKind.STAR]: star,
  [SuccessKind.SUPER_STAR]: {
    ...star,
    // Compares two readings of the same star's row, plain and super, and not two different stars.
    gains(slot, rebirths, lv) {
      const row = forge().getUpstarVo(rebirths, slot, lv);
      return gainOver(starOwn(row, false), starOwn(row, true));
    },
  },
  [SuccessKind.LUCK]: {
    title: 'bigImage/Forging/xyclcg.png',
    gains(slot, rebirths, lv) {
      // A missing row counts as no attributes, so the first luck level shows its full values as
      // gain.
      const at = (luck: number) => forge().getLuckVo(rebirths, slot, luck)?.propertys0 ?? [];
      return merged(gainOver(at(lv - 1), at(lv)));
    },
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
    // Starts here and not in `opened`: a second success that arrives after 6 seconds has 9 left.
    this._view.lal_count.start(SECONDS, () => this.hide());
  }

  protected override opened([kind, slot, rebirths, lv]: Success) {
    const { img_title, list_attr1, box_selectitem } = this._view;
    const content = contents[kind];
    if (content) {
      const gains = content.gains(slot, rebirths, lv) ?? [];
      img_title.skin = content.title;
      // A gap belongs between lines, not after the last: five gains get the height of three lines
      // and two gaps.
      list_attr1.height = Math.min(gains.length, MOST_LINES) * (ATTRIBUTE_LINE + gap.item) - gap.item;
      list_attr1.array = gains;
    }
    // Plain and super stars share one title, which is how both are recognised here. Giving either
    // a title of its own would take the stars off its piece.
    const marks = contents[kind]?.title === star.title ? new StarSlot(rebirths, slot).marks : {};
    box_selectitem.showWorn(wornAt(rebirths, slot), marks);
  }
}
