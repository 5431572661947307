using Game.Characters;

namespace Game.Empire.Structures;

/// A tower in the kingdom, which heroes and a war machine defend against raids.
public interface ITowerStructureManager : IAssignableStructureManager
{
    /// Raised with true when the next raid on this tower is less than an hour away, and with false when that is no longer the case.
    event Action<bool>? OnIsAttackInLessThanOneHourChanged;

    int WarMachinePower { get; }
    int AssignedPartyPartyPower { get; }
    int DefenderPower => WarMachinePower + AssignedPartyPartyPower;

    /// True while raiders attack this tower of the kingdom, so that the player can fight them.
    bool IsAttackWindowActive { get; }
    long SecondsToAttackWindowEnd { get; }

    /// True if the next raid is probably stronger than the tower's defence.
    bool ShouldShowAttackWarning { get; }

    /// The war machine that helps to defend this tower of the kingdom against raids. Null if the tower isn't built yet. Battles need a new object, so
    /// allowCache must be false for them.
    ICharacter? GetWarMachineCharacter(bool allowCache);
}
