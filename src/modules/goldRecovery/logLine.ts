import type { ZsRecycleLogData } from '#proto/zsrecycle';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { LogKind } from './tables';

const TEXT_DATE_WORDS = 2006;

function valuesOf({ type, params: [first = '', second = ''] }: ZsRecycleLogData): string[] | undefined {
  const { goldRecovery, props } = Global.model;
  if (type === LogKind.TASK) return [goldRecovery.equipCollectionTask[first]?.accepttask ?? ''];
  if (type === LogKind.RED_PACKET) return [props.itemVos[first]?.name ?? '', playerText(second)];
  return type === LogKind.BOSS || type === LogKind.OTHER
    ? [playerText(first), playerText(second)]
    : undefined;
}

/** An entry of the log as markup; empty for a kind that is not known. */
export function logLine(entry: ZsRecycleLogData): string {
  const values = valuesOf(entry);
  const textId = Global.model.goldRecovery.recordConfig[entry.type];
  if (!values || !textId) return '';
  const [year, month, day] = Lang.get(TEXT_DATE_WORDS).split(';');
  const time = DateUtils.dateFormat(`Y${year}M${month}D${day} h:m:s`, entry.time);
  return Lang.get(textId, `[${time}]`, playerText(entry.name), ...values, entry.gold);
}
