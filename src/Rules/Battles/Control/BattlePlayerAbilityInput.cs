using Game.Battles.Execution;
using Game.Characters.Abilities;

namespace Game.Battles.Control;

/// What a side does next. The markers are known by identity: they say nothing by their members.
public sealed class BattlePlayerAbilityInput
{
    public static readonly BattlePlayerAbilityInput SKIP_CHARACTER_TURN_PLAYER_INPUT = new();
    public static readonly BattlePlayerAbilityInput SKIP_TEAM_TURN_PLAYER_INPUT = new();
    public static readonly BattlePlayerAbilityInput KILL_CHARACTER_PLAYER_INPUT = new();

    public CharacterAbilityBase? ability;
    public BattleActionOption? actionOption;
}
