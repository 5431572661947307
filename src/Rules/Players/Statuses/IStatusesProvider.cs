using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// Bonuses for the stats of a player's heroes that apply in and outside of battles, for example from the pillars of power.
public interface IStatusesProvider
{
    /// Adds the bonuses that this character has independently of the battle, for example from the pillars of power, which increase the stats of a hero class.
    /// `type` limits them to one source; null adds all.
    void AddValidStatuses(ICharacter character, List<CharacterModifier> modifiedStatuses, GlobalStatusType? type = null);

    void AddStatusesForSerialization(List<PotentialStatus> modifiedStatuses, GlobalStatusType? type = null);
    void AdjustPowerByStatuses(ICharacter character, ref float power);
}
