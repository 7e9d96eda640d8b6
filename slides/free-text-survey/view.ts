/*
 * Shows the learner's free text and decides whether it is long enough. The text isn't typed in
 * this view: a tap emits an event with the current text, the limits and a callback, and whoever
 * handles it hands the new text back. The callback stores the response if it has changed and then
 * redraws the box and the counter from the stored response.
 */
import { missingLength } from '@pellum/slide/missingLength';
import { SurveyView } from '@pellum/slide/SurveyView';
import { plainText } from '../text';
import { freeTextTemplate } from './template';
import './style.css';

/**
 * In characters. A higher minimum raises it: with a min of 3000 the limit becomes 3000, as the
 * minimum could not be reached otherwise.
 */
const longestResponse = 2000;

export class FreeTextSurveyView extends SurveyView<'free-text-survey', string> {
  protected readonly template = freeTextTemplate;

  /** How much has to be written before the learner may go on. */
  private get least(): number {
    // A missing min, or one that isn't a number, becomes 0, and then nothing has to be written.
    return Number(this.data.question?.min) || 0;
  }

  protected recall(remembered: unknown) {
    // Accepts a remembered value just when it is text; anything else counts as no response yet.
    return typeof remembered === 'string' ? remembered : undefined;
  }

  protected override isEnough(response = ''): boolean {
    // Spaces at either end don't count. A response that doesn't exist yet is taken as empty, which
    // is enough when the minimum is 0.
    return response.trim().length >= this.least;
  }

  override render(): void {
    super.render();
    // The whole box reacts, not just the pencil button in it. The question serves as the prompt,
    // and the slide's own prompt stands in when there is no question.
    this.onTap('.user-input-container', () =>
      this.events.emit('text-input', {
        prompt: plainText(this.data.question?.content ?? this.data.prompt ?? ''),
        value: this.response ?? '',
        limit: Math.max(longestResponse, this.least),
        least: this.least,
        // Text that comes back unchanged isn't stored again; closing the input without typing thus
        // doesn't turn a missing response into an empty one. Redrawing comes last because it reads
        // the stored response.
        onDone: (text) => {
          if (text !== (this.response ?? '')) this.respond(text);
          this.showResponse();
        },
      }),
    );
    // The first drawing, so that a response that already exists is there before any tap.
    this.showResponse();
  }

  private showResponse(): void {
    const { response = '', least } = this;
    // A response of nothing but spaces counts as no input here, although it is stored and shown as
    // it is.
    this.element.classList.toggle('has-input-true', response.trim() !== '');
    // Given a string, replaceChildren inserts a text node, so markup typed by the learner appears
    // as characters and isn't parsed. An empty response empties the box.
    this.find('.user-input')?.replaceChildren(response);
    // Without a result from missingLength, the counter is emptied.
    this.find('.user-input-count')?.replaceChildren(missingLength(response, least)?.join(' / ') ?? '');
    // Comes after the new text is in place, since the text changes the height of the content.
    this.fit();
  }
}
