/*
 * Lays out the chat bar of the main screen as one `view`: the bar of experience, and over it
 * `box_aside` with the chat, two guild buttons and an empty box for notices. The large blocks take
 * their place from `mainPlaces`, while the texts share `words` and its variants. Parts with a name
 * are there to be filled or reached by code that holds the view.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, text } from '../../ui/theme';

/** On each side of the bar of experience: room for the clock, and for the bonus. */
export const barMargin = 120;

const { height } = mainPlaces.experience;
const whole = { left: 0, right: 0, top: 0, bottom: 0 };
const words = {
  ...text.overlay,
  y: 1,
  height,
  align: 'center',
  valign: 'middle',
} as const;
/**
 * As wide as the margin, so the clock ends where the bar begins, and the bonus begins where it
 * ends.
 */
const beside = { ...words, width: barMargin, color: color.text };
const round = { y: 8, width: 54, height: 54 };

/**
 * The ground of the bar reaches 3 past the fill: it starts at 117, the fill at 120. `img_pro` gets
 * no width here, as that depends on the stage and the share of experience.
 */
export const MainChatUI = view(
  'ui.main.MainOnPhone.MainChatUI',
  box({ ...whole, mouseThrough: true }, [
    box({ name: 'box_pro', ...mainPlaces.experience }, [
      image({ skin: 'NewGameMain/expRail.png', ...whole }),
      image({ skin: 'NewGameMain/expBg.png', left: barMargin - 3, right: barMargin - 3, y: 4, height: 16 }),
      image({ name: 'img_pro', skin: 'NewGameMain/exp.png', x: barMargin, y: 7, height: 10 }),
      box({ name: 'box_marks', x: barMargin, y: 7 }),
      label({ name: 'label_exp', ...words, centerX: 0, width: 2 * barMargin }),
      label({ name: 'label_add', ...beside, right: 0 }),
      box({ name: 'box_left' }, [label({ name: 'label_time', ...beside })]),
    ]),
    // All that nobody needs against a boss, who may stand below it.
    box({ name: 'box_aside', ...whole, mouseThrough: true }, [
      box({ name: 'box_chat', ...mainPlaces.chat }, [
        image({ skin: 'NewGameMain/chatGround.png', ...whole }),
      ]),
      box({ ...mainPlaces.guildButtons, mouseThrough: true }, [
        button({ name: 'btn_xiezhu', skin: 'NewGameMain/btn_xiezhu.png', x: 6, ...round }),
        button({ name: 'btn_zhanmeng', skin: 'NewGameMain/btn_zhanmeng.png', x: 64, ...round }),
      ]),
      box({ name: 'mcNoticeButton', ...mainPlaces.notices, mouseThrough: true }),
    ]),
  ]),
);
