import { createIntlNumberFormat, createPluralRules } from './intlFormatters';

export type MessageValues = Readonly<Record<string, unknown>>;

interface PluralArgument {
  kind: 'plural';
  name: string;
  ordinal: boolean;
  offset: number;
  cases: Map<string, Message>;
}

interface PlainArgument {
  kind: 'value';
  name: string;
}

interface NumberArgument {
  kind: 'number';
  name: string;
}

/** Part of a parsed message. The kind `count` is the "#" in a plural case. */
type Part = string | PlainArgument | NumberArgument | PluralArgument | { kind: 'count' };

type Message = Part[];

/**
 * Parses an ICU message with arguments, numbers, plurals and ordinals. Common parsers reject our catalogues, which
 * also have plural cases such as "=null" and "three".
 */
export function parseMessage(text: string): Message {
  let position = 0;

  function take(pattern: RegExp): string | undefined {
    pattern.lastIndex = position;
    const match = pattern.exec(text);
    if (!match) return undefined;
    position = pattern.lastIndex;
    return match[1] ?? match[0];
  }

  function expect(pattern: RegExp, description: string): string {
    const taken = take(pattern);
    if (taken === undefined) throw new SyntaxError(`Expected ${description} at ${position} of "${text}"`);
    return taken;
  }

  function readCases(): Map<string, Message> {
    const cases = new Map<string, Message>();
    while (!take(/\s*\}/y)) {
      const selector = expect(/\s*([^\s{}]+)\s*\{/y, 'a plural case');
      cases.set(selector, readParts(true));
      expect(/\}/y, '"}"');
    }
    if (!cases.has('other')) throw new SyntaxError(`No case "other" in "${text}"`);
    return cases;
  }

  function readArgument(): Part {
    const name = expect(/\s*([^\s{},]+)\s*/y, 'a name');
    if (take(/\}/y)) return { kind: 'value', name };
    if (take(/,\s*number\s*\}/y)) return { kind: 'number', name };
    const type = expect(/,\s*(plural|selectordinal)\s*,/y, 'a known type');
    const offset = Number(take(/\s*offset:(\d+)/y) ?? 0);
    return { kind: 'plural', name, ordinal: type === 'selectordinal', offset, cases: readCases() };
  }

  function readParts(inCase: boolean): Message {
    const parts: Message = [];
    while (position < text.length) {
      if (take(/\{/y)) parts.push(readArgument());
      else if (inCase && take(/#/y)) parts.push({ kind: 'count' });
      else if (inCase && text[position] === '}') break;
      else {
        // An apostrophe is plain text, unless it is doubled, or quotes the syntax character after it.
        const quoted = take(inCase ? /'([{}#](?:[^']|'')*)'?/y : /'([{}](?:[^']|'')*)'?/y);
        parts.push((quoted ?? take(/''|[^{}#']+|./sy) ?? '').replaceAll("''", "'"));
      }
    }
    return parts;
  }

  return readParts(false);
}

/**
 * Whether a plural case contains a fixed number other than the value. "one{1 reply}" is wrong in languages that use
 * "one" for further numbers, such as 21 in Croatian and 0 in French.
 */
function spellsOtherNumber(message: Message, value: number): boolean {
  if (message.some((part) => typeof part !== 'string')) return false;
  const numbers = message.join('').match(/\d+/g);
  return numbers !== null && !numbers.includes(String(value));
}

function chooseCase({ cases, offset, ordinal }: PluralArgument, value: unknown, locale: string): Message {
  const other = cases.get('other') ?? [];
  const exact = cases.get(`=${value}`);
  if (exact || typeof value !== 'number') return exact ?? other;
  const category = createPluralRules(locale, { type: ordinal ? 'ordinal' : 'cardinal' }).select(
    value - offset,
  );
  const chosen = cases.get(category);
  return chosen && !spellsOtherNumber(chosen, value) ? chosen : other;
}

/** Caches parsed messages, since long lists format the same few texts again and again. */
const parsed = new Map<string, Message>();

/** Formats an ICU message. Throws if the text is no valid message, or needs a value that is missing. */
export function createMessageFormatter(text: string, locale: string, values: MessageValues = {}): string {
  function getValue(name: string): unknown {
    if (!Object.hasOwn(values, name)) throw new ReferenceError(`No value for "${name}" of "${text}"`);
    return values[name] ?? null;
  }

  const formatNumber = (value: unknown): string =>
    typeof value === 'number' ? createIntlNumberFormat(locale).format(value) : String(value ?? '');

  function format(message: Message, count: unknown): string {
    return message
      .map((part) => {
        if (typeof part === 'string') return part;
        if (part.kind === 'count') return formatNumber(count);
        const value = getValue(part.name);
        if (part.kind === 'value') return String(value ?? '');
        if (part.kind === 'number') return formatNumber(value);
        const shown = typeof value === 'number' ? value - part.offset : value;
        return format(chooseCase(part, value, locale), shown);
      })
      .join('');
  }

  const message = parsed.get(text) ?? parseMessage(text);
  parsed.set(text, message);
  return format(message, null);
}
