/*
 * Binds the party services in the container; PartyDraft isn't among them and needs a BattleInfo to
 * construct.
 */
using Infrastructure.Wiring;

namespace Game.PartySelection;

sealed class PartiesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PartyDraftDependencies>();
        services.Bind<ReserveHeroFinder>();
        services.Bind<StructurePartyPersistDiagnostics>();
    }
}
