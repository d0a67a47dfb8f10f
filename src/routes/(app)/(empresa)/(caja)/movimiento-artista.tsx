export { EmployeeMovementScreen as default } from '#/features/staff/cash/artists/employee-movement-screen';
