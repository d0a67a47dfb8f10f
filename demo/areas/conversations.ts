import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { MESSAGE_TEMPLATES_COLLECTION } from '../../src/modules/conversations/conversations-collections';
import { MAX_BUTTONS } from '../../src/modules/conversations/flows/flow-rules';
import {
  type TemplateTrigger,
  TRIGGER_EVENTS,
} from '../../src/modules/conversations/templates/template-schemas';
import {
  BODY_MAX,
  BUTTON_LABEL_MAX,
  FOOTER_MAX,
  HEADER_MAX,
} from '../../src/modules/conversations/text-format/limits';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { createOwnFlowTexts, describeFlows, flowMessageKind, type OwnFlowText } from '../assistant-flows';
import { serviceName } from '../companies';
import { Language } from '../fields';
import {
  createMessageTexts,
  createMessageTriggers,
  describeText,
  type MessageText,
  type MessageTrigger,
  templateName,
} from '../message-templates';
import { describeVariables, TEMPLATE_VARIABLES } from '../message-variables';
import { PageQuery } from '../page-query';
import { photoIn } from '../photo-in';
import type { Company } from '../records';

declare module '../world' {
  interface World {
    messageTexts: MessageText[];
    messageTriggers: MessageTrigger[];
    ownFlowTexts: OwnFlowText[];
  }
}

const TEMPLATES = '/api/message-templates';
const FLOWS = '/api/admin/flows/messages';

const FlowsQuery = z.object({ language: Language.default('es'), uiLanguage: Language });
const FlowText = z.object({ content: z.string(), language: Language });
const Content = z.discriminatedUnion('type', [
  z.strictObject({ type: z.literal('text'), text: z.string().trim().min(1).max(BODY_MAX) }),
  z.strictObject({
    type: z.literal('button'),
    body: z.string().trim().min(1).max(BODY_MAX),
    buttons: z
      .array(z.object({ id: z.string(), label: z.string().trim().min(1).max(BUTTON_LABEL_MAX) }))
      .min(1)
      .max(MAX_BUTTONS),
    header: z.string().max(HEADER_MAX).optional(),
    footer: z.string().max(FOOTER_MAX).optional(),
  }),
]);

const Texts = z.object({
  headerKind: z.enum(['none', 'text', 'image']),
  headerText: z.string().min(1).max(HEADER_MAX).nullable(),
  body: z.string().trim().min(1).max(BODY_MAX),
  footer: z.string().max(FOOTER_MAX).nullable(),
});
const Template = Texts.extend({ name: z.string().trim().min(1).max(200) });
const Translation = Texts.extend({ language: Language });
const NewTriggers = z.object({
  serviceIds: z.array(z.string()).min(1),
  eventTypes: z.array(z.enum(TRIGGER_EVENTS)).min(1),
  defaultSelect: z.boolean(),
});
const CandidatesQuery = z.object({
  serviceIds: z.union([z.string().transform((id) => [id]), z.array(z.string())]),
  eventType: z.enum(TRIGGER_EVENTS),
});

type IdRequest = FastifyRequest<{ Params: { id: string } }>;

