/** Names a new conversation or message; a repeated try sends the same name again. */
export const assistantId = (): string =>
  `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 12)}`;
