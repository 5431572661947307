using Game.Campaign;
using Game.Characters.Definitions;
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

/// The base class for buildings in which characters are summoned. Shows how many summons the player can pay for, and the current event.
public abstract class SummonStructureViewModel(KingdomStructureType type, SummonStructureViewModel.Dependencies deps)
    : KingdomStructureViewModelBase(type, deps.Unlocks)
{
    const double BOOSTED_SUMMONS_DATA_REFRESH_INTERVAL_SECONDS = 1;

    readonly List<FusionEventInstance> fusionEvents = [];
    readonly List<KingdomStructureBubbleData> visibleBubbles = [];

    /// The bubbles above the tavern or the dragons' nest that show how many summons the player can pay for. They are reused, since they are requested every
    /// second.
    readonly Dictionary<(int Icon, RgbaColor Tint, int Count), KingdomStructureBubbleData> payable = [];
    readonly Dictionary<int, KingdomStructureBubbleData> prizes = [];
    Featured.FeaturedSummonEventData? activeEvent;
    DateTime lastBoostedSummonsDataRefresh = DateTime.MinValue;

    public sealed record Dependencies(
        IUnlockConditionsManager Unlocks, ISummonListUIController Lists, IPlayerSummonManager SummonManager,
        ISummonDefinitions Definitions, IColorsLibrary Colors, ITimeProvider Clock);

    public sealed override StructureEventBanner? EventData
    {
        get
        {
            if ((GetBoostedSummonInstanceData() ?? (RefreshBoostedSummonsDataIfNeeded() ? GetBoostedSummonInstanceData() : null)) is not { } summon)
                return QuietEvent;
            activeEvent = summon.featuredSummonEventData!;
            return new(
                TextOf(summon, activeEvent).Translate(),
                SecondsLeft,
                activeEvent.IsMultiSummonSaleEvent
                    ? deps.Colors.GetColor(ColorsLibraryConsts.KingdomScene.SUMMON_SALE_EVENT_BANNER_COLOR).ToRgbColor() : summon.Config.Tint.ToRgbColor());
        }
    }

    public sealed override IEnumerable<KingdomStructureBubbleData> Bubbles
    {
        get
        {
            visibleBubbles.Clear();
            AddBubbles(visibleBubbles);
            return visibleBubbles;
        }
    }

    protected ISummonListUIController Lists => deps.Lists;
    protected IPlayerSummonManager SummonManager => deps.SummonManager;

    /// The banner on the kingdom's map that the tavern or the dragons' nest shows while there is no summoning event. Null for none.
    protected virtual StructureEventBanner? QuietEvent => null;

    Func<long> SecondsLeft => field ??= () => Math.Max(0, activeEvent!.eventDto!.endTime.LocalSecondsUntilTimestamp(deps.Clock));

    protected abstract void AddBubbles(List<KingdomStructureBubbleData> visibleBubbles);

    /// The type of summon whose event is shown on the building. Null if there is none.
    protected abstract SummonInstanceData? GetBoostedSummonInstanceData();

    /// Adds a speech bubble to the building for each type of character summon that the player can pay for, until the list `visibleBubbles` contains `most`
    /// bubbles.
    protected void AddPayable(List<KingdomStructureBubbleData> visibleBubbles, IReadOnlyList<SummonInstanceData> summons, int most)
    {
        for (var i = 0; i < summons.Count && visibleBubbles.Count < most; i++)
        {
            var config = summons[i].Config;
            if (config.IsDragonSummon != (Type == KingdomStructureType.DragonsNest)
                || deps.SummonManager.CountPossibleSummons(config) is not (> 0 and var count)) continue;
            var look = (config.iconSpriteIndex, config.Tint, count);
            if (!payable.TryGetValue(look, out var bubble)) payable[look] = bubble = Payable(look);
            visibleBubbles.Add(bubble);
        }
    }

    /// Adds a bubble above the building for the current fusion event, in which the player combines heroes to get a special character. Only for events that
    /// have an end.
    protected void AddTimedFusion<T>(List<KingdomStructureBubbleData> visibleBubbles, IBaseFusionManager<T> manager) where T : class, IBaseFusionEventConfig
    {
        manager.PopulateTavernFusionEventsByOrder(fusionEvents);
        if (fusionEvents is not [{ EndTime: not null } first, ..] || manager.GetFusionEventConfig(first)?.PrimaryCharacterBaseData is not { } prize) return;
        if (!prizes.TryGetValue(prize.id, out var bubble)) prizes[prize.id] = bubble = Fusion(manager, prize);
        visibleBubbles.Add(bubble);
    }

    protected abstract void ShowFusions(int? eventId);

    KingdomStructureBubbleData Payable((int Icon, RgbaColor Tint, int Count) look) => new(
        new(deps.Definitions.SafelyGetIcon(look.Icon), look.Tint.ToRgbColor(), look.Count == 1 ? ""
            : GameConsts.TavernScreen.SummonsNotificationText(look.Count)),
        HandleStructureClick);

    KingdomStructureBubbleData Fusion<T>(IBaseFusionManager<T> manager, CharacterBaseData prize) where T : class, IBaseFusionEventConfig => new(
        new(null, Palette.Rarity(prize.Rarity)) { Picture = new HeadPicture(prize.CharClass) },
        () => ShowFusions(manager.GetFirstTavernFusionWithCharacterAsReward(prize.id)?.eventId));

    static string TextOf(SummonInstanceData summon, Featured.FeaturedSummonEventData activeEvent) => activeEvent switch
    {
        _ when summon is { IsHeroPoolAvailable: true, IsDragonSummon: false } => "Kingdom.StructureTavernSubTitleShardPool",
        { IsExtraHeroEvent: true } => "Kingdom.StructureTavernSubTitleExtraLegendary",
        { IsBoostedHero: true } => "Kingdom.StructureTavernSubTitleBoostedHero",
        { IsFeaturedHero: true } => "Kingdom.StructureTavernSubTitleFeaturedHero",
        { IsMultiSummonSaleEvent: true } => "Kingdom.StructureTavernSubTitleSale",
        _ => "Kingdom.StructureTavernSubTitleBoosted",
    };

    /// Checks from time to time whether a summoning event has started, since that can happen while the map is visible. True if it has checked now.
    bool RefreshBoostedSummonsDataIfNeeded()
    {
        var now = deps.Clock.Now;
        if ((now - lastBoostedSummonsDataRefresh).TotalSeconds <= BOOSTED_SUMMONS_DATA_REFRESH_INTERVAL_SECONDS) return false;
        lastBoostedSummonsDataRefresh = now;
        deps.SummonManager.RefreshFeaturedSummonEvents();
        return true;
    }
}
