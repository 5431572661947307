using Game.Heroes.Card;
using Game.Heroes.Locks;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// Installed for the whole game, since battle results also show characters before the kingdom is loaded.
sealed class CharacterCardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CharacterCardOpener>();
        services.Bind<HeroUpgradeAdvisor>();
        services.Bind<SacrificeLockViewModel.Factory>();
    }
}
