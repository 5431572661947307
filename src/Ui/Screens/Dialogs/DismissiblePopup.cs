using Engine.Input;

namespace Game.Screens.Dialogs;

/// A dialog that is only read: a tap beside it closes it, as do its buttons.
public abstract class DismissiblePopup : ModalPopup
{
    public required Button[] closeButtons { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in closeButtons) button.Clicked += CloseIfShowing;
    }
}
