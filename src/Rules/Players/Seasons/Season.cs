using Game.Battles.Map;
using Game.Offers;
using Game.Rewards;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Players.Seasons;

/// The current season with its active offers and events. Replaced by a new instance when something has changed.
public sealed class Season
{
    public Season(SeasonConfig config, ITimeProvider clock)
    {
        Config = config;
        Offers = [.. config.Offers.Select(offer => LimitToSeason(offer.Copy()))];
        SummonAllowedHeroes = [.. config.Heroes.Except(config.ExcludedFromSummon).Where(CanBeSummoned)];

        var start = config.StartDate.localTimeFromTimestamp();
        var eventsByStarted = config.DelayableFusionEventConfigs.ToLookup(delayed => delayed.DelayDays == 0 || start.AddDays(delayed.DelayDays) < clock.Now);
        ActiveFusionEventConfigs = [.. eventsByStarted[true].Select(delayed => delayed.Event)];
        NextUpdateSeasonTime = eventsByStarted[false].Min(delayed => (DateTime?)start.AddDays(delayed.DelayDays));
    }

    public SeasonConfig Config { get; }
    public string Title => Config.TitleLocKey.Translate();
    public string Description => Config.AnnouncementTextLocKey.Translate();

    public BattleScenery AnnouncementBackgroundScenery => Config.AnnouncementTopScenery;

    public IReadOnlyList<OfferData> Offers { get; }
    public IReadOnlyList<int> AllHeroes => Config.Heroes;
    public IReadOnlyList<int> SummonAllowedHeroes { get; }
    /// The ids of the season's fusion events that have already started. The others start some days after the season has begun.
    public IReadOnlyList<int> ActiveFusionEventConfigs { get; }

    /// The time at which the next fusion event of the season starts. Null if all have started.
    public DateTime? NextUpdateSeasonTime { get; }

    static bool CanBeSummoned(int heroId) =>
        DataLoader.GetCharactersBaseDataByID(heroId) is { IsSupported: true, IsDragon: false };

    /// Limits an offer to the duration of the season. Daily packs continue until their last day.
    OfferData LimitToSeason(OfferData offer)
    {
        if (offer.endTime != 0) return offer;                     // the offer has already started and keeps its dates
        (offer.offeringStartTime, offer.offeringEndTime) = (Config.StartDate, Config.EndDate);
        if (offer.rewards is not [{ rewardType: RewardType.dailyPack } daily, ..]) return offer;
        var days = DataLoader.GetRewardsPackBySerialId(daily.itemId)?.tiers?.Select(tier => tier.days).DefaultIfEmpty().Max() ?? 0;
        var lastDay = Config.EndDate.localTimeFromTimestamp().AddDays(days).toTimestamp();
        daily.var1 = (int)(lastDay / 1000);
        offer.description = GameConsts.Shop.Offers.DailyPackWithLimitDescriptionFormat(TimeFormatter.GetShortDateDescription(lastDay));
        return offer;
    }
}
