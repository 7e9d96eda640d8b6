import type { PlayerLessonStyle, SlideMetadata } from '../lesson';
import type { DownloadConfiguration } from '../messages';
import type { SlideDataOf, SlideTypeId } from '../records';
import type { Markup } from './markup';

/** Fills placeholders from the values; `smart_count` chooses the plural form. */
export type Translate = (key: string, values?: Record<string, string | number>) => string;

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
