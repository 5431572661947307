using Infrastructure.Wiring;

namespace Game.Profiles.Others;

/// Registers the services that show the profiles of other players. They are available in the whole game, since profiles can also be opened before the kingdom
/// is loaded.
sealed class OthersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArenaPlayerProfileViewModel.Factory>();
        services.Bind<RuzoriBotArenaPlayerProfileViewModel.Factory>();
        services.BindAll<ArenaPlayerProfileUIController>();
    }
}
