/*
 * Turns a profile of average daily amounts into the single actions of one simulated day and
 * reports them to the live events of a device. The profiles are fixed for four stages of a
 * player's life. For each action, the amount is scaled by the player's activity and rounded by
 * chance to a whole number of calls. Dungeon loot depends on the tournament that is running, so
 * the device's events must have been refreshed before the day is lived.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Dungeons;
using Game.Dungeons.Making;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Summons;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests;
using Tests.Cloud;

/// The actions of a regular player that count for live events, on a day after so many days of play. He spends everything at once. The numbers are from players
/// simulated for a year ("bench -- year").
sealed record EventDay(int Day, int Level, int HeroRank, double LevelUps, double RankUps, double Ascensions, int GearRank, double Upgrades, TierType Arena, double SmallFood, double LargeFood)
{
    /// <summary>
    /// The 35 artifacts include the 15 dungeon pieces, which leaves 20 for stages. Rings from
    /// crypts come on top.
    /// </summary>
    const double ArtifactsADay = 35, DungeonPieces = 15, CryptPieces = 10, ArenaWins = 15, RaidWins = 8;

    /// <summary>
    /// Ordered from the youngest player to the oldest. The balance check relies on it: it takes the
    /// first entry for the lowest level and the second for its time measurements.
    /// </summary>
    public static readonly EventDay[] All =
    [
        new(Day: 7, Level: 25, HeroRank: 3, LevelUps: 14, RankUps: .5, Ascensions: .3, GearRank: 1, Upgrades: 12, TierType.Bronze4, SmallFood: 15, LargeFood: 0),
        new(Day: 30, Level: 40, HeroRank: 4, LevelUps: 9, RankUps: .4, Ascensions: .25, GearRank: 2, Upgrades: 3, TierType.Silver2, SmallFood: 12, LargeFood: 4),
        new(Day: 90, Level: 62, HeroRank: 5, LevelUps: 7, RankUps: .3, Ascensions: .2, GearRank: 4, Upgrades: .5, TierType.Gold1, SmallFood: 8, LargeFood: 9),
        new(Day: 180, Level: 82, HeroRank: 5, LevelUps: 6, RankUps: .3, Ascensions: .15, GearRank: 5, Upgrades: .4, TierType.Gold3, SmallFood: 4, LargeFood: 14),
    ];

    /// <summary>
    /// Amounts below 1 are chances: .1 means about one day in ten for a regular player.
    /// </summary>
    static readonly (SummonCurrency Currency, double ADay)[] brews = [(SummonCurrency.COMMON, 9), (SummonCurrency.UNCOMMON, 1.4), (SummonCurrency.VALOR, .3), (SummonCurrency.PREMIUM, .1)];
    static readonly (ObjectRarity Rarity, double ADay)[] recruits = [(ObjectRarity.Common, 3), (ObjectRarity.Uncommon, 4.5), (ObjectRarity.Rare, 2.4), (ObjectRarity.Epic, .35), (ObjectRarity.Legendary, .06)];
    static readonly (ObjectRarity Rarity, double ADay)[] scrolls = [(ObjectRarity.Rare, 1.5), (ObjectRarity.Epic, .4), (ObjectRarity.Legendary, .1)];
    static readonly (ObjectRarity Rarity, double ADay)[] shards = [(ObjectRarity.Uncommon, 3), (ObjectRarity.Rare, 1.5), (ObjectRarity.Epic, .5), (ObjectRarity.Legendary, .15)];

    /// Performs the actions of a day. During a tournament about a dungeon, its battles take place there. All actions are reported together, so that points of
    /// the same kind are sent once.
    public void Live(Device device, double activity, Random random)
    {
        var (notifier, signals, player) = (device.Get<ILiveEventsActionsNotifier>(), device.Get<IProjectContextSignalBus>(), device.Player!);
        // Disposed when the method returns, which ends the aggregation after the last action.
        using var session = notifier.BeginAggregation("day");
        signals.Fire(new LoginSignal());
        foreach (var (currency, pointsPerDay) in brews) Do(pointsPerDay, () => notifier.NotifySummonActionByCurrency(currency));
        Do(1, () => notifier.NotifySummonActionByCurrency(SummonCurrency.DRAGON_COMMON));
        Do(.2, () => notifier.NotifySummonActionByCurrency(SummonCurrency.DRAGON_FEATURED));
        foreach (var (rarity, pointsPerDay) in shards) Do(pointsPerDay, () => notifier.NotifyDragonSummon(new Dictionary<ObjectRarity, int> { [rarity] = 1 }, new Dictionary<ObjectRarity, int>()));
        foreach (var (rarity, pointsPerDay) in recruits) Do(pointsPerDay, () => Welcome(device, player, rarity));

        // Levels go to heroes of the best rank or up to two below it, but at least rank 1.
        Do(LevelUps, () => notifier.NotifyRankUpOrLevelUpActions(true, 10, 11, Math.Max(1, HeroRank - random.Next(3)), "Day"));
        // The new rank lies between 2 and the best one: for a best rank of 3, `Next(2)` gives 0 or
        // 1, so 2 or 3.
        Do(RankUps, () => notifier.NotifyRankUpOrLevelUpActions(false, 1, 2 + random.Next(HeroRank - 1), HeroRank, "Day"));
        Do(Ascensions, () => notifier.NotifyUpgradeHeroesTournamentAction(new AscendPayload(1 + random.Next(3), ObjectRarity.Rare, "Day")));
        foreach (var (rarity, pointsPerDay) in scrolls) Do(pointsPerDay, () => notifier.NotifyUpgradeHeroesTournamentAction(new UpgradeAbilityPayload(rarity, 1, "Day")));
        // One upgrade stands for an artifact taken through all its levels, 12 of them above rank 2
        // and otherwise 8. On day 7, 12 artifacts thus make about 96 reports.
        Do(Upgrades, () =>
        {
            for (var level = 1; level <= (GearRank > 2 ? 12 : 8); level++) notifier.NotifyUpgradeArtifactAction(level, GearRank);
        });
        Do(ArenaWins, () => notifier.NotifyWonRuzOriBattle(Arena));
        Do(RaidWins, () => notifier.NotifyWonTowersArenaBattle(Arena));

        // Null without a running tournament, and then no dungeon is looked for.
        var tournament = device.Get<ILiveEventsManager>().AllLiveEvents.FirstOrDefault(one => one is { IsTournament: true, IsLive: true })?.MissionType;
        var dungeon = Dungeons.FirstOrDefault(dungeon => tournament != null && dungeon.Type.GetMissionType() == tournament);
        var isCrypt = dungeon?.Type.ToCategory() == RovuvodeCategory.Accessories;
        // Without a dungeon, the comparison is null != false, which is true, so ordinary days
        // count as open.
        var isOpen = dungeon?.IsOpenOn(device.Get<ITimeProvider>().Now.DayOfWeek) != false;
        Do(ArtifactsADay - DungeonPieces, () => Find(ArtifactType.Helmet, new("Stage"), GearRank - 1));
        // Outside a crypt's tournament, about 15 helmets and, from level 35, 5 rings are found. If
        // the crypt of a tournament is open, all effort goes there: 10 rings and no helmets. If it
        // is closed that day, there are helmets and no rings. Just the tournament's own dungeon is
        // named as the source, so that other loot brings it no points.
        if (!isCrypt || !isOpen) Do(DungeonPieces, () => Find(ArtifactType.Helmet, Source(dungeon is { } mountain && !isCrypt ? mountain : null)));
        if (Level >= 35 && (!isCrypt || isOpen)) Do(isCrypt ? CryptPieces : CryptPieces / 2, () => Find(ArtifactType.Ring, Source(isCrypt ? dungeon : null)));

        var food = Dungeons.First(dungeon => dungeon.Type == RovuvodeType.RedDragonFood);
        Do(SmallFood, () => notifier.NotifyDungeonTournament(null, [Food(DragonFoodSize.Small)], food));
        Do(LargeFood, () => notifier.NotifyDungeonTournament(null, [Food(DragonFoodSize.Medium)], food));

        // The rank is the best one or one below, and at least 1. With gear of rank 4, dungeons
        // give 4 or 3, and stages, which pass 3 as the best, give 3 or 2.
        void Find(ArtifactType type, GameSource source, int? best = null) => signals.Fire(new ArtifactListChangedSignal(true,
            new() { artifactSetId = 1, artifactType = type, rank = Math.Max(1, (best ?? GearRank) - random.Next(2)), subModifiers = [] }, source));

        // Keeps the average at the expected amount: 1.4 a day at activity 2 is 2.8, so 2 calls and
        // a third one with a chance of 80%. Above 3, one more or less is added at random, so 7
        // becomes 6, 7 or 8.
        void Do(double pointsPerDay, Action action)
        {
            var expected = pointsPerDay * activity;
            for (var count = (int)expected + (random.NextDouble() < expected % 1 ? 1 : 0) + (expected > 3 ? random.Next(-1, 2) : 0); count > 0; count--) action();
        }
    }

    static IReadOnlyList<RovuvodeDefinition> Dungeons => RealContent.Tables.Table<DungeonIndex>().Dungeons;

    /// <summary>
    /// No dungeon gives an empty list of event types.
    /// </summary>
    static GameSource Source(RovuvodeDefinition? dungeon) => new("DungeonStage", dungeon?.LiveEventTypes ?? []);

    static Game.Rewards.PlayerReward Food(DragonFoodSize size) => new(Game.Rewards.RewardType.item, 1, ConsumableItemSystem.ColorAndSizeToDragonFoodItemId(DragonFoodColor.Red, size));

    /// <summary>
    /// The hero is added and removed again at once, so that the event sees a recruit while the
    /// roster stays the same over months of simulated days. Content without a hero of this rarity
    /// makes `First` throw.
    /// </summary>
    static void Welcome(Device device, IPlayer player, ObjectRarity rarity)
    {
        var someone = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.Rarity == rarity);
        var hero = device.Get<ICharacterFactory>().CreateWithBaseInitials(someone.id, player);
        player.AddCharacterToPlayer(hero);
        player.RemoveCharacterFromPlayer(hero, force: true);
    }
}
