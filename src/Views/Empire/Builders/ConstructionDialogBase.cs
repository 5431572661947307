using Engine.Input;
using Game.Screens;

namespace Game.Empire.Builders;

/// The base class of the dialogs about building and upgrading. Connects their close buttons.
public abstract class ConstructionDialogBase : PresentableScreen
{
    public required Button[] closeButtons { get; init; }

    public override bool IsFullScreen => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in closeButtons) button.Clicked += CloseIfShowing;
    }

    /// Closes the dialog when the construction is finished. Must be called in OnEnable.
    protected void CloseWhenFinished(IStructureManager structure) =>
        ListenWhileOn(() => structure.OnConstructionComplete += CloseIfShowing, () => structure.OnConstructionComplete -= CloseIfShowing);
}
