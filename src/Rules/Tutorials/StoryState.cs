namespace Game.Tutorials;

public enum ShowDirectionType { Left, Right }

/// A line of a dialog, with the character who speaks.
public sealed class StoryState
{
    public int characterId { get; init; }

    /// The localization key of the line. If there is a text with this key, it is used instead of characterSaying.
    public string? localizationKey { get; init; }
    public string? characterSaying { get; init; }

    public ShowDirectionType showDirection { get; init; }
    public float dialogOffset { get; init; }
    public string? customContentAddress { get; init; }
    public bool showNextButton { get; init; }
    public bool ignoreClicks { get; init; }
}
