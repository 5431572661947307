/*
 * Compares the names that abilities' visual effects refer to with the keys of the effect and
 * projectile rows, and returns a message for each unknown name.
 */
using Game.Art.Magic;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Avatars.Vfx;

/// Checks that the effects and projectiles of all abilities exist.
sealed class SkillVfxValidator(ContentValueCollection<AbilityVfxBaseData> abilityVfx, Rows<Effect> effects, Rows<ProjectileConfig> projectiles)
    : IContentValidator
{
    /// <summary>
    /// A null reference means that none is wanted and is skipped. An ability with two unknown
    /// effects and an unknown projectile gives three messages.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. from look in abilityVfx
           from effect in new[] { look.Value.ActingFullscreenEffectRef, look.Value.ActingCharacterEffectRef, look.Value.TargetCharacterEffectRef }
           where effect != null && !effects.ContainsKey(effect)
           select $"{look.Place}: {ContentReader.Unknown("effect", effect, effects.Keys)}",
        .. from look in abilityVfx
           let shot = look.Value.ProjectileTemplateRef
           where shot != null && !projectiles.ContainsKey(shot)
           select $"{look.Place}: {ContentReader.Unknown("projectile", shot, projectiles.Keys)}",
    ];
}
