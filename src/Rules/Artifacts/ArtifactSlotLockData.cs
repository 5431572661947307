namespace Game.Artifacts;

/// What a hero must reach before he can wear a kind of artifact.
public readonly record struct ArtifactSlotLockData(int Level, ArtifactSlotLockData.LockType Type)
{
    public enum LockType { Ascension, Rank }
}
