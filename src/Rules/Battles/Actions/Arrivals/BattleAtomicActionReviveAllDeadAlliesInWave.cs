using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Arrivals;

/// Revives all allies who have died in the current wave, except for large ones and those whose revival is blocked.
public sealed class BattleAtomicActionReviveAllDeadAlliesInWave : BattleAtomicActionReviveBase
{
    protected override UpgradeComponentId Upgrade => UpgradeComponentId.AtomicActionReviveAllDeadAlliesInWave;
    protected override int AmountToRevive => int.MaxValue;

    protected override bool IsCharacterRevivable(CharacterAbilityExecutionDTO dto, ICharacter character) =>
        base.IsCharacterRevivable(dto, character) && character.ContextData.GetOrCreateStatsForWave(dto.Utils.BattleState).TimesDied > 0;
}
