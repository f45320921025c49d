import { byKey } from '../../core/tables/readLater';
import { TbValue } from '../../core/tables/simpleRecords';

export const fenghaoTables = { enterRows: byKey('fenghao_2', TbValue) };

/** It names the gate. */
export const TIP_TITLE_TOO_LOW = 48;

/** A way into a map. */
export interface Gate {
  readonly name: string;
  /** Empty for a button that leads nowhere. */
  readonly transferId: string;
  /** The level of title that it needs; 0 for none. */
  readonly title: number;
}

type Config = Readonly<Record<string, TbValue | undefined>>;

export const listOf = (config: Config, key: string): string[] =>
  config[key]?.value ? config[key].value.split(';') : [];

/** The table holds its lists side by side. Conditions of any other kind are left to the map. */
export function gatesOf(config: Config): Gate[] {
  const transfers = listOf(config, 'mapTranfers');
  const conditions = listOf(config, 'mapTranferCondition');
  return listOf(config, 'buttonNames').map((name, i) => {
    const [kind, needed] = conditions[i]?.split(',') ?? [];
    return { name, transferId: transfers[i] ?? '', title: kind === 'checkFengHao' ? Number(needed) || 0 : 0 };
  });
}
