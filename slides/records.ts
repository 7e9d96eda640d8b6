import { slideRecords } from './all/records';
import type { Markup } from './markup/markup';
import type { DataOf } from './model';

/** Every slide type. The player's bundle takes only types from here: records carry the authors' texts. */
export { slideRecords };

type Records = (typeof slideRecords)[number];

export type SlideTypeId = Records['title'];

/** The data of one slide type, as its template and view see it. */
export type SlideDataOf<Id extends SlideTypeId, Text = Markup> = DataOf<Extract<Records, { title: Id }>['model'], Text>;
