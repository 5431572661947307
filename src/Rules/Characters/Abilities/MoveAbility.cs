/*
 * Defines moving as ordinary ability data in one shared instance, which matters because
 * CharacterAbility compares definitions by reference.
 */
using Game.Battles.Actions;

namespace Game.Characters.Abilities;

/// The ability to move, which every character has.
public static class MoveAbility
{
    public static readonly CharacterAbilityBaseData Data = new()
    {
        Id = "move",
        DisplayName = "Move",
        Category = AbilityCategory.Walk,
        TargetType = CharacterAbilityTargetType.EmptyTile,
        RangeType = CharacterAbilityRangeType.Self,
        Steps = [new() { Actions = [new BattleAtomicActionMove()] }],
    };
}
