/*
 * Runs the window against a fake proxy and counts its requests: two after showing it and one
 * resumed connection, and still two after hiding it and resuming again.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { ZhuanShengModule } from './ZhuanShengModule';

test('pressed on a dead connection, the window asks again on the next; closed, it never opens by itself', () => {
  const ask = vi.fn();
  giveModels({ zhuanshengProxy: { send210_ZhuanShengInfo: ask } });
  const window = new ZhuanShengModule();
  window.show();
  MessageManager.event(EventEnum.RESUMED);
  expect(ask).toHaveBeenCalledTimes(2);
  // The second event must find no listener that still asks.
  window.hide();
  MessageManager.event(EventEnum.RESUMED);
  expect(ask).toHaveBeenCalledTimes(2);
});
