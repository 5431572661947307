/*
 * Turns the active featured events of the player's summons into news dialogs. It refreshes the
 * events, goes through the summons with those that have a hero pool available first, and marks
 * each event as it is handled. Describe maps the event's type to a dialog model.
 */
using Game.Campaign;
using Game.Summons;
using Game.Summons.Featured;

namespace Game.News.Kinds;

sealed class SummonEventNewsSource(IPlayerSummonManager summons, IUnlockConditionsManager unlocks, ISummonDefinitions definitions, ITavernUIController tavern)
    : INewsSource
{
    public NewsKind Kind => NewsKind.SummonBoost;

    /// Returns the news about all summon events that add a legendary hero, and about at most one other summon event.
    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        summons.RefreshFeaturedSummonEvents();
        var isAnyReported = false;
        foreach (var summon in summons.SummonsData.OrderByDescending(summon => summon.IsHeroPoolAvailable).ToArray())
        {
            if (summon.featuredSummonEventData is not { didShowAnnouncement: false, IsActive: true, eventDto.eventType: var kind } activeEvent) continue;
            // An event skipped here stays unmarked, so a later call can report it. For example,
            // rarity boost, extra hero, sale gives the first two and leaves the sale; extra hero,
            // sale gives only the first, as an extra hero also sets isAnyReported.
            if (isAnyReported && kind != FeaturedSummonType.ExtraHero || Describe(kind, summon) is not { } news) continue;
            activeEvent.didShowAnnouncement = true;
            if (kind == FeaturedSummonType.BoostedHero && summon.IsDragonSummon && !unlocks.IsUnlocked(UnlockItemType.Dragons)) continue;
            isAnyReported = true;
            yield return news;
        }
    }

    /// <summary>
    /// Null for a type without a dialog, which makes TakeDue skip the event without marking it.
    /// </summary>
    BaseSummonBoostEventNewsDialogViewModel? Describe(FeaturedSummonType kind, SummonInstanceData summon) => kind switch
    {
        FeaturedSummonType.RarityBoost => new SummonBoostRarityNewsDialogViewModel(summon, definitions, tavern),
        FeaturedSummonType.ExtraHero => new SummonBoostExtraHeroNewsDialogViewModel(summon, definitions, tavern),
        FeaturedSummonType.MultiSummonSale => new SummonBoostMultiSummonSaleNewsDialogViewModel(summon, definitions, tavern),
        FeaturedSummonType.BoostedHero => new SummonBoostedHeroNewsDialogViewModel(summon, definitions, tavern),
        FeaturedSummonType.GuaranteedHero => new SummonGuaranteedHeroNewsDialogViewModel(summon, definitions, tavern),
        _ => null,
    };
}
