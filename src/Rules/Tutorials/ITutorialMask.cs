using Game.Tutorials.Tags;

namespace Game.Tutorials;

/// Covers all screens during a tutorial, except for the object that the player has to touch.
public interface ITutorialMask
{
    void SetTutorialItems(TutorialsItemData items);
}

/// What a tutorial step shows. If there is nothing to touch, a click anywhere continues.
public readonly record struct TutorialsItemData(HandPositions handPosition)
{
    public ITaggedObject? ClickArea { get; init; }
    public ITaggedObject? toggleArea { get; init; }
    public IReadOnlyList<StoryState> storyStates { get => field ?? []; init; }

    /// The tags of objects that this step of the tutorial explains. They are highlighted if the player doesn't have to click anything, and not covered by the
    /// dialog.
    public IReadOnlyList<string> About { get => field ?? []; init; }
    public Action? onTerminate { get; init; }
    public bool shouldNotBlockInput { get; init; }

    /// The size of the area that the tutorial highlights, if it differs from the object's size.
    public MaskSize? customMaskSize { get; init; }
}

public readonly record struct MaskSize(float width, float height);
