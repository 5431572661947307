/*
 * Writes one paragraph per promise of a summon. Lines yields the rarities that have a guarantee
 * with their current counters, then the note on resetting, then the guarantee of an event's hero;
 * TextComponentText joins them or shows a fallback text. It is evaluated on each read, so it
 * follows the counters.
 */
using Game.Characters;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Summons.Odds;

/// The guaranteed results of a summon after a certain number of attempts, and the player's progress towards them.
public sealed record SummonStatsMercyDialogViewModel(SummonInstanceData SummonInstanceData) : ISummonStatsDialogViewModel
{
    public string TextComponentText => string.Join("\n\n", Lines().DefaultIfEmpty("SummonInfo.MercyNone".Translate()));

    IEnumerable<string> Lines()
    {
        var (summon, config) = (SummonInstanceData, SummonInstanceData.Config);
        ObjectRarity[] promised = [.. ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => config.SafeGuaranteeHeroEveryPerRarity(rarity) > 0)];
        foreach (var rarity in promised)
            yield return GameConsts.Summon.StatsDialog.MERCY_TEXT_FOR_RARITY(rarity,
                config.SafeGuaranteeHeroEveryPerRarity(rarity), summon.summonsSinceLastHeroPerRarityMap[rarity]);
        if (promised.Length > 0) yield return "SummonInfo.MercyCounterResets".Translate();
        // Needs both an event that guarantees its hero and a limit above 0 for his rarity.
        if (summon is { featuredSummonEventData.IsGuaranteedHero: true, FeaturedHero: { } hero }
            && config.SafeGuaranteeFeaturedHeroEveryPerRarity(hero.Rarity) is > 0 and var tries)
            yield return GameConsts.Summon.StatsDialog.MERCY_FEATURED_TEXT(hero.LocalizedName, tries);
    }
}
