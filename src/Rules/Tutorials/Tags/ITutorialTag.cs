using Game.Tutorials.Scenarios;

namespace Game.Tutorials.Tags;

/// Gives something on the screen a name by which lessons find it.
public interface ITutorialTag
{
    string? TagId { get; }
    ITaggedObject TaggedObject { get; }
}

/// The place where a lesson begins. Nothing points at it.
public interface ITutorialStarterTag
{
    string TagId { get; }
    IReadOnlyList<TutorialUnlockCondition> UnlockConditions { get; }

    /// No screen lies over it, and none is about to.
    bool IsSeen { get; }
}
