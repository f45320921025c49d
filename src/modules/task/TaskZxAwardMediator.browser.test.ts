import { expect, test, vi } from 'vitest';
import { TbZhiXianTask } from '../../core/tables/TbZhiXianTask';
import { giveModels } from '../../core/testModels';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { TaskZxAwardMediator } from './TaskZxAwardMediator';

test('rewards that came while others had their turn are all told of once, unless that is long ago', async () => {
  await testStage();
  await fakeContent();
  addLayers();
  const row = (accept: string) =>
    Object.assign(new TbZhiXianTask(), { accept, rewards: [], rewardParams: [] });
  giveModels({
    autoPlay: { isAnswer: true },
    branchTask: { curZxTaskData: [] },
    tabBase: { tbZhiXianTaskData: { a: row('甲'), b: row('乙'), c: row('丙') } },
  });
  let isFighting = true;
  vi.spyOn(Turns, 'isFighting').mockImplementation(() => isFighting);
  const award = new TaskZxAwardMediator();
  const title = () => award.isShow && award.getView()!.lb_title.text;

  for (const id of ['a', 'b']) award.show([id]);
  pass(3000);
  isFighting = false;
  pass(1000);
  const both = title();
  award.show(['c']);
  const all = title();
  award.hide();
  award.show(['c']);
  pass(6000);
  expect([both, all, title()]).toEqual(['完成2个任务', '完成3个任务', '丙']);

  award.hide();
  isFighting = true;
  award.show(['a']);
  pass(11_000);
  award.show(['b']);
  isFighting = false;
  pass(2000);
  expect(title()).toBe('乙');
});
