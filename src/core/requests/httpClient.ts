/** One credential of a session. "AccessToken" is short-lived, "CampusToken" lives long. */
export type AuthToken = { type: string; value: string; expiresAt: string };
