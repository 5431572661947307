using Game.Empire;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Workshops.Jobs;

/// Opens a workshop's list of jobs, such as crafting artifacts, at this level. HasHand adds a tutorial hand, also in the following dialog.
public sealed record WorkshopScreenRequest(int Level, bool HasHand = false);

/// Opens the screens of the workshops, such as the forge. Also tells the player if a job was cancelled and refunded because its result couldn't be determined
/// without a connection.
public sealed class WorkshopScreenOpener(ForgeScreenUIController forge, RecruitCenterScreenUIController recruits,
    DragonPitScreenUIController pit, IProjectContextSignalBus signals)
    : SignalListenerBase
{
    public override void Initialize() => listening.To<WorkshopJobUndoneSignal>(signals, _ => ReportUndoneJob().Forget());

    public void Open(EmpireStructureType building, WorkshopScreenRequest request)
    {
        IUIController<VoidPayload> screen = building switch
        {
            EmpireStructureType.Forge => forge,
            EmpireStructureType.RecruitmentCenter => recruits,
            _ => pit,
        };
        screen.Show(new(), state: request).Forget();
    }

    static async Task ReportUndoneJob()
    {
        await CharacterAlertDialog.EndOfBattle();
        CharacterAlertDialog.LoadSomethingWentWrongDialog();
    }
}
