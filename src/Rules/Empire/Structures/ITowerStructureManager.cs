using Game.Characters;

namespace Game.Empire.Structures;

/// A tower that can be defended.
public interface ITowerStructureManager : IAssignableStructureManager
{
    /// Tells whether the warning is on now.
    event Action<bool>? OnIsAttackInLessThanOneHourChanged;

    int WarMachinePower { get; }
    int AssignedPartyPartyPower { get; }
    int DefenderPower => WarMachinePower + AssignedPartyPartyPower;

    /// Raiders stand before this tower.
    bool IsAttackWindowActive { get; }
    long SecondsToAttackWindowEnd { get; }

    /// They are thought to be stronger than its defence.
    bool ShouldShowAttackWarning { get; }

    /// None while the tower isn't built. A battle needs one of its own.
    ICharacter? GetWarMachineCharacter(bool allowCache);
}
