/*
 * Lays out one task card: two stacked backgrounds, a mission picture, three small badges and a
 * title near the foot. FamilyTaskRender fills in the named parts.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';

/**
 * Both the card and the list in FamilyTaskUI take their height from here, so they change together.
 */
export const taskCard = { width: 180, height: 196 } as const;

export const FamilyTaskItemUI = view(
  'ui.modules.Family.FamilyTaskItemUI',
  box(taskCard, [
    image({ skin: 'Family/img_taskItemBg1.png' }),
    image({ name: 'selectBox', skin: 'Family/img_taskItemBg2.png', ...taskCard, visible: false }),
    image({ name: 'img_mission', skin: 'Family/missionIcon01.png', centerX: 0, y: 24 }),
    image({ name: 'img_tag', skin: 'Family/taskQuality01.png', x: 10, y: 6 }),
    image({ name: 'img_rate', skin: 'Family/rewardTag02.png', right: 4, y: 10 }),
    image({ name: 'img_accept', skin: 'Family/acceptTag.png', right: 6, y: 84 }),
    label({ name: 'lb_title', ...text.heading, centerX: 0, y: 154 }),
  ]),
);
