import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC332_UseRandomItemResultSchema } from '#proto/item';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { ItemUseAwardModule } from './ItemUseAwardModule';

test('what a box has held is shown at once over the bag, but not over a fight in which it opened by itself', async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({ autoPlay: { isAnswer: true }, props: { getPropVoByID: () => ({ colorName: 'box' }) } });
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const award = new ItemUseAwardModule();
  const open = () => award.show(create(SC332_UseRandomItemResultSchema, { itemId: 'I1', count: 1 }));
  open();
  expect(award.isShow).toBe(false);
  UIManager.changeMainUIVisible(false);
  open();
  expect(award.isShow).toBe(true);
  // A double press on the box would close it unread.
  expect(Global.shieldDialogOnSideObj[award.getView()!.$_GID]).toBe(true);
  award.hide();
});
