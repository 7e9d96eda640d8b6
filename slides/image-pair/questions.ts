import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** One question for each pair. The slide's markup is made of them. */
export const imagePairQuestions = <Text extends string>({
  title,
  groups,
}: SlideDataOf<'image-pair', Text>): Question<Text>[] =>
  listOf(groups).map(({ images }) => ({
    question: { type: 'text', content: title },
    answers: listOf(images).map(({ image, correct }) => ({
      type: 'image',
      content: image as Text | undefined,
      correct: correct === true,
    })),
  }));
