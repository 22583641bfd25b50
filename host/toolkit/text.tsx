import { createElement, useImperativeHandle, useLayoutEffect, useRef, type ReactNode, type Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet, Text as WebText } from 'react-native-web';
import { device } from '../phone/device';

interface Line {
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Props {
  children?: ReactNode;
  ellipsizeMode?: string;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  onTextLayout?: (event: { nativeEvent: { lines: Line[] } }) => void;
  ref?: Ref<HTMLElement | null>;
}

/** Returns the lines as wrapped by the browser, without those hidden by `numberOfLines`. */
function linesOf(element: HTMLElement): Line[] {
  const { left, top, height } = element.getBoundingClientRect();
  const lines: Line[] = [];
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const text = node.textContent ?? '';
    for (let at = 0; at < text.length; at += 1) {
      range.setStart(node, at);
      range.setEnd(node, at + 1);
      const box = range.getBoundingClientRect();
      const y = box.top - top;
      const line = lines.at(-1);
      if (box.width === 0 && line) line.text += text[at];
      else if (line && y < line.y + line.height / 2) {
        line.text += text[at];
        line.width = box.right - left - line.x;
      } else if (y < height) lines.push({ text: text[at]!, x: box.left - left, y, width: box.width, height: box.height });
      else return lines;
    }
  }
  return lines;
}

function MeasuredText({ onTextLayout, ref, ...props }: Props) {
  const element = useRef<HTMLElement | null>(null);
  const told = useRef('');
  useImperativeHandle(ref, () => element.current!, []);
  const measure = () => {
    if (!element.current) return;
    const lines = linesOf(element.current);
    const text = JSON.stringify(lines);
    if (text === told.current) return;
    told.current = text;
    onTextLayout?.({ nativeEvent: { lines } });
  };
  const latest = useRef(measure);
  useLayoutEffect(() => {
    latest.current = measure;
    measure();
  });
  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => latest.current());
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, []);
  return <WebText {...props} ref={element} />;
}

/** Number of last letters that a text cut in the middle keeps, if there is room. */
const END_LENGTH = 8;

/** Removes letters from the middle of the element's last string until the rest fits. */
function cutMiddle(element: HTMLElement, text: string, isOneLine: boolean) {
  const node = element.lastChild as globalThis.Text;
  const letters = [...text];
  // Android cuts a text of several lines at its end, and without an ellipsis.
  const hasEllipsis = isOneLine || device().os === 'ios';
  const cut = (count: number) => {
    if (!hasEllipsis) return letters.slice(0, count).join('');
    const end = Math.min(END_LENGTH, count >> 1);
    return `${letters.slice(0, count - end).join('')}…${letters.slice(letters.length - end).join('')}`;
  };
  const write = (count: number) => {
    const written = count < letters.length ? cut(count) : text;
    if (node.data !== written) node.data = written;
    return element.scrollHeight <= element.clientHeight + 1;
  };
  if (write(letters.length)) return;
  let [fitting, tooMany] = [0, letters.length];
  while (tooMany - fitting > 1) {
    const count = (fitting + tooMany) >> 1;
    if (write(count)) fitting = count;
    else tooMany = count;
  }
  write(fitting);
}

/** Browsers can only cut a text at its end. */
function MiddleCutText({ numberOfLines = 1, ref, style, ...props }: Props) {
  const element = useRef<HTMLElement | null>(null);
  useImperativeHandle(ref, () => element.current!, []);
  const text = lastText(props.children)!;
  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => cutMiddle(element.current!, text, numberOfLines === 1));
    observer.observe(element.current!);
    return () => observer.disconnect();
  });
  // Even a single line must wrap, since only its height shows that the text is too long.
  return <WebText {...props} ref={element} numberOfLines={2} style={[style, { WebkitLineClamp: numberOfLines } as TextStyle]} />;
}

const lastText = (children: ReactNode) => {
  const last: unknown = Array.isArray(children) ? children.at(-1) : children;
  return typeof last === 'string' && last ? last : undefined;
};

function chooseText({ children, ellipsizeMode, numberOfLines, onTextLayout }: Props) {
  if (onTextLayout) return MeasuredText;
  return ellipsizeMode === 'middle' && numberOfLines && lastText(children) ? MiddleCutText : WebText;
}

// On phones a text is at most as wide as its parent, and leaves room for the elements beside it only with `flexShrink`.
// Phones cut a text after its last line even if its other content may overflow.
const styles = StyleSheet.create({ text: { flexShrink: 0, maxWidth: '100%' }, cut: { overflow: 'hidden' } });

export const Text = Object.assign(
  (props: Props) =>
    createElement(chooseText(props), { ...props, style: [styles.text as TextStyle, props.style, props.numberOfLines ? styles.cut : null] }),
  { displayName: 'Text' },
);
