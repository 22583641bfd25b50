import type { Section } from '../scene.ts';

/** The view comes without the section's items; the app asks for them when it draws the section. */
export const late = (section: Section): Section => ({ ...section, isDeferred: true });
