import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { lackFor } from '../../../core/helpers/wearing';
import { UITreeVo } from '../../../ui/widgets/UITreeVo';
import type { MixtureItemVo } from '../../bag/MixtureVo';
import { isForLevel, isOffered, isOnlyUse, materialsOf } from './terms';

export type Leaf = UITreeVo<MixtureItemVo>;
/** By the page's name and the group's, joined by "_". */
export type Groups = Record<string, Leaf[]>;
/** Indices of a tab, of a group of it, and of a product of that. */
export type TreePlace = readonly [tab: number, group: number, leaf: number];

/** Whether a red dot calls for it: he can make it, and would wear it at once, or its materials are good for nothing else. */
export function isInviting(recipe: MixtureItemVo | undefined): boolean {
  if (!recipe?.maxNum) return false;
  const { props, user } = Global.model;
  const { id } = recipe;
  const piece = props.getEquipVoById(id);
  if (!piece) return isOnlyUse(recipe, Object.values(props.mixtureitem));
  return !props.getEquiporItemcount(id) && !lackFor(piece, user.userData) && props.wouldWear(piece);
}

function productsOf(target: string): readonly string[] {
  const [id] = target.split(',');
  return Global.model.props.mixturefunc[id]?.itemIDS ?? [id];
}

const isInvitingLeaf = ({ value }: Leaf) => isInviting(value);

/** The recipes that are offered to the player now, and which of them call for him. */
export class SynthesisModel {
  /** The next look at the tree builds it anew. */
  _isrefreshTab = true;
  /** What a jump leaves for the page: a recipe, or a group of them. */
  _paramtype = '';
  private _mainData = new Map<string, Groups>();
  /** The level for which that was built. */
  private _level = 0;

  /** By the names of the pages; a page or a group that offers nothing is left out. */
  get mainData(): ReadonlyMap<string, Groups> {
    const { lv } = Global.model.user;
    if (this._isrefreshTab || lv !== this._level) this._mainData = this.build();
    this._isrefreshTab = false;
    this._level = lv;
    return this._mainData;
  }

  getHongDIanByMainKey(page: string): boolean {
    return Object.keys(this.mainData.get(page) ?? {}).some((group) => this.getHongDianByKey(page, group));
  }

  getHongDianByKey(page: string, group: string): boolean {
    return !!this.mainData.get(page)?.[group]?.some(isInvitingLeaf);
  }

  /** The first product with a red dot; else the first of all. */
  get redPointPos(): TreePlace {
    return this.find(isInvitingLeaf) ?? [0, 0, 0];
  }

  /** The same within a tab, as the indices of group and product. */
  getSeconds(tab: number): readonly [group: number, leaf: number] {
    const [, group = 0, leaf = 0] = this.find(isInvitingLeaf, tab) ?? [];
    return [group, leaf];
  }

  /** Of a product, or of the first that is offered of a group. Of a list with "," the first counts. */
  placeOf(target: string): TreePlace | undefined {
    const products = productsOf(target);
    return this.find(({ value }) => !!value && products.includes(value.id));
  }

  /** Where a jump leads: to its product, else to the first that takes it. */
  get linkedPlace(): TreePlace | undefined {
    const id = this._paramtype;
    return this.placeOf(id) ?? this.find(({ value }) => !!value && materialsOf(value).includes(id));
  }

  /** What a jump leads to that would still gain him something, now or at a higher level. */
  recipesFor(target: string): MixtureItemVo[] {
    const { props } = Global.model;
    const products = productsOf(target);
    return Object.values(props.mixtureitem).filter(
      (recipe) =>
        (products.includes(recipe.id) || materialsOf(recipe).includes(target)) &&
        !props.synthesisIsBetter(recipe.id),
    );
  }

  /** The level from which the book has something of those for him; nothing while it has. */
  waitsFor(target: string): number | undefined {
    const { user } = Global.model;
    const recipes = this.recipesFor(target);
    if (recipes.some((recipe) => isForLevel(recipe, user.lv))) return undefined;
    const levels = recipes.map(({ lv }) => Number(lv[0])).filter((level) => level > user.lv);
    return levels.length ? Math.min(...levels) : undefined;
  }

  recipeAt([tab, group, leaf]: TreePlace | undefined = [-1, -1, -1]): MixtureItemVo | undefined {
    return Object.values([...this.mainData.values()][tab] ?? {})[group]?.[leaf]?.value;
  }

  /** Whether any of those products, joined by ",", is for the player's level and would gain him something. */
  isHasEquip(itemidlist: string): boolean {
    const { props, user } = Global.model;
    return itemidlist
      .split(',')
      .some(
        (id) =>
          props.mixtureitem[id] && isForLevel(props.mixtureitem[id], user.lv) && !props.synthesisIsBetter(id),
      );
  }

  private find(isWanted: (leaf: Leaf) => boolean, onlyTab?: number): TreePlace | undefined {
    for (const [tab, groups] of [...this.mainData.values()].entries()) {
      if (tab !== (onlyTab ?? tab)) continue;
      for (const [group, leaves] of Object.values(groups).entries()) {
        const leaf = leaves.findIndex(isWanted);
        if (leaf >= 0) return [tab, group, leaf];
      }
    }
    return undefined;
  }

  private build(): Map<string, Groups> {
    const { props, user } = Global.model;
    const day = DateUtils.getOpenServerDay();
    const tree = new Map<string, Groups>();
    // Keys that are whole numbers come in their rising order.
    for (const page of Object.values(props.mixturepage)) {
      for (const group of page.subIDS.flatMap((id) => props.mixturefunc[id] ?? [])) {
        if (!isOffered(group, user.lv, day) || !this.isHasEquip(group.itemidlist)) continue;
        for (const recipe of group.itemIDS.flatMap((id) => props.mixtureitem[id] ?? [])) {
          if (!isOffered(recipe, user.lv, day) || props.synthesisIsBetter(recipe.id)) continue;
          const groups = tree.get(page.name) ?? {};
          tree.set(page.name, groups);
          const leaf = new UITreeVo(props.getPropVoByID(recipe.id)?.name ?? '', recipe);
          (groups[`${page.name}_${group.name}`] ??= []).push(leaf);
        }
      }
    }
    return tree;
  }
}
