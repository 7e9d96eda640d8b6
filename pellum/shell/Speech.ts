import { View } from '../framework/View';

/** So many milliseconds after a press, screen readers have begun with what has the focus now. They finish that first. */
const pause = 150;
/** What was said can be read for so long. */
const keptTime = 5000;

/** What screen readers say beside what has the focus: what has become of a press. */
export class Speech extends View {
  private readonly words = new Set<string>();
  private readonly pausing = this.timer();

  /** What comes of one press is one message, in which nothing is said twice. */
  say(words: string): void {
    this.words.add(words);
    this.pausing.setOnce(pause, () => {
      // As an element of its own, it is also heard where the one before says the same.
      const message = document.createElement('p');
      message.textContent = [...this.words].join(', ');
      this.words.clear();
      this.element.append(message);
      setTimeout(() => message.remove(), keptTime);
    });
  }
}
