import { createElement, useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { Text as WebText } from 'react-native-web';

interface Line {
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Props {
  onTextLayout?: (event: { nativeEvent: { lines: Line[] } }) => void;
  ref?: Ref<HTMLElement | null>;
}

/** The lines as the browser broke them, without those that a limited text hides. */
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

export const Text = Object.assign((props: Props) => (props.onTextLayout ? <MeasuredText {...props} /> : createElement(WebText, props)), {
  displayName: 'Text',
});
