namespace Game.Explore.Behaviours;

public sealed class ExploreDestroyObjectsBehaviour : ExploreBehaviour
{
    public IReadOnlyList<string> objectsToDestroy { get; init; } = [];

    public override bool Activate(ExploreObject at)
    {
        foreach (var id in objectsToDestroy) at.Map.Find(id)?.DestroyAndSave();
        return true;
    }
}

/// Shows or hides objects until the player leaves the land. The change isn't saved, so it must be repeated on the next visit.
public sealed class ExploreEnableObjectBehaviour : ExploreBehaviour
{
    public IReadOnlyList<Change> objects { get; init; } = [];

    public override bool Activate(ExploreObject at)
    {
        foreach (var (id, isEnabled) in objects) at.Map.Find(id)?.SetEnabled(isEnabled);
        return true;
    }

    public sealed record Change(string obj, bool shouldEnable = true);
}

public sealed class ExploreEnableCollidersBehaviour : ExploreBehaviour
{
    public IReadOnlyList<ColliderChange> colliderChanges { get; init; } = [];

    public override bool Activate(ExploreObject at)
    {
        foreach (var (id, isEnabled) in colliderChanges) at.Map.Find(id)?.SetCollider(isOn: isEnabled);
        return true;
    }

    public sealed record ColliderChange(string collider, bool isEnabled = true);
}

/// Lets the player walk through an object in a land while a quest needs the object with this behaviour. At other times, the object blocks the way. With
/// setTriggerWhenQuestActive set to false, it is the other way round.
public sealed class ExploreSetColliderTriggerByQuestState : ExploreBehaviour
{
    public string? collider { get; init; }
    public bool setTriggerWhenQuestActive { get; init; } = true;

    public override bool Activate(ExploreObject at)
    {
        (collider is null ? at : at.Map.Find(collider))?.SetCollider(isTrigger: at.QuestState != ExploreQuestState.Inactive == setTriggerWhenQuestActive);
        return true;
    }
}
