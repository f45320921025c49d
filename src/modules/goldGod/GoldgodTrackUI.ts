/*
 * Lays out the tracker panel: the title and the help button on top, and below them one box with
 * the time, the boss's health, two lines of monsters, a hint and the button to leave.
 * `GoldGodTrackMediator` fills the named parts, and their texts here hold only until then. It
 * hides the lower box as a whole while there is no message, so the button to leave goes with it.
 */
import { box, button, image, label, richText, view } from '../../kit/display/layout';
import { color, fontSize, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';

const WIDTH = 234;
/**
 * The lower box begins at 42 and takes the rest, 265 - 42 = 223, so that it ends with the panel
 * and `bottom` counts from the panel's lower edge.
 */
const HEIGHT = 265;
const line = { ...text.body, fontSize: fontSize.small } as const;
/**
 * Aligned to the right, so that counts of different lengths end together at 142 + 80 = 222, 12
 * before the panel's edge.
 */
const count = { ...line, color: color.enough, x: 142, width: 80, align: 'right' } as const;

/**
 * The red bar keeps 3 pixels from either end of its background: 101 to 225 within 98 to 228.
 * `lb_hp` has the same x and width, which centres the percentage on the bar.
 */
export const GoldgodTrackUI = view(
  'ui.modules.ActivityTrack.GoldgodTrackUI',
  box({ width: WIDTH, height: HEIGHT }, [
    image({ skin: 'ActivityTrack/bg.png', width: WIDTH, height: HEIGHT }),
    label({ name: 'lb_title', ...text.heading, y: 10, width: WIDTH, align: 'center' }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: 4, y: 2 }),
    box({ name: 'box_info', y: 42, width: WIDTH, height: HEIGHT - 42 }, [
      image({ skin: 'ActivityTrack/head.png', x: 2, height: 26 }),
      label({
        name: 'lb_time',
        ...line,
        color: color.short,
        text: '活动倒计时 00:00:00',
        y: 4,
        width: WIDTH,
        align: 'center',
      }),
      box({ name: 'box_bossHp', y: 32, width: WIDTH, height: 22 }, [
        label({ ...line, fontSize: fontSize.small, text: '剩余血量：', x: 8, y: 4 }),
        image({ skin: 'Common/barBg.png', x: 98, width: 130, height: 22 }),
        image({ name: 'bar_hp', skin: 'Common/barRed.png', x: 101, y: 3, width: 124, height: 16 }),
        label({
          name: 'lb_hp',
          ...text.overlay,
          x: 101,
          y: 4,
          width: 124,
          align: 'center',
        }),
      ]),
      label({ name: 'lb_monsterName1', ...line, text: '怪物名字', x: 11, y: 62 }),
      label({ name: 'lb_monsterCount1', ...count, text: '33/33', y: 62 }),
      label({ name: 'lb_monsterName2', ...line, text: '怪物名字', x: 11, y: 86 }),
      label({ name: 'lb_monsterCount2', ...count, text: '33/33', y: 86 }),
      richText({
        name: 'html_info',
        fontSize: fontSize.small,
        color: color.caption,
        x: 11,
        y: 112,
        width: 212,
        wordWrap: true,
      }),
      sideButton({ name: 'btn_dropout', label: '退 出', centerX: 0, bottom: 8, width: 130, height: 46 }),
    ]),
  ]),
);
