/*
 * Asks how many quick fights to have and hands the number to the caller's `challenge`. It sends
 * nothing to the server itself. The caller gives the upper limit on opening, and each change of
 * the number bar rewrites the question.
 */
import { Lang } from '../../../core/Lang';
import { box, dialog, image, richText } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { mainButton, stepper } from '../../../ui/widgets/controls';
import { UINumBar } from '../../../ui/widgets/UINumBar';
import { arenaAtlas } from '../look';

const TEXT_QUESTION = 3840;
const { top, side, bottom } = dialogInset;

export const ArenaQuickPopUI = dialog(
  'ui.modules.Daily.ArenaQuickPopUI',
  box({ width: 480, height: 330 }, [
    dialogFrame('Arena/quickTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 180 }),
    richText({ name: 'des', ...text.body, x: 50, y: top + 26, width: 380, align: 'center' }),
    stepper({ name: 'numBar', centerX: 0, y: top + 112 }),
    mainButton({ name: 'btn_buy', label: '挑战', centerX: 0, bottom }),
  ]),
);

interface Question {
  /**
   * The limit of the bar, and also the number it starts with.
   */
  most: number;
  challenge?: (count: number) => void;
}

/** Asks how many fights the server shall decide. */
export class ArenaQuickChallengePrompt extends UIBase<InstanceType<typeof ArenaQuickPopUI>, Question> {
  protected override _loadAssets = arenaAtlas();
  private _count!: UINumBar;

  override get mdrName() {
    return 'ArenaQuickChallengePrompt';
  }

  protected override initMdr() {
    const ui = (this._view = new ArenaQuickPopUI());
    // The bar drives the nodes of the layout, so the view has to exist first.
    this._count = new UINumBar(ui.numBar, () => this.showQuestion());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.btn_buy.on('click', this, () => {
      // Closes before the caller opens its next window. The parameters and the bar's value are
      // read only afterwards, so hiding has to leave both in place.
      this.hide();
      this._params?.challenge?.(this._count.value);
    });
  }

  protected override opened({ most }: Question) {
    this._count.maxNum = most;
    // Proposes all that are left: with 5 fights the bar opens at 5.
    this._count.value = most;
    // Written here as well, so that the text does not depend on the bar reporting a value set by
    // code.
    this.showQuestion();
  }

  private showQuestion() {
    this._view.des.html = Lang.get(TEXT_QUESTION, this._count.value);
  }
}
