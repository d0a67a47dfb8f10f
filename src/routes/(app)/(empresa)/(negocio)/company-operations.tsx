export { CompanyOperationsPage as default } from '#/features/staff/company-operations/company-operations-page';
