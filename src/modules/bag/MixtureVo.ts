import { Global } from '../../core/Global';
import { costKinds } from '../../core/helpers/goods';
import { i32, list, names, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';
import { mostMade } from './terms';

const MONEY = 'consumMoney';
/** The group whose recipes make something of level fragments. */
const FRAGMENT_RECIPES = '1';

/** A page of the synthesis tree; they count from 1. */
export class MixturePagcVo extends record({ id: u32, name: str, subIDS: list(',') }) {}

/** A group of recipes on a page. */
export class MixtureFuncVo extends record(
  {
    id: str,
    name: str,
    itemidlist: names('item', str),
    /** The lowest level and the highest. */
    lv: list(','),
    /** The day of the server from which it is offered. */
    openDays: numeric,
  },
  { itemIDS: (row) => row.itemidlist.split(',') },
) {}

/** A recipe. */
export class MixtureItemVo extends record(
  {
    /** The template that it makes. */
    id: names('item', str),
    /** The lowest level and the highest. */
    lv: list(';'),
    consumeitem: list(';'),
    consumeiteminfo: list(';'),
    prop: str,
    openDays: i32,
  },
  {
    consumType: () => MONEY,
    consumBindMoney: (row) => Number(row.consumeiteminfo[row.consumeitem.findLastIndex(isMoney)] ?? 0),
    /** The kinds of its materials, and "id,count" for each. */
    consumeitemArr: (row) => row.consumeitem.filter(isMaterial),
    consumeitemParArr: (row) => row.consumeiteminfo.filter((_, i) => isMaterial(row.consumeitem[i])),
  },
) {
  /** How often he can make it, a worn piece counting as material; -1 when it takes none. */
  get maxNum(): number {
    const { props, user } = Global.model;
    const times = this.consumeitemParArr.map((material) => {
      const [id, count] = material.split(',');
      return Math.floor((props.getEquiporItemcount(id) + props.isInwear(id)) / Number(count));
    });
    const paid = this.consumBindMoney ? Math.floor(Number(user.money) / this.consumBindMoney) : Infinity;
    return times.length ? Math.min(...times, paid, mostMade(props.getEquipVoById(this.id))) : -1;
  }
}

/** Bound money has two words. */
const isMoney = (kind: string) => costKinds[kind] === costKinds[MONEY];

function isMaterial(kind?: string): boolean {
  return !!kind && !isMoney(kind);
}

interface MixtureTables {
  readonly mixturefunc: Readonly<Record<string, MixtureFuncVo | undefined>>;
  readonly mixtureitem: Readonly<Record<string, MixtureItemVo | undefined>>;
}

/** The template of level fragments: what their recipes take first. */
export function levelFragment({ mixturefunc, mixtureitem }: MixtureTables): string {
  const [id = ''] = mixturefunc[FRAGMENT_RECIPES]?.itemIDS ?? [];
  return mixtureitem[id]?.consumeitemParArr[0]?.split(',')[0] ?? '';
}

/** What level fragments are made into at a level. */
export function fragmentRecipe(
  level: number,
  { mixturefunc, mixtureitem }: MixtureTables,
): MixtureItemVo | undefined {
  return mixturefunc[FRAGMENT_RECIPES]?.itemIDS
    .map((id) => mixtureitem[id])
    .find((recipe) => recipe && Number(recipe.lv[0]) <= level && level <= Number(recipe.lv[1]));
}
