/*
 * Describes the screen on which a character is made: a background with petals, a centred 1280 by
 * 720 area for figures, jobs and sexes, and a strip at the bottom for name and start. Small
 * helpers build the parts that repeat. The node names become properties of the view, through which
 * `CreateRoleModule` attaches presses and switches pictures, so a name changed here must change
 * there too.
 */
import { LONGEST_NAME } from '../../core/helpers/playerText';
import { box, button, embed, image, label, textInput, view } from '../../kit/display/layout';
import { cover } from './coverStage';
import { Petals } from './Petals';

/** From head to foot they fill the screen; name and start button lie over their hems. */
const portrait = { width: 427, height: 720 } as const;

/** Lies on whoever is not chosen, so that white silk doesn't outshine the other. */
const SHADE = 0x8c96ac;

/** One of the two figures: in colour when chosen, else grey. */
const figure = <const B extends string, const C extends string, const G extends string>(
  names: { box: B; colour: C; gray: G },
  skin: string,
  x: number,
) =>
  box({ name: names.box, x, ...portrait }, [
    image({ name: names.gray, skin, gray: true, tint: SHADE, ...portrait }),
    image({ name: names.colour, skin, ...portrait }),
  ]);

const job = <const N extends string>(name: N, skin: string, caption: string, y: number) =>
  button({ name, skin, y, label: caption, labelSize: 22, labelStroke: 3, labelOffset: '20,0' });

/** Under the name of one that nobody can choose yet. */
const closed = (y: number) =>
  label({
    text: '暂未开放',
    x: 66,
    y: y + 58,
    width: 130,
    align: 'center',
    fontSize: 18,
    color: '#c9bfae',
    stroke: 3,
  });

/**
 * The root has no size of its own; the module's `fit` gives it the stage's. The figures meet
 * without a gap, as 213 + 427 = 640, and leave 213 free on either side of the 1280. The digits in
 * their names are not the module's numbers for the sexes: `box_role1` is the man, who is 1, but
 * `box_role0` is the woman, who is 2. Later children lie over earlier ones, which keeps the name
 * strip above the hems.
 */
export const CreateRoleUI = view(
  'ui.CreateRoleUI',
  box({}, [
    image({ name: 'img_bg', skin: 'bigImage/CreateRole/bg.webp' }),
    embed(Petals, {}),
    box({ width: 1280, height: 720, centerX: 0, centerY: 0 }, [
      figure(
        { box: 'box_role1', colour: 'img_role1', gray: 'img_role1_gray' },
        'bigImage/CreateRole/fuwenshi1.webp',
        213,
      ),
      figure(
        { box: 'box_role0', colour: 'img_role0', gray: 'img_role0_gray' },
        'bigImage/CreateRole/fuwenshi2.webp',
        640,
      ),
      box({ x: 32, y: 170 }, [
        job('btn_fuwen', 'prevLoad/job1.png', '符文师', 0),
        job('btn_shouhu', 'prevLoad/job2.png', '守护者', 96),
        job('btn_qumo', 'prevLoad/job3.png', '驱魔人', 192),
        closed(96),
        closed(192),
      ]),
      box({ x: 1108, y: 190 }, [
        button({ name: 'btn_man', skin: 'prevLoad/btn_man.png' }),
        button({ name: 'btn_woman', skin: 'prevLoad/btn_woman.png', y: 124 }),
      ]),
    ]),
    box({ ...cover }, [image({ skin: 'Start/bottom.png', left: 0, right: 0, bottom: 0, height: 230 })]),
    box({ width: 800, height: 160, centerX: 0, bottom: 10 }, [
      image({ skin: 'LoginGame/input.png', centerX: 0, width: 340, height: 52 }),
      textInput({
        name: 'lb_name',
        centerX: 0,
        y: 3,
        width: 236,
        height: 46,
        maxChars: LONGEST_NAME,
        fontSize: 24,
        align: 'center',
        color: '#ffe9c2',
        prompt: '请输入角色名称',
      }),
      image({ name: 'img_random', skin: 'prevLoad/dice.png', x: 518, y: 3, width: 46, height: 46 }),
      button({
        name: 'img_start',
        skin: 'LoginGame/btn_start.png',
        centerX: 0,
        y: 62,
        width: 300,
        height: 90,
        label: '开始游戏',
        labelSize: 34,
        labelBold: true,
        labelStroke: 4,
      }),
      label({
        name: 'lb_time',
        x: 580,
        height: 52,
        valign: 'middle',
        fontSize: 19,
        color: '#ffe2a6',
        stroke: 2,
      }),
    ]),
  ]),
);
