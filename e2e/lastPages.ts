import { readFileSync } from 'node:fs';
import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

const LINES = 40;

/** Where only the output outlasts a run, it tells what the page showed when a test failed. */
export default class LastPages implements Reporter {
  private readonly pages: string[] = [];

  onTestEnd({ title, expectedStatus }: TestCase, { status, retry, attachments }: TestResult) {
    const path = attachments.find(({ name }) => name === 'error-context')?.path;
    if (status === expectedStatus || !path) return;
    const [, page] = /```yaml\n(.*?)```/s.exec(readFileSync(path, 'utf8')) ?? [];
    if (page)
      this.pages.push(`"${title}", try ${retry + 1}, ended at:\n${page.split('\n').slice(0, LINES).join('\n')}`);
  }

  onEnd() {
    for (const page of this.pages) console.log(`\n${page}`);
  }
}
