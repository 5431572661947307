using Engine;

namespace Game.Spare;

/// Switches between the normal objects of a character and those that it has while it works in a mine.
public sealed class AvatarMiner : Component
{
    public required IReadOnlyList<SceneObject> normalObjects { get; init; }
    public required IReadOnlyList<SceneObject> minerObjects { get; init; }

    public void UpdateState(bool isMiner)
    {
        foreach (var thing in normalObjects) thing.SetActive(!isMiner);
        foreach (var thing in minerObjects) thing.SetActive(isMiner);
    }
}
