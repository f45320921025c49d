import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { fenghaoTables, type Gate, gatesOf, listOf } from './tables';

/** The maps that titles open. */
export class FenghaoModel extends readLater(fenghaoTables) {
  get gates(): Gate[] {
    return gatesOf(this.enterRows);
  }

  /** Templates of what is found there. */
  get drops(): string[] {
    return listOf(this.enterRows, 'mapDrops');
  }

  /** What is to be known before he sets out, a line each. */
  get facts(): string[] {
    return listOf(this.enterRows, 'mapFacts');
  }

  mayPass({ title }: Gate): boolean {
    return title <= (Global.model.user.data.base[PropertyType.fengHaoId] ?? 0);
  }
}
