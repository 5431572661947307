using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles.States;

/// Provides statuses that characters have from the start of a battle, such as artifact bonuses.
public interface IStartingStatusSource
{
    /// True if characters that are revived on the opponent's side also get the statuses that this source provides at the start of a battle, such as artifact
    /// bonuses.
    bool AppliesOnRevival => false;

    /// The statuses that the character has from the start of the battle. If one is in the list several times, each occurrence adds a source to it.
    IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo);
}
