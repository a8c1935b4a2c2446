const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

const decapitalize = (text: string): string => text.charAt(0).toLowerCase() + text.slice(1);

/**
 * Inserts a word into a camelCase name, before the capital letter at `position`: 1 is the first, -2 the last but one.
 * The position 0 stands for the start of the name, and -1 for its end. Only tests use this function.
 */
export function insertIntoCamelCase(name: string, word: string, position = 1): string {
  const capitals = name.match(/[A-Z]/g) ?? [];
  if (position === -1 || position > capitals.length) return name + capitalize(word);
  const capital = capitals.at(position > 0 ? position - 1 : position);
  if (position === 0 || capital === undefined) return decapitalize(word) + capitalize(name);
  const index = name.indexOf(capital);
  return name.slice(0, index) + capitalize(word) + name.slice(index);
}
