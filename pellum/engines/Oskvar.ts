import type { Slide, SlideData } from '@slides/lesson';
import { QuestionPool } from './QuestionPool';
import type { LessonEngine } from './SlideProcessor';

/** Keeps what a slide wants to know the next time: how far a package was, or that a video was watched. */
class Memory implements LessonEngine {
  constructor(
    readonly id: string,
    readonly name: Slide['name'],
    readonly data: SlideData,
    public state?: unknown,
  ) {}
}

export const Oskvar = { QuestionPool, Scorm: Memory, Video: Memory };
