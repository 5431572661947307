/*
 * Chooses default effects from the animation type, the kind of character and, for ranged attacks
 * without a projectile, the weapon. Fit and ApplyWeapon call each other: the weapon may change the
 * animation type, and the second pass then fills in the effects that suit the new type. The data
 * passed in stays unchanged, as each step returns a copy.
 */
using Game.Art;
using Game.Characters.Abilities;
using static Game.Characters.Abilities.AbilityVfxBaseData;

namespace Game.Avatars;

/// Completes missing values in the visual effects of an ability, depending on the character that uses it.
public static class AbilityVfxDefaultsResolver
{
    public static AbilityVfxBaseData Fit(AbilityVfxBaseData vfxData, CharacterFigureTemplate actor)
    {
        // Also the end of the detour for characters without a listed weapon, or who aren't among
        // the heroes: they return as melee with "stone" and get "hit" here.
        if (vfxData.AnimationType == CharacterAbilityAnimationType.Melee)
            return vfxData with { TargetCharacterEffectRef = vfxData.TargetCharacterEffectRef ?? "hit" };
        // Only a missing projectile is replaced by breath. A dragon with its own projectile goes
        // through the cases below, where the weapon no longer matters.
        if (actor.BaseData.IsDragon && vfxData.ProjectileTemplateRef is null)
            return vfxData with
            {
                ActingCharacterEffectRef = vfxData.ActingCharacterEffectRef ?? "inhale",
                ProjectileTemplateRef = "breath",
                projectileType = ProjectileType.PerTarget,
                OverrideProjectilePos = true,
                ShouldShakeCameraOnActor = vfxData.AnimationType != CharacterAbilityAnimationType.BoostAlly,
            };
        if (vfxData.AnimationType == CharacterAbilityAnimationType.Ranged)
            return vfxData.ProjectileTemplateRef is null ? ApplyWeapon(vfxData, actor)
                : vfxData with { TargetCharacterEffectRef = vfxData.TargetCharacterEffectRef ?? "hit" };
        // Reached by all remaining types, including ranged attacks that a staff has turned into
        // magic. A spawn without effects gets "gather" and "summon"; if its target effect is set,
        // only "gather" is added.
        return vfxData with
        {
            ActingCharacterEffectRef = vfxData.ActingCharacterEffectRef ?? "gather",
            TargetCharacterEffectRef = vfxData.TargetCharacterEffectRef ?? vfxData.AnimationType switch
            {
                CharacterAbilityAnimationType.BoostAlly => "buff",
                CharacterAbilityAnimationType.Spawn => "summon",
                _ => "spell-hit",
            },
        };
    }

    /// Sets the projectile and the animation of an attack by the character's weapon. Characters without a bow or magic throw a stone.
    static AbilityVfxBaseData ApplyWeapon(AbilityVfxBaseData vfxData, CharacterFigureTemplate actor)
        => Fit(Cast.Heroes.GetValueOrDefault(actor.Name)?.Weapon switch
        {
            "bow" or "crossbow" => vfxData with { ProjectileTemplateRef = "arrow" },
            "staff" or "lamp-staff" or "trident" or "scythe" => vfxData with
            {
                AnimationType = CharacterAbilityAnimationType.Magic,
                ProjectileTemplateRef = "spark"
            },
            _ => vfxData with { AnimationType = CharacterAbilityAnimationType.Melee, ProjectileTemplateRef = "stone" },
        }, actor);
}
