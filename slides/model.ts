/**
 * The grammar in which a slide type describes its data. A model maps field names to fields and to groups of fields;
 * the type of the data follows from it.
 */

import type { ChallengeConfiguration, Slide } from './lesson';
import type { Markup } from './markup/markup';

export type MediaKind = 'text' | 'image' | 'video' | 'audio' | 'iframe';

interface ImageRegion {
  xMin: number;
  xMax: number;
  yMin: number;
  yMax: number;
}

/** What a field of each type holds. Authors' texts are `Text`: rich text in the player, plain text in a record. */
interface Values<Text> {
  html: Text;
  text: Text;
  string: string;
  select: string;
  uuid: string;
  image: string;
  audio: string;
  video: string;
  aicc: string;
  scorm: string;
  number: number;
  int: number;
  boolean: boolean;
  'image-region': ImageRegion;
  slides: Slide[];
}

export type FieldType = keyof Values<string>;

interface FieldSettings {
  default?: unknown;
  /** The editor's label and hint. */
  display?: string;
  help?: string;
  /** Bounds of a number, or of the number of items in a list. */
  min?: number;
  max?: number;
  enum?: readonly string[];
  hidden?: boolean;
  required?: false;
  /** The image field on which an image region is drawn. */
  for?: string;
  /** Categories whose slides a field of slides accepts. */
  allows?: readonly string[];
  transform?: false;
}

interface PlainField extends FieldSettings {
  type: FieldType;
  types?: undefined;
}

/** The author chooses one of these kinds; the choice is kept beside the field, as `<field>Type`. */
interface MediaField extends FieldSettings {
  type?: undefined;
  types: readonly MediaKind[];
}

interface ListField extends FieldSettings {
  type: readonly [ListItem];
  types?: undefined;
  min: number;
  max: number;
}

/** The fields of an item, or a plain value. */
type ListItem = TemplateModel | { type: FieldType; default?: unknown };

export type TemplateField = PlainField | MediaField | ListField;

export interface TemplateModel {
  readonly type?: undefined;
  readonly types?: undefined;
  readonly help?: string;
  readonly [name: string]: TemplateField | TemplateModel | string | undefined;
}

type ValueOf<Field, Text> = Field extends { types: readonly MediaKind[] }
  ? Text
  : Field extends { type: readonly [infer Item] }
    ? (Item extends { type: FieldType } ? ValueOf<Item, Text> : DataOf<Item, Text> & { id?: string })[]
    : Field extends { enum: readonly (infer Value)[] }
      ? Value
      : Field extends { type: infer Type extends FieldType }
        ? Values<Text>[Type]
        : DataOf<Field, Text>;

/** Lessons may be older than a field, so every field may be absent. Any item may carry an id of its own. */
export type DataOf<Model, Text = Markup> = {
  [Name in Exclude<keyof Model, 'help'>]?: ValueOf<Model[Name], Text>;
} & {
  [Name in keyof Model as Model[Name] extends { types: readonly MediaKind[] }
    ? `${Name & string}Type`
    : never]?: Model[Name] extends { types: readonly (infer Kind)[] } ? Kind : never;
};

/** A worked example may preset a few things that no editor shows. */
export type SlideExample<Model> = DataOf<Model, string> & {
  subtype: string;
  /** Not offered to authors. */
  hidden?: boolean;
  templateDescription?: string;
  challenge_configuration?: ChallengeConfiguration;
  horizontal?: boolean;
  stepTitle?: string;
  subtitle?: string;
  before?: { contentType?: MediaKind };
};

export interface SlideTypeFeatures {
  /** Scored, and able to award stars. */
  stars?: boolean;
  /** Learners can comment on it. */
  social?: boolean;
  narration?: boolean;
  /** Needs a live connection. */
  online?: boolean;
}

export interface SlideTemplate<Id extends string = string, Model = TemplateModel, Example = { subtype: string }> {
  /** The slide type's id. */
  title: Id;
  display: string;
  category: string;
  description?: string;
  features?: SlideTypeFeatures;
  /** False: not offered to authors. */
  visible?: boolean;
  links?: { academy: string };
  help?: string;
  model: Model;
  examples?: readonly Example[];
  /**
   * As full as authors make it: long words, five-digit numbers, square and tall pictures, texts where the examples have
   * pictures. What a slide can't hold shows here first.
   */
  full: object;
}

/** Keeps the model's exact type, and holds the examples to it. */
export const slideType = <const Id extends string, const Model extends TemplateModel>(
  record: SlideTemplate<Id, Model, SlideExample<NoInfer<Model>>> & { full: DataOf<NoInfer<Model>, string> },
) => record;
