using System.Globalization;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Cloud;
using Game.Dungeons;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Offers.Online;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.StaticData.Economy;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.LiveEvents.Online;

/// Calculates the live events from the schedule and the current time, so that one is always running.
public sealed class LiveEventScheduler(
    LiveEventScheduleConfig config, OnlineOfferScheduleConfig offers, RewardTypeToDiamondsConversionDataObject values,
    GameEconomyDataObject economy, Rows<CharacterBaseData> characters, SeasonConfigsContainer seasonConfigs) : ILiveEventScheduler
{
    public const string Star = "star";
    public const int GroupSize = 50;
    public const int DeckCards = 24;

    const long DAY = 24 * 60 * 60 * 1000, Announced = 2 * DAY;
    const int PersonalTiers = 12, GuildGoals = 8;

    /// EventWorth, TournamentWorth, GuildWorth and DeckWorth: the value of all tiers of an event of this type, in days of a regular player's income.
    /// LastTier: the points required for the last tier, relative to those of a regular player.
    const float EventWorth = .1f, TournamentWorth = .065f, GuildWorth = .1f, DeckWorth = .2f, LastTier = 1.35f;

    /// GuildStrength: the number of regular players needed for the last goal of a guild event. Share: the contribution that a member must make to get the
    /// rewards, in days of regular play.
    const float GuildStrength = 15, Share = .5f;

    /// The level range used for guild goals, since a guild has players of all levels but only one set of goals.
    const int GuildStage = 1;

    /// The value of the rewards on a live event's paid track, relative to the price of that track.
    const int ValueFactor = 4;

    /// The start of the first cycle of live events: a Monday ten years before the game's first players, since a device's clock may be wrong by years.
    static readonly long firstDay = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).AddDays(-520 * 7).ToUnixTimeMilliseconds();

    readonly ScheduledRewardFactory rewardFactory = new(offers, values);

    public IReadOnlyList<LiveEventRun> EventsBetween(long from, long to)
    {
        const long Cycle = LiveEventScheduleConfig.CycleDays * DAY;
        List<LiveEventRun> found = [];
        for (var cycle = Math.Max(0, (from - firstDay) / Cycle - 1); cycle <= (to - firstDay) / Cycle; cycle++)
            for (var index = 0; index < config.Runs.Count; index++)
                if (At(cycle, index) is var eventRun && eventRun.End > from && eventRun.Start <= to) found.Add(eventRun);
        return [.. found.OrderBy(eventRun => eventRun.Start)];
    }

    public LiveEventRun? Find(string eventId) =>
        eventId.StartsWith("event-") && int.TryParse(eventId.AsSpan(6), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            && number > 0 && PlaceOf(number) < config.Runs.Count
            ? At(CycleOf(number), PlaceOf(number)) : null;

    public LiveEventDefinition Define(LiveEventRun eventRun, int level, string groupId)
    {
        var (run, stage) = (config.Runs[PlaceOf(eventRun.NumericId)], config.StageOf(level));
        var type = run.Instead is { } other && config.Kinds[run.Kind].FromLevel > level ? other : run.Kind;
        var kindConfig = config.Kinds[type];
        var context = new Context(eventRun, level, config.DayWorth[stage], kindConfig.PointsADay[stage] * run.Days, kindConfig.Step,
            config.Prizes[kindConfig.Prizes]);
        var common = kindConfig.PointsADay[run.IsForGuilds ? Math.Min(GuildStage, config.Levels.Count - 1) : stage];
        var definition = new LiveEventDataDto
        {
            id = eventRun.Id,
            numericId = eventRun.NumericId,
            groupId = groupId,
            groupingName = "level",
            groupSize = GroupSize,
            missionType = type,
            type = kindConfig.Type,
            startTime = eventRun.Start,
            endTime = eventRun.End,
            promotionTime = eventRun.Start - Announced,
            pointRules = kindConfig.RulesAt(stage),
            tokenId = kindConfig.Token,
            background = kindConfig.Scenery,
            customAppearance = ThemeAt(eventRun.Start),
            personalTiers = type switch
            {
                _ when LiveEventKindAttribute.Of(type)?.IsDeck == true => Cards(context),
                MissionType.SignInEvent => Tiers(context, EventWorth, run.Days, "", tier => tier * kindConfig.Step),
                _ => Tiers(context, kindConfig.Type == SideQuestType.Tournament ? TournamentWorth : EventWorth,
                    PersonalTiers, "", tier => Target(context, LastTier, 2, tier, PersonalTiers)),
            },
            rankedTiers = kindConfig.Type == SideQuestType.Tournament
                ? [.. config.Ranks.Select(rank => new RewardTierDto(rank.Ranks, CreateRankRewards(context, rank)))] : [],
            guild = run.IsForGuilds ? new(Tiers(context, GuildWorth, GuildGoals, ".guild",
                tier => Target(context with { Points = common * run.Days }, GuildStrength, 1.3, tier, GuildGoals)), Points(context, Share / run.Days)) : null,
        };
        if (stage > 0 && !run.IsForGuilds && kindConfig.PackInSeason is { } pack && AlbumDuring(eventRun) is { } album)
            definition = definition with
            {
                personalTiers = [.. definition.personalTiers.Select((goal, index) =>
                    index == pack.Tier - 1 ? goal with { rewards = [new(RewardType.StickerPack, 1, (int)pack.Rarity, album.AlbumId)] } : goal)]
            };
        if (run.Booster > 0) definition = definition with
        {
            paidTierData = new(new(run.Booster), CreateBoostedTier(context, run.Booster, definition.personalTiers))
        };
        return new(BackendJsonSerializer.Write(definition), common, kindConfig.Step);
    }

    /// The localized name and description of an event. Each type has two names that are used alternately.
    public (string Name, string Description) TextsOf(LiveEventRun eventRun, int missionType, string languageCode)
    {
        var (kind, language) = ((MissionType)missionType, GameLanguagesExtensions.GetLanguageByCode(languageCode));
        if (language == Texts.Language) return GetTexts();
        using (Texts.Replace(language)) return GetTexts();

        (string, string) GetTexts()
        {
            PlaceholderValue place = ("place", DungeonOf(kind) is { } dungeon ? $"Rovuvode.{dungeon}.Name".Translate() : "");
            return (NameKey(kind, (int)(CycleOf(eventRun.NumericId) % 2)).Translate(place), DescriptionKey(kind).Translate());
        }
    }

    /// The localization key of a live event's name. Each kind of event has two names, used alternately: `turn` is 0 or 1. All tournaments for a dungeon share
    /// a name that includes the dungeon's.
    internal static string NameKey(MissionType missionType, int turn) => $"EventNames.{TopicOf(missionType)}.{turn + 1}";
    internal static string DescriptionKey(MissionType missionType) => $"EventNames.{TopicOf(missionType)}.Line";

    static string TopicOf(MissionType missionType) => DungeonOf(missionType) is null ? $"{missionType}" : "Dungeon";
    static RovuvodeType? DungeonOf(MissionType missionType)
        => Enum.GetValues<RovuvodeType>().Where(dungeon => dungeon.GetMissionType() == missionType).Select(dungeon => (RovuvodeType?)dungeon).FirstOrDefault();

    static int CycleOf(int numericId) => (numericId - 1) / LiveEventScheduleConfig.MostRuns;
    static int PlaceOf(int numericId) => (numericId - 1) % LiveEventScheduleConfig.MostRuns;

    LiveEventRun At(long cycle, int index)
    {
        var (run, number) = (config.Runs[index], (int)cycle * LiveEventScheduleConfig.MostRuns + index + 1);
        var start = firstDay + (cycle * LiveEventScheduleConfig.CycleDays + run.Day) * DAY;
        return new($"event-{number}", number, start, start + run.Days * DAY);
    }

    StickerAlbumConfigObject? AlbumDuring(LiveEventRun eventRun) =>
        seasonConfigs.AlbumAt(eventRun.Start.localTimeFromTimestamp()) is { } album
            && album.AlbumId == seasonConfigs.AlbumAt(eventRun.End.localTimeFromTimestamp())?.AlbumId ? album : null;

    LiveEventCustomAppearance ThemeAt(long time)
    {
        var day = DateTimeOffset.FromUnixTimeMilliseconds(time);
        return (config.Themes.LastOrDefault(theme => (theme.Month, theme.Day).CompareTo((day.Month, day.Day)) <= 0)
            ?? config.Themes.LastOrDefault())?.Appearance ?? default;
    }

    /// A multiple of the points that a regular player earns during the event, rounded to the event's step size.
    static int Points(Context context, double times)
        => Math.Max(1, (int)Math.Round(ScheduledRewardFactory.RoundToTwoDigits((float)(context.Points * times)) / (double)context.Step)) * context.Step;

    /// The points required for a reward tier of a live event. `last` is the requirement of the last tier, in relation to what a regular player earns during
    /// the event. The greater `steepness` is, the fewer points the first tiers need.
    static int Target(Context context, double last, double steepness, int tier, int count)
    {
        var target = 0;
        for (var i = 1; i <= tier; i++) target = Math.Max(target + context.Step, Points(context, last * Math.Pow((double)i / count, steepness)));
        return target;
    }

    /// Creates the reward tiers of a live event, with one reward each, since a tier's cell has no space for more. Together they are worth as much as a
    /// regular player earns in this number of days; the last one is the most valuable. `target` returns the points needed for a tier, counted from 1.
    MissionGoalDto[] Tiers(Context context, float days, int count, string row, Func<int, int> target)
    {
        var worth = Shares(count, context.DayWorth * days);
        return [.. Enumerable.Range(0, count)
            .Select(index => new MissionGoalDto(target(index + 1), [CreateReward(context, PrizeAt(context, index, count), worth[index], $"{row}.{index}")]))];
    }

    MissionGoalDto[] CreateBoostedTier(Context context, int tier, IReadOnlyList<MissionGoalDto> free)
    {
        var worth = Shares(free.Count, ValueFactor * economy.diamondsCostPerOfferTier[tier]);
        return [.. free.Select((goal, index) =>
            goal with { rewards = [CreateReward(context, PrizeAt(context, index + 1, free.Count), worth[index], $".booster.{index}")] })];
    }

    /// Creates the rewards for the cards of the event Deck of Fate: a very valuable one, three valuable ones and twenty others.
    MissionGoalDto[] Cards(Context context)
    {
        var worth = context.DayWorth * DeckWorth;
        return [.. Enumerable.Range(0, DeckCards).Select(card => new MissionGoalDto(0,
            [CreateReward(context, card == 0 ? Star : context.Prizes[card % context.Prizes.Count],
                worth * (card == 0 ? .2f : card <= 3 ? .08f : .028f), $".{card}")]))];
    }

    IReadOnlyList<UnadjustedPlayerRewardDTO> CreateRankRewards(Context context, RankPrize rank) =>
        [.. rank.Goods.Select((rewardName, index) => CreateReward(context, rewardName, context.DayWorth * rank.Days / rank.Goods.Count, $".rank.{index}"))];

    static float[] Shares(int count, float worth)
    {
        var weights = Enumerable.Range(1, count).Select(index => index == count ? 2f * count : index + 1).ToList();
        return [.. weights.Select(weight => worth * weight / weights.Sum())];
    }

    /// The name of the reward for a tier of a live event, from the event's list of rewards. The last tier always gets the last reward of the list.
    static string PrizeAt(Context context, int index, int count)
        => index >= count - 1 ? context.Prizes[^1] : context.Prizes[index % (context.Prizes.Count - 1)];

    UnadjustedPlayerRewardDTO CreateReward(Context context, string name, float worth, string place)
    {
        if (name != Star) return rewardFactory.Make(name, (int)MathF.Round(worth), context.Level, context.Planned.Id + place);
        var hero = StarOf(context);
        return new(RewardType.Shard,
            ScheduledRewardFactory.RoundToTwoDigits(worth / values.GetDiamondConversionPriceForReward(PlayerReward.PlayerShardReward(hero, 1),
                1, considerAmount: true)), hero);
    }

    /// The hero whose shards the event gives. It is different each time.
    int StarOf(Context context)
    {
        var rarity = config.StageOf(context.Level) == 0 ? ObjectRarity.Rare : ObjectRarity.Epic;
        var heroes = characters.Values.Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.Rarity == rarity
            && hero.IsShardCharacter && !hero.shouldExcludeFromSummon).OrderBy(hero => hero.id).ToList();
        return heroes.Count == 0 ? 0 : heroes[context.Planned.NumericId * 7 % heroes.Count].id;
    }

    /// The parameters for creating an event for a player of this level. Planned is its entry in the schedule, DayWorth is the player's income per day in
    /// diamonds, Points is what a regular player earns during the whole event, and all targets are multiples of Step. Prizes are the names of the rewards,
    /// one for each tier.
    sealed record Context(LiveEventRun Planned, int Level, int DayWorth, int Points, int Step, IReadOnlyList<string> Prizes);
}
