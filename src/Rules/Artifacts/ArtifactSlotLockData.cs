namespace Game.Artifacts;

/// The condition for unlocking an artifact slot of a hero.
public readonly record struct ArtifactSlotLockData(int Level, ArtifactSlotLockData.LockType Type)
{
    public enum LockType { Ascension, Rank }
}
