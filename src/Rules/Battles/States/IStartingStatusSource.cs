using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles.States;

/// What characters bring into a battle: bonuses of artifacts, blessings of a season.
public interface IStartingStatusSource
{
    /// True if characters who are raised on the other side get these statuses, too.
    bool IsForRisen => false;

    /// A status may be in the list several times. Each time adds a source to it.
    IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo);
}
