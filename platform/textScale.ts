/** A phone's texts grow with its settings by themselves, and the toolkit knows how much. */
export const textScale = 1;
export const grown = <Style>(style: Style, _most?: number | null): Style => style;
