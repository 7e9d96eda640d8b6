/*
 * Runs a word puzzle: words from the slide's data are hidden in a square of letters, and the
 * learner picks a first and a last letter until all are found. A drag, a tap and the keyboard
 * share one state, the start place, and a drag or a second press ends in the same check. That
 * check reads the letters between the two places, compares them with the words and puts a match
 * into the set of found words. Colours, pressed states, the test for completion and the reported
 * answers are then worked out from that set. The check needs the start place, so the start is
 * cleared after it.
 */
import { QuestionView } from '@pellum/slide/QuestionView';
import { solutionText, tellVerdict, verdictText } from '@pellum/slide/verdict';
import { escaped, type Markup, markup } from '../markup/markup';
import type { AnswerDetail } from '../questions';
import { plainText } from '../text';
import { listOf } from '../utilities';
import { type HiddenWord, hideWords, lettersBetween, lettersOf, type Place } from './grid';
import { findAWordTemplate } from './template';
import './style.css';

/** In milliseconds. After it, the learner may go on without the words that they can't find. */
const patience = 60_000;

/** Words in a square of letters: the learner draws over them, or chooses their first and last letter. */
export class FindAWordView extends QuestionView<'find-a-word', { grid: string[][] }> {
  protected readonly template = findAWordTemplate;
  protected override readonly scrolls = false;
  /**
   * Reduced to plain text first, so that two entries that differ in markup alone become one.
   * Duplicates have to go because found is a set: with the same word listed twice, its size could
   * not reach the length of this list. Words without letters go too, as nothing in the grid could
   * match them. The order matters later, since a word's index here is also the number of its
   * highlight.
   */
  private readonly words = this.needed([
    ...new Set(
      listOf(this.data.words)
        .map(plainText)
        .filter((word) => lettersOf(word).length),
    ),
  ]);
  /**
   * Made once for each view, so that the grid on screen and the hidden places used for marking
   * belong together. Fields are initialised from top to bottom, so this has to stay below the
   * words.
   */
  private readonly puzzle = hideWords(this.words);
  /**
   * Holds words exactly as they are spelled in the list of words, not their letters in the grid;
   * lookups by word depend on that.
   */
  private readonly found = new Set<string>();
  /** Where a word begins that isn't chosen yet. */
  private start?: Place;

  /**
   * The object has to fit the second type argument of QuestionView above; a further value for the
   * template needs a change in both places.
   */
  protected override extras() {
    return { grid: this.puzzle.grid };
  }

  /**
   * Queried again at each read, in document order. Turning an index into a row and a column works
   * because the letters stand row by row in the markup.
   */
  private get cells(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.grid-col')];
  }

  /**
   * The number of rows, used as the number of columns as well, so the grid has to be square.
   */
  private get size(): number {
    return this.puzzle.grid.length;
  }

  override render(): void {
    super.render();
    this.element.style.setProperty('--letters', String(this.size));
    // Gives the letters a single tab stop to begin with; the arrow keys move it from there. A grid
    // without letters has no first cell, and then there is nothing to do.
    const [first] = this.cells;
    if (first) first.tabIndex = 0;
    this.onDrag('.grid', {
      onStart: ({ x, y, dx, dy }) => {
        // Taking off the distance moved so far gives the point where the drag began. With x at 130
        // and dx at 10, the word starts at 120, even if the pointer has reached the next letter by
        // now.
        this.start = this.placeAt(x - dx, y - dy);
        this.element.classList.add('dragging-true');
      },
      // Draws a preview and leaves the found words alone; the choice is made when the drag ends.
      onMove: ({ x, y }) => this.start && this.mark(this.start, this.placeAt(x, y)),
      onEnd: ({ x, y }, isCancelled) => {
        this.element.classList.remove('dragging-true');
        // A cancelled drag chooses nothing but is still cleaned up below. The order counts:
        // choosing reads the start place, and the reset removes it.
        if (!isCancelled) this.choose(this.placeAt(x, y));
        this.reset();
      },
    });
    this.onSingleTap('.grid-col', (cell) => this.press(this.placeOf(cell)));
    this.onEvent('keydown', '.grid-col', (cell, event) => this.walk(cell, event));
  }

