import { ItemContainerTypeEnum } from '#proto/item';

const { HeroEquip1, HeroEquip5, ShengXiao, Zhuansheng1, Zhuansheng9 } = ItemContainerTypeEnum;

/** Where the player wears equipment: one container for each rebirth level, which runs from 0 to 9. */
export class ItemContainControl {
  static readonly hero1EquipContainer: readonly ItemContainerTypeEnum[] = [
    HeroEquip1,
    ...Array.from({ length: Zhuansheng9 - Zhuansheng1 + 1 }, (_, i) => Zhuansheng1 + i),
  ];

  static checkIsHero1(container: number): boolean {
    return this.hero1EquipContainer.includes(container);
  }

  /** Any container whose pieces are worn: also the further sets, and the zodiac's. */
  static isWorn(container: number): boolean {
    return (
      this.checkIsHero1(container) ||
      (container >= HeroEquip1 && container <= HeroEquip5) ||
      container === ShengXiao
    );
  }

  static getZsContainType(rebirthLevel: number): ItemContainerTypeEnum {
    return rebirthLevel ? Zhuansheng1 + rebirthLevel - 1 : HeroEquip1;
  }
}
