using Infrastructure.Wiring;

namespace Game.Profiles.Others;

/// Players meet everywhere, also after a battle.
sealed class OthersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArenaPlayerProfileViewModel.Factory>();
        services.Bind<RuzoriBotArenaPlayerProfileViewModel.Factory>();
        services.BindAll<ArenaPlayerProfileUIController>();
    }
}
