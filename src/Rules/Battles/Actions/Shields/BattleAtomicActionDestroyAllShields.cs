/*
 * Destroys every shield a target has, by giving the base class the target's own shield count as
 * the limit.
 */
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Shields;

public sealed class BattleAtomicActionDestroyAllShields : BattleAtomicActionDestroyShieldsBase
{
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 1.5f;
    protected override int MaxShieldsToDestroy(ICharacter target) => target.CurrShields;
}
