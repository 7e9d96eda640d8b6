/*
 * Trades the learner's own token for a separate one for the notification feed, and keeps that in
 * the state of the component that uses the hook. The effect asks as soon as there is a user token.
 * Being offline, a reply without a token and a failed request all end in the empty string.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { type AuthToken, httpFetch } from '@/core/requests/httpClient';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';

export const fetchNotificationAuthToken = (baseUrl: string, userToken: AuthToken) =>
  httpFetch<{ token: string } | null>('GET', `${baseUrl}/api/authentication/notification-auth-token`, userToken);

/**
 * Lets the learner into the feed. Undefined while it is on its way, and empty where none is to be had: then the next feed
 * asks again.
 */
export function useNotificationFeedToken(): string | undefined {
  const [feedToken, setFeedToken] = useState<string>();
  const isAskedFor = useRef(false);
  const userToken = useSelector(userSelectors.getToken);
  const { getState } = useStore<RootState>();

  useEffect(() => {
    if (isAskedFor.current || !userToken) return;
    if (!configSelectors.isOnline(getState())) {
      setFeedToken('');
      return;
    }
    // Set before the request starts, so that a user token that changes meanwhile doesn't send a
    // second one. Being offline returns earlier and leaves it unset.
    isAskedFor.current = true;
    fetchNotificationAuthToken(appConfig.QUOBB_API, userToken).then(
      (reply) => setFeedToken(reply?.token ?? ''),
      (error) => {
        console.error('Failed to retrieve notification auth token.', error);
        setFeedToken('');
      },
    );
  }, [userToken, getState]);

  return feedToken;
}
