/*
 * Fills the common step page with the weapon cutting ladder and adds what the bone lacks: the
 * skill slots, the multiple of a cut and the zoom of the figure. `StepPage` calls `makeView` while
 * it sets up and `drawOwn` at the end of each drawing that has a step.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { powerOf } from '../../core/tables/derived';
import { AppModule } from '../../ui/AppModule';
import { zoomOf } from '../../ui/widgets/modelScale';
import { type PageLadder, StepPage } from './StepPage';
import type { WeaponCutVo } from './tables';
import { WeaponCutUI } from './WeaponCutUI';
import { WeaponSkillMediator } from './WeaponSkillMediator';

/**
 * Further skills in the table get no slot.
 */
const SKILL_SLOTS = 3;

export class WeaponCutMediator extends StepPage<InstanceType<typeof WeaponCutUI>, WeaponCutVo> {
  protected readonly ladder: PageLadder<WeaponCutVo> = {
    name: 'cutting',
    namePrefix: 'Name',
    position: () => Global.model.weaponCut.weaponinfo,
    steps: () => Global.model.weaponCut.weaponcutvos,
    attributes: (step) => step.propertys0,
    power: (step) => powerOf(step.allPropertys),
    ask: () => Global.model.weaponCutProxy.WeaponCutinit(),
    raise: () => Global.model.weaponCutProxy.weaponstartup(),
  };

  override get mdrName() {
    return 'WeaponCutMediator';
  }

  protected makeView() {
    const ui = new WeaponCutUI();
    ui.skills.onPick = (slot) => this.showSkill(slot);
    return ui;
  }

  protected drawOwn({ cut, scale }: WeaponCutVo) {
    const { box_kill, fc_2, figure, skills } = this._view;
    const model = Global.model.weaponCut;
    // Steps without a cut hide the box, so the number left from an earlier step is not seen.
    box_kill.visible = !!cut;
    if (cut) fc_2.value = cut.multiple;
    figure.zoom = zoomOf(scale);
    // The slots follow the ascending ids from the start of the list. `showSkill` indexes the same
    // list with the picked slot, so both must keep this order: with ids 1, 2 and 3, slot 2 opens
    // skill 3.
    skills.show(
      model.weaponSkillId
        .slice(0, SKILL_SLOTS)
        .map((id) => ({ skillId: model.weaponCutSkill[id].skillid, isActive: model.isSkillActive(id) })),
    );
  }

  private showSkill(slot: number) {
    const { systemPrem, weaponCut } = Global.model;
    // While the gift pack's system is closed, a pick opens no skill window.
    if (!systemPrem.checkSysOpen(GameEnum.ID_ShenbingGiftBag)) return;
    AppModule.getInstance().showView(WeaponSkillMediator, weaponCut.weaponSkillId[slot]);
  }
}
