import { StaffAlertPreferencesScreen } from '#/features/shared/alerts/alert-preferences-screen';
import { MyArtistsScreen } from '#/features/staff/business-catalog/artists/my-artists-screen';
import { WhatsAppMessageScreen } from '#/features/staff/business-catalog/whatsapp/whatsapp-message-screen';
import { CompanyOperationsPage } from '#/features/staff/company-operations/company-operations-page';
import { CompanySettingsPage } from '#/features/staff/company-settings/company-settings-page';
import { FollowRequestsPage } from '#/features/staff/follow-requests/follow-requests-page';
import { RolesSection } from '#/features/staff/roles/roles-section';
import { SchedulesSection } from '#/features/staff/schedules/schedules-section';
import { SquadsSection } from '#/features/staff/squads/squads-section';

/** What the business tab leads to, by the section of its first screen. Each stands at the address of its `name`. */
export const BUSINESS_SECTIONS = [
  {
    title: 'quorvane.alerts.section',
    rows: [
      {
        key: 'my-alerts',
        name: 'my-alerts',
        icon: 'notifications-outline',
        title: 'quorvane.alerts.title',
        Section: StaffAlertPreferencesScreen,
      },
    ],
  },
  {
    title: 'quorvane.business.section-team',
    rows: [
      {
        key: 'artists',
        name: 'my-artists',
        icon: 'people-outline',
        title: 'quorvane.business.artists',
        Section: MyArtistsScreen,
      },
      {
        key: 'squads',
        name: 'escuadras',
        icon: 'people-circle-outline',
        title: 'quorvane.team.squads.title',
        Section: SquadsSection,
      },
      {
        key: 'roles',
        name: 'roles',
        icon: 'key-outline',
        title: 'quorvane.team.roles.title',
        Section: RolesSection,
      },
    ],
  },
  {
    title: 'quorvane.business.section-operation',
    rows: [
      {
        key: 'schedule',
        name: 'horarios',
        icon: 'time-outline',
        title: 'quorvane.schedule.title',
        Section: SchedulesSection,
      },
      {
        key: 'company-settings',
        name: 'company-settings',
        icon: 'information-circle-outline',
        title: 'quorvane.business.company-settings',
        Section: CompanySettingsPage,
      },
      {
        key: 'follow-requests',
        name: 'follow-requests',
        icon: 'person-add-outline',
        title: 'quorvane.follow-requests.title',
        Section: FollowRequestsPage,
      },
      {
        key: 'company-operations',
        name: 'company-operations',
        icon: 'options-outline',
        title: 'quorvane.operations.title',
        Section: CompanyOperationsPage,
      },
    ],
  },
  {
    title: 'quorvane.business.section-settings',
    rows: [
      {
        key: 'whatsapp-message',
        name: 'whatsapp-message',
        icon: 'logo-whatsapp',
        title: 'quorvane.business.whatsapp.title',
        Section: WhatsAppMessageScreen,
      },
    ],
  },
] as const;

export type BusinessSection = (typeof BUSINESS_SECTIONS)[number]['rows'][number];
