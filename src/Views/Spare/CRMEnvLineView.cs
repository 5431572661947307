using Engine;
using Engine.Input;

namespace Game.Spare;

/// A line that can be ticked, also by a tap on what stands beside the box.
public sealed class CRMEnvLineView : Component
{
    public required Toggle toggle { get; init; }
    public required Button[] extraToggleButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var button in extraToggleButtons) button.Clicked += toggle.Turn;
    }
}
