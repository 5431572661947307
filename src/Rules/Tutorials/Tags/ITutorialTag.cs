using Game.Tutorials.Scenarios;

namespace Game.Tutorials.Tags;

/// Assigns a name to an object on the screen, by which tutorials find it.
public interface ITutorialTag
{
    string? TagId { get; }
    ITaggedObject TaggedObject { get; }
}

/// Marks a place in the game where a tutorial can start.
public interface ITutorialStarterTag
{
    string TagId { get; }
    IReadOnlyList<TutorialUnlockCondition> UnlockConditions { get; }

    /// True if the player can see the place where the tutorial can start: no screen covers it or is about to.
    bool IsVisible { get; }
}
