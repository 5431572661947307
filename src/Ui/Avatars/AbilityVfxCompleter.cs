/*
 * Fills gaps in an ability's effects by a chain of cases in which the first match wins. Values
 * that are already set are mostly kept, and the result is a copy. A ranged attack without a
 * projectile takes a detour through Armed, which picks one by weapon and calls Fit again.
 */
using Game.Art;
using Game.Characters.Abilities;
using static Game.Characters.Abilities.AbilityVfxBaseData;

namespace Game.Avatars;

/// Completes missing values in the visual effects of an ability, depending on the character that uses it.
public static class AbilityVfxCompleter
{
    public static AbilityVfxBaseData Fit(AbilityVfxBaseData look, CharacterFigureTemplate actor)
    {
        if (look.AnimationType == CharacterAbilityAnimationType.Melee) return look with { TargetCharacterEffectRef = look.TargetCharacterEffectRef ?? "hit" };
        // Comes before the ranged case, so that a dragon breathes instead of getting a projectile
        // by weapon. Melee attacks have already returned.
        if (actor.BaseData.IsDragon && look.ProjectileTemplateRef is null)
            return look with
            {
                ActingCharacterEffectRef = look.ActingCharacterEffectRef ?? "inhale",
                ProjectileTemplateRef = "breath",
                projectileType = ProjectileType.PerTarget,
                OverrideProjectilePos = true,
                ShouldShakeCameraOnActor = look.AnimationType != CharacterAbilityAnimationType.BoostAlly,
            };
        // Armed always sets a projectile, so the second pass can't come back here. A bow stays
        // ranged and gets "arrow" and "hit". A staff turns the attack into magic, which ends below
        // with "gather" and "spell-hit".
        if (look.AnimationType == CharacterAbilityAnimationType.Ranged)
            return look.ProjectileTemplateRef is null ? Armed(look, actor) : look with { TargetCharacterEffectRef = look.TargetCharacterEffectRef ?? "hit" };
        return look with
        {
            ActingCharacterEffectRef = look.ActingCharacterEffectRef ?? "gather",
            TargetCharacterEffectRef = look.TargetCharacterEffectRef ?? look.AnimationType switch
            {
                CharacterAbilityAnimationType.BoostAlly => "buff",
                CharacterAbilityAnimationType.Spawn => "summon",
                _ => "spell-hit",
            },
        };
    }

    /// Completes the effects of an attack, depending on the character's weapon. Characters without a bow or magic throw a stone.
    static AbilityVfxBaseData Armed(AbilityVfxBaseData look, CharacterFigureTemplate actor) => Fit(Cast.Heroes.GetValueOrDefault(actor.Name)?.Weapon switch
    {
        "bow" or "crossbow" => look with { ProjectileTemplateRef = "arrow" },
        "staff" or "lamp-staff" or "trident" or "scythe" => look with { AnimationType = CharacterAbilityAnimationType.Magic, ProjectileTemplateRef = "spark" },
        _ => look with { AnimationType = CharacterAbilityAnimationType.Melee, ProjectileTemplateRef = "stone" },
    }, actor);
}
