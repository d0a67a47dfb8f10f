import type { PackageTemplate } from '#/modules/clients/records/package-schemas';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { packageAssignment } from './package-assignment';

export class AssignClientPackageUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  async execute(
    companyId: string,
    clientId: string,
    template: PackageTemplate | null,
    startAt: string | null,
    endAt: string | null,
  ): Promise<void> {
    await this.packages.assign(companyId, clientId, packageAssignment(template, startAt, endAt));
  }
}
