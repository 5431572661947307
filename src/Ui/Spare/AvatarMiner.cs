using Engine;

namespace Game.Spare;

/// What a character has with it at work in a mine, and what it has at other times.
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
