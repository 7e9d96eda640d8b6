import { HTTPException } from 'hono/http-exception';

/** The error record of every refused request. */
export const refusal = (status: number, code: string, message: string, more: object = {}) =>
  new HTTPException(status as 400, {
    res: Response.json({ code, message, statusCode: status, ...more }, { status }),
  });
