/** Each function ends the process of one web page. */
export const processes = new Set<() => void>();

/** Ends the processes of all web pages, as phones do when they need memory. Android's web views then never work again. */
export const endPages = (): void => processes.forEach(end => end());
