import { appConfig } from '@/core/config/appConfig';
import { __store } from '@/core/store/createAppStore';
import type { RequestData } from './encoding';
import type { Path } from './endpoints';
import { type HttpMethod, httpFetch } from './httpClient';
import { requestSession } from './requestSession';

/** Sends a request as the learner, past the store: whoever sends it gets the reply, or the failure. */
export const sendDirectly = <Reply>(method: HttpMethod, path: Path<Reply>, data?: RequestData) =>
  httpFetch<Reply>(method, `${appConfig.QUOBB_API}/${path}`, requestSession.getToken(__store.getState()), data);
