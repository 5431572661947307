using Engine;
using Engine.Input;

namespace Game.Spare;

/// A row with a checkbox. Clicks on the buttons in extraToggleButtons toggle the checkbox, too.
public sealed class CRMEnvLineView : Component
{
    public required Toggle toggle { get; init; }
    public required Button[] extraToggleButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var button in extraToggleButtons) button.Clicked += toggle.Turn;
    }
}
