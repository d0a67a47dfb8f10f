import { readsAfter } from '#/core/http/reads-after';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { createInfrastructure, type Infrastructure } from '#/core/infrastructure';
import { PendingActionsQueue } from '#/core/pending-actions/pending-actions-queue';
import { HttpClientLanguageRemote } from '#/core/texts/http-client-language-remote';
import { TranslationsSyncScheduler } from '#/core/texts/translations-sync-scheduler';
import { createAccountDeletionModule } from '#/modules/account-deletion';
import { createAccountsModule } from '#/modules/accounts';
import { createAgendaModule, SignalRCalendarChanges } from '#/modules/agenda';
import { createAlertPreferencesModule } from '#/modules/alert-preferences';
import { createAuthModule } from '#/modules/auth';
import { createBookingFlowModule } from '#/modules/booking-flow';
import { createBookingsModule } from '#/modules/bookings';
import { createBusinessCatalogModule } from '#/modules/business-catalog';
import { createCashModule } from '#/modules/cash';
import { createClientsModule } from '#/modules/clients';
import { createCatalogModule } from '#/modules/companies';
import { createCompanyApplicationModule } from '#/modules/company-application';
import { createCompanyContentModule } from '#/modules/company-content';
import { createCompanyModulesModule } from '#/modules/company-modules';
import { createCompanyOperationsModule } from '#/modules/company-operations';
import { createCompanyProfileModule } from '#/modules/company-profile';
import { createConversationsModule } from '#/modules/conversations';
import { createFeedModule } from '#/modules/feed';
import { createFinanceModule } from '#/modules/finance';
import { createFollowRequestsModule } from '#/modules/follow-requests';
import { createModerationModule } from '#/modules/moderation';
import { createNotificationsModule } from '#/modules/notifications';
import { createPromotionsModule } from '#/modules/promotions';
import { createPushModule } from '#/modules/push';
import { createTeamModule } from '#/modules/team';
import { createWaitlistModule } from '#/modules/waitlist';

import { addOnFirstUse, joinServices } from './join-services';

/** Every service and use case of the app under its own name. */
export type Container = ReturnType<typeof createContainer>;

export function createContainer(apiBaseUrl: string) {
  const infrastructure = createInfrastructure(apiBaseUrl);
  const { httpClient, translationsService } = infrastructure;
  const { registerPushDeviceUseCase, unregisterPushDeviceUseCase } = createPushModule(infrastructure);
  const companies = createCatalogModule(infrastructure);
  const posts = createFeedModule(infrastructure);
  const moderation = createModerationModule(infrastructure);
  const personal = joinServices(
    {
      sessionRepository: infrastructure.sessionRepository,
      clientSessionRejected: infrastructure.clientSessionRejected,
      staffSessionRejected: infrastructure.staffSessionRejected,
      staffTokenRenewed: infrastructure.staffTokenRenewed,
      rightsRenewal: infrastructure.rightsRenewal,
      staffSessionRepository: infrastructure.staffSessionRepository,
      httpClient,
      syncEngine: infrastructure.syncEngine,
      translationsService,
      translationsSync: new TranslationsSyncScheduler(translationsService),
      clientLanguageRemote: new HttpClientLanguageRemote(httpClient),
      registerPushDeviceUseCase,
      pendingActions: new PendingActionsQueue(infrastructure.rowStore, {
        like: toggle(posts.likePostUseCase, posts.unlikePostUseCase),
        save: toggle(posts.savePostUseCase, posts.unsavePostUseCase),
        follow: toggle(companies.followCompanyUseCase, companies.unfollowCompanyUseCase),
        mute: toggle(moderation.muteCompanyUseCase, moderation.unmuteCompanyUseCase),
      }),
    },
    createAuthModule(infrastructure),
    createAccountsModule(infrastructure, unregisterPushDeviceUseCase),
    companies,
    posts,
    moderation,
    createCompanyProfileModule(infrastructure),
    createCompanyApplicationModule(infrastructure),
    createAccountDeletionModule(infrastructure),
    createBookingsModule(infrastructure),
    createNotificationsModule(infrastructure),
    createWaitlistModule(infrastructure),
    createBookingFlowModule(infrastructure),
    createAlertPreferencesModule(infrastructure),
  );
  return addOnFirstUse(personal, () => createCompanyServices(infrastructure));
}

function createCompanyServices(shared: Infrastructure) {
  const calendarChanges = new SignalRCalendarChanges(shared.apiBaseUrl, shared.staffSessionRepository);
  // No change falls between an answer and the first notice.
  const onceOpened = (http: StaffHttpClient) => readsAfter(() => calendarChanges.opened(), http);
  const infrastructure: Infrastructure = {
    ...shared,
    staffHttpClient: onceOpened(shared.staffHttpClient),
    ledgerHttpClient: onceOpened(shared.ledgerHttpClient),
  };
  const agenda = createAgendaModule(infrastructure);
  return joinServices(
    { calendarChanges },
    agenda,
    createCompanyModulesModule(infrastructure),
    createCompanyContentModule(infrastructure),
    createBusinessCatalogModule(infrastructure, agenda),
    createPromotionsModule(infrastructure),
    createFollowRequestsModule(infrastructure),
    createCompanyOperationsModule(infrastructure),
    createTeamModule(infrastructure),
    createClientsModule(infrastructure),
    createConversationsModule(infrastructure),
    createFinanceModule(infrastructure),
    createCashModule(infrastructure, agenda),
  );
}

interface Sender {
  execute(targetId: string): Promise<void>;
}

function toggle(switchOn: Sender, switchOff: Sender) {
  return (targetId: string, on: boolean) => (on ? switchOn : switchOff).execute(targetId);
}
