import { expect, test } from 'vitest';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { giveModels } from '../../../core/testModels';
import { HOUR } from '../../../core/timeUnits';
import { Node } from '../../../kit/display/Node';
import { ShortcutarItem } from './ShortcutarItem';
import { ShortcutarVo } from './ShortcutarVo';

test('the shade over a skill is whole when the cool-down begins; of a quarter, a quarter is left', () => {
  giveModels({ skillConfig: { getSkillTemplate: () => ({ icon: '', cdTime: HOUR }) } });
  const item = new ShortcutarItem(new Node());
  const heightWith = (left: number) => {
    CDManager.setCD('110100', Global.serverTime + left * HOUR);
    item.setData(new ShortcutarVo('110100', 1));
    return Math.round(item.box_icon.children[0].getChildByName('shade')!.view.getLocalBounds().height);
  };
  expect([1, 1 / 4].map(heightWith)).toEqual([72, 36]);
});
