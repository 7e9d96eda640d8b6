export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Old lessons hold a record here and there where a list is meant, and null where an item was removed. */
export const listOf = <Item>(list: Item[] | null | undefined): Item[] =>
  typeof list === 'object' && list ? Object.values(list).filter((item) => item !== null) : [];

/** An entry that lacks one of these parts is none: half a pair has nothing that it could be matched with. */
export const wholeOf = <Item extends object>(list: Item[] | null | undefined, ...parts: (keyof Item)[]): Item[] =>
  listOf(list).filter((item) => parts.every((part) => item[part] !== undefined));

/** Two presses within so many milliseconds and pixels are one double press. */
export const doublePress = { time: 400, reach: 20 };

/** Ends a request that takes longer. Browsers have `AbortSignal.timeout` only since 2022. */
export function timeLimit(milliseconds: number): AbortSignal {
  const controller = new AbortController();
  setTimeout(() => controller.abort(), milliseconds);
  return controller.signal;
}

/** Two random bytes, as four hexadecimal digits. */
const chunk = () =>
  Math.floor(0x10000 * (1 + Math.random()))
    .toString(16)
    .slice(1);

export const generateGuid = () =>
  [2, 1, 1, 1, 3].map((chunks) => Array.from({ length: chunks }, chunk).join('')).join('-');

/** Makes a text match itself inside a regular expression. */
export const escapeRegExp = (text: string) => text.replace(/[-[\]{}()*+?.,\\^$|#\s]/g, '\\$&');

interface CourseWithLessons<Lesson> {
  lessons?: Lesson[];
}

export function findLessonInCourses<Lesson extends { id: string }>(
  courses: CourseWithLessons<Lesson>[],
  lessonId: string | undefined,
) {
  for (const [courseIndex, { lessons = [] }] of courses.entries()) {
    const lessonIndex = lessonId ? lessons.findIndex(({ id }) => id === lessonId) : -1;
    if (lessonIndex >= 0) return { lesson: lessons[lessonIndex], courseIndex, lessonIndex };
  }
  return { lesson: undefined, courseIndex: 0, lessonIndex: 0 };
}

export const getFirstLesson = <Lesson>(courses: CourseWithLessons<Lesson>[]): Lesson | undefined =>
  courses.find(({ lessons }) => lessons?.length)?.lessons?.[0];
