import type { z } from 'zod';

import type { Language } from '../src/core/texts/language';
import type { FlowGroupDtoSchema } from '../src/modules/conversations/flows/flow-schemas';

import { describeVariables, type Variable } from './message-variables';
import type { InEach } from './reader';
import type { Company } from './records';
import type { World } from './world';

type Texts = InEach<string>;

interface AssistantMessage {
  key: string;
  label: Texts;
  variables: Variable[];
  body: Texts;
  /** By language; only a message with answers has any. */
  buttons?: InEach<string[]>;
  defaultFooter?: Texts;
}

/** What a company says instead of the platform, in one language. */
export interface OwnFlowText {
  companyId: string;
  key: string;
  language: string;
  /** JSON */
  content: string;
}

const FLOWS: { flowKey: string; label: Texts; messages: AssistantMessage[] }[] = [
  {
    flowKey: 'visits',
    label: { es: 'Citas', en: 'Appointments', fr: 'Rendez-vous' },
    messages: [
      {
        key: 'visit-confirmation',
        label: { es: 'Confirmar la cita', en: 'Confirm the appointment', fr: 'Confirmer le rendez-vous' },
        variables: ['nombre', 'negocio', 'servicio', 'fecha', 'hora'],
        body: {
          es: 'Hola {{nombre}}, te esperamos el *{{fecha}}* a las *{{hora}}*. ¿Vienes?',
          en: 'Hi {{nombre}}, we expect you on *{{fecha}}* at *{{hora}}*. Are you coming?',
          fr: 'Bonjour {{nombre}}, nous vous attendons le *{{fecha}}* à *{{hora}}*. Vous venez ?',
        },
        buttons: { es: ['Sí, voy', 'No puedo'], en: ["Yes, I'm coming", "I can't"], fr: ['Oui', 'Non'] },
        defaultFooter: {
          es: 'Responde con el número',
          en: 'Answer with the number',
          fr: 'Répondez avec le numéro',
        },
      },
      {
        key: 'visit-reminder',
        label: { es: 'Recordatorio', en: 'Reminder', fr: 'Rappel' },
        variables: ['nombre', 'negocio', 'hora'],
        body: {
          es: '{{nombre}}, hoy te esperamos a las {{hora}} en {{negocio}}.',
          en: '{{nombre}}, we expect you today at {{hora}} at {{negocio}}.',
          fr: "{{nombre}}, nous vous attendons aujourd'hui à {{hora}} chez {{negocio}}.",
        },
      },
    ],
  },
  {
    flowKey: 'waitlist',
    label: { es: 'Lista de espera', en: 'Waiting list', fr: "Liste d'attente" },
    messages: [
      {
        key: 'waitlist-offer',
        label: { es: 'Se liberó un cupo', en: 'A spot is free', fr: 'Une place est libre' },
        variables: ['nombre', 'servicio', 'fecha', 'hora'],
        body: {
          es: 'Se liberó un cupo para {{servicio}} el {{fecha}} a las {{hora}}. ¿Lo tomas?',
          en: 'There is time for {{servicio}} on {{fecha}} at {{hora}}. Do you want it?',
          fr: 'Une place est libre pour {{servicio}} le {{fecha}} à {{hora}}. Ça vous va ?',
        },
        buttons: { es: ['Lo tomo', 'No, gracias'], en: ["I'll take it", 'No, thanks'], fr: ['Oui', 'Non'] },
      },
    ],
  },
];

export function createOwnFlowTexts(): OwnFlowText[] {
  const body = 'Hey {{nombre}}! See you *today at {{hora}}*.';
  return [
    {
      companyId: 'estudio-norte',
      key: 'visit-reminder',
      language: 'en',
      content: JSON.stringify({ type: 'text', text: body }),
    },
  ];
}

export function flowMessageKind(key: string): 'text' | 'button' | undefined {
  const message = FLOWS.flatMap(({ messages }) => messages).find((other) => other.key === key);
  return message && (message.buttons ? 'button' : 'text');
}

/** The texts in one of the company's languages, and what they are called in that of the app. */
export function describeFlows(
  company: Company,
  { ownFlowTexts }: World,
  { language, uiLanguage }: { language: Language; uiLanguage: Language },
): z.input<typeof FlowGroupDtoSchema>[] {
  return FLOWS.map(({ flowKey, label, messages }) => ({
    flowKey,
    label: label[uiLanguage],
    messages: messages.map((message) => {
      const { key, variables, defaultFooter } = message;
      const own = ownFlowTexts.filter((text) => text.companyId === company.id && text.key === key);
      const present = own.find((text) => text.language === language);
      return {
        key,
        language,
        isOverridden: present !== undefined,
        label: message.label[uiLanguage],
        kind: message.buttons ? 'button' : 'text',
        content: present?.content ?? platformText(message, language),
        variables: describeVariables(variables, uiLanguage),
        defaultFooter: defaultFooter?.[language] ?? null,
        overriddenLanguages: own.map((text) => text.language),
      };
    }),
  }));
}

function platformText({ body, buttons }: AssistantMessage, language: Language): string {
  if (!buttons) return JSON.stringify({ type: 'text', text: body[language] });
  const labels = buttons[language].map((label, index) => ({ id: String(index + 1), label }));
  return JSON.stringify({ type: 'button', body: body[language], buttons: labels });
}
