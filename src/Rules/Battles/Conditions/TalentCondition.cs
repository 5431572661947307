using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Conditions;

/// A condition for a character's trait or talent to be active.
public abstract class TalentCondition
{
    public abstract bool CheckCondition(ICharacter character, BattleEngineUtils utils);
}
