/*
 * Shows the results of a quick challenge, adding a row each second. `prompt` asks for the number
 * of fights, opens this window and sends the request. The server's answers are kept in the arena's
 * model; the event subscribed here only starts `reveal`, which reads them from there and calls
 * itself by timer until all are shown.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, dialog, list } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { arenaAtlas } from '../look';
import { ArenaQuickChallengeItem, quickRow } from './ArenaQuickChallengeItem';
import { ArenaQuickChallengePrompt } from './ArenaQuickChallengePrompt';

/** Milliseconds between two results. */
const REVEAL = 1000;
const BESIDE = 100;
const { top, side, bottom } = dialogInset;
/**
 * Room for four rows with their gaps; further ones are reached by scrolling.
 */
const rows = { x: side, y: top, width: quickRow.width, height: 4 * (quickRow.height + gap.tight) } as const;

export const ArenaQuickChallengeUI = dialog(
  'ui.modules.Daily.ArenaQuickChallengeUI',
  box({ width: rows.width + 2 * side, height: 548 }, [
    dialogFrame('Arena/quickTitle.png'),
    list({ name: 'list', cell: ArenaQuickChallengeItem, ...rows, spaceY: gap.tight, selectEnable: false }),
    sideButton({ name: 'btn_jixu', label: '继续挑战', centerX: -BESIDE, bottom }),
    mainButton({ name: 'btn_challenge', label: '完成', centerX: BESIDE, bottom }),
  ]),
);

/** The results of a quick challenge, one a second. */
export class ArenaQuickChallengeMediator extends UIBase<InstanceType<typeof ArenaQuickChallengeUI>> {
  protected override _loadAssets = arenaAtlas();

  /** Asks for a number of fights, and has them fought. */
  static prompt() {
    const app = AppModule.getInstance();
    const { arena, arenaProxy } = Global.model;
    app.showView(ArenaQuickChallengePrompt, {
      most: arena.arenaInitInfo?.leftCount ?? 0,
      challenge(count) {
        // The window opens before the request is sent. A count of 0 opens it too, but asks for
        // nothing.
        app.showView(ArenaQuickChallengeMediator);
        if (count) arenaProxy.send_2606(count);
      },
    });
  }

  override get mdrName() {
    return 'ArenaQuickChallenge';
  }

  protected override initMdr() {
    const ui = (this._view = new ArenaQuickChallengeUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.list.renderHandler = (row, index) => (row.timeTxt.text = `第${index + 1}次`);
    // `prompt` is static but is called here with the mediator as its `this`, so it must not use
    // `this`.
    ui.btn_jixu.on('click', this, ArenaQuickChallengeMediator.prompt);
    ui.btn_challenge.on('click', this, this.hide);
  }

  /** The day's count is the last of the server's answers: results and standing are known by then. */
  protected override registerN() {
    // Removes the rows of an earlier opening, which would otherwise stand until the answer comes.
    this._view.list.array = [];
    this.subscribe(EventEnum.ARENA_CHALLENGE_REWARD, () => this.reveal(1));
  }

  override hide() {
    // A pending step would go on filling the list of a closed window.
    timer.clearAll(this);
    super.hide();
  }

  private reveal(count: number) {
    const { list: results, btn_jixu, btn_challenge } = this._view;
    const { arena } = Global.model;
    // An answer that comes during a reveal starts again at one row; the old timer must not run
    // beside the new.
    timer.clearAll(this);
    // Three fights show one row at once, two after a second and three after two, and then no timer
    // is set. An empty list stays empty and sets none either.
    results.array = arena.quickChallengeList.slice(0, count);
    results.scrollTo(count - 1);
    btn_jixu.visible = !!arena.arenaInitInfo?.leftCount;
    // With no fights left, the finishing button stands alone and moves to the middle.
    btn_challenge.centerX = btn_jixu.visible ? BESIDE : 0;
    if (count < arena.quickChallengeList.length) timer.once(REVEAL, this, () => this.reveal(count + 1));
  }
}
