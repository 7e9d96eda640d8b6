import { starRewardActions } from '@/courseware/lessons/starRewards';

export const starActions = { ...starRewardActions };
