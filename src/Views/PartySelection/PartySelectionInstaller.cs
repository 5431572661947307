/*
 * Registers the lock helper, the view model factory and two routes: EditTeamRoute prepares a
 * selection after a battle, PartySelectionUIController shows it.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.PartySelection;

sealed class PartySelectionInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ICharacterAssignmentLockHelper, CharacterAssignmentLockHelper>();
        services.Bind<PartySelectionViewModel.Factory>();
        services.BindAll<PartySelectionUIController>();
        services.BindAll<EditTeamRoute>();
    }
}
