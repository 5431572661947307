using Engine.Input;
using Game.Screens;

namespace Game.Empire.Builders;

/// What the dialogs about the builders' work have in common.
public abstract class BuilderDialog : PresentableScreen
{
    public required Button[] closeButtons { get; init; }

    public override bool IsFullScreen => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in closeButtons) button.Clicked += CloseIfShowing;
    }

    /// For OnEnable: however the work ends, there is nothing left to decide about it.
    protected void CloseWhenFinished(IStructureManager structure) =>
        ListenWhileOn(() => structure.OnConstructionComplete += CloseIfShowing, () => structure.OnConstructionComplete -= CloseIfShowing);
}
