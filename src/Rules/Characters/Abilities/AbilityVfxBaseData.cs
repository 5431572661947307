/*
 * Describes the look of an ability's step as immutable data, which DefaultAbilityVfxSelector
 * varies by making changed copies.
 */
namespace Game.Characters.Abilities;

/// <summary>
/// Melee comes first and so is the value of an unset AnimationType. DefaultAbilityVfxSelector
/// returns defined effects with another type unchanged, but may replace Melee by a type that suits
/// the actions.
/// </summary>
public enum CharacterAbilityAnimationType { Melee, Ranged, Magic, BoostAlly, Spawn }

/// The animation and visual effects of an ability's step. Effects are referenced by name.
public sealed record AbilityVfxBaseData
{
    public enum ProjectileType { Single, PerTarget, Chain, FromRandomLocations }

    public CharacterAbilityAnimationType AnimationType { get; init; }
    public bool ShouldForceAnimations { get; init; }

    public string? ActingFullscreenEffectRef { get; init; }
    public string? ActingCharacterEffectRef { get; init; }
    public bool OverrideActingEffectPos { get; init; }
    public bool ActingEffectLookAtTarget { get; init; }
    public bool ShouldShakeCameraOnActor { get; init; }

    public string? ProjectileTemplateRef { get; init; }
    public ProjectileType projectileType { get; init; }
    public bool OverrideProjectilePos { get; init; }

    public string? TargetCharacterEffectRef { get; init; }
    public bool OverrideTargetEffectPos { get; init; }
    public bool ShouldShakeCameraOnTarget { get; init; }
}
