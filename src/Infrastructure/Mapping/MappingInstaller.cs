/*
 * Binds ModelMapper in the container when the installer's Install runs.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Mapping;

sealed class MappingInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<ModelMapper>();
}
