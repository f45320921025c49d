import { expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { ArenaModel } from './ArenaModel';
import { askForMatch } from './page/challenges';

test('the limited maps are whole ids', () => {
  giveModels({ tabBase: { tbArenaConfigData: { limitMap: { content: '1001,2002' } } } });
  expect([100, 1001, '2002'].map((id) => new ArenaModel().inLimitMap(id))).toEqual([false, true, true]);
});

test('who fights another player finds no opponent in the arena', () => {
  const data = { pkCombat: true };
  const arenaMatch = vi.fn();
  giveModels({
    arena: { arenaInitInfo: { leftCount: 1 }, inLimitMap: () => false },
    arenaProxy: { arenaMatch },
    autoPlay: { stopMove: vi.fn() },
    scene: {},
    tips: { showTip: vi.fn() },
    user: { data },
  });
  expect(askForMatch()).toBe(false);
  data.pkCombat = false;
  expect(askForMatch()).toBe(true);
  expect(arenaMatch).toHaveBeenCalledOnce();
});

test('who is in a dungeon is led out of it, as no transfer would', () => {
  const sendOutCopyMap = vi.fn();
  contributions.copies = { sendOutCopyMap } as unknown as typeof contributions.copies;
  giveModels({
    arena: { arenaInitInfo: { leftCount: 1 }, inLimitMap: () => true },
    scene: {},
    tips: { showTip: (_id: number, answer: (yes: boolean) => void) => answer(true) },
  });
  expect([askForMatch(), sendOutCopyMap.mock.calls.length]).toEqual([false, 1]);
});
