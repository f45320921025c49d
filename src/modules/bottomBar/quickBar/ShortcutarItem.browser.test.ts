/*
 * Checks two things about a cell of the quick bar: how much of the icon the cool-down's shade
 * covers, and what a press of a skill does while the player is already on the move. `giveModels`
 * must come before `setData` and `useKill`, since both read `Global.model`.
 */
import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { giveModels } from '../../../core/testModels';
import { HOUR } from '../../../core/timeUnits';
import { Node } from '../../../kit/display/Node';
import { ComponentConst } from '../../../world/entity/ComponentConst';
import { ShortcutarItem } from './ShortcutarItem';
import { ShortcutarVo } from './ShortcutarVo';

test('the shade over a skill is whole when the cool-down begins; of a quarter, a quarter is left', () => {
  // An hour is so long that the moments between setting and measuring vanish in the rounding.
  giveModels({ skillConfig: { getSkillTemplate: () => ({ icon: '', cdTime: HOUR }) } });
  const item = new ShortcutarItem(new Node());
  const heightWith = (left: number) => {
    CDManager.setCD('110100', Global.serverTime + left * HOUR);
    // `setData` sweeps at once, so no frame has to pass before the shade is measured.
    item.setData(new ShortcutarVo('110100', 1));
    return Math.round(item.box_icon.children[0].getChildByName('shade')!.view.getLocalBounds().height);
  };
  expect([1, 1 / 4].map(heightWith)).toEqual([72, 36]);
});

// Each row gives the player's state, the skill he already runs to cast, whether the pressed one
// goes off at once, and then the skill left to cast and the number of `useSkill` calls.
test.each([
  ['he walks by taps: he stops for it', GameEnum.HAND_CONTROL, '', false, ['110100', 1]],
  ['he runs to cast another: it comes instead', GameEnum.HAND_CONTROL, '110200', false, ['110100', 0]],
  ['he runs to cast another, and comes at once', GameEnum.HAND_CONTROL, '110200', true, ['110200', 0]],
  ['he hunts, and runs to his foe: it follows', GameEnum.AUTO_FIGHT, '', false, ['110100', 0]],
  ['he is led to his task: it may be a slip of the thumb', GameEnum.AUTO_MOVE, '', false, ['', 0]],
])('a skill is pressed while %s', (_name, myState, attackSkillId, isAtOnce, [next, stops]) => {
  const useSkill = vi.fn();
  const autoPlay = { myState, attackSkillId, strike: (id: string) => void (autoPlay.attackSkillId = id) };
  // In the third row `strike` sets 110100, this clears it, and `useKill` puts 110200 back.
  const castPressed = () => void (isAtOnce && (autoPlay.attackSkillId = ''));
  const parts = {
    [ComponentConst.MOVE]: { movePathArr: [{}] },
    [ComponentConst.SKILL]: { useSkill, castPressed },
  };
  giveModels({
    autoPlay,
    entityMgr: { getMainChar: () => ({ getComponent: (part: keyof typeof parts) => parts[part] }) },
    scene: { isRockerMoving: false },
    skillConfig: { getSkillTemplate: () => ({ icon: '', cdTime: 0 }) },
  });
  const item = new ShortcutarItem(new Node());
  item.setData(new ShortcutarVo('110100', 1));
  item.useKill();
  expect([autoPlay.attackSkillId, useSkill.mock.calls.length]).toEqual([next, stops]);
});
