import { answerLabels } from './labels';
import type { ProfileAnswers } from './profileAnswers';

const { postpartum, breastfeeding } = answerLabels.postpartumStatus;

/**
 * Whether a question is about a baby, which nobody puts to a woman who lost a pregnancy. An answer
 * that holds back her estimates stays in sight, so that she can change it.
 */
export const asksAboutBaby = ({ id }: { id: string }, answers: ProfileAnswers): boolean =>
  id === 'postpartum-status' &&
  !answers['postpartum-status.0']?.some((text) => text === postpartum || text === breastfeeding);
