using Game.Characters;

namespace Game.Empire.Structures;

/// A tower that can be defended.
public interface ITowerStructureManager : IAssignableStructureManager
{
    /// True when the warning begins, false when it ends.
    event Action<bool>? OnIsAttackInLessThanOneHourChanged;

    int WarMachinePower { get; }
    int AssignedPartyPartyPower { get; }
    int DefenderPower => WarMachinePower + AssignedPartyPartyPower;

    /// True while raiders can be fought at this tower.
    bool IsAttackWindowActive { get; }
    long SecondsToAttackWindowEnd { get; }

    /// True if the raiders are probably stronger than the tower's defence.
    bool ShouldShowAttackWarning { get; }

    /// Null while the tower isn't built. A battle needs a new one, without the cache.
    ICharacter? GetWarMachineCharacter(bool allowCache);
}
