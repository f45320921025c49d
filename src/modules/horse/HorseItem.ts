/*
 * Draws one cell of the list of mounts or skins: icon, name picture, state label and red point.
 * The list hands an entry to the setter, which copies its state into the view; the cell decides
 * nothing about what can be activated or raised.
 */
import { Path } from '../../core/helpers/Path';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { color, text } from '../../ui/theme';
import type { HorseVo } from './HorseVo';

/**
 * Exported so that the size of the cell can be used outside it too.
 */
export const HORSE_CELL = { width: 200, height: 90 } as const;
/**
 * Left edge of the three state labels. They share one spot, so the setter has to choose between
 * them.
 */
const x = 84;

const HorseItemUI = view(
  'ui.modules.Horse.HorseItemUI',
  box(HORSE_CELL, [
    image({ skin: 'Common/row.png', ...HORSE_CELL }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...HORSE_CELL }),
    embed(PropsView, { name: 'icon', x: 12, y: 14 }),
    image({ name: 'nameImg', x: x - 6, y: 12 }),
    label({ name: 'jiHuoTxt', text: '未激活', ...text.hint, color: color.short, x, y: 54 }),
    label({ name: 'jh', text: '可激活', ...text.hint, color: color.enough, x, y: 54, visible: false }),
    label({ name: 'zb', text: '使用中', ...text.hint, color: color.gold, x, y: 54, visible: false }),
  ]),
);

/** A mount or a skin. */
export type HorseEntry = Pick<
  HorseVo,
  'id' | 'needItem' | 'nameImg' | 'isActivity' | 'isCanJiHuo' | 'isCanUp' | 'isZb' | 'curPower'
>;

export class HorseItem extends HorseItemUI {
  private _entry: HorseEntry | undefined;

  constructor() {
    super();
    // The cell shows the name as a picture of its own, so the icon's name is switched off along
    // with its tip.
    this.icon.hasName = this.icon.showTip = false;
  }

  /**
   * A property with just a setter would read as undefined, so the getter returns the stored entry.
   */
  get dataSource(): HorseEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: HorseEntry | undefined) {
    // Stored before the check, so that an emptied cell reads back as undefined although its
    // pictures stay as they were.
    this._entry = entry;
    if (!entry) return;
    this.icon.dataSource = entry.needItem;
    this.nameImg.skin = Path.getHorseNamePath(entry.nameImg);
    this.nameImg.gray = !entry.isActivity;
    this.jh.visible = entry.isCanJiHuo;
    // Not activated gives way to can be activated: an inactive entry with isCanJiHuo shows jh
    // alone, one without it shows jiHuoTxt, and an active entry doesn't show jiHuoTxt.
    this.jiHuoTxt.visible = !entry.isActivity && !this.jh.visible;
    this.zb.visible = entry.isZb;
    HongdianManager.instance.setHongdian(this, entry.isCanUp, 62, 6);
  }
}
