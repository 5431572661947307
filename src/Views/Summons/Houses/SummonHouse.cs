/*
 * Provides what a summoning house shows on the map: a banner for the current event and bubbles for
 * affordable summons and a fusion. EventData asks the subclass for the summon to announce,
 * refreshes the event data at limited intervals if there is none, and otherwise falls back to
 * QuietEvent. PayableSummons and TimedFusion only create bubbles, which the subclass has to put on
 * display. PayableSummons is a lazy query, so the summons are counted anew whenever its result is
 * enumerated.
 */
using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Game.Summons.List;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Summons.Houses;

/// A house in which somebody can be called. From outside it tells how many calls are paid for, and which event runs.
public abstract class SummonHouse(KingdomStructureType type, SummonHouse.Dependencies deps) : KingdomStructureViewModelBase(type, deps.Unlocks)
{
    const double BOOSTED_SUMMONS_DATA_REFRESH_INTERVAL_SECONDS = 1;

    readonly List<FusionEventInstance> fusionEvents = [];
    /// <summary>
    /// Starts at the minimum so that the first check is past the interval and refreshes at once.
    /// </summary>
    DateTime lastBoostedSummonsDataRefresh = DateTime.MinValue;

    public sealed record Dependencies(
        IUnlockConditionsManager Unlocks, ISummonListUIController Lists, IPlayerSummonManager SummonManager, ISummonDefinitions Definitions, IColorsLibrary Colors, ITimeProvider Clock);

    public sealed override KingdomStructureEvent? EventData
    {
        get
        {
            // Looks again only if a refresh has just run, because otherwise the answer would come
            // from the same data.
            if ((GetBoostedSummon() ?? (RefreshBoostedSummonsDataIfNeeded() ? GetBoostedSummon() : null)) is not { } summon) return QuietEvent;
            // GetBoostedSummon must only return summons that have event data, as this line and the
            // countdown rely on it.
            var running = summon.featuredSummonEventData!;
            return new(
                TextOf(summon, running).Translate(),
                () => Math.Max(0, running.eventDto!.endTime.LocalSecondsUntilTimestamp(deps.Clock)),
                running.IsMultiSummonSaleEvent ? deps.Colors.GetColor(ColorsLibraryConsts.KingdomScene.SUMMON_SALE_EVENT_BANNER_COLOR).ToTone() : summon.Config.Tint.ToTone());
        }
    }

    protected ISummonListUIController Lists => deps.Lists;
    protected IPlayerSummonManager SummonManager => deps.SummonManager;

    /// Where no event runs.
    protected virtual KingdomStructureEvent? QuietEvent => null;

    /// The one whose event is praised.
    protected abstract SummonInstanceData? GetBoostedSummon();

    /// For each of them that the player can pay for.
    protected IEnumerable<KingdomStructureBubble> PayableSummons(IEnumerable<SummonInstanceData> summons) =>
        from summon in summons
        let count = deps.SummonManager.CountPossibleSummons(summon.Config)
        where count > 0
        select new KingdomStructureBubble(
            new(deps.Definitions.SafelyGetIcon(summon.Config.iconSpriteIndex), summon.Config.Tint.ToTone(), count == 1 ? "" : GameConsts.TavernScreen.SummonsNotificationText(count)),
            HandleStructureClick);

    /// Only an event that ends calls for haste.
    protected KingdomStructureBubble? TimedFusion<T>(IBaseFusionManager<T> manager, Action<int?> open) where T : class, IBaseFusionEventConfig
    {
        manager.PopulateTavernFusionEventsByOrder(fusionEvents);
        // Only the first event in the manager's order counts: if it has no end, the result is null
        // even when a later one has. An empty list, a missing config or a config without a primary
        // character also gives null.
        if (fusionEvents is not [{ EndTime: not null } first, ..] || manager.GetFusionEventConfig(first)?.PrimaryCharacterBaseData is not { } prize) return null;
        // The fusion is looked up at the click, not when the bubble is created, and `open`
        // receives null if none is found by then.
        return new(new(null, Palette.Rarity(prize.Rarity)) { Picture = new HeadPicture(prize.CharClass) }, () => open(manager.GetFirstTavernFusionWithCharacterAsReward(prize.id)?.eventId));
    }

    /// <summary>
    /// The arms are tried from top to bottom, so their order sets the priority. The hero pool arm
    /// ignores the event's flags, and the dragon arm must stay above the general IsBoostedHero arm,
    /// which would otherwise take boosted dragons as well.
    /// </summary>
    static string TextOf(SummonInstanceData summon, Featured.FeaturedSummonEventData running) => running switch
    {
        _ when summon is { IsHeroPoolAvailable: true, IsDragonSummon: false } => "Kingdom.StructureTavernSubTitleShardPool",
        { IsExtraHeroEvent: true } => "Kingdom.StructureTavernSubTitleExtraLegendary",
        { IsBoostedHero: true } when summon.IsDragonSummon => "Kingdom.StructureDragonsNestSubTitleBoostedDragon",
        { IsBoostedHero: true } => "Kingdom.StructureTavernSubTitleBoostedHero",
        { IsFeaturedHero: true } => "Kingdom.StructureTavernSubTitleFeaturedHero",
        { IsMultiSummonSaleEvent: true } => "Kingdom.StructureTavernSubTitleSale",
        _ => "Kingdom.StructureTavernSubTitleBoosted",
    };

    /// Events begin by the clock, and the map is looked at for long.
    bool RefreshBoostedSummonsDataIfNeeded()
    {
        var now = deps.Clock.Now;
        // More than a full second must have passed: after .4 or exactly 1 second nothing is
        // refreshed, after 1.2 seconds it is.
        if ((now - lastBoostedSummonsDataRefresh).TotalSeconds <= BOOSTED_SUMMONS_DATA_REFRESH_INTERVAL_SECONDS) return false;
        // Set before the refresh, so that a refresh that throws also has to wait for the interval
        // before the next attempt.
        lastBoostedSummonsDataRefresh = now;
        deps.SummonManager.RefreshFeaturedSummonEvents();
        return true;
    }
}
