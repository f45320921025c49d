import { ShopTypeEnum } from '#proto/shop';
import { MoneyType } from '../../core/helpers/goods';

/** What tells one tab of the shop window from the others. */
export interface ShopTab {
  readonly shopType: ShopTypeEnum;
  readonly moneyType: number;
  readonly banner: string;
  /** On the button that leads to more of the money. */
  readonly earnCaption: string;
}

export const shopTabs: readonly ShopTab[] = [
  {
    shopType: ShopTypeEnum.MALLSHOP,
    moneyType: MoneyType.GOLD,
    banner: 'Shop/bannerMall.png',
    earnCaption: '充 值',
  },
  {
    shopType: ShopTypeEnum.FAMILYSHOP,
    moneyType: MoneyType.FAMILY_MONEY,
    banner: 'Shop/bannerFamily.png',
    earnCaption: '获得贡献',
  },
  {
    shopType: ShopTypeEnum.POINTSSHOP,
    moneyType: MoneyType.POINTS,
    banner: 'Shop/bannerPoints.png',
    earnCaption: '获得积分',
  },
];
