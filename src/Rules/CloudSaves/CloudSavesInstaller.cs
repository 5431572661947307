using Infrastructure.Wiring;

namespace Game.CloudSaves;

sealed class CloudSavesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ICloudSaves, NoCloudSaves>();
}
