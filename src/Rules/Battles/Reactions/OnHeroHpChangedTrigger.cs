/*
 * Turns health changes into triggers for falling below half, for a heavy loss and for the change
 * itself.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

public sealed class OnHeroHpChangedTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    /// <summary>
    /// Fractions of the maximum health. The names of the triggers below repeat them as percentages,
    /// so both have to change together.
    /// </summary>
    const float HP_THRESHOLD = 0.5f, SINGLE_HIT_HP_THRESHOLD = 0.3f;

    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharacterHealthDelta == null) return;
        foreach (var (character, change) in delta.CharacterHealthDelta)
        {
            var (maxHealth, health) = ((float)character.MaxHealth, (float)character.CurrHealth);
            // The current health already includes the change, so subtracting it gives the value
            // before. With a maximum of 200, health 90 and change -30, the share fell from 0.6 to
            // 0.45 and the trigger runs; the loss of 0.15 is too small for the next one.
            if (change < 0 && health / maxHealth < HP_THRESHOLD && (health - change) / maxHealth >= HP_THRESHOLD)
                await executor.ExecuteTrigger<BattleTriggerOnActorHpDroppedBelow50Percent>(delta, character, null, cancellationToken);
            if (-change / maxHealth >= SINGLE_HIT_HP_THRESHOLD)
                await executor.ExecuteTrigger<BattleTriggerOnActorLost30PercentMaxHealthOnAction>(delta, character, null, cancellationToken);
            await OfferToAll<BattleTriggerOnCharacterHealthChanged>(executor, delta, character, cancellationToken);
        }
    }
}
