/*
 * These tests check how a task's status and remaining entries become its row's text, button and
 * flags. The table cases build a bare view with taskOf, lay the varied facts over it and compare
 * the look. Bounty cases take their number from the row's count of 3, the others from countInfo.
 */
import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { contributions } from '../../../core/contributions';
import { Lang } from '../../../core/Lang';
import { BuyStatus, HuoyueduTaskViewVo } from '../HuoyueduTaskViewVo';
import { HuoYueDuTaskMainEnum as Main, HuoyueduTaskVo } from '../tables';
import { taskLook } from './taskLook';

const { NONE, ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;
const { LEFT, CAN_BUY, NEEDS_NOBILITY, NOTHING } = BuyStatus;

// The ids are those taskLook asks for, with short templates so that expected texts can be read. No
// case here needs the text for unlimited tasks.
Object.assign(Lang.all, { 2076: '{count} left', 3929: 'buy', 3930: 'noble {level}: {count}' });

function taskOf(taskMainType: number) {
  // defineProperty puts the value on the row itself, which works even where a class has only a
  // getter of that name; a plain assignment would throw there.
  const row = Object.defineProperty(new HuoyueduTaskVo(), 'isOpen', { value: true });
  const facts = {
    taskMainType,
    taskType: 1,
    count: 3,
    condition_params: taskMainType === Main.ESCORT ? 'escort' : '',
  };
  return new HuoyueduTaskViewVo(Object.assign(row, facts));
}

test.each([
  [Main.BOUNTYTASK, LEFT, NONE, { action: undefined, showsPoints: false, progress: '3 left' }],
  [Main.BOUNTYTASK, LEFT, SUBMIT, { hasButton: false, isOver: true, progress: '' }],
  [Main.EXPCOPY, CAN_BUY, ACCEPTED, { action: 'go', progress: 'buy：2' }],
  [Main.PERSIONBOSS, LEFT, SUBMIT, { action: 'go', showsPoints: false, isOver: false, progress: '2 left' }],
  [Main.EXPCOPY, NEEDS_NOBILITY, ACCEPTED, { action: 'nobility', progress: 'noble 5: 2' }],
  [Main.EXPCOPY, NEEDS_NOBILITY, COMPLETED, { action: 'claim' }],
  [Main.EXPCOPY, NOTHING, COMPLETED, { action: 'claim', hasButton: true, isOver: true }],
  [Main.EXPCOPY, NOTHING, ACCEPTED, { action: undefined, hasButton: false }],
])('main type %i with entries %i and status %i', (taskMainType, buyStatus, status, look) => {
  // The pair stands for 2 entries and noble level 5, hence 'noble 5: 2'. toMatchObject compares
  // only the fields a case names.
  expect(
    taskLook(Object.assign(taskOf(taskMainType), { buyStatus, status, countInfo: [2, 5] })),
  ).toMatchObject(look);
});

test('whose last escort of the day is on its way, or has failed, is not sent to another, and not told that it is done', () => {
  // The rule's 0 is smaller than what the row's count of 3 allows, and the smaller number wins, so
  // the text is '0 left'.
  contributions.activityRules = { escort: { left: () => 0 } };
  expect(taskLook(taskOf(Main.ESCORT))).toMatchObject({
    hasButton: false,
    isOver: false,
    progress: '0 left',
  });
});
