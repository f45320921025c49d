import type { ItemInfo } from '#proto/item';
import { type Attribute, AttributeModel } from '../../../core/attributes/AttributeModel';
import { ColorUtils } from '../../../core/ColorUtils';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import type { EquipVo } from '../../../core/tables/EquipVo';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { EqiupTipsUI } from './EqiupTipsUI';
import { PropTip } from './PropTip';

const TIP_LEVEL_TO_WEAR = 13;
const TIP_BAG_FULL = 121;
const TIP_STORE_FULL = 248;
const TIP_LEVEL_TO_USE = 401;

/** Kinds of suits by their slots, from 1. */
const SUIT_KINDS = 3852;

/** A new line, and some air above the next part. */
const PART_END = StringUtils.font(6, '<br>&nbsp;<br>');

/** Slots of dragon pieces and swords. Their own windows put them on and off; worn or in the bag, as told. */
const isDragonSlot = (slot: number) => slot >= EquipPosEnum.LZ_WUQI && slot <= EquipPosEnum.LZ_XIEZI;
const isSwordSlot = (slot: number) =>
  slot >= EquipPosEnum.SWORD_TIANWEN && slot <= EquipPosEnum.SWORD_GANJIANG;

/** The tooltip of a piece of equipment. */
export class EquipTipMediator extends PropTip<InstanceType<typeof EqiupTipsUI>> {
  protected override readonly storeFullTip = TIP_STORE_FULL;

  override get mdrName() {
    return 'EquipTipMediator';
  }

  protected override makeView() {
    return new EqiupTipsUI();
  }

  protected override fill(template: EquipVo): number {
    const ui = this._view;
    const [slot] = template.poss;
    ui.lb_name.text = template.name;
    ui.lb_name.color = template.color;
    ui.lb_term1.text = ui.lb_term2.text = String(template.fight);
    const kind = EquipPosEnum.getEquipSuitType(slot);
    ui.lb_term3.text =
      EquipPosEnum.getEquipTypeName(Number(template.subType)) || (kind ? Lang.get(SUIT_KINDS + kind) : '');
    ui.lb_baseAtts.html = [needs(template), attributes(template), ways(template), ...suits(template)]
      .filter(Boolean)
      .join(PART_END);
    return ui.lb_baseAtts.y + ui.lb_baseAtts.textHeight;
  }

  // ---------------------------------------------------------------- what can be done

  protected override actionsOf(record: ItemInfo, template: EquipVo): number[] {
    const { itemContainerType: container, position } = record;
    if (!Global.model.props.allEquips[container]) return super.actionsOf(record, template);
    return isDragonSlot(position) || isSwordSlot(position) ? [] : [GameEnum.EQUIP_TIP_XIEXIA];
  }

  protected override bagActions({ poss }: EquipVo): number[] {
    if (isSwordSlot(poss[0])) return [];
    return [poss.length > 1 || poss[0] ? GameEnum.EQUIP_TIP_CHUANDAI : GameEnum.ITEM_TIP_SHIYONG];
  }

  protected override act(action: number, record: ItemInfo, template: EquipVo): boolean | void {
    const { props, propsProxy, tips, user, assist } = Global.model;
    const isHighEnough = user.checkLvEnough(template.lv);
    if (action === GameEnum.EQUIP_TIP_XIEXIA) {
      if (props.emptyCellNum > 0) propsProxy.sendGetOff(record);
      else tips.showTip(TIP_BAG_FULL);
    } else if (action === GameEnum.EQUIP_TIP_CHUANDAI) {
      if (!isHighEnough) {
        tips.showTip(TIP_LEVEL_TO_WEAR, null, template.lv);
        return false;
      }
      // Where it does most good; else where it belongs first.
      const wear = 2;
      if (!props.isBetter(record, wear))
        propsProxy.send304_EquipPutOn(template.poss[0], record.realId, template.rct);
    } else if (isHighEnough) {
      user.curLinkUsePropID = template.id;
      assist.toLink(Number(template.opentype), true);
    } else tips.showTip(TIP_LEVEL_TO_USE, null, template.lv);
  }
}

// ---------------------------------------------------------------- the parts of the text

const heading = (text: string) => StringUtils.formatHtml(text, ColorUtils.Color_d2b283, 16);

function needs({ poss, lvStr, needLv, lvColor, jobName }: EquipVo): string {
  const slot = Global.model.props.equipPosName[poss[0]] ?? '';
  const part = `${heading(Lang.get(3801))}<br>${slot}&nbsp;&nbsp;${jobName}`;
  return `${part}&nbsp;&nbsp;${StringUtils.color(lvStr + needLv, lvColor)}`;
}

/** One line for each. */
function attributeLines(list: readonly Attribute[]): string {
  const model = AttributeModel.instance;
  return model
    .mergeMaxMinPropertys(list)
    .map(({ key, value }) => `${model.getAttName(key)}&nbsp;&nbsp;${model.getAttValueByType(key, value)}`)
    .join('<br>');
}

const attributes = ({ propertys }: EquipVo) => `${heading(Lang.get(2100))}<br>${attributeLines(propertys)}`;

function ways({ way }: EquipVo): string {
  const { linkVos } = Global.model.user;
  return way.length
    ? [heading(Lang.get(3284)), ...way.map((id) => linkVos[id]?.name ?? '')].join('<br>')
    : '';
}

/** The suits that it belongs to, as far as the player's job can wear them. */
function suits({ suitId }: EquipVo): string[] {
  const { props, user } = Global.model;
  const fits = (member: string) => [0, user.data.vocation].includes(props.equipVos[member]?.jobs ?? 0);
  return suitId
    .map((id) => props.getSuitvoById(id))
    .filter((suit) => suit?.equipIds.every(fits))
    .map(suitText);
}

/** Its members, those that are worn in green, and what they give together. */
function suitText({ id, name, count, equipIds, Mcount, propertys }: SuitVo): string {
  const { props } = Global.model;
  const worn = props.getSuitInfoByPos(id, 0);
  const wornCount = worn.filter(Boolean).length;
  const colorOf = (isMet: boolean) => (isMet ? ColorUtils.GREEN_TEXT : ColorUtils.DARK_GREY_TEXT);
  const members = equipIds
    .map((member, i) => {
      const text = StringUtils.color(props.equipVos[member]?.name ?? '', colorOf(!!worn[i]));
      return text + ((i + 1) % Mcount && i + 1 < equipIds.length ? '&nbsp;&nbsp;' : '<br>');
    })
    .join('');
  const title = `${heading(Lang.get(2083))}${name}（${wornCount}/${count}）`;
  return `${title}<br>${members}${StringUtils.color(attributeLines(propertys), colorOf(wornCount >= count))}`;
}
