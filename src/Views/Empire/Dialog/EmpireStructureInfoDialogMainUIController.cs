using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Empire.Dialog;

public sealed class EmpireStructureInfoDialogMainUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<EmpireStructureMainDialogView, EmpireStructureInfoDialogState>(deps), IPriorityPreloadScreen
{
    public override string SceneName => EmpireStructureDialogScene.Name;
    public int PreloadOrder => 60;

    /// No loading overlay, since the map stays visible while it moves to the building.
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// Opens a building's dialog. Does nothing for buildings that are being built for the first time.
    public void ShowWithState(EmpireStructureInfoDialogState state)
    {
        if (state.structureManager is not { Level: 0, IsUnderConstruction: true }) Show(state).Forget();
    }
}
