using Game.Tutorials.Tags;

namespace Game.Tutorials;

/// Covers all screens during a lesson, but for what the player is to touch.
public interface ITutorialMask
{
    void SetTutorialItems(TutorialsItemData items);
}

/// What a step shows. Without anything to touch, a click anywhere ends it.
public readonly record struct TutorialsItemData(HandPositions handPosition)
{
    public ITaggedObject? ClickArea { get; init; }
    public ITaggedObject? toggleArea { get; init; }
    public IReadOnlyList<StoryState> storyStates { get => field ?? []; init; }

    /// Tags of what the lesson is about: lit as well, and never covered by who speaks.
    public IReadOnlyList<string> About { get => field ?? []; init; }
    public Action? onTerminate { get; init; }
    public bool shouldNotBlockInput { get; init; }

    /// So large is the light, where the thing itself is no measure.
    public MaskSize? customMaskSize { get; init; }
}

public readonly record struct MaskSize(float width, float height);
