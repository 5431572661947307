using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// Bonuses that the heroes of a player have from outside the battle.
public interface IStatusesProvider
{
    /// Adds the modifiers that this character gets.
    void AddValidStatuses(ICharacter character, List<CharacterModifier> modifiedStatuses, GlobalStatusType? type = null);

    void AddStatusesForSerialization(List<PotentialStatus> modifiedStatuses, GlobalStatusType? type = null);
    void AdjustPowerByStatuses(ICharacter character, ref float power);
}
