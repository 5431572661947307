using Engine;

namespace Game.Spare;

/// Shows as many objects of a list as the level that SetupForLevel gets, and hides the others: one object at level 1, two at level 2 and so on.
public sealed class PropManager : Component
{
    public required IReadOnlyList<SceneObject> propLevels { get; init; }

    public void SetupForLevel(int level)
    {
        foreach (var (i, prop) in propLevels.Index()) prop.SetActive(i < level);
    }
}
