using Game.Art.Magic;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Avatars.Vfx;

/// Checks that the effects and projectiles of all abilities exist.
sealed class SkillVfxValidator(ContentValueCollection<AbilityVfxBaseData> looks, Rows<Effect> effects, Rows<ProjectileConfig> shots) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
    [
        .. from look in looks
           from effect in new[] { look.Value.ActingFullscreenEffectRef, look.Value.ActingCharacterEffectRef, look.Value.TargetCharacterEffectRef }
           where effect != null && !effects.ContainsKey(effect)
           select $"{look.Place}: {ContentReader.Unknown("effect", effect, effects.Keys)}",
        .. from look in looks
           let shot = look.Value.ProjectileTemplateRef
           where shot != null && !shots.ContainsKey(shot)
           select $"{look.Place}: {ContentReader.Unknown("projectile", shot, shots.Keys)}",
    ];
}
