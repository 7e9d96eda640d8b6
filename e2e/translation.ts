import type { BrowserContext } from '@playwright/test';

/** What a text becomes, which shows that it was translated: a third longer, as in many languages. */
export const translated = (text: string) => text.padEnd(Math.ceil((text.length * 4) / 3), '·');

/** The browser translates its pages: a moment after a text has come, an element of its own stands in its place. */
export async function translatePages(context: BrowserContext): Promise<void> {
  await context.addInitScript(() => {
    const translate = (text: Text) => {
      const words = text.data.trim();
      const parent = text.parentElement;
      if (!words || !parent || parent.closest('font, title, script, style, textarea, [translate=no]')) return;
      const font = document.createElement('font');
      font.textContent = text.data.replace(words, () => words.padEnd(Math.ceil((words.length * 4) / 3), '·'));
      text.replaceWith(font);
    };
    const translateAll = (root: Node) => {
      const texts: Text[] = [];
      const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
      for (let node: Node | null = root; node; node = walker.nextNode()) if (node instanceof Text) texts.push(node);
      texts.forEach(translate);
    };
    new MutationObserver((changes) => {
      const come = changes.flatMap(({ target, addedNodes }) => (target instanceof Text ? target : [...addedNodes]));
      if (come.length) setTimeout(() => come.forEach(translateAll), 200);
    }).observe(document, { childList: true, characterData: true, subtree: true });
  });
}
