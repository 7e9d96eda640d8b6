import type english from '@pellum/phrases/en.json';
import type { PlayerLessonStyle, SlideMetadata } from '../lesson';
import type { DownloadConfiguration } from '../messages';
import type { SlideDataOf, SlideTypeId } from '../records';
import type { Markup } from './markup';

type KeysOf<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string ? Name : `${Name}.${KeysOf<Group[Name]>}`;
}[keyof Group & string];

/** A text of the player's own. */
export type PhraseKey = KeysOf<typeof english>;

/** Fills placeholders from the values; `smart_count` chooses the plural form. */
export type Translate = (key: PhraseKey, values?: Record<string, string | number>) => string;

/** The lesson's style as the player works with it. */
export interface PlayerShellConfig extends PlayerLessonStyle, Partial<DownloadConfiguration> {
  networkOnline?: boolean;
}

/** What every template is given beside the slide's own data. */
export interface SharedLocals {
  config: PlayerShellConfig;
  i18n: Translate;
  metadata?: SlideMetadata<Markup>;
}

/** The slide's data, what every template gets, and what the type's view works out before it renders. */
export type SlideTemplateLocals<Id extends SlideTypeId, Extras = unknown> = SlideDataOf<Id> & SharedLocals & Extras;

export type SlideMarkupTemplate<Id extends SlideTypeId, Extras = unknown> = (
  locals: SlideTemplateLocals<Id, Extras>,
) => Markup;
