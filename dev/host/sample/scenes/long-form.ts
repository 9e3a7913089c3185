import type { UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';

/** Three steps with every kind of field, some of which show only after a choice. */
export const LONG_FORM: UiBlockSpec = {
  type: 'form',
  title: 'A stand at the Hafenfest',
  body: 'The office wants to know all of this *before Friday*.',
  submit: 'Send the application',
  steps: [
    { title: 'The stand', fields: ['name', 'kind', 'power', 'size', 'day'] },
    {
      title: 'Who comes',
      description: 'The office writes to this person only.',
      fields: ['email', 'phone', 'site', 'crew', 'pin'],
    },
    { title: 'What to show', fields: ['story', 'pictures', 'language'] },
  ],
  fields: [
    { id: 'name', kind: 'text', label: 'Name of the stand', required: true, maxLength: 60 },
    {
      id: 'kind',
      kind: 'segmented',
      label: 'What do we do there?',
      options: ['Sell tickets', 'Show the app', 'Both'],
      value: 'Show the app',
    },
    {
      id: 'power',
      kind: 'select',
      label: 'Power for the till',
      options: ['None', '230 V', '400 V'],
      showWhen: { field: 'kind', equals: ['Sell tickets', 'Both'] },
    },
    {
      id: 'size',
      kind: 'number',
      label: 'Width in metres',
      min: 2,
      max: 12,
      description: 'Every metre costs € 40.',
    },
    { id: 'day', kind: 'date', label: 'First day', required: true },
    {
      id: 'email',
      kind: 'email',
      label: 'E-Mail',
      placeholder: 'name@example.com',
      required: true,
    },
    { id: 'phone', kind: 'phone', label: 'Telefon', placeholder: '+49 40 …' },
    { id: 'site', kind: 'url', label: 'Website', value: 'https://ahoy.example' },
    {
      id: 'crew',
      kind: 'tags',
      label: 'Who is at the stand',
      suggestions: ['Ada', 'Ben', 'ちよ', 'Léa'],
      max: 4,
    },
    { id: 'pin', kind: 'text', label: 'PIN of the gate', secret: true },
    {
      id: 'story',
      kind: 'textarea',
      label: 'Two sentences for the programme',
      maxLength: 280,
      required: true,
    },
    {
      id: 'pictures',
      kind: 'file',
      label: 'Pictures of the stand',
      accept: ['image', 'document'],
      max: 3,
    },
    {
      id: 'language',
      kind: 'select',
      label: 'Language of the programme',
      options: ['Deutsch', 'English', 'Plattdüütsch'],
    },
  ],
};
