using Game.Screens;

namespace Game.Empire.Builders;

/// The base class of the dialogs about building and upgrading.
public abstract class ConstructionDialogBase : PresentableScreen
{
    public override bool IsFullScreen => false;

    /// Closes the dialog when the construction is finished. Must be called in OnEnable.
    protected void CloseWhenFinished(IStructureManager structure) =>
        ListenWhileOn(() => structure.OnConstructionComplete += CloseIfShowing, () => structure.OnConstructionComplete -= CloseIfShowing);
}
