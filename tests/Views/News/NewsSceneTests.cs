/*
 * Builds one sample for each kind of news dialog, with view models filled by hand instead of
 * waiting for real events. News turns a factory into a sample, and Boost does the same for the
 * summon kinds, which differ only in their event data. The factories run when a sample is opened,
 * because they need the container of that game's kingdom. Dates come from the shared today and
 * month, and NewsJourneyTests picks a sample from here by its name.
 */
using Game.Arena;
using Game.Characters;
using Game.Fusion;
using Game.LiveEvents;
using Game.MiniEvents;
using Game.Missions;
using Game.News;
using Game.News.Kinds;
using Game.Notifications;
using Game.Passes;
using Game.Players;
using Game.Players.Seasons;
using Game.QuickGo;
using Game.Rewards;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.List;
using Infrastructure.Clocks;
using Infrastructure.Wiring;
using Tests.MiniEvents;
using Tests.Screens;

namespace Tests.News;

/// Samples of all twelve announcements.
public sealed class NewsSceneTests : SceneTests
{
    /// <summary>
    /// Must stay above month: static fields are initialised in the order of the text, and month is
    /// reckoned from this one.
    /// </summary>
    static readonly DateTime today = new(2026, 5, 4);
    /// <summary>
    /// Covers 28 days as timestamps, from 4 May to 1 June 2026.
    /// </summary>
    static readonly (long Start, long End) month = (today.toTimestamp(), today.AddDays(28).toTimestamp());

