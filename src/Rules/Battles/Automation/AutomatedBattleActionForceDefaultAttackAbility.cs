/*
 * Shows a label, narrows the harmful abilities with Choose and has AutomatedBattleActionUtils find
 * the strongest use among them. AutomatedBattleActionProvoked inherits Decide and changes its
 * outcome through the overridable members.
 */
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Attacks with the default ability, without moving.
public class AutomatedBattleActionForceDefaultAttackAbility : AutomatedBattleAction
{
    public override ModifierType ForcedControlledModifier => ModifierType.ForceDefaultAttackAbility;

    protected virtual HeroBattleLabelType LabelType => HeroBattleLabelType.ForceDefaultAttack;
    /// <summary>
    /// Can only take movement away, because Decide also requires hasMovement.
    /// </summary>
    protected virtual bool AllowMovement(ICharacter character, BattleEngineUtils battle) => false;
    protected virtual IEnumerable<CharacterAbility> Choose(IReadOnlyList<CharacterAbility> abilities) => abilities;

    public override BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils)
    {
        utils.Battle.AtomicActionUtils.AnimateCharacterLabel(character, LabelType);
        var abilities = Choose([.. utils.Battle.AtomicActionUtils.GetAvailableAbilitiesByCategory(character, AbilityCategory.Harmful, false)]).ToArray();
        // If no ability is left, the filter rejects all of them, so not even a plain move is
        // planned and Input is null.
        return utils.TryUsingStrongestActiveAbility(character, hasMovement && AllowMovement(character, utils.Battle), abilities.Contains).Input;
    }
}
