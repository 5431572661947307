/*
 * Binds the boss guides as a stage guide provider, and the character lookup that consumes such
 * providers.
 */
using Infrastructure.Wiring;

namespace Game.Guides;

sealed class GuidesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IStageGuideProvider, BossGuideProvider>();
        services.Bind<ICharacterGuidesDataProvider, CharacterGuidesDataProvider>();
    }
}
