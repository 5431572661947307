using Infrastructure.Wiring;

namespace Game.PartySelection;

sealed class PartiesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PartyServices>();
        services.Bind<FriendsAtHome>();
        services.Bind<StructurePartyPersistDiagnostics>();
    }
}
