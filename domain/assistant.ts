/** What a conversation can be about, in the order in which it is offered. */
export const assistantTopicIds = [
  'general',
  'cycle',
  'symptoms',
  'ttc',
  'pregnancy',
  'perimenopause',
  'relationship',
  'wellbeing',
  'sleep',
  'visit',
  'app',
] as const;
export type AssistantTopicId = (typeof assistantTopicIds)[number];

/** Conversations that are led step by step, in the order in which they are matched. */
export const assistantJourneyIds = [
  'cycle-review',
  'symptom-log',
  'visit-notes',
  'app-guide',
  'period-pain',
  'missed-period',
  'pms',
  'sleep',
  'wellbeing',
  'discharge',
  'sexual-health',
  'ttc',
  'pregnancy',
] as const;
export type AssistantJourneyId = (typeof assistantJourneyIds)[number];

/** She has to agree to these terms before anything of a conversation is kept. */
export const assistantConsentVersion = '2026-09-13-v1';

export const assistantLimits = {
  threads: 40,
  /** Messages of one conversation, both sides. */
  messages: 120,
  message: 2000,
  title: 80,
  document: 12_000,
  memories: 20,
  memory: 300,
  /** Days after its last change that a conversation is kept. */
  idleDays: 90,
};
