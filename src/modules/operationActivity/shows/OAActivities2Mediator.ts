/*
 * Shows a poster with rewards, a button that leads elsewhere and a ticker of who has obtained
 * what. The ticker's lines are built from the panel's `rankInfo` at each update, and `param`
 * decides whether the button still works. The heading is the base class's own, with its
 * description split in two afterwards.
 */
import { Global } from '../../../core/Global';
import { playerText } from '../../../core/helpers/playerText';
import { Lang } from '../../../core/Lang';
import { box, image, view } from '../../../kit/display/layout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { posterButton, posterHead, posterRewards } from '../../../ui/activity/posterLayout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { UIEnum } from '../../../ui/UIEnum';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { Ticker } from './Ticker';

const TEXT_DONE = 1094;
const TEXT_GO = 2073;
const TEXT_OBTAINED = 3653;
/** The `param` that switches the button off. */
const DONE = 2;

const BefallZodiacUI = view(
  'ui.modules.OperationActivity.BefallZodiacUI',
  box(pageSize, [
    ...posterHead('bigImage/BefallZodiac/Bg.jpg'),
    image({ skin: 'Common/panel.png', x: 540, y: 216, width: 430, height: 112, alpha: 0.85 }),
    box({ name: 'box_record', x: 562, y: 226, width: 386, height: 92, clip: true }),
    rewardRow({ name: 'list_award', ...posterRewards }),
    mainButton({ name: 'btn_go', ...posterButton }),
  ]),
);

/** The signs of the zodiac that bosses drop, and who has found which. */
export class OAActivities2Mediator extends ActivityPage<InstanceType<typeof BefallZodiacUI>> {
  /**
   * Made in `initMdr`, as it needs `box_record` of the view, so no update may come before that.
   */
  private _ticker!: Ticker;

  override get mdrName() {
    return 'OAActivities2Mediator';
  }

  protected override initMdr() {
    const ui = (this._view = new BefallZodiacUI());
    this._ticker = new Ticker(ui.box_record);
    ui.btn_go.on('click', this, () => this.followLink(UIEnum.OPERATION_ACTIVITY));
  }

  /** Before a "|", its description has the hours of the day. */
  protected override showHeading() {
    // This has to come first, since the lines below split and extend the text it puts into the
    // labels.
    super.showHeading();
    const { lb_time, lb_text } = this._view;
    // From "10:00-12:00|Beat the bosses" the hours go behind the time and the rest stays as the
    // description. A text without a bar gives one part, and the heading is left alone.
    const [hours, about] = lb_text.text.split('|');
    if (about === undefined) return;
    lb_time.text += hours;
    lb_text.text = about;
  }

  protected onUpDateInfo() {
    const { _view: ui } = this;
    const { param, rankInfo } = this._panelVo;
    ui.list_award.showItems(this.firstSub?.subData.awardItems ?? []);
    ui.btn_go.disabled = param === DONE;
    ui.btn_go.label = Lang.get(param === DONE ? TEXT_DONE : TEXT_GO);
    // `flatMap` drops an entry whose item is unknown, because an empty array adds no line. The
    // item's name is wrapped in its own color.
    this._ticker.show(
      rankInfo.flatMap(({ id, name }) => {
        const item = Global.model.props.getPropVoByID(id);
        return item
          ? Lang.get(TEXT_OBTAINED, playerText(name), `<font color='${item.color}'>${item.name}</font>`)
          : [];
      }),
    );
  }
}
