using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Empire.Dialog;

public sealed class EmpireStructureInfoDialogMainUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<EmpireStructureMainDialogView, EmpireStructureInfoDialogState>(deps), IPriorityPreloadScreen
{
    public override string SceneName => EmpireStructureDialogScene.Name;
    public int PreloadOrder => 60;

    /// The map stays to be seen, and glides.
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// A building that is only just being built has nothing to tell yet.
    public void ShowWithState(EmpireStructureInfoDialogState state)
    {
        if (state.structureManager is not { Level: 0, IsUnderConstruction: true }) Show(state).Forget();
    }
}
