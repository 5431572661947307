using Infrastructure.Wiring;

namespace Game.Bridge;

/// Leads from the splash from battle to battle, as long as there is no kingdom to come home to. All of it stands in this folder.
sealed class BridgeInstaller() : SceneInstaller(BridgeScene.Name)
{
    public override void Install(Container services)
    {
        services.Bind<Road>();
        services.Bind<Company>();
        services.Bind<Spoils>();
        services.BindAll<Guide>();
    }
}
