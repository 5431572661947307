using Game.Battles.Flow;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Makes a provoked character attack whoever provoked him, and stay next to him.
public sealed class AutomatedBattleActionProvoked : AutomatedBattleActionForceDefaultAttackAbility
{
    public override ModifierType ForcedControlledModifier => ModifierType.Provoke;

    protected override HeroBattleLabelType LabelType => HeroBattleLabelType.Provoked;

    protected override bool AllowMovement(ICharacter character, BattleEngineUtils battle) =>
        character.ContextData.GetStatusByModifierType(ModifierType.Provoke)?.Sources.Exists(
            source => battle.BattleMapManager.IsAdjacent(character, source.character)) != true;

    /// The abilities with which a provoked character can attack whoever provoked him. Melee abilities of unlimited range are used only if there are no
    /// others.
    protected override IEnumerable<CharacterAbility> Choose(IReadOnlyList<CharacterAbility> abilities)
    {
        var melee = abilities.Where(ability =>
            ability.RangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.Any or CharacterAbilityRangeType.MeleeAndRanged);
        return melee.Any() ? melee : abilities.Where(ability => ability.RangeType == CharacterAbilityRangeType.UnlimitedMelee);
    }
}
