using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Characters.Statuses;

/// A buff or a debuff.
[Rows("characters/statuses")]
public sealed class CharacterStatusBaseData : CharacterAttributesBaseData
{
    public enum StatusType { Regular, Technical, Artifact, Prefixed }

    public enum StatusEffectType { Buff, Debuff }

    public StatusType Type { get; init; }
    public StatusEffectType statusEffectType { get; init; }

    /// The icon in texts and lists. Without one it is the status's own. In texts, "-Buff" or "-Debuff" is added to its name.
    public string? iconName { get => field ?? IconRef; init; }

    /// The effect when a character gets the status. Without one, arrows rise or sink.
    public string? OnStatusReceivedVFXRef { get => field ?? (IsTechnicalStatus ? null : EffectType == StatusEffectType.Buff ? "buff" : "debuff"); init; }
    public bool OverrideOnStatusReceivedVFXPos { get; init; }
    public string? StatusVFXRef { get; init; }
    public bool OverrideStatusVFXPos { get; init; }

    /// The pose of its bearer.
    public StatusAnimationType StatusAnimation { get; init; }

    /// Weaker statuses that this one replaces and keeps away.
    public IReadOnlyList<CharacterStatusBaseData> OvershadowsStatuses { get; init; } = [];

    public StatusDurationDecreaseTime DurationDecreaseTime { get; init; } = StatusDurationDecreaseTime.OnActorTurnEnd;

    /// 0 for no limit.
    [AllowedRange(0, 99)] public int MaxDuration { get; init; }

    /// How valuable the status is to the auto-battle.
    public float StatusPowerCalcValue { get; init; }

    public IReadOnlyList<CharacterModifier> Modifiers { get; init; } = [];

    /// The stats that give a chance, in percent, to resist it.
    public IReadOnlyList<ModifierType> ResistanceModifiers { get; init; } = [];

    public bool ShouldRemoveWhenCasterDies { get; init; }
    public bool ShouldRemoveOnAttacked { get; init; }
    public bool ShouldRemoveOnAttacking { get; init; }

    /// True if a character that loses the status may still act in this turn.
    public bool RefundsTurnOnRemoval { get; init; }
    public bool CannotBeReflected { get; init; }

    public StatusEffectType EffectType => statusEffectType;
    public bool IsArtifactStatus => Type == StatusType.Artifact;
    public bool IsPrefixedStatus => Type == StatusType.Prefixed;

    /// True for statuses that the player never sees.
    public bool IsTechnicalStatus => Type is StatusType.Technical or StatusType.Artifact;
    public bool IsNonRemovable => Type != StatusType.Regular;

    public bool Gives(ModifierType type)
    {
        for (var i = 0; i < Modifiers.Count; i++) if (Modifiers[i].ModifierType == type) return true;
        return false;
    }

    public static CharacterStatusBaseData CreateTechnicalStatusData(string displayName, StatusEffectType effectType, IReadOnlyList<CharacterModifier> modifiers)
        =>
        new() { Type = StatusType.Technical, DisplayName = displayName, statusEffectType = effectType, Modifiers = modifiers };
}
