// The frames that many pages share, each with something in it.

import { PropertyType } from '../../core/attributes/PropertyType';
import { box, build, image, list } from '../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../activity/activityLayout';
import { posterButton, posterHead, posterRewards } from '../activity/posterLayout';
import { resultFrame, resultHeading, resultSize } from '../copy/resultFrame';
import {
  TRACKER_WIDTH,
  trackerFrame,
  trackerHeading,
  trackerHelp,
  trackerInset,
  trackerLine,
} from '../copy/trackerFrame';
import { type Scenes, sceneIn } from '../testing/sceneIn';
import { UIProgressBar } from '../UIProgressBar';
import { choiceRow } from '../widgets/choiceRow';
import { goldButton, mainButton, sideButton, stepper, tabButton } from '../widgets/controls';
import { dropDown } from '../widgets/dropDown';
import { GoodsCellUI } from '../widgets/GoodsCell';
import { rewardRow } from '../widgets/RewardRow';
import { skillSlots } from '../widgets/SkillSlots';
import { starRow } from '../widgets/StarRow';
import { UIComboBox, UIComboBoxVo } from '../widgets/UIComboBox';
import { UINumBar } from '../widgets/UINumBar';
import { centred, wheelButton } from '../widgets/wheelLayout';
import { pageSize } from './CommonModuleUI';
import { dialogFrame, dialogInset } from './dialogFrame';
import { raiseAreas, raiseHelp, raisePanel, raiseStage } from './raisePage';
import { progressBox, taskHead, taskPage } from './taskPage';

/**
 * Empty until the `scene` calls below have run, so it is complete only at the end of the module.
 */
export const samples: Scenes = {};
const scene = sceneIn(samples);

// A plain panel fills the area of the figure. Stars and skills share the 210 high extra area: the
// stars at its top, the skills from 44 down.
scene(
  'raisePage',
  box(pageSize, [
    raiseStage('bigImage/KnifeSoul/bg.jpg'),
    image({ skin: 'Common/panel.png', ...raiseAreas.figure }),
    raisePanel('进 阶'),
    raiseHelp(),
    box(raiseAreas.extra, [
      starRow({ name: 'stars', stars: 5, centerX: 0 }),
      skillSlots({ name: 'skills', centerX: 0, y: 44 }),
    ]),
  ]),
  (ui) => {
    ui.power.value = 128_600;
    // The first list is what holds now, the second what comes next: 1200 rises to 1500.
    ui.attributes.show([{ key: PropertyType.HP, value: 1200 }], [{ key: PropertyType.HP, value: 1500 }]);
    // The two strings run in parallel, part by part between the semicolons: the item goes with the
    // first amount, the gold with 188.
    ui.cost.show('consumItem;consumGold', 'I0300001,2;188');
    ui.stars.show(3);
    // One active slot and one locked slot, so that both looks are seen; only the locked one needs
    // a text.
    ui.skills.show([
      { skillId: '110100003', isActive: true },
      { skillId: '110100002', isActive: false, lockText: '3阶解锁' },
    ]);
  },
);

// The bar stands inside the head, below its title: from 60 it reaches to 82 of the head's 96.
scene(
  'taskPage',
  box(pageSize, [taskPage(), progressBox({ name: 'progress', width: 300, x: taskHead.x, y: 60 })]),
  (ui) => {
    ui.lb_head.text = '侠名 30/50';
    // The same numbers as in the title above. Nothing ties the two, so they have to be changed
    // together.
    new UIProgressBar(ui.progress).changeValue(30, 50);
  },
);

