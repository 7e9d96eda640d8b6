import type { FrameLocator, Locator, Page } from '@playwright/test';
import type { PlayerLessonStyle, SlideData } from '../slides/lesson';
import {
  createPlayerMessage,
  type HostEvents,
  type PayloadOf,
  type PlayerContext,
  type PlayerEvents,
  type PlayerToHostMessage,
  type SlidedeckContext,
  sanitizePlayerJson,
} from '../slides/messages';

export type TestSlide = SlideData & { type: string };

interface TestLesson extends Partial<Omit<SlidedeckContext, 'config'>> {
  /** Each slide's data with its type; their ids are "slide-0", "slide-1" … */
  slides: TestSlide[];
  style?: PlayerLessonStyle;
  /** What slides remember from an earlier opening. */
  userState?: Record<string, unknown>;
}

interface Framing {
  /** The player's page, with its query. */
  playerPage?: string;
  /** The origin of the page around the player. */
  origin?: string;
}

const hostPage = (player: string) => `<!doctype html>
  <meta name="viewport" content="width=device-width">
  <style>body, iframe { margin: 0; border: 0; width: 100%; height: 100vh; display: block }</style>
  <script>
    const messages = [];
    let pauses = 0;
    addEventListener('message', ({ origin, data }) => {
      if (origin !== new URL('${player}').origin) return;
      if (data === 'pause') pauses++;
      else messages.push(JSON.parse(data));
    });
  </script>
  <iframe id="lesson-iframe" src="${player}" allow="autoplay; accelerometer; gyroscope" allowfullscreen></iframe>`;

export const lessonOf = (slides: TestSlide[], style: PlayerLessonStyle = {}) => ({
  title: 'Opening the shop',
  config: style,
  slides: slides.map(({ type, ...data }, i) => ({ id: `slide-${i}`, name: `Slide ${i + 1}`, type, data })),
});

/** A page that frames the player from another origin, as the learner app does, and plays its part. */
export class PlayerHost {
  readonly player: FrameLocator;
  /** The slide on screen; the one before it takes a moment to fade. */
  readonly slide: Locator;
  private pauses = 0;

  private constructor(
    readonly page: Page,
    private readonly playerOrigin: string,
  ) {
    this.player = page.frameLocator('#lesson-iframe');
    this.slide = this.player.locator('.slide.active');
  }

  /** Frames a page of the player without a word to it. */
  static async frame(page: Page, serviceAddress: string, framing: Framing = {}): Promise<PlayerHost> {
    const { playerPage = 'player.html', origin = '' } = framing;
    // Any small page of the origin serves: browsers let only pages that come from this machine frame others from it.
    await page.goto(`${origin}/settings.js`);
    await page.setContent(hostPage(`${serviceAddress}/pellum-builds/test/build/${playerPage}`));
    return new PlayerHost(page, serviceAddress);
  }

  /** Opens a lesson, up to its first slide. */
  static async open(page: Page, serviceAddress: string, lesson: TestLesson): Promise<PlayerHost> {
    const host = await PlayerHost.frame(page, serviceAddress);
    await host.sendContext(lesson);
    await host.waitFor('slide-rendered');
    return host;
  }

  async sendContext({ slides, style, userState, ...slidedeck }: TestLesson): Promise<void> {
    const context: PlayerContext = {
      slidedeck: {
        id: 'lesson-1',
        userId: 'learner-ada',
        stars: {},
        disableAnswerFeedback: false,
        enableStars: false,
        isScored: false,
        platform: 'browser-desktop',
        attempt: 'attempt-1',
        aiccURL: '',
        config: { ...lessonOf(slides, style), userState },
        ...slidedeck,
      },
      uploadConfiguration: {},
    };
    await this.post(sanitizePlayerJson(createPlayerMessage('player-context', context)));
  }

  send<Name extends keyof HostEvents>(event: Name, ...payload: PayloadOf<HostEvents, Name>): Promise<void> {
    return this.post(JSON.stringify(createPlayerMessage(event, ...payload)));
  }

  /** Posts anything to the player's window: texts to a lesson, records to a preview. */
  async post(message: unknown): Promise<void> {
    await this.page.evaluate(
      ([data, origin]) => {
        const frame = document.querySelector('iframe') as HTMLIFrameElement;
        frame.contentWindow?.postMessage(data, origin as string);
      },
      [message, this.playerOrigin],
    );
  }

  /** Everything that the player has said so far. Its window speaks last, since messages arrive a moment later, in order. */
  async messages(): Promise<PlayerToHostMessage[]> {
    this.pauses += 1;
    await this.player.locator('html').evaluate(() => window.parent.postMessage('pause', '*'));
    await this.page.waitForFunction(`pauses >= ${this.pauses}`);
    return this.page.evaluate('messages');
  }

  async events(): Promise<string[]> {
    return (await this.messages()).map(({ event }) => event);
  }

  async payloads<Name extends keyof PlayerEvents>(name: Name): Promise<PlayerEvents[Name][]> {
    return (await this.messages()).filter(({ event }) => event === name).map(({ payload }) => payload as never);
  }

  async waitFor(event: keyof PlayerEvents, count = 1): Promise<void> {
    await this.page.waitForFunction(
      `messages.filter(({ event }) => event === ${JSON.stringify(event)}).length >= ${count}`,
    );
  }
}
