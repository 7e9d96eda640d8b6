/*
 * Starts the application once the page's markup has been parsed.
 */
import { Application } from './application';
import './style/player.css';

document.addEventListener('DOMContentLoaded', () => Application.initialize());
