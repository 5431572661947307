using Engine;

namespace Game.Spare;

/// Shows one more object for each level.
public sealed class PropManager : Component
{
    public required IReadOnlyList<SceneObject> propLevels { get; init; }

    public void SetupForLevel(int level)
    {
        foreach (var (i, prop) in propLevels.Index()) prop.SetActive(i < level);
    }
}
