using Game.Heroes.Card;
using Game.Heroes.Locks;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// The result of a battle shows characters too, and needs no kingdom.
sealed class CharacterCardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CharacterCardOpener>();
        services.Bind<HeroUpgradeAdvisor>();
        services.Bind<SacrificeLockViewModel.Factory>();
    }
}
