import type { Slide } from './lesson';
import { getSlideQuestions } from './questionExtractors';
import { generateGuid } from './utilities';

/** What worked examples hold until a slide is made from them. */
const placeholder = '#GENUUID#';

const renewed = (id: string | undefined, force: boolean) => (id === placeholder || force ? generateGuid() : id);

/**
 * Makes an authored slide ready to be kept: ids, subtype, and the questions it asks. It gives the content of a question
 * pool new ids each time and forgets which engine made a slide, so it is never for slides that are being played. Neither
 * program calls it: the authoring tool does, which shares this folder.
 */
export function normalizeSlide(slide: Slide, force = false): Slide {
  const copy = structuredClone({ ...slide, subtype: slide.subtype || 'default' });
  const { question, answers, content } = (copy.data ?? {}) as {
    question?: { id?: string };
    answers?: unknown;
    content?: Slide[];
  };
  if (question?.id) question.id = renewed(question.id, force);
  if (Array.isArray(answers)) {
    for (const answer of answers) if (answer) answer.id = renewed(answer.id, force);
  }
  if (slide.type !== 'question-pool') return { ...copy, metadata: { questions: getSlideQuestions(copy) } };

  for (const item of content ?? []) item.id = generateGuid();
  return copy;
}

export function withDefaultWeighting(slide: Slide): Slide {
  const configuration = slide.data.challenge_configuration;
  return {
    ...slide,
    data: {
      ...slide.data,
      challenge_configuration: { ...configuration, weighting: configuration?.weighting ?? 1 },
    },
  };
}
