using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles.States;

/// What characters bring into a battle: bonuses of artifacts, blessings of a season.
public interface IStartingStatusSource
{
    /// Whether those get them, too, who rise from the dead on the other side.
    bool IsForRisen => false;

    /// A status may come more than once; each time it adds a reason.
    IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo);
}
