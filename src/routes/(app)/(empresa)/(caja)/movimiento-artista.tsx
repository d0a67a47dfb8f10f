export { EmployeeMovementScreen as default } from '#/features/cash/artists/employee-movement-screen';
