import type { UserModel } from '../modules/user/UserModel';
import type { LoginModel } from '../net/login/LoginModel';
import type * as needs from './FeatureNeeds';
import { single } from './single';
import type { TabBaseModel } from './tables/TabBaseModel';

/**
 * What features and helpers may use of each other, reached as `Global.model.props`. A feature that others need
 * gets a line here, typed with `import type`; `src/app/` puts the class behind it with `provideModels`.
 *
 * The lines marked `?` are features that are not built yet: the helpers answer as for a player who has nothing
 * of them.
 */
export interface ModelFacade {
  /** The shared data tables. */
  readonly tabBase: TabBaseModel;

  readonly login: LoginModel;
  readonly user: UserModel;
  readonly scene?: needs.SceneNeeds;
  readonly world?: needs.WorldNeeds;
  readonly props?: needs.PropsNeeds;
  readonly tips?: needs.TipsNeeds;
  readonly assist?: needs.AssistNeeds;
  readonly systemPrem?: needs.SystemPremNeeds;
  readonly music?: needs.MusicNeeds;
  readonly copy?: needs.CopyNeeds;
  readonly treasure?: needs.TreasureNeeds;
  readonly pet?: needs.PetNeeds;
  readonly horse?: needs.HorseNeeds;
  readonly team?: needs.TeamNeeds;
  readonly fuli?: needs.FuliNeeds;
  readonly daily?: needs.DailyNeeds;
  readonly equipment?: needs.EquipmentNeeds;
  readonly wing?: needs.WingNeeds;
  readonly gem?: needs.GemNeeds;
  readonly noble?: needs.NobleNeeds;
  readonly redPacket?: needs.RedPacketNeeds;
  readonly weekMonthCard?: needs.WeekMonthCardNeeds;
  readonly zhuansheng?: needs.ZhuanshengNeeds;
  readonly openActivity?: needs.OpenActivityNeeds;
  readonly rewardCard?: needs.RewardCardNeeds;
  readonly shobak?: needs.ShobakNeeds;
  readonly npcEnter?: needs.NpcEnterNeeds;
  readonly vip?: needs.VipNeeds;
  readonly shop?: needs.ShopNeeds;
  readonly handBook?: needs.HandBookNeeds;
  readonly skillConfig?: needs.SkillConfigNeeds;
  readonly buffConfig?: needs.BuffConfigNeeds;
}

type ModelClasses = { [K in keyof ModelFacade]?: new () => NonNullable<ModelFacade[K]> };

export const modelFacade = {} as ModelFacade;

/** Puts classes behind the names of the facade; each has one instance, made on first use. */
export function provideModels(classes: ModelClasses) {
  for (const [name, type] of Object.entries<new () => unknown>(classes)) {
    Object.defineProperty(modelFacade, name, {
      get: () => single(type),
      configurable: true,
      enumerable: true,
    });
  }
}
