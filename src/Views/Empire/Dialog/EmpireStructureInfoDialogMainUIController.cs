using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Empire.Dialog;

public sealed class EmpireStructureInfoDialogMainUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<EmpireStructureMainDialogView, EmpireStructureInfoDialogState>(deps, EmpireStructureDialogScene.Name), IPriorityPreloadScreen
{
    public int PreloadOrder => 60;

    /// No loading overlay, since the map stays visible while it moves to the building.
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// Opens the dialog of the building that `state` contains. Does nothing if the building is being built for the first time.
    public void ShowWithState(EmpireStructureInfoDialogState state)
    {
        if (state.structureManager is not { Level: 0, IsUnderConstruction: true }) Show(state).Forget();
    }
}
