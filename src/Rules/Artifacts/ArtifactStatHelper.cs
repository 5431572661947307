/*
 * Reads the glyph bonuses stored per sub-stat on an artifact, either adding those of one modifier
 * type to a caller's totals or adding a single one to a base value.
 */
using Game.Characters;
using static Game.Characters.CharacterModifier;

namespace Game.Artifacts;

/// Calculates the glyph bonuses of an artifact's sub-stats.
public static class ArtifactStatHelper
{
    /// <summary>
    /// Adds to both totals without resetting them, so the caller must set their starting values.
    /// </summary>
    public static void ApplyGlyphEnchants(ArtifactInstanceData artifact, ModifierType modifierTypeToApply, ref float multiplier, ref int additive)
    {
        if (artifact.glyphEnchantBySubstat is not { } bonuses) return;
        foreach (var (substat, bonus) in bonuses)
        {
            if (bonus <= 0 || substat.ToCharacterModifierType() != modifierTypeToApply) continue;
            // Each flat bonus is rounded separately, with halves going to the even number: 2.5
            // adds 2, 3.5 adds 4.
            if (substat.ToCharacterModifierOperationType() == ModifyOperationType.Add) additive += (int)MathF.Round(bonus);
            else multiplier += bonus;
        }
    }

    /// <summary>
    /// Without an artifact, or with a negative bonus, the base value comes back unchanged.
    /// </summary>
    public static float GetEffectiveSubValue(ArtifactInstanceData? artifact, ArtifactModifier substat, float baseValue) =>
        baseValue + Math.Max(0, artifact?.GetGlyphEnchantValue(substat) ?? 0);
}
