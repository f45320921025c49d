import { contributions } from '../../core/contributions';
import { CopyResultWindow } from './CopyResultWindow';
import { showFailLinks } from './FailLinkCell';
import { type BossFailBaseVo, openFailLinks } from './failLinks';
import { FamilyMysteryFailUI } from './FamilyMysteryFailUI';

/** From the middle, when both buttons show. */
const BESIDE = -100;

/** A lost dungeon, with a row of ways to grow stronger. Who is dead when it closes revives, and doesn't leave. */
export class BossFailBaseMediator<P = unknown> extends CopyResultWindow<
  InstanceType<typeof FamilyMysteryFailUI>,
  P
> {
  private _links: readonly BossFailBaseVo[] = [];

  override get mdrName() {
    return 'BossFailBaseMediator';
  }

  /** With each showing, before the links: the place to hide `btn_seek`. */
  protected upData(_params: P) {}

  protected getArray(): readonly BossFailBaseVo[] | undefined {
    return undefined;
  }

  protected dropkHandler() {
    this.hide();
  }

  protected seekHandler() {}

  get linkArrayInfo(): BossFailBaseVo[] {
    return openFailLinks(this.getArray() ?? []);
  }

  protected override makeView() {
    const ui = new FamilyMysteryFailUI();
    ui.isShowEffect = false;
    ui.btn_drop.on('click', this, this.dropkHandler);
    ui.btn_seek.on('click', this, this.seekHandler);
    ui.list_method.selectHandler = (index) => {
      if (index < 0) return;
      ui.list_method.selectedIndex = -1;
      this.followLink(Number(this._links[index].linkID));
    };
    return ui;
  }

  protected override fill(params: P) {
    this.upData(params);
    const { lb_advice, list_method: row, btn_drop, btn_seek } = this._view;
    lb_advice.text = contributions.defeat?.advice() ?? '';
    showFailLinks(row, (this._links = this.linkArrayInfo));
    btn_drop.centerX = btn_seek.visible ? BESIDE : 0;
  }

  protected override leave() {
    contributions.copies?.reviveOrLeave();
  }
}
