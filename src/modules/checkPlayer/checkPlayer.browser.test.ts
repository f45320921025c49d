/*
 * Checks that the player menu opens a record only for the player chosen last. Server answers are
 * played by raising `VIEW_PLAYER_INFO` by hand, in an order that real delays could bring about.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { PlayerInfoSchema } from '#proto/player';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { UIManager } from '../../ui/UIManager';
import { CheckPlayerMediator } from './CheckPlayerMediator';

await testStage();
// One fixed row, so the menu opens without the models that the real rows ask. Vitest lifts this
// call above the imports.
vi.mock('./menuRows', () => ({ menuRows: () => [{ type: 'info', name: '查看' }] }));

test('a look at one player is not answered with the record of another, whose answer comes late', () => {
  contributions.playerActions = { info: () => {} };
  const show = vi.spyOn(UIManager, 'show').mockReturnValue();
  const menu = new CheckPlayerMediator();
  const answer = (id: string) =>
    MessageManager.event(EventEnum.VIEW_PLAYER_INFO, create(PlayerInfoSchema, { id }));
  const look = (id: string) => {
    menu.show({ id, name: id, lv: 1 });
    menu['choose']('info');
  };
  look('first');
  // Opening the menu again drops the subscription for the first player, so his answer must not
  // close it.
  menu.show({ id: 'second', name: 'second', lv: 1 });
  answer('first');
  expect(menu.isShow).toBe(true);
  look('second');
  answer('first');
  expect(show).not.toHaveBeenCalled();
  answer('second');
  expect(show).toHaveBeenCalledOnce();
  expect(menu.isShow).toBe(false);
});
