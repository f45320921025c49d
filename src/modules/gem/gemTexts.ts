/*
 * Turns gems, kinds and holes into the words and picture paths that the page shows. Everything is
 * read from the global model at the call, so the tables must be loaded by then.
 */
import { Global } from '../../core/Global';
import type { Label } from '../../kit/display/Label';
import { attributeLines } from '../../ui/widgets/attributeLines';
import type { GemVo } from './GemVo';
import type { TbGem } from './TbGem';

export const gemOf = (id: string | undefined) => (id ? Global.model.props.itemVos[id] : undefined);

export function gemIcon(id: string | undefined): string {
  const gem = gemOf(id);
  // An empty hole or an unknown id gives an empty path.
  return gem ? Global.iconPath + gem.icon : '';
}

export const kindPicture = ({ icon }: GemVo) => `${Global.uiModulesPath}Equipment/${icon}.png`;

/**
 * Only the first sub type that fits names the hole.
 */
export const gemTypeName = (hole: TbGem) =>
  Global.model.tabBase.gemTypeData[hole.mosaicSubType[0]]?.name ?? '';

/**
 * Takes the first requirement's value as a level.
 */
export const openingLevel = (hole: TbGem) =>
  Global.model.user.getRoleLvStrByLv(Number(hole.openPropertyPar[0]));

/** A gem's name and its first attribute. */
export function describeGem(row: Record<'itemName' | 'attTitleTxt' | 'attValueTxt', Label>, id: string) {
  const gem = gemOf(id);
  if (!gem) return;
  const first = attributeLines(gem.propertys).at(0);
  row.itemName.text = gem.name;
  row.itemName.color = gem.color;
  row.attTitleTxt.text = first?.name ?? '';
  row.attValueTxt.text = first ? `+${first.now}` : '';
}
