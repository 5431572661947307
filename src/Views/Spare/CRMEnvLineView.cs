using Engine;
using Engine.Input;

namespace Game.Spare;

/// A row with a checkbox. Clicks on the row's other buttons also toggle it.
public sealed class CRMEnvLineView : Component
{
    public required Toggle toggle { get; init; }
    public required Button[] extraToggleButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var button in extraToggleButtons) button.Clicked += toggle.Turn;
    }
}
