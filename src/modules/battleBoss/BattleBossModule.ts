import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';
import { ID_RARE_BOSS, ID_FIELD_BOSS } from './terms';

/** Without a row of systems, the drop records have no tab. */
const PLAIN_TABS = 5;
/** The pages that a red dot leads to, by preference. */
const urgent = [
  { page: 2, system: ID_RARE_BOSS },
  { page: 3, system: ID_FIELD_BOSS },
];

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
    const { battleBoss, systemPrem } = Global.model;
    const isLit = ({ page, system }: (typeof urgent)[number]) =>
      battleBoss.getBossSubHongdianValue(page) > 0 && systemPrem.checkSysOpen(system);
    return urgent.find(isLit)?.page ?? 0;
  }

  protected override registerN() {
    hideOnNewMap(this);
  }

  protected override opened() {
    Global.model.shopProxy.limitShopListRqst();
  }
}
