type Read = { answer: Promise<unknown>; isOld?: boolean; newer?: Read };

/** What is on its way, by question. */
const reads = new Map<string, Read>();

/** The back end holds something new: who asks from now on wants to hear of it. */
export function forgetReads(): void {
  for (const read of reads.values()) read.isOld = true;
}

/** A later question has the newer answer. */
async function lastAnswer(read: Read): Promise<unknown> {
  const answer = await read.answer;
  return read.newer ? lastAnswer(read.newer).catch(() => answer) : answer;
}

/**
 * Callers that ask for what is on its way already get the same answer. An answer that has grown old under way gives its
 * place to the next, so that no list falls back to what it was.
 */
export function readOnce<Answer>(question: string, ask: () => Promise<Answer>): Promise<Answer> {
  let read = reads.get(question);
  if (!read || read.isOld) {
    const own: Read = { answer: ask() };
    if (read) read.newer = own;
    read = own;
    reads.set(question, own);
    const forget = () => void (reads.get(question) === own && reads.delete(question));
    own.answer.then(forget, forget);
  }
  return lastAnswer(read) as Promise<Answer>;
}
