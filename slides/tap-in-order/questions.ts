export { orderQuestions as tapInOrderQuestions } from '../reorder/questions';
