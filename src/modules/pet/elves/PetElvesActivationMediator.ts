import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { PET, petLinks } from '../terms';
import { GeniusActivationUI } from './elvesLayouts';
import { elvesSkills, showElves, showSkillTip } from './showElves';

/** What an item does that makes the elves his own. */
const USE_PACT = 'M_Elves';

/** In the pet window, from 1. */
const ELVES_PAGE = 2;

/** The elves' page during their trial, and after it until they are owned. */
export class PetElvesActivationMediator extends UIBase<InstanceType<typeof GeniusActivationUI>> {
  override get mdrName() {
    return 'PetElvesActivationMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GeniusActivationUI());
    ui.list_skill.clickHandler = (_, index) => showSkillTip(index);
    ui.btn_firstcharge.on('click', this, () => Global.model.assist.toLink(petLinks.ownElves));
    ui.btn_pet.on('click', this, () => Global.model.assist.toLink(petLinks.raisePet));
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_ELVES_UPDATE_STATE, this.updated);
  }

  /** Once they are his own, the tab holds their other page. */
  private updated() {
    if (Global.model.pet.ElvesTrialTime) this.opened();
    else UIManager.jumpPage(PET, ELVES_PAGE);
  }

  protected override opened() {
    const ui = this._view;
    const { pet, props, propsProxy } = Global.model;
    const { ElvesTrialTime, curElves } = pet;
    // Bought on the way here, it would wait for the last window to close.
    const pact = props.bagItems.find(({ id }) => props.itemVos[id]?.useMagicProId === USE_PACT);
    if (pact) propsProxy.usePropByBaseID(pact.id);
    ui.box_time.visible = ElvesTrialTime > Global.serverTime;
    if (ui.box_time.visible) ui.lb_time.until(ElvesTrialTime, () => this.opened());
    showElves(ui.box_pet, ui.img_name);
    ui.box_pet.y = curElves.baseData.scay;
    ui.box_pet.playOnce('dance');
    ui.list_skill.array = elvesSkills();
  }
}
