const lowerFirst = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

export const getSnakeCase = (text: string) => lowerFirst(text).replace(/[A-Z]/g, letter => `_${letter.toLowerCase()}`);
