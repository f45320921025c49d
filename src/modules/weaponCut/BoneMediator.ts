/*
 * Fills the common step page with the bone's ladder, whose data come from the weapon cutting model
 * and whose requests go through its proxy. `StepPage` runs the page and calls `drawOwn` last, for
 * the words on the button.
 */
import { Global } from '../../core/Global';
import { powerOf } from '../../core/tables/derived';
import type { BoneVo } from './BoneVo';
import { type PageLadder, StepPage } from './StepPage';
import { giftPacks, STARS } from './tables';
import { BoneUI } from './WeaponCutUI';

function giftPower(): number {
  const { weaponCut, tabBase } = Global.model;
  // The gift adds power only once it is active. Without information or a row the result is 0, so
  // the sum on the page stays a number.
  if (weaponCut.Boneinfo?.isActivate !== 1) return 0;
  return tabBase.tbPetSkillsGiftBagBuyData[giftPacks.bone]?.power ?? 0;
}

export class BoneMediator extends StepPage<InstanceType<typeof BoneUI>, BoneVo> {
  protected readonly ladder: PageLadder<BoneVo> = {
    name: 'bone',
    namePrefix: 'Tigu',
    // A function and not a value, because the model replaces this object with each answer that
    // carries data.
    position: () => Global.model.weaponCut.Boneinfo,
    steps: () => Global.model.weaponCut.bonevos,
    attributes: (step) => step.magicvalue,
    power: (step) => powerOf(step.magicvalue) + giftPower(),
    ask: () => Global.model.weaponCutProxy.BoneInit(),
    raise: () => Global.model.weaponCutProxy.bonestartup(),
  };

  override get mdrName() {
    return 'BoneMediator';
  }

  protected makeView() {
    return new BoneUI();
  }

  protected drawOwn({ start }: BoneVo) {
    this._view.cost.label = start === STARS ? '进 阶' : '升 级';
  }
}