    /// <summary>
    /// Each read builds a new list with new event data, so samples from two reads share none of it.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        News("Season", container => new SeasonStartedNewsAnnouncementDialogViewModel(
            new(container.Get<ISeasonConfigManager>().AllSeasons.First(season => season.Heroes.Count > 1) with { StartDate = month.Start, EndDate = month.End }, container.Get<ITimeProvider>()),
            container.Get<SeasonStartedNewsAnnouncementDialogViewModel.Services>())),
        News("ArenaStatus", container => new SeasonalArenaStatusNewsAnnouncementDialogViewModel(
            new() { startTime = month.Start, endTime = month.End, hasHeroFaction = true, heroFaction = CharacterFaction.Pirates, specificHeroIds = [18, 13] },
            container.Get<SeasonalArenaStatusesDataObject>(), container.Get<NewsCharacterProvider>(), container.Get<IRuzOriUIController>())),
        News("Pass", container =>
        {
            // The cycle is written into the local player's save before the view model is made, so
            // a player must be loaded by then. It lasts 14 days, and the journey test that
            // outwaits this news passes just as many.
            container.Get<ILocalPlayerProvider>().LocalPlayer!.data.GetPassSaveData(PassType.DragonPass).SetNewCycleData(new(today, today.AddDays(14), 4), new());
            return new BattlePassNewsDialogViewModel(
                container.Get<IPassManagerProvider>().GetManager(PassType.DragonPass), container.Get<PassConfigurationsHolder>().GetPassConfiguration(PassType.DragonPass), container.Get<DestinationNavigator>());
        }),
        News("Tournament", container => new TournamentNewsDialogViewModel(Event(SideQuestType.Tournament), container.Get<LiveEventTypeToIconCollection>(), container.Get<DestinationNavigator>())),
        News("GuildEvent", container => new EventNewsDialogViewModel(
            Event(SideQuestType.Event, new() { goals = Goals }), container.Get<LiveEventTypeToIconCollection>(), container.Get<DestinationNavigator>(), isPlayerInGuild: false)),
        News("MiniEvent", container => new MiniEventStartedNewsAnnouncementDialogViewModel(container.Get<MiniEventViewModel.Neighbours>().Run("Builder"), container.Get<ITimeProvider>())),
        News("Fusion", container => new ScheduledFusionStartedNewsAnnouncementDialogViewModel(
            container.Get<IFusionEvents>().Events[0], isDragonFusion: false, container.Get<NewsCharacterProvider>(), container.Get<ISummonListUIController>())),
        Boost<SummonBoostExtraHeroNewsDialogViewModel>("ExtraHero", new() { eventType = FeaturedSummonType.ExtraHero }),
        Boost<SummonBoostMultiSummonSaleNewsDialogViewModel>("Sale", new() { eventType = FeaturedSummonType.MultiSummonSale, saleBonus = 2 }),
        Boost<SummonBoostRarityNewsDialogViewModel>("Rarity", new()
        {
            eventType = FeaturedSummonType.RarityBoost,
            categoryProbabilityMap = new() { { ObjectRarity.Epic, 60 }, { ObjectRarity.Legendary, 40 } },
        }),
        Boost<SummonBoostedHeroNewsDialogViewModel>("BoostedHero", new()
        {
            eventType = FeaturedSummonType.BoostedHero,
            featuredHeroData = new() { heroId = 18, weightMultiplier = 5 },
        }),
        Boost<SummonGuaranteedHeroNewsDialogViewModel>("GuaranteedHero", new()
        {
            eventType = FeaturedSummonType.GuaranteedHero,
            featuredHeroData = new() { heroId = 13, guaranteeHeroMaxTries = 40 },
        }),
    ];

    /// <summary>
    /// Makes new goals at each read, with a reward that grows with the target: reaching 50 gives 50
    /// diamonds, reaching 200 gives 200.
    /// </summary>
    static MissionGoal[] Goals => [.. new[] { 50, 100, 200 }.Select(target => new MissionGoal { target = target, rewards = [new(RewardType.diamond, target)] })];

    /// <summary>
    /// The view model is made inside Opening, so nothing is asked of the container until the sample
    /// is shown. The name gets the prefix "News-", by which other tests find it.
    /// </summary>
    static Sample News(string name, Func<Container, INewsAnnouncementDialogViewModel> news) => new(NewsAnnouncementScene.Name)
    {
        Name = $"News-{name}",
        Opening = game => game.Open(() => game.Kingdom.Get<INewsAnnouncementDialogUIController>().ShowWithViewModel(news(game.Kingdom))),
    };

    /// <summary>
    /// Takes event data without dates and fills in the month when the sample opens, so callers give
    /// only what sets their kind of boost apart.
    /// </summary>
    static Sample Boost<T>(string name, FeaturedSummonEventDto activeEvent) where T : BaseSummonBoostEventNewsDialogViewModel => News(name, container =>
    {
        (activeEvent.startTime, activeEvent.endTime) = month;
        var summon = new SummonInstanceData
        {
            config = container.Get<ISummonDefinitions>().FixedSummons[0],
            featuredSummonEventData = new() { isInitialized = true, eventDto = activeEvent },
        };
        // The constructor is looked up at run time. Each T needs a public one that takes these
        // three arguments in this order; a changed signature still compiles, but throws when the
        // sample is opened.
        return (T)Activator.CreateInstance(typeof(T), summon, container.Get<ISummonDefinitions>(), container.Get<ITavernUIController>())!;
    });

    /// <summary>
    /// Serves both the tournament and the guild event. Only the guild event passes a guild part
    /// with goals; for the tournament it stays null, while personal and ranked tiers are filled for
    /// both.
    /// </summary>
    static LiveEventData Event(SideQuestType type, GuildEventConfig? guild = null) => new()
    {
        id = "catch",
        name = "Barnacle’s Big Catch",
        description = "Defeat pirates anywhere, and the crab shares his treasure.",
        type = type,
        missionType = MissionType.BoarHuntersTournament,
        background = Game.Battles.Map.BattleScenery.Ship,
        startTime = month.Start,
        endTime = month.End,
        guild = guild,
        personalTiers = Goals,
        rankedTiers = [new() { ranks = "1-1", rewards = [new(RewardType.diamond, 500), new(RewardType.gold, 50_000)] }, new() { ranks = "2-10" }],
    };
}
