using Game.Battles.Execution;
using Game.Characters.Abilities;

namespace Game.Battles.Control;

/// The next action of a side. The static markers, such as for skipping a turn, are compared by reference.
public sealed class BattlePlayerAbilityInput
{
    public static readonly BattlePlayerAbilityInput SKIP_CHARACTER_TURN_PLAYER_INPUT = new();
    public static readonly BattlePlayerAbilityInput SKIP_TEAM_TURN_PLAYER_INPUT = new();
    public static readonly BattlePlayerAbilityInput KILL_CHARACTER_PLAYER_INPUT = new();

    public CharacterAbilityBase? ability;
    public BattleActionOption? actionOption;
}
