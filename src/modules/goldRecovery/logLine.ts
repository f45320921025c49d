/*
 * Turns one log entry into a line of text, by a template that recordConfig names for the entry's
 * type.
 */
import type { ZsRecycleLogData } from '#proto/zsrecycle';
import { Global } from '../../core/Global';
import { dateInWords } from '../../core/helpers/dateInWords';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { LogKind } from './tables';

/**
 * The values must come in the order of the template's places. A task gives one, so the gold is the
 * fourth argument after the text's id; the other kinds give two, and it is the fifth. Missing
 * parameters count as empty strings.
 */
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
  return Lang.get(
    textId,
    `[${dateInWords(entry.time, ' h:m:s')}]`,
    playerText(entry.name),
    ...values,
    entry.gold,
  );
}
