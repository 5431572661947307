using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using static Game.Battles.Control.BattlePlayerAbilityInput;

namespace Game.Battles.Saves;

/// A decision as numbers, to save it and repeat it in the same battle. Actor and Target are indexes in the list of the turn's characters, Ability in the
/// actor's abilities.
public readonly record struct BattleDecision(
    int Actor, int Ability, GridPosition TargetPosition, int Target, IReadOnlyList<GridPosition>? Path, bool IsMovementSeparate, bool IsGuaranteedKill = false)
{
    const int MOVE = -1;

    /// Player decisions without an ability and a target, such as skipping a turn. In saves, they are numbers below MOVE.
    static readonly BattlePlayerAbilityInput[] markers = [SKIP_CHARACTER_TURN_PLAYER_INPUT, SKIP_TEAM_TURN_PLAYER_INPUT, KILL_CHARACTER_PLAYER_INPUT];

    /// Converts an action to numbers for the save. Must be called before the action is performed, since that changes the lists.
    public static BattleDecision Of(BattlePlayerAbilityInput input, BattleEngineUtils battle)
    {
        var state = battle.BattleState;
        var actor = state.ActingCharacter == null ? -1 : state.TurnSafeCharactersAndDragons.IndexOf(state.ActingCharacter);
        var marker = Array.IndexOf(markers, input);
        if (marker >= 0) return new(actor, MOVE - 1 - marker, default, -1, null, false);

        var abilities = state.ActingCharacter!.ContextData.CharacterAbilities;
        var abilityIndex = abilities.Count - 1;
        while (abilityIndex >= 0 && abilities[abilityIndex] != input.ability) abilityIndex--;
        var option = input.actionOption!;
        var target = option.target == null ? -1 : state.TurnSafeCharactersAndDragons.IndexOf(option.target);
        return new(actor, abilityIndex, option.targetPosition, target, option.path, option.isMovementSeparate, state.IsGuaranteedKillAction);
    }

    public BattlePlayerAbilityInput Repeat(BattleEngineUtils battle)
    {
        var state = battle.BattleState;
        state.ActingCharacter = Actor < 0 ? null : state.TurnSafeCharactersAndDragons[Actor];
        state.IsGuaranteedKillAction = IsGuaranteedKill;
        if (Ability < MOVE) return markers[MOVE - 1 - Ability];
        return new()
        {
            ability = Ability == MOVE ? state.ActingCharacter!.MoveAbility : state.ActingCharacter!.ContextData.CharacterAbilities[Ability],
            actionOption = new()
            {
                target = Target < 0 ? null : state.TurnSafeCharactersAndDragons[Target],
                targetPosition = TargetPosition,
                path = Path,
                isMovementSeparate = IsMovementSeparate,
            },
        };
    }
}
