/*
 * Defines triggers for events around health, shields, healing, revival and extra turns. Most of
 * them only hand a number to BattleTriggerOnOwnEvent or BattleTriggerOnTeamEvent and are told
 * apart by their type. BattleTriggerOnCharacterHealthChanged adds a test of its own, which reads
 * the target's health change from the battle delta.
 */
using Game.Battles.Deltas;
using Game.Characters;

namespace Game.Battles.Triggers;

public enum ConditionPositiveNegative { Positive, Negative }

public sealed class BattleTriggerOnActorHpDroppedBelow50Percent() : BattleTriggerOnOwnEvent(0.3f);
public sealed class BattleTriggerOnActorLost30PercentMaxHealthOnAction() : BattleTriggerOnOwnEvent(0.3f);

public sealed class BattleTriggerOnCharacterHealthChanged() : BattleTriggerOnTeamEvent(0.5f)
{
    /// <summary>
    /// Positive unless set, since that is the enum's first member.
    /// </summary>
    public ConditionPositiveNegative change { get; init; }

    /// <summary>
    /// Without a delta or a health table the value is null and nothing fits. Both comparisons are
    /// strict, so Negative accepts -5, but a change of 0 fits neither sign.
    /// </summary>
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) =>
        delta?.CharacterHealthDelta?.GetValueOrDefault(target) is { } health && (change == ConditionPositiveNegative.Positive ? health > 0 : health < 0);
}

public sealed class BattleTriggerOnDestroyEnemyShield() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnGaveAllyShield() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnHeroLostShield() : BattleTriggerOnTeamEvent(0.35f);
public sealed class BattleTriggerOnHeroGainedShields() : BattleTriggerOnTeamEvent(0.35f);

public sealed class BattleTriggerOnHealedAlly() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnHeroUsedHealing() : BattleTriggerOnTeamEvent(0.3f);
public sealed class BattleTriggerOnTeamHeroRevived() : BattleTriggerOnTeamEvent(0.2f);

public sealed class BattleTriggerOnGaveAllyExtraTurn() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnHeroGotExtraTurn() : BattleTriggerOnTeamEvent(0.5f);