/** What a company writes to its clients: its own messages, and its words for those of the assistant. */
export const addConversations: Area = (api, world, sessions) => {
  world.messageTexts = createMessageTexts();
  world.messageTriggers = createMessageTriggers();
  world.ownFlowTexts = createOwnFlowTexts();

  /** The text that the address names, for whoever may change it. */
  function textOf(request: IdRequest): MessageText {
    const company = sessions.staffWith('message_templates.manage', request);
    const text = world.messageTexts.find(
      ({ id, companyId }) => id === request.params.id && companyId === company.id,
    );
    if (!text) throw new ApiError(404, 'TEMPLATE_NOT_FOUND');
    return text;
  }

  function templateTexts({ id: companyId }: Company, templateId: string): MessageText[] {
    const texts = world.messageTexts.filter(
      (text) => text.companyId === companyId && text.templateId === templateId,
    );
    if (texts.length === 0) throw new ApiError(404, 'TEMPLATE_NOT_FOUND');
    return texts;
  }

  function add(text: Omit<MessageText, 'image' | 'updatedAt'>) {
    const added = { ...text, image: null, updatedAt: world.now() };
    world.messageTexts.push(added);
    return describeText(added);
  }

  function describeTrigger(company: Company, trigger: MessageTrigger): TemplateTrigger {
    const { id, serviceId, eventType, defaultSelect } = trigger;
    return { id, serviceId, serviceName: serviceName(company, serviceId) ?? '', eventType, defaultSelect };
  }

  api.get(FLOWS, async (request) =>
    describeFlows(sessions.staffWith('flows.read', request), world, FlowsQuery.parse(request.query)),
  );

  function dropFlowText({ id: companyId }: Company, key: string, language: string): void {
    world.ownFlowTexts = world.ownFlowTexts.filter(
      (text) => text.companyId !== companyId || text.key !== key || text.language !== language,
    );
  }

  api.put(`${FLOWS}/:id`, async (request: IdRequest, reply) => {
    const company = sessions.staffWith('flows.update', request);
    const key = request.params.id;
    const { content, language } = FlowText.parse(request.body);
    const kind = flowMessageKind(key);
    if (!kind) throw new ApiError(404, 'FLOW_MESSAGE_NOT_FOUND');
    if (Content.parse(JSON.parse(content)).type !== kind) throw new ApiError(400, 'INVALID_REQUEST');
    dropFlowText(company, key, language);
    world.ownFlowTexts.push({ companyId: company.id, key, language, content });
    return reply.code(204).send();
  });

  api.delete(`${FLOWS}/:id`, async (request: IdRequest, reply) => {
    const company = sessions.staffWith('flows.update', request);
    const { language } = z.object({ language: Language }).parse(request.query);
    dropFlowText(company, request.params.id, language);
    return reply.code(204).send();
  });

  api.get(`${TEMPLATES}/sync`, async (request) => {
    const company = sessions.staffWith('message_templates.read', request);
    return world.journal.page(company, MESSAGE_TEMPLATES_COLLECTION, PageQuery.parse(request.query));
  });

  api.get(`${TEMPLATES}/variables`, async (request) => {
    sessions.staffWith('message_templates.read', request);
    const { language } = z.object({ language: Language.default('es') }).parse(request.query);
    return describeVariables(TEMPLATE_VARIABLES, language);
  });

  api.post(TEMPLATES, async (request) => {
    const { id: companyId } = sessions.staffWith('message_templates.manage', request);
    const id = randomUUID();
    return add({ ...Template.parse(request.body), id, companyId, templateId: id, language: 'es' });
  });

  api.put(`${TEMPLATES}/:id`, async (request: IdRequest) => {
    const text = textOf(request);
    return describeText(Object.assign(text, Template.parse(request.body), { updatedAt: world.now() }));
  });

  api.post(`${TEMPLATES}/:id/translations`, async (request: IdRequest) => {
    const company = sessions.staffWith('message_templates.manage', request);
    const templateId = request.params.id;
    const texts = templateTexts(company, templateId);
    const translation = Translation.parse(request.body);
    if (texts.some(({ language }) => language === translation.language)) {
      throw new ApiError(409, 'TRANSLATION_ALREADY_EXISTS');
    }
    const name = templateName(world, templateId);
    return add({ ...translation, id: randomUUID(), companyId: company.id, templateId, name });
  });

  api.delete(`${TEMPLATES}/:id`, async (request: IdRequest, reply) => {
    const deleted = textOf(request);
    world.messageTexts = world.messageTexts.filter((text) => text !== deleted);
    const { templateId } = deleted;
    if (!world.messageTexts.some((text) => text.templateId === templateId)) {
      world.messageTriggers = world.messageTriggers.filter((trigger) => trigger.templateId !== templateId);
    }
    return reply.code(204).send();
  });

  api.post(`${TEMPLATES}/:id/header-image`, async (request: IdRequest) => {
    const text = textOf(request);
    const photo = photoIn(request);
    text.image = { fileName: photo.name, blobId: randomUUID() };
    text.updatedAt = world.now();
    world.uploadedPhotos.set(text.image.blobId, photo);
    return describeText(text);
  });

  api.get(`${TEMPLATES}/:id/triggers`, async (request: IdRequest) => {
    const company = sessions.staffWith('message_templates.read', request);
    const [{ templateId }] = templateTexts(company, request.params.id) as [MessageText];
    return world.messageTriggers
      .filter((trigger) => trigger.templateId === templateId)
      .map((trigger) => describeTrigger(company, trigger));
  });

  api.post(`${TEMPLATES}/:id/triggers`, async (request: IdRequest) => {
    const company = sessions.staffWith('message_templates.manage', request);
    const templateId = request.params.id;
    templateTexts(company, templateId);
    const { serviceIds, eventTypes, defaultSelect } = NewTriggers.parse(request.body);
    const added = serviceIds.flatMap((serviceId) => {
      if (!serviceName(company, serviceId)) throw new ApiError(404, 'SERVICE_NOT_FOUND');
      return eventTypes.map((eventType) => ({ serviceId, eventType }));
    });
    // One that is there already changes.
    const isAdded = (trigger: MessageTrigger) =>
      trigger.templateId === templateId &&
      added.some(
        ({ serviceId, eventType }) => trigger.serviceId === serviceId && trigger.eventType === eventType,
      );
    world.messageTriggers = world.messageTriggers.filter((trigger) => !isAdded(trigger));
    const triggers = added.map((trigger) => ({
      ...trigger,
      id: randomUUID(),
      companyId: company.id,
      templateId,
      defaultSelect,
    }));
    world.messageTriggers.push(...triggers);
    return triggers.map((trigger) => describeTrigger(company, trigger));
  });

  api.delete(`${TEMPLATES}/triggers/:id`, async (request: IdRequest, reply) => {
    const { id: companyId } = sessions.staffWith('message_templates.manage', request);
    const { id } = request.params;
    const deleted = world.messageTriggers.find(
      (trigger) => trigger.id === id && trigger.companyId === companyId,
    );
    if (!deleted) throw new ApiError(404, 'TRIGGER_NOT_FOUND');
    world.messageTriggers = world.messageTriggers.filter((trigger) => trigger !== deleted);
    return reply.code(204).send();
  });

  api.get(`${TEMPLATES}/event-candidates`, async (request) => {
    const { company } = sessions.staff(request);
    const { serviceIds, eventType } = CandidatesQuery.parse(request.query);
    return world.messageTriggers
      .filter((trigger) => trigger.companyId === company.id && trigger.eventType === eventType)
      .filter(({ serviceId }) => serviceIds.includes(serviceId))
      .map(({ id, serviceId, templateId, defaultSelect }) => ({
        id,
        serviceId,
        defaultSelect,
        templateName: templateName(world, templateId),
      }));
  });
};
