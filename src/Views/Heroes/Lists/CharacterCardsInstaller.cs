using Game.Heroes.Card;
using Game.Heroes.Locks;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// Installs the services for characters' details. They are available in the whole game, since battle results also show characters before the kingdom is
/// loaded.
sealed class CharacterCardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CharacterCardOpener>();
        services.Bind<HeroUpgradeAdvisor>();
        services.Bind<SacrificeLockViewModel.Factory>();
    }
}
