using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Arena.TierType;

namespace Game.Arena;

public static class TierTypeExtensions
{
    /// All arena tiers from the lowest to the highest.
    public static readonly IReadOnlyList<TierType> orderedTiers =
        [Bronze1, Bronze2, Bronze3, Bronze4, Silver1, Silver2, Silver3, Silver4, Gold1, Gold2, Gold3, Gold4, Gold5, Diamond];

    public static bool IsBiggerThan(this TierType tier, TierType other) => orderedTiers.IndexOf(tier) > orderedTiers.IndexOf(other);
    public static bool IsAtLeast(this TierType tier, TierType other) => tier == other || tier.IsBiggerThan(other);

    /// The tier's name with its Roman numeral, such as "Silver III". Without one if the league has a single tier.
    public static string ToRomanNumeralRepresentation(this TierType tier)
    {
        var name = $"{tier}";
        var metal = name.TrimEnd([.. "0123456789"]);
        if (metal == "") return $"PlayerProfile.Tier{name}".Translate();
        var translated = $"PlayerProfile.Tier{metal}".Translate();
        return int.TryParse(name[metal.Length..], out var step) ? $"{translated} {step.IntToRoman()}" : translated;
    }
}
