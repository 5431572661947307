using Engine;
using Engine.Input;

namespace Game.Spare;

/// A row with a checkbox, which is also toggled by clicks on the buttons in extraToggleButtons.
public sealed class CRMEnvLineView : Component
{
    public required Toggle toggle { get; init; }
    public required Button[] extraToggleButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var button in extraToggleButtons) button.Clicked += toggle.Turn;
    }
}
