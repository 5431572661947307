namespace Engine.Input;

/// Radio buttons: at most one of the toggles that share it is on.
public sealed class ToggleGroup
{
    public Toggle? Chosen { get; internal set; }

    /// If true, the player can't switch off the chosen option, only choose another.
    public bool NeedsOne { get; set; } = true;
}
