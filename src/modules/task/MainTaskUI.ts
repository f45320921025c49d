import { box, list, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { MainTaskRow } from './MainTaskRow';

const { width, height } = mainPlaces.task;

export const MainTaskUI = view(
  'ui.main.MainOnPhone.MainTaskUI',
  box({ ...mainPlaces.task, mouseThrough: true }, [
    box({ name: 'box_task', width, height, mouseThrough: true }, [
      list({
        name: 'list_task',
        cell: MainTaskRow,
        x: 4,
        width: width - 4,
        height,
        repeatX: 1,
        spaceY: 2,
        selectEnable: false,
        rowKey: 'id',
      }),
    ]),
  ]),
);
