using Game.Characters;
using Infrastructure.Formatting;
using static Game.Characters.CharacterModifier;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.Artifacts;

/// Reads an artifact's stats as they are shown to players.
public static class ArtifactSubStatExtensions
{
    extension(ArtifactInstanceData artifact)
    {
        /// One of the artifact's additional stats, with the values of all its upgrades added. Also contains the number of these upgrades.
        public CharacterModifier GetSubModifierWithUpgrades(int index)
        {
            var all = artifact.subModifiers!;
            var merged = new CharacterModifier(all[index].ModifierType, all[index].OperationType, all[index].Value);
            foreach (var roll in all.Skip(artifact.SubModifierUpgradesStartIndex).Where(merged.IsSimilarTo))
            {
                merged.AddSimilarModifier(roll);
                merged.Upgrades++;
            }
            return merged;
        }

        /// The artifact's sub-stats in the order in which they are saved, each with the sum of its upgrades.
        public IEnumerable<CharacterModifier> MergedSubModifiers
            => Enumerable.Range(0, artifact.SubModifierUpgradesStartIndex).Select(artifact.GetSubModifierWithUpgrades);

        public ArtifactModifier GetSubModifierKind(int index) => artifact.subModifiers![index].GetFromCharacterModifier();

        /// True if an earlier sub-stat of the artifact is the same, which is possible in old artifacts. The bonus of a glyph is then only added to the
        /// earlier one.
        public bool IsSubModifierDuplicate(int index) => artifact.subModifiers!.Take(index).Any(artifact.subModifiers![index].IsSimilarTo);

        /// The glyph bonus of this sub-stat. 0 without a glyph.
        public float GetEnchantValue(int index)
            => artifact.IsSubModifierDuplicate(index) ? 0 : artifact.GetGlyphEnchantValue(artifact.GetSubModifierKind(index));

        public bool HasAnyGlyphEnchant
        {
            get
            {
                if (artifact.glyphEnchantBySubstat is not { Count: > 0 }) return false;
                for (var i = 0; i < artifact.SubModifierUpgradesStartIndex; i++)
                    if (artifact.GetGlyphEnchantValue(artifact.GetSubModifierKind(i)) > 0) return true;
                return false;
            }
        }
    }

    /// Formats the amount by which a glyph, an item for improving artifacts, increases a sub-stat, such as "+5%" or "+12".
    public static string FormatGlyphDelta(this ArtifactModifier substat, float value, string prefix = "+")
        => substat.ToCharacterModifierOperationType() == ModifyOperationType.Multiply || Modifiers.IsBaseStatPercentageType(substat.ToCharacterModifierType())
            ? $"{prefix}{(value * 100).ToGameString()}".InPercent()
            : $"{prefix}{value.ToGameString()}";
}
