export { CompanyOperationsPage as default } from '#/features/company-operations/company-operations-page';
