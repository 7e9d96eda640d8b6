/*
 * Shows a survey's answers, takes one or several of them as the response, and restores an earlier
 * response. The choices are arranged once, and their order links everything: the template renders
 * them in it, and taps and highlights go from element to choice by index. A tap leads through
 * `choose` to `respond`, after which `showChosen` brings all the elements up to date.
 */
import { choicesOf } from '@pellum/slide/ChoiceView';
import { enlargePictures } from '@pellum/slide/enlargePictures';
import { showChoice } from '@pellum/slide/QuestionView';
import { SurveyView } from '@pellum/slide/SurveyView';
import type { Markup } from '../markup/markup';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { isRecord } from '../utilities';
import { type MultipleChoiceSurveyExtras, multipleChoiceSurveyTemplate } from './template';
import './style.css';

interface Answer {
  id: string;
  content?: Markup;
}

/** What the learner chose. The texts go along, since authors may change them later: then it is another answer. */
type Response = Answer[];

/** Copied answers may still have the id of the one they were made from. */
const isSame = (one: Answer, other: Partial<Answer> | undefined) =>
  one.id === other?.id && one.content === other.content;

export class MultipleChoiceSurveyView extends SurveyView<
  'multiple-choice-survey',
  Response,
  MultipleChoiceSurveyExtras
> {
  protected readonly template = multipleChoiceSurveyTemplate;
  /**
   * A missing, zero or unreadable number means one answer; "3" as a string gives 3.
   */
  private readonly selectable = Number(this.data.selectable) || 1;
  private readonly choices = this.arrange();

  private arrange(): Response {
    const choices = choicesOf(this.data.answers).map(({ id, content }) => ({ id, content }));
    return this.data.randomize === false ? choices : shuffled(choices);
  }

  protected recall(remembered: unknown) {
    const given = Array.isArray(remembered) ? remembered.filter(isRecord) : [];
    // Filtering the choices, not the memory, gives the current order and drops answers whose text
    // has changed since.
    const kept = this.choices.filter((choice) => given.some((answer) => isSame(choice, answer as Partial<Answer>)));
    // The author may have lowered the limit: of three remembered answers with a limit of 2, the
    // first two as shown remain.
    return kept.length ? kept.slice(0, this.selectable) : undefined;
  }

  protected override extras() {
    const { content, contentType = 'text' } = this.data.question ?? {};
    const areLong = isLong(this.choices.map((choice) => choice.content));
    return {
      title: content,
      titleType: contentType,
      answers: this.choices.map((choice) => ({ ...choice, isLong: areLong })),
    };
  }

  protected override isEnough(response: Response = []): boolean {
    // A survey without answers can't be answered, so it must not hold the learner up.
    return response.length > 0 || !this.choices.length;
  }

  private get elements(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.selectable')];
  }

  override render(): void {
    super.render();
    this.element.classList.toggle('several', this.selectable > 1);
    enlargePictures(this.element);
    // An element that isn't found gives index -1 and so no choice, which `choose` ignores.
    this.onSingleTap('.selectable', (element) => this.choose(this.choices[this.elements.indexOf(element)]));
    this.showChosen();
  }

  private choose(choice: Answer | undefined): void {
    const { response = [], selectable } = this;
    if (!choice) return;
    const others = response.filter((other) => !isSame(other, choice));
    // A single choice replaces the last one. With a limit of 2 and A and B chosen, tapping B
    // leaves A, while tapping C changes nothing.
    if (selectable === 1) this.respond([choice]);
    else if (others.length < response.length) this.respond(others);
    else if (response.length < selectable) this.respond([...response, choice]);
    this.showChosen();
  }

  private showChosen(): void {
    const { response = [], selectable } = this;
    // A single choice never counts as full, since another tap may still replace it.
    const isFull = selectable > 1 && response.length >= selectable;
    for (const [i, element] of this.elements.entries()) {
      showChoice(element, { isChosen: response.some((answer) => isSame(answer, this.choices[i])), isFull });
    }
  }
}
