export { EmployeesScreen as default } from "@/features/corporate/EmployeesScreen";
