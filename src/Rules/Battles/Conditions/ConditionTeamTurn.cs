using Game.Battles.States;
using Game.Characters;

namespace Game.Battles.Conditions;

/// Whose turn it is, seen by a character.
public enum ConditionTeamTurn { Any, Ally, Enemy }

public static class ConditionTeamTurnExtensions
{
    public static bool DoesCharacterFit(this ConditionTeamTurn teamTurn, ICharacter actor, IBattleState battleState) =>
        teamTurn == ConditionTeamTurn.Any || teamTurn == ConditionTeamTurn.Ally == (battleState.IsEnemy(actor) == battleState.IsEnemyTurn);
}
