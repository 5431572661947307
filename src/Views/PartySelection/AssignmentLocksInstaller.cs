/*
 * Binds the lock helper to its interface, so that classes can get it injected.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.PartySelection;

sealed class AssignmentLocksInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<ICharacterAssignmentLockHelper, CharacterAssignmentLockHelper>();
}
