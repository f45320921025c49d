import { box, button, image, label, textInput, view } from '../../kit/display/layout';

/** One of the two figures: in colour when chosen, else grey. */
const figure = <const B extends string, const C extends string, const G extends string>(
  names: { box: B; colour: C; gray: G },
  skin: string,
  x: number,
) =>
  box({ name: names.box, x, y: 40, width: 400, height: 600 }, [
    image({ name: names.gray, skin, gray: true, centerX: 0, bottom: 0 }),
    image({ name: names.colour, skin, centerX: 0, bottom: 0 }),
  ]);

export const CreateRoleUI = view(
  'ui.CreateRoleUI',
  box({}, [
    image({ name: 'img_bg', skin: 'bigImage/CreateRole/bg.jpg' }),
    box({ width: 1280, height: 720, centerX: 0, centerY: 0 }, [
      figure(
        { box: 'box_role1', colour: 'img_role1', gray: 'img_role1_gray' },
        'bigImage/CreateRole/fuwenshi1.png',
        220,
      ),
      figure(
        { box: 'box_role0', colour: 'img_role0', gray: 'img_role0_gray' },
        'bigImage/CreateRole/fuwenshi2.png',
        620,
      ),
      box({ x: 40, y: 150 }, [
        button({
          name: 'btn_fuwen',
          skin: 'prevLoad/job1.png',
          label: '符文师',
          labelSize: 20,
          labelStroke: 3,
        }),
        button({
          name: 'btn_shouhu',
          skin: 'prevLoad/job2.png',
          y: 120,
          label: '守护者',
          labelSize: 20,
          labelStroke: 3,
        }),
        button({
          name: 'btn_qumo',
          skin: 'prevLoad/job3.png',
          y: 240,
          label: '驱魔人',
          labelSize: 20,
          labelStroke: 3,
        }),
      ]),
      box({ x: 1110, y: 210 }, [
        button({ name: 'btn_man', skin: 'prevLoad/btn_man.png' }),
        button({ name: 'btn_woman', skin: 'prevLoad/btn_woman.png', y: 120 }),
      ]),
      box({ width: 460, height: 130, centerX: 0, bottom: 16 }, [
        image({ skin: 'LoginGame/input.png', x: 80, width: 300, height: 44 }),
        textInput({
          name: 'lb_name',
          x: 96,
          y: 2,
          width: 230,
          height: 40,
          maxChars: 8,
          fontSize: 22,
          align: 'center',
          color: '#ffe9c2',
          prompt: '请输入角色名称',
        }),
        image({ name: 'img_random', skin: 'prevLoad/dice.png', x: 334, y: 2, width: 40, height: 40 }),
        button({
          name: 'img_start',
          skin: 'LoginGame/btn_start.png',
          centerX: 0,
          y: 52,
          label: '开始游戏',
          labelSize: 28,
          labelBold: true,
          labelStroke: 4,
        }),
        label({ name: 'lb_time', x: 396, y: 12, fontSize: 17, color: '#ffe2a6', stroke: 2 }),
      ]),
    ]),
  ]),
);
