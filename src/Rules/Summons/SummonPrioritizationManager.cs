/*
 * Keeps a sorted list of the summons that aren't for dragons, hidden or a hero pool without a
 * boosted hero. Initialize has it built once the local player is ready, and again after a
 * SummonListRefreshedSignal. RefreshSortedList sorts by GetSortOrder, then by currency, and
 * announces the new order with a signal.
 */
using Game.Players;
using Game.Summons.Featured;
using Infrastructure.Signals;

namespace Game.Summons;

public sealed class SummonPrioritizationManager(IProjectContextSignalBus signals, IPlayerSummonManager playerSummonManager, ILocalPlayerProvider players)
    : SignalListenerBase, ISummonPrioritizationManager
{
    /// The order of summons with the same priority, by currency. Summons with any other currency come first.
    static readonly SummonCurrency[] SORTED_SUMMON_CURRENCIES =
        [SummonCurrency.HERO_POOL, SummonCurrency.PREMIUM, SummonCurrency.VALOR, SummonCurrency.UNCOMMON, SummonCurrency.COMMON];

    /// <summary>
    /// Refilled in place, so holders of SortedSummons see a refresh without asking again, but can't
    /// go on enumerating across one.
    /// </summary>
    readonly List<SummonInstanceData> sortedSummons = [];

    public IReadOnlyList<SummonInstanceData> SortedSummons => sortedSummons;

    public override void Initialize()
    {
        listening.To<SummonListRefreshedSignal>(signals, _ => players.RunWhenLocalPlayerReady(_ => RefreshSortedList()));
        players.RunWhenLocalPlayerReady(_ => RefreshSortedList());
    }

    public void RefreshSortedList()
    {
        sortedSummons.Clear();
        // A summon without a cost is treated as COMMON and so comes last among equals.
        sortedSummons.AddRange(
            from summon in playerSummonManager.SummonsData
            where !summon.IsDragonSummon && !summon.Config.shouldHideInTavern && (!summon.Config.isHeroPoolSummon || summon.IsHeroPoolAvailable)
            orderby GetSortOrder(summon), Array.IndexOf(SORTED_SUMMON_CURRENCIES, summon.Config.cost?.currency ?? SummonCurrency.COMMON)
            select summon);
        signals.TryFire(new SummonPrioritizationRefreshedSignal());
    }

    /// <summary>
    /// Lower values come first, and the first matching case counts: an available hero pool gives
    /// -1, although its boosted hero alone would give 3.
    /// </summary>
    public static int GetSortOrder(SummonInstanceData summon) => summon switch
    {
        { IsHeroPoolAvailable: true } => -1,
        { IsLegendaryRarityBoostedEvent: true } => 0,
        { featuredSummonEventData: { IsActive: true, eventDto: { } activeEvent } } => activeEvent.eventType switch
        {
            FeaturedSummonType.ExtraHero => 1,
            FeaturedSummonType.GuaranteedHero => 2,
            FeaturedSummonType.BoostedHero => 3,
            FeaturedSummonType.MultiSummonSale => 4,
            FeaturedSummonType.FactionBoost => 6,
            _ => 7,
        },
        _ => 20,
    };
}
