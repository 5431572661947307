/*
 * Binds the class that takes characters out of buildings and the arena defence.
 */
using Infrastructure.Wiring;

namespace Game.PartySelection;

sealed class AssignmentsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<CharacterAssignmentRemover>();
}
