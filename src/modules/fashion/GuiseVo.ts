import { PropertyType } from '#proto/property';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { GuiseType } from './FashionTypes';

/** A look for the weapon or the clothes: that of an appearance, or of a worn piece. */
export class GuiseVo {
  constructor(
    /** One of `GuiseType`. */
    readonly type: number,
    readonly equipId: string,
    readonly pos: number,
  ) {}

  get template() {
    return Global.model.props.getEquipVoById(this.equipId);
  }

  /** Its models, with ";" between those of the sexes. */
  get modelText(): string | undefined {
    if (this.type === GuiseType.ZS_EQUIP) return this.template?.avatarStr;
    return Global.model.tabBase.tbFanshionTypeData[this.equipId]?.modelId;
  }

  /** The property that it would set. */
  get property() {
    return this.pos === EquipPosEnum.WUQI ? PropertyType.avatorWeaponId : PropertyType.avatorBodyId;
  }

  /** The value that it would have for the player. */
  get look(): number {
    const { models } = this;
    return Number(models[Global.model.user.data.sex] ?? models[0] ?? 0);
  }

  get isInUse(): boolean {
    return this.models.includes(String(Global.model.user.data.base[this.property] ?? 0));
  }

  private get models(): string[] {
    return this.modelText?.split(';') ?? [];
  }
}
