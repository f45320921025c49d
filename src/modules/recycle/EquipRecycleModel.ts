import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { type Proceeds, proceedsOf } from './terms';

const FIRST_QUALITY_ROW = 3;

export interface RecycleEntry {
  readonly realid: string;
  readonly id: string;
  isSelect: boolean;
  /** Where the piece lay when it was selected. */
  readonly pos: number;
}

/** The pieces that the next recycling takes. The settings that select them stand in `UIEnum`. */
export class EquipRecycleModel {
  static get instance(): EquipRecycleModel {
    return single(EquipRecycleModel);
  }

  _RecoveryArr: RecycleEntry[] = [];
  /** A request is on its way. */
  readonly answer = new AwaitedAnswer();
  /** Templates that the server keeps for the player. */
  _recycleId: readonly string[] = [];
  /** The player has the selection before his eyes: nobody else replaces it then. */
  isOnShow = false;
  /** The pieces of the requests that are on their way. */
  private readonly _sent = new Set<string>();

  /** Bound pieces that are no better than the worn ones, up to the player's own rebirth level. */
  resetSettings() {
    UIEnum.isForceHigh = UIEnum.isBind = false;
    UIEnum.indexQuality = FIRST_QUALITY_ROW;
    UIEnum.indexLevel = Global.model.user.userData!.zhuanshengLv + 1;
  }

  // ---------------------------------------------------------------- selecting

  /** Selects in the container's order; answers how many. */
  showinfo(quality: number, rebirthLevel: number, withBetter: boolean, withUnbound: boolean): number {
    const { props } = Global.model;
    const filter = { quality, rebirthLevel, withBetter, withUnbound };
    return this.preselect(props.filterRecovery(props.canRecovery(UIEnum.itemType), filter));
  }

  /** Makes these the selection, unless the player is choosing himself; answers how many they are. */
  preselect(pieces: readonly ItemInfo[]): number {
    if (!this.isOnShow) this.select(pieces);
    return pieces.length;
  }

  /** Selects what the settings take, and drops all ticks made by hand; answers how many. */
  selectBySettings(): number {
    const { props } = Global.model;
    const filter = UIHelper.recycleFilter(
      UIEnum.isForceHigh,
      UIEnum.isBind,
      UIEnum.indexQuality,
      UIEnum.indexLevel,
    );
    this.select(props.filterRecovery(props.sortedRecovery(UIEnum.itemType), filter));
    return this._RecoveryArr.length;
  }

  /** The same when the bag has changed under the player's eyes: what he has seen keeps its tick, or stays without. */
  selectNew(seen: readonly ItemInfo[]): number {
    const ticks = new Map(seen.map((piece) => [piece.realId, this.isSelected(piece)]));
    const count = this.selectBySettings();
    for (const piece of Global.model.props.canRecovery(UIEnum.itemType)) {
      const isSelected = this.isSelected(piece);
      if ((ticks.get(piece.realId) ?? isSelected) !== isSelected) this.toggle(piece);
    }
    return count;
  }

  isSelected({ realId }: ItemInfo): boolean {
    return !!this.entryOf(realId)?.isSelect;
  }

  toggle(piece: ItemInfo) {
    const entry = this.entryOf(piece.realId);
    if (entry) entry.isSelect = !entry.isSelect;
    else this.setArrRecovery(piece);
  }

  private select(pieces: readonly ItemInfo[]) {
    this._RecoveryArr = [];
    for (const piece of pieces) this.setArrRecovery(piece);
  }

  private setArrRecovery({ realId, id, position }: ItemInfo) {
    this._RecoveryArr.push({ realid: realId, id, isSelect: true, pos: position });
  }

  private entryOf(realId: string): RecycleEntry | undefined {
    return this._RecoveryArr.find(({ realid }) => realid === realId);
  }

  // ---------------------------------------------------------------- recycling

  /** The selected pieces as they lie now: since they were selected, they may have moved or gone. */
  get selected(): ItemInfo[] {
    const held = new Map(
      Global.model.props.canRecovery(UIEnum.itemType).map((piece) => [piece.realId, piece]),
    );
    return this._RecoveryArr.flatMap(({ realid, isSelect }) => (isSelect && held.get(realid)) || []);
  }

  get isRecycleing(): boolean {
    return this.answer.isWaiting;
  }

  /** No piece is sent twice: by then its cell may hold another. */
  private get unsent(): ItemInfo[] {
    return this.selected.filter(({ realId }) => !this.isRecycleing || !this._sent.has(realId));
  }

  getArrPos(): number[] {
    return this.unsent.map(({ position }) => position);
  }

  get estimate(): Proceeds {
    const { props, vip, user } = Global.model;
    const templates = this.selected.map(({ id }) => props.equipVos[id]);
    return proceedsOf(templates, props.recycleNew, Number(vip.VIPMainVo[user.data.vipLv]?.recycleEquip ?? 0));
  }

  /** Asks to recycle the selection; false when there is none. */
  Recycle(): boolean {
    const positions = this.getArrPos();
    if (!positions.length) return false;
    if (!this.isRecycleing) this._sent.clear();
    for (const { realId } of this.unsent) this._sent.add(realId);
    Global.model.equipRecycleProxy.sendRecycle(positions, UIEnum.itemType ?? ItemContainerTypeEnum.BACKPACK);
    this.answer.begin();
    return true;
  }
}