  override show(): void {
    super.show();
    // The wait is set when the slide is shown, not when it is rendered, so time spent before that
    // isn't taken from the learner's minute.
    this.timer().set(patience, () => this.satisfy());
  }

  /**
   * Turns a point in the window into a place in the grid, by its share of the grid's current width
   * and height. The box is measured on each call, so scrolling or resizing in between does no
   * harm.
   */
  private placeAt(x: number, y: number): Place {
    const { left, top, width, height } = (this.find('.grid') as HTMLElement).getBoundingClientRect();
    // With 10 letters to a side, a share of 0.32 gives 3.2 and so index 3. A share of exactly 1
    // would give 10, one past the end, and is held at 9; a negative share is held at 0. A drag
    // that leaves the square therefore stays on its edge.
    const within = (share: number) => Math.min(this.size - 1, Math.max(0, Math.floor(share * this.size)));
    return { column: within((x - left) / width), row: within((y - top) / height) };
  }

  private placeOf(cell: HTMLElement): Place {
    // With 10 letters to a side, index 23 is column 3 (23 % 10) in row 2 (23 / 10, rounded down).
    const index = this.cells.indexOf(cell);
    return { column: index % this.size, row: Math.floor(index / this.size) };
  }

  private walk(cell: HTMLElement, event: KeyboardEvent): void {
    // Steps through the flat list of letters: one for a column, a whole row's length for a row.
    // Going right from the end of a row therefore leads to the first letter of the next.
    const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -this.size, ArrowDown: this.size };
    // Other keys give a step of 0 and so the same cell, and a step beyond the first or last letter
    // gives undefined. Both return before preventDefault, which leaves those keys to the browser.
    const next = this.cells[this.cells.indexOf(cell) + (steps[event.key] ?? 0)];
    if (!next || next === cell) return;
    // Keeps the arrow keys from scrolling the page while they move the focus.
    event.preventDefault();
    // The tab stop moves along with the focus, so Tab leaves the grid in one step and comes back
    // to the letter last visited.
    cell.tabIndex = -1;
    next.tabIndex = 0;
    next.focus();
    // Once a first letter is chosen, the band stretches to the focused letter, as it follows the
    // pointer in a drag.
    if (this.start) this.mark(this.start, this.placeOf(next));
  }

  /**
   * The first press stores the start and shows a band of one letter; the second one is taken as
   * the end. Whether that matched or not, the state is cleared, so the next press begins a new
   * word.
   */
  private press(place: Place): void {
    if (!this.start) {
      this.start = place;
      this.mark(place, place);
      this.showPressed();
      return;
    }
    this.choose(place);
    this.reset();
  }

  /** For screen readers: the letter where a word begins, and those that are found. */
  private showPressed(): void {
    for (const cell of this.cells) {
      const place = this.placeOf(cell);
      // Without a start, the row is compared with undefined and the test fails there, so the
      // column is not read from a missing place.
      const isStart = place.row === this.start?.row && place.column === this.start.column;
      cell.setAttribute('aria-pressed', String(isStart || this.isFound(place)));
    }
  }

  private reset(): void {
    // Has to be cleared before the pressed states are written, or the old start would still be
    // shown as pressed. The bands of found words keep their own class and stay.
    this.start = undefined;
    this.showPressed();
    this.highlight(this.words.length)?.classList.remove('active');
  }

  private highlight = (index: number) => this.find(`.grid-highlight-${index}`);

  /** The last highlight follows the finger; each word has one of its own. */
  private mark(from: Place, to: Place, index = this.words.length, state = 'active'): void {
    // Places the band with percentages of the grid, so it keeps fitting when the grid changes its
    // size. An index without an element is passed over.
    const band = this.highlight(index);
    if (!band) return;
    const [x, y] = [to.column - from.column, to.row - from.row];
    // The distance between the centres of the two letters, plus half a letter at each end. From
    // column 2 to column 5 in one row that is 3 + 1 = 4 letters; for three steps on the diagonal
    // it is about 4.24 + 1 = 5.24.
    const length = Math.hypot(x, y) + 1;
    const cell = 100 / this.size;
    // The band is laid out flat from the first letter and then turned about that letter's centre.
    // In a grid of 10, a band 4 letters long is 40% wide, and its origin of 50 / 4 = 12.5% lies
    // half a letter from its left end. Rows count downwards and CSS turns clockwise, so the angle
    // from atan2 needs no change of sign.
    Object.assign(band.style, {
      left: `${from.column * cell}%`,
      top: `${from.row * cell}%`,
      width: `${length * cell}%`,
      transformOrigin: `${50 / length}% 50%`,
      rotate: `${Math.atan2(y, x)}rad`,
    });
    band.classList.add(state);
  }

  private choose(to: Place): void {
    const from = this.start;
    if (!from) return;
    // Read in both directions, so that a word also counts when the learner starts at its last
    // letter.
    const letters = lettersBetween(this.puzzle.grid, from, to).join('');
    const backwards = lettersBetween(this.puzzle.grid, to, from).join('');
    // Both sides are compared as letters, taken from the word by the same lettersOf that filtered
    // the list. What comes back is the word as it is spelled in the list, which found and indexOf
    // need.
    const word = this.words.find((one) => [letters, backwards].includes(lettersOf(one).join('')));
    // A word that was found before is answered like a wrong one and changes nothing, so a repeat
    // can't end the question a second time.
    const isFound = word !== undefined && !this.found.has(word);
    this.say(isFound ? `${word}: ${verdictText(true)}` : verdictText(false));
    if (!isFound) return;
    // Must come before the cells are coloured and before the test for the end, as both look into
    // this set.
    this.found.add(word);
    this.mark(from, to, this.words.indexOf(word), 'complete');
    // Goes through all the letters, not just the new word's, because words may share a letter: it
    // is complete as soon as one of its words is found.
    for (const cell of this.cells) cell.classList.toggle('complete', this.isFound(this.placeOf(cell)));
    if (this.isRight()) this.end();
  }

  /**
   * Walks along each found word's hidden place, letter by letter, and looks for the given one.
   */
  private isFound = ({ column, row }: Place) =>
    this.puzzle.hidden
      .filter(({ word }) => this.found.has(word))
      .some(({ from, to }) => {
        // The number of steps from the first to the last letter; on a diagonal both distances are
        // equal. A word of one letter has a distance of 0, and the 1 in its stead avoids a
        // division by zero.
        const length = Math.max(Math.abs(to.column - from.column), Math.abs(to.row - from.row)) || 1;
        // From column 2, row 1 to column 5, row 4 there are 3 steps, which give columns 2, 3, 4, 5
        // and rows 1, 2, 3, 4. The comparison with === relies on words that lie straight or on an
        // exact diagonal, where each step is -1, 0 or 1.
        const step = (start: number, end: number, i: number) => start + ((end - start) / length) * i;
        return Array.from({ length: length + 1 }).some(
          (_, i) => step(from.column, to.column, i) === column && step(from.row, to.row, i) === row,
        );
      });

  protected isRight(): boolean {
    // Comparing the counts is enough, because found takes its entries from the list and the list
    // has no duplicates.
    return this.found.size === this.words.length;
  }

  protected override showOutcome(): void {
    for (const { word, from, to } of this.puzzle.hidden as HiddenWord[]) {
      const index = this.words.indexOf(word);
      const isFound = this.found.has(word);
      // A missed word gets its band now, at the place where it was hidden. A found one keeps the
      // band that the learner drew.
      if (!isFound) this.mark(from, to, index, 'incorrect');
      const band = this.highlight(index);
      if (!band) continue;
      // The word is plain text and is written as HTML here, hence the escaping. Setting innerHTML
      // replaces whatever the band held, so the verdict has to be told afterwards.
      band.innerHTML = markup`<span class="screen-reader">${escaped(word)}</span>`;
      tellVerdict(band, isFound ? verdictText(true) : solutionText());
    }
  }

  protected answerDetails(): AnswerDetail[] {
    // Each word is reported as a question of its own. A missed one has an empty answer marked as
    // incorrect, so the number of answers stays the same however many were found.
    return this.words.map((word) => {
      const isFound = this.found.has(word);
      return {
        question: { type: 'text', category: this.data.title, content: word },
        answer: { id: undefined, content: (isFound ? word : '') as Markup, correct: isFound },
      };
    });
  }
}
