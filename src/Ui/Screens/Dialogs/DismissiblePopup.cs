using Engine.Input;

namespace Game.Screens.Dialogs;

/// A dialog without a question. It is closed by its buttons or by a click beside it.
public abstract class DismissiblePopup : ModalPopup
{
    public required Button[] closeButtons { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in closeButtons) button.Clicked += CloseIfShowing;
    }
}
