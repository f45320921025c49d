/*
 * Lays out the small result window: a frame, a panel with the row of rewards on it, and the
 * closing countdown beneath. `RecycleArtTipsMediator` reaches the row and the countdown by the
 * names given here.
 */
import { box, image, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side } = dialogInset;
const WIDTH = 450;

export const RecycleTipUI = view(
  'ui.tips.RecycleTipUI',
  box({ width: WIDTH, height: 221, zOrder: 1000, mouseEnabled: true }, [
    dialogFrame('bigImage/EquipRecovery/result.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 110 }),
    rewardRow({ name: 'list_reward', x: side, y: top + 16, width: WIDTH - 2 * side, names: true }),
    countDown({
      name: 'lal_count',
      ...text.caption,
      // Held at 1 or more, so that the text doesn't promise closing in 0 seconds.
      format: (seconds: number) => `${Math.max(seconds, 1)}秒`,
      pattern: '{time}后自动关闭',
      y: 174,
      width: WIDTH,
      align: 'center',
    }),
  ]),
);
