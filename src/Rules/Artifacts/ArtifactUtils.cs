using Game.Characters;

namespace Game.Artifacts;

public static class ArtifactUtils
{
    public static bool IsLocked(ArtifactSlotLockData lockData, ICharacter character) =>
        (lockData.Type == ArtifactSlotLockData.LockType.Rank ? character.Rank : character.AscensionLevel) < lockData.Level;
}
