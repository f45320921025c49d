/*
 * Gathers the pages for pets, elves and goddess in one window and loads the code of each only when
 * its loader is called. The elves' tab has two possible pages, and `tabHandler` picks one at each
 * switch.
 */
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import type { WindowLoader } from '../../ui/windows';

/**
 * The place of the elves in `pages`; it has to move along if the order there changes.
 */
const ELVES_TAB = 1;

const elvesPage = async () => (await import('./elves/PetElvesMediator')).PetElvesMediator;
const trialPage = async () => (await import('./elves/PetElvesActivationMediator')).PetElvesActivationMediator;

/** The place of a pet in its list: alone, or first in a link's list. */
export type PetPlace = number | string | readonly unknown[] | undefined;

/** Pets, elves and goddess. */
export class PetModule extends UIModule<PetPlace> {
  protected override readonly pages: WindowLoader[] = [
    async () => (await import('./PetMainMediator')).PetMainMediator,
    elvesPage,
    async () => (await import('./goddess/PetNvShenMediator')).PetNvShenMediator,
  ];
  protected override readonly turnsOnShow = true;
  protected override readonly paramsForOnePage = true;

  override tabHandler(page: number) {
    // This comes before the call to `super`, which works with the loader that stands there. The
    // time stays above 0 after the trial has ended, so the trial's page is used then too.
    this.pages[ELVES_TAB] = Global.model.pet.ElvesTrialTime > 0 ? trialPage : elvesPage;
    super.tabHandler(page);
  }

  protected override get firstPage(): number {
    // A negative index means that no page was found this way, and the manager is asked by the
    // window's name instead.
    const { redPointIndex } = this;
    return redPointIndex >= 0 ? redPointIndex : HongdianManager.instance.getMdrHongDianIndexByName(this.name);
  }
}
