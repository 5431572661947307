/*
 * Destroys up to a fixed number of shields per target; the base class lowers it to what the target
 * has, so 3 against 2 removes 2.
 */
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions.Shields;

public sealed class BattleAtomicActionDestroyShields : BattleAtomicActionDestroyShieldsBase
{
    [AllowedRange(0, 99)] public int shieldsToDestroy { get; init; } = 1;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => shieldsToDestroy * 0.35f;
    protected override int MaxShieldsToDestroy(ICharacter target) => shieldsToDestroy;
}
