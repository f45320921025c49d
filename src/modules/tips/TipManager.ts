import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import type { TipBaseVo, TipVo } from '../../core/tables/TipVo';
import { AppModule } from '../../ui/AppModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { tipTables } from './tipTables';

/** The player's answer: true for yes. Runs at most once. */
export type Answer = (yes: boolean) => void;

/** What `ALERT` is shown with. */
export interface AlertParams {
  content: string;
  callback?: Answer | null;
  tip?: TipVo;
}

const ALERT = 1;
const FLOATING = 2;
const NOTICE = 3;
const LEFT_BOTTOM = 4;

/** Tells the player something: questions, floating lines, notices and tooltips. */
export class TipManager extends Single {
  /** Questions that the player answered with yes and "don't ask again", until the page is left. */
  static readonly defaultTrueIDS: number[] = [];

  static get instance(): TipManager {
    return single(TipManager);
  }

  get tipVos(): Record<number, TipVo> {
    return tipTables.tips ?? {};
  }

  get noticeVos(): Record<number, TipBaseVo> {
    return tipTables.notices ?? {};
  }

  /**
   * Shows a tip of the table by its number, its placeholders filled. Only questions answer, and one that was
   * switched off answers yes at once.
   */
  showTip(id: number, callback?: Answer | null, ...args: unknown[]) {
    const tip = this.tipVos[id];
    if (!tip) return;
    const values = args.length === 1 && Array.isArray(args[0]) ? (args[0] as unknown[]) : args;
    const content = Lang.formatContent(tip.content, values.map(plain));
    if (tip.type === ALERT && callback && TipManager.defaultTrueIDS.includes(id)) callback(true);
    else if (tip.type === ALERT) this.showAlert(content, callback, tip);
    else this.showLine(tip.type, content);
  }

  /** Shows one of the server's notices. */
  showNotice(id: number, callback?: Answer | null, ...args: unknown[]) {
    const notice = this.noticeVos[id];
    if (!notice) return;
    const content = Lang.formatContent(notice.content, args);
    if (notice.type === ALERT) this.showAlert(content, callback);
    else this.showLine(notice.type, content);
  }

  /** Asks the player. Without a tip's record both buttons show. */
  showAlert(content: string, callback?: Answer | null, tip?: TipVo) {
    UIManager.show(UIEnum.ALERT, { content, callback, tip } satisfies AlertParams);
  }

  /** Closes the question if it is that tip's. */
  hideAlert(tipId: number) {
    MessageManager.event(EventEnum.HIDE_ALERT, { tipId });
  }

  /** A line that rises near the top of the screen and fades. */
  async showCommonTip(text: string) {
    const { CommonTipMediator } = await import('./CommonTipMediator');
    AppModule.getInstance().showView(CommonTipMediator, text);
  }

  async showLeftBottomTip(text: string) {
    const { LeftBottomTipMediator } = await import('./LeftBottomTipMediator');
    AppModule.getInstance().showView(LeftBottomTipMediator, text);
  }

  /** A box that only its buttons close. Without `cancel` it has the one button. */
  async showLoginTip(msg: string, yesHandler?: () => void, cancelHandler?: () => void) {
    const { LoginTipMediator } = await import('./LoginTipMediator');
    AppModule.getInstance().showView(LoginTipMediator, { msg, yesHandler, cancelHandler });
  }

  private showLine(type: number, content: string) {
    if (type === FLOATING) void this.showCommonTip(content);
    else if (type === NOTICE) this.showHudNotice(content);
    else if (type === LEFT_BOTTOM) void this.showLeftBottomTip(content);
  }

  /** Scrolls by at the top of the screen. */
  showHudNotice(text: string) {
    void this.showCommonTip(text);
  }

  /** The tooltip of an item or a piece of equipment. */
  propsTip(_data: unknown, _shopId?: number | string, _shopType?: number, _buyCount = 1, _pop = false) {}

  /** Quick buying comes with the shops; until then the player learns what is missing. */
  showFastBuy(itemId: string) {
    const vo = Global.model.props?.getPropVoByID(itemId);
    if (vo) void this.showCommonTip(`${vo.colorName}不足`);
  }
}

/** Values may come from other players: no markup in them. */
function plain(value: unknown) {
  return String(value).replace(/[<>&|]/g, '');
}
