import { Hono } from 'hono';
import type { Env } from '../service';

/** Every feature's paths, one file each beside this one. */
export const routes = new Hono<Env>();
