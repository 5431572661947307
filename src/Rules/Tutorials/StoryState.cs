namespace Game.Tutorials;

public enum ShowDirectionType { Left, Right }

/// What somebody says in a story.
public sealed class StoryState
{
    public int characterId { get; init; }

    /// The text under this key wins over the one written here.
    public string? localizationKey { get; init; }
    public string? characterSaying { get; init; }

    public ShowDirectionType showDirection { get; init; }
    public float dialogOffset { get; init; }
    public string? customContentAddress { get; init; }
    public bool showNextButton { get; init; }
    public bool ignoreClicks { get; init; }
}