// Places inside count from the inset, 30 in and 56 down: the two drop-downs at y 190 stand at 246
// of the dialog's 380.
scene(
  'dialogFrame',
  box({ width: 520, height: 380 }, [
    dialogFrame('Bag/cangku.png'),
    box({ x: dialogInset.side, y: dialogInset.top }, [
      mainButton({ label: '确 定', x: 300 }),
      sideButton({ label: '取 消', x: 130 }),
      goldButton({ label: '一键领取', y: 60 }),
      tabButton({ label: '已选', selected: true, x: 170, y: 60 }),
      tabButton({ label: '未选', x: 310, y: 60 }),
      stepper({ name: 'count', x: 170, y: 120 }),
      dropDown({ name: 'choice', x: 0, y: 190, width: 200, listHeight: 100, arrow: 'Market/down.png' }),
      dropDown({
        name: 'above',
        x: 220,
        y: 190,
        width: 200,
        listHeight: 100,
        arrow: 'Market/down.png',
        upwards: true,
      }),
    ]),
  ]),
  (ui) => {
    new UINumBar(ui.count, undefined, { curNum: 7, maxNum: 20 });
    // The `as const` keeps each alignment a literal instead of a mere string. Both lists are left
    // open, so one is seen below its field and the other above.
    for (const [list, align] of [[ui.choice, 'left'] as const, [ui.above, 'center'] as const]) {
      const choice = new UIComboBox(list, choiceRow('Common/row.png', 200, align));
      choice.array = ['全部', '武器', '防具'].map((key, i) => new UIComboBoxVo(i, i, key));
      // A position in the array set just before, so the second entry is chosen.
      choice.curSelIndex = 1;
      choice.isOpen = true;
    }
  },
);

/**
 * Panel and button are placed within this box, so the wheel moves as a whole with its x and y.
 */
const wheel = box({ x: 900, y: 500 }, [
  image({ skin: 'Common/panel.png', width: 160, height: 160, ...centred }),
  mainButton({ label: '抽奖', ...wheelButton }),
]);

// The head is a list of nodes spread into the page, and it brings `lb_time` and `lb_text` with it.
// The wheel comes last and so lies on top.
scene(
  'activityPage',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/rank.jpg'),
    image({ skin: 'Common/panel.png', ...activityBody }),
    list({ name: 'cards', ...cardRow, cell: GoodsCellUI }),
    wheel,
  ]),
  (ui) => {
    ui.lb_time.text = '1月1日 - 1月7日';
    ui.lb_text.text = '每日充值满100元宝可以领取礼包';
    // Three rows for three cells; nothing here fills the cells from these numbers.
    ui.cards.array = [1, 2, 3];
  },
);

scene(
  'poster',
  box(pageSize, [
    ...posterHead('bigImage/OperationActivity/koi.jpg'),
    rewardRow({ name: 'rewards', ...posterRewards }),
    mainButton({ label: '前 往', ...posterButton }),
  ]),
  (ui) => {
    ui.lb_time.text = '1月1日 - 1月7日';
    ui.lb_text.text = '活动期间首领掉落翻倍';
    // Two rewards, parted by the semicolon, each an id with its amount.
    ui.rewards.showItems('I0200001,5;I0200002,8');
  },
);

// Twice as wide as one result, so that both outcomes stand side by side; the second begins where
// the first ends.
scene(
  'results',
  box({ width: 2 * resultSize.width, height: resultSize.height }, [
    resultFrame('won'),
    resultHeading('获得奖励'),
    box({ name: 'lost', x: resultSize.width }),
  ]),
  (ui) => {
    ui.lb_CountDown.text = '9秒';
    // Built by itself and added afterwards, so its named nodes do not mix with those of the won
    // frame in `ui`.
    ui.lost.addChild(build(resultFrame('lost')));
  },
);

// The line starts 30 below its heading, and the name handed to it is the one by which its text is
// set.
scene(
  'tracker',
  box({ width: TRACKER_WIDTH, height: 260 }, [
    trackerFrame('个人首领'),
    trackerHelp(),
    trackerHeading('通关目标', trackerInset.top),
    trackerLine('击败', 'lb_killed', trackerInset.top + 30),
  ]),
  (ui) => {
    ui.lb_killed.text = '3/5';
    ui.lb_time.start(180);
  },
);
