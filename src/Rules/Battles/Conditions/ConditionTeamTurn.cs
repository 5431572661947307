/*
 * Tests whether the side whose turn it is suits a condition, as seen by the actor.
 */
using Game.Battles.States;
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

/// Whose turn it is, relative to a character.
public enum ConditionTeamTurn { Any, Ally, Enemy }

public static class ConditionTeamTurnExtensions
{
    /// <summary>
    /// Ally includes the actor's own side: for an enemy actor in the enemy turn both flags are
    /// true, so Ally fits and Enemy doesn't.
    /// </summary>
    public static bool DoesCharacterFit(this ConditionTeamTurn teamTurn, ICharacter actor, IBattleState battleState) => teamTurn switch
    {
        ConditionTeamTurn.Any => true,
        ConditionTeamTurn.Ally => battleState.IsEnemy(actor) == battleState.IsEnemyTurn,
        ConditionTeamTurn.Enemy => battleState.IsEnemy(actor) != battleState.IsEnemyTurn,
        _ => SwitchCaseUtils.UnhandledEnumValue(teamTurn, false),
    };
}
