import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { TbMainMenu } from '../../core/tables/TbMainMenu';
import { FontClip } from '../../kit/display/FontClip';
import { Image } from '../../kit/display/Image';
import { playCommonEffect, removeCommonEffectByKey } from '../effects/commonEffects';
import { removeRedDot } from '../hongdian/redDot';
import { IconButton } from './IconButton';
import type { MenuButtonKind } from './MenuButtonKind';

/** A timed activity, as far as its button knows it. */
export interface MenuActivity {
  readonly id: string;
  readonly sort: number;
  readonly preIconUrl: string;
  /** Whether it is to have a button now. Asking brings the two times up to date. */
  readonly showBtn: boolean;
  readonly openTime: number;
  readonly closeTime: number;
}

export type MenuRecord = TbMainMenu | MenuActivity;

const EFFECT_MARK = '1';
/** The round face of an icon, above its word. */
const face = { width: 79, height: 62 };

export const systemIconUrl = (name: string) => `${Global.sysIconMobilePath}${name}.png`;

/** A button of the main screen, for a row of the main menu or for an activity: its icon, its mark and its count. */
export class MainBtnBase extends IconButton {
  private _mark: Image | undefined;
  private _markEffect = '';
  private _count: FontClip | undefined;

  constructor(private _record: MenuRecord) {
    super();
    this.onUpDateIcon();
    this.onUpDateMark();
    this.onUpDateLable();
  }

  get baseData(): MenuRecord {
    return this._record;
  }

  get sort(): number {
    return this._record.sort;
  }

  /** Nothing for an activity. */
  get row(): TbMainMenu | undefined {
    return this._record instanceof TbMainMenu ? this._record : undefined;
  }

  get kind(): MenuButtonKind | undefined {
    return this.row && contributions.menuButtons?.[this.row.modName];
  }

  /** Stands for another record; its red dot has to be bound again. */
  upDateData(record: MenuRecord, force = false) {
    if (!force && record.id === this._record.id) return;
    this.remove();
    this._record = record;
    this.onUpDateIcon();
    this.onUpDateMark();
  }

  onUpDateIcon() {
    const record = this._record;
    const name = record instanceof TbMainMenu ? record.dynamicIcon || record.icon : record.preIconUrl;
    this.image.skin = systemIconUrl(name);
  }

  /** The mark shows until the player has clicked the system. */
  onUpDateMark() {
    const { row } = this;
    if (!row || !Global.model.systemPrem.checkIsShowMark(row.id)) return this.clearMark();
    const [kind, name, ...numbers] = row.markInfoList;
    const [x = 0, y = 0, scale] = numbers.map(Number);
    if (kind === EFFECT_MARK) {
      const options = { autoRemove: false, scaleX: scale || 1, scaleY: scale || 1 };
      this._markEffect = playCommonEffect(this, name, x, y, options);
      return;
    }
    this._mark ??= Object.assign(new Image(), { name: 'mark' });
    this._mark.skin = name;
    this.addChild(this._mark.pos(x, y));
  }

  onUpDateLable() {
    const count = this.kind?.count?.read() ?? -1;
    if (count < 0) return void this._count?.removeSelf();
    const label = (this._count ??= Object.assign(new FontClip(), { skin: systemIconUrl('font') }));
    const center = () => label.pos((face.width - label.width) / 2, (face.height - label.height) / 2);
    label.offAllCaller(this);
    label.on('resize', this, center);
    label.value = count;
    center();
    this.addChild(label);
  }

  /** Lets go of all it shows. It stays in its parent. */
  remove() {
    this.image.skin = '';
    this.clearMark();
    removeRedDot(this);
  }

  private clearMark() {
    if (this._mark) this._mark.removeSelf().skin = '';
    removeCommonEffectByKey(this._markEffect);
    this._markEffect = '';
  }
}
