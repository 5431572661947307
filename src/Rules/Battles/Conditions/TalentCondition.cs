using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Conditions;

/// What must hold around a character for its trait or talent to work.
public abstract class TalentCondition
{
    public abstract bool CheckCondition(ICharacter character, BattleEngineUtils utils);
}
