import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { Label } from '../../kit/display/Label';
import { control } from '../../kit/display/layout';
import type { TextProps } from '../../kit/display/TextNode';
import { color, fontSize } from '../theme';
import { CountDownTimer } from './CountDownTimer';

const TEXT_DAYS = 1070;
/** Seconds. */
const LONGEST_IN_MINUTES = 100 * 60;

const formats = {
  /** "03:04:05", and "2天 03:04:05" from a day on. */
  clock(seconds: number) {
    const days = Math.floor(seconds / DateUtils.ONE_DAY_SECONDS);
    const rest = DateUtils.countDownFormat1(seconds % DateUtils.ONE_DAY_SECONDS);
    return days ? `${days}${Lang.get(TEXT_DAYS)} ${rest}` : rest;
  },
  /** "64:05" */
  minutes: (seconds: number) => DateUtils.countDownFormat(seconds),
  /** "01:05", without the second that has begun. Minutes have two digits: what lasts longer shows as by "clock". */
  minutesLeft: (seconds: number): string =>
    seconds > LONGEST_IN_MINUTES ? formats.clock(seconds - 1) : DateUtils.secondsFormat('m:s', seconds - 1),
  /** "2天3时4分5秒" */
  words: (seconds: number) => DateUtils.formatTime(seconds),
  /** "5秒" */
  seconds: (seconds: number) => `${seconds}秒`,
};

export interface CountDownProps extends TextProps {
  /** "clock" when absent. */
  format?: keyof typeof formats | ((seconds: number) => string);
  /** The text around the time: "{time}后自动关闭". */
  pattern?: string;
  /** Shown at 0, in place of the time and its pattern. */
  endText?: string;
}

/** A label that counts down, and may act at its end. It stops when it leaves the stage. */
export class CountDown extends Label {
  format: NonNullable<CountDownProps['format']> = 'clock';
  pattern = '{time}';
  endText: string | undefined;
  private readonly _timer = new CountDownTimer(this, (seconds) => this.draw(seconds));

  constructor() {
    super();
    this.fontSize = fontSize.body;
    this.color = color.urgent;
  }

  get isRunning(): boolean {
    return this._timer.isRunning;
  }

  /** Counts to a server time, in ms. */
  until(time: number, onEnd?: () => void) {
    this._timer.until(time, onEnd);
  }

  /** Counts so many seconds from now. */
  start(seconds: number, onEnd?: () => void) {
    this._timer.start(seconds, onEnd);
  }

  /** Goes on showing the time that is left, and the end doesn't run. */
  freeze() {
    this._timer.stop();
  }

  /** Shows nothing, and the end doesn't run. */
  stop() {
    this.freeze();
    this.text = '';
  }

  private draw(seconds: number) {
    const { format, endText } = this;
    const time = (typeof format === 'string' ? formats[format] : format)(seconds);
    this.text = !seconds && endText !== undefined ? endText : this.pattern.replace('{time}', time);
  }
}

export const countDown = control<CountDown, CountDownProps>(CountDown);
