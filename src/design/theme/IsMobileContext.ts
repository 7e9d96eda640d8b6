export { IsMobileContext } from '@/core/layout/contexts';
