namespace Engine.Input;

/// Of the toggles that share it, one at most is chosen.
public sealed class ToggleGroup
{
    public Toggle? Chosen { get; internal set; }

    /// The player can't take his choice back, only make another.
    public bool NeedsOne { get; set; } = true;
}
