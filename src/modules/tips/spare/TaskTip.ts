/*
 * Builds a small panel with a task's name and a row of its rewards, and places it on the stage
 * beside the task panel. The view is made in `initMdr`; `opened` then fills it from the parameters
 * and hands it to the layout manager. The panel takes no mouse.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { layers } from '../../../ui/layers';
import { type Anchor, LayoutManager } from '../../../ui/LayoutManager';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/**
 * The row of rewards takes this less one edge on either side, so both change together.
 */
const WIDTH = 300;

const TaskTipsUI = view(
  'ui.tips.TaskTipsUI',
  box({ width: WIDTH, height: 160, mouseEnabled: false }, [
    image({ skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_name', ...text.heading, x: gap.edge, y: gap.edge }),
    label({ ...text.hint, text: '任务奖励', x: gap.edge, y: 50 }),
    rewardRow({ name: 'rewards', x: gap.edge, y: 78, width: WIDTH - 2 * gap.edge, align: 'left' }),
  ]),
);

export interface TaskRewards {
  readonly name: string;
  /** A table's two columns of rewards. */
  readonly rewards: readonly [kinds: string, params: string];
}

type Params = [task: TaskRewards, offset: number, side: Anchor];

/** What a task gives, while a mouse rests on it. */
export class TaskTip extends UIBase<InstanceType<typeof TaskTipsUI>, Params> {
  constructor() {
    super(layers.layTipContainer);
  }

  protected override initMdr() {
    this._view = new TaskTipsUI();
  }

  protected override opened([{ name, rewards }, offset, side]: Params) {
    const ui = this._view;
    ui.lb_name.text = name;
    // The pair is spread into two arguments, so its order, kinds before params, must stay.
    ui.rewards.show(...rewards);
    LayoutManager.add(ui, side, 0, offset, mainPlaces.task.top);
  }
}
