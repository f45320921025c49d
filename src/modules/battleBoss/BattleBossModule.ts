import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

/** Without a row of systems, the drop records have no tab. */
const PLAIN_TABS = 5;
/** The pages that a red dot leads to, by preference. */
const urgent = [2, 3];

/** The boss window. What it is opened with goes to the first page that it shows, and to no other. */
export class BattleBossModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./world/WorldBossMediator')).WorldBossMediator,
    async () => (await import('./personal/PersonalBossMediator')).PersonalBossMediator,
    async () => (await import('./field/pages')).RareBossMediator,
    async () => (await import('./field/pages')).ShenyuanBossMediator,
    async () => (await import('./personal/FuliBossMediator')).FuliBossMediator,
    async () => (await import('./world/BossDropMediator')).BossDropMediator,
  ];
  protected override readonly paramsForOnePage = true;

  override get tabNum() {
    return PLAIN_TABS;
  }

  protected override get firstPage() {
    const { battleBoss, systemPrem, tabBase } = Global.model;
    const systems = tabBase.tbSysRelevancyData[this.name]?.subIDSArr ?? [];
    const isLit = (page: number) =>
      battleBoss.getBossSubHongdianValue(page) > 0 && systemPrem.checkSysOpen(systems[page]);
    return urgent.find(isLit) ?? 0;
  }

  protected override registerN() {
    hideOnNewMap(this);
  }

  protected override opened() {
    Global.model.shopProxy.limitShopListRqst();
  }
}
