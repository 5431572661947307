/*
 * Binds ModelMapper through BindAll when this installer's Install runs.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Mapping;

sealed class ModelMappingInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<ModelMapper>();
}
