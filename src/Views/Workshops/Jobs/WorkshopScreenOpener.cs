using Game.Empire;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Workshops.Jobs;

/// Opens the list at this level; the hand points at its button, and goes along into the dialog.
public sealed record WorkshopScreenRequest(int Level, bool HasHand = false);

/// The way to each of the three. Also tells the player when an order had to be taken back.
public sealed class WorkshopScreenOpener(ForgeScreenUIController forge, RecruitCenterScreenUIController recruits,
    DragonPitScreenUIController pit, IProjectContextSignalBus signals)
    : SignalListenerService
{
    public override void Initialize() => listening.To<WorkshopJobUndoneSignal>(signals, _ => TellOfUndoneJob().Forget());

    public void Open(EmpireStructureType house, WorkshopScreenRequest request)
    {
        IUIController<VoidPayload> screen = house switch
        {
            EmpireStructureType.Forge => forge,
            EmpireStructureType.RecruitmentCenter => recruits,
            _ => pit,
        };
        screen.Show(new(), state: request).Forget();
    }

    static async Task TellOfUndoneJob()
    {
        await CharacterAlertDialog.EndOfBattle();
        CharacterAlertDialog.LoadSomethingWentWrongDialog();
    }
}
