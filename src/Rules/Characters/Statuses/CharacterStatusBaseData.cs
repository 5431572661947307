using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Characters.Statuses;

/// The definition of a status: a buff or debuff.
[Rows("characters/statuses")]
public sealed class CharacterStatusBaseData : CharacterAttributesBaseData
{
    public enum StatusType { Regular, Technical, Artifact, Prefixed }

    public enum StatusEffectType { Buff, Debuff }

    public StatusType Type { get; init; }
    public StatusEffectType statusEffectType { get; init; }

    /// The icon in texts and lists. By default the status's own icon. In texts, "-Buff" or "-Debuff" is appended to the name.
    public string? iconName { get => field ?? IconRef; init; }

    /// The visual effect when a character gets the status. By default rising or sinking arrows.
    public string? OnStatusReceivedVFXRef { get => field ?? (IsTechnicalStatus ? null : EffectType == StatusEffectType.Buff ? "buff" : "debuff"); init; }
    public bool OverrideOnStatusReceivedVFXPos { get; init; }
    public string? StatusVFXRef { get; init; }
    public bool OverrideStatusVFXPos { get; init; }

    /// The pose of a character with this status.
    public StatusAnimationType StatusAnimation { get; init; }

    /// Weaker statuses that this one replaces, and that can't be added while it is active.
    public IReadOnlyList<CharacterStatusBaseData> OvershadowsStatuses { get; init; } = [];

    public StatusDurationDecreaseTime DurationDecreaseTime { get; init; } = StatusDurationDecreaseTime.OnActorTurnEnd;

    /// The highest number of turns that the status can last. 0 for no limit.
    [AllowedRange(0, 99)] public int MaxDuration { get; init; }

    /// The value of one turn with this status, for the decisions of the auto-battle and for the power of abilities. Positive for harmful statuses, too.
    public float StatusPowerCalcValue { get; init; }

    public IReadOnlyList<CharacterModifier> Modifiers { get; init; } = [];

    /// The stats that give the target a chance, in percent, to resist the status.
    public IReadOnlyList<ModifierType> ResistanceModifiers { get; init; } = [];

    public bool ShouldRemoveWhenCasterDies { get; init; }
    public bool ShouldRemoveOnAttacked { get; init; }
    public bool ShouldRemoveOnAttacking { get; init; }

    /// True if a character who loses the status can still act in this turn.
    public bool RefundsTurnOnRemoval { get; init; }
    public bool CannotBeReflected { get; init; }

    public StatusEffectType EffectType => statusEffectType;
    public bool IsBuff => EffectType == StatusEffectType.Buff;
    public bool IsArtifactStatus => Type == StatusType.Artifact;
    public bool IsPrefixedStatus => Type == StatusType.Prefixed;

    /// True for statuses that aren't shown to the player.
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
