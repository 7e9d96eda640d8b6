/*
 * Draws the sentence with gaps for the hidden words, and apart from it the buttons with letters. A
 * hidden word is split into one slot for each character, which carries its letter both as text
 * and, in lower case, as data. The area for the buttons starts empty; the view fills it with
 * `letterRowTemplate` for one word at a time.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { inSentence, questionHeadPartial, type Surroundings, slideFootPartial } from '../markup/partials';
import { charactersOf } from '../text';

/** A word of the sentence, in plain text. */
export interface ConstructPart extends Surroundings {
  word: string;
  /** Its letters are to be filled in. */
  hidden?: boolean;
  /**
   * Used for words that are shown; a hidden word has its own class.
   */
  klass?: string;
}

/** Stands between letters, and is never asked for. */
const given = /^[\s.,]$/;

/**
 * "R" becomes a slot that shows "R" but is matched as "r", as are the buttons, so capitals make no
 * difference to the learner.
 */
const slot = (character: string) =>
  given.test(character)
    ? escaped(character)
    : markup`
      <span${attributes({ class: 'blank hidden-letter', 'data-letter': character.toLowerCase() })}>
        <span class="letter-inner">${escaped(character)}</span>
      </span>`;

const part = ({ word, hidden, klass, ...surroundings }: ConstructPart) => {
  // `data-guess` starts empty because the view appends each letter found. Spaces, points and
  // commas get no slot and never reach it, so they are taken out of `data-word` too: "No. 5"
  // becomes "No5".
  const names = hidden
    ? { class: 'word-hidden', 'data-word': word.replace(/[\s.,]/g, ''), 'data-guess': '', translate: 'no' }
    : { class: ['word', klass] };
  const letters = hidden ? charactersOf(word).map(slot) : escaped(word);
  return inSentence(markup`<span${attributes(names)}>${letters}</span>`, surroundings);
};

export const constructTemplate: SlideMarkupTemplate<
  'construct',
  { components: ConstructPart[]; titleClass?: string }
> = (locals) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill">
    <div class="content-md-fill content-sm-ver text-center content-fit">
      <div class="row content-md-ver">
        <div class="col-sm-12 col-md-10 col-md-offset-1 col-lg-12 col-lg-offset-0">
          <h1${attributes({ class: ['statement fade-in', locals.titleClass] })}>${each(locals.components, part)}</h1>
        </div>
      </div>
    </div>
    <div class="word-letters block-xl" translate="no"></div>
  </div>
  ${slideFootPartial(locals)}`;

/** The letters to choose from for one word. */
export const letterRowTemplate = ({ word }: { word: string | string[] }): Markup => markup`
  <div class="row block-md block-dk">
    ${[...word].map(
      (letter) => markup`
        <button${attributes({ class: 'letter btn btn-solid', 'data-letter': letter.toLowerCase() })}>${escaped(letter)}</button>`,
    )}
  </div>`;
