/*
 * Plays single actions of the game and compares the points that a live event gives for them. Begin
 * creates an event from short JSON rules and puts it into the manager's list; then a deed runs
 * through the real features or the notifier, and GetScores is read. The table of deeds covers the
 * plain cases. The tests after it cover arenas, dragon food, the bundling of announcements and the
 * claiming of prizes. An event must begin before its deed, as points are counted when the deed is
 * reported.
 */
using Game.Altars;
using Game.Artifacts;
using Game.Battles;
using Game.Characters;
using Game.Dungeons;
using Game.LiveEvents;
using Game.Missions;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Stages.Earnings;
using Game.Summons;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Altars;
using Tests.Arena;
using Tests.Campaign;
using Tests.Players;
using Xunit;
using static Game.Missions.MissionType;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.LiveEvents;

/// Tests that the features report their actions to live events, and that each event gives exactly its points. These events have short rules.
public sealed class DeedTests : IDisposable
{
    /// <summary>
    /// The points for rank r have the digit r at a place of their own, so a sum shows which ranks
    /// were counted, and how often. For example, 654,300 is 300 + 4000 + 50,000 + 600,000: ranks 3
    /// to 6, once each.
    /// </summary>
    const string EachRank = "[1, 20, 300, 4000, 50000, 600000]", EachRarity = """{ "common": 7, "uncommon": 7, "rare": 7, "epic": 7, "legendary": 7 }""",
        Artifacts = $$"""{ "rarityToPointsByRank": { "common": {{EachRank}}, "uncommon": {{EachRank}}, "rare": {{EachRank}}, "epic": {{EachRank}}, "legendary": {{EachRank}} }, "extraPointsBySubstats": [5] }""",
        Accessories = $$"""{ "typeToPointsByRank": { "ring": {{EachRank}} } }""",
        Growth = $$"""{ "levelUpPoints": {{EachRank}}, "rankUpPoints": {{EachRank}}, "ascensionPoints": { "rare": {{EachRank}}, "epic": {{EachRank}}, "legendary": {{EachRank}} }, "scrollPoints": {{EachRarity}} }""",
        Summons = """{ "info": [{ "currency": 1, "points": 3 }, { "currency": 8, "points": 2 }] }""";

    /// <summary>
    /// Each entry holds the kind of event, its rules, the deed and the expected points. Found
    /// artifacts have rank 3: boots bring 300 plus 5 for their extra substat, and a ring without
    /// one brings 300. An upgrade to level 4 passes both listed levels and brings 300 twice.
    /// Dungeon tournaments need a source that names them; a portal gives nothing even then. In the
    /// last entry the three epic dragons bring 3 × 5 points, while the one in the second dictionary
    /// counts forty times, 5 × 40.
    /// </summary>
    static readonly Dictionary<string, (MissionType Kind, string Rules, Action<Household> Deed, int Points)> deeds = new()
    {
        ["a hero joins"] = (RecruitHeroesTournament, $$"""{ "pointsByRarity": {{EachRarity}}, "valorPointsByRarity": {{EachRarity}} }""", home => Hero(home), 7),
        ["experience of a stage"] = (TrainHeroesEvent, $$"""{ "levelUpByRank": {{EachRank}}, "rankUp": {{EachRank}} }""", home => home.Player.SpreadExperience(new Dictionary<int, int> { [Hero(home).SerialId] = 70 }), 2),
        ["ranks at the altar"] = (UpgradeHeroesTournament, Growth, RankUp, 654_300),
        ["an artifact found"] = (ArtifactHuntEvent, Artifacts, home => Find(home, ArtifactType.Boots, new("Stage")), 305),
        ["an artifact for the cards"] = (ArtifactsAndSummonDeck, $$"""{ "artifactRules": {{Artifacts}} }""", home => Find(home, ArtifactType.Boots, new("Stage")), 305),
        ["an artifact of its dungeon"] = (AslesPeakTournament, Artifacts, home => Find(home, ArtifactType.Boots, new("DungeonStage", [AslesPeakTournament])), 305),
        ["an artifact of another dungeon"] = (AslesPeakTournament, Artifacts, home => Find(home, ArtifactType.Boots, new("DungeonStage", [AvalsVolcanoTournament])), 0),
        ["an artifact of a portal"] = (AslesPeakTournament, Artifacts, home => Find(home, ArtifactType.Boots, new("PhantomStage", [AslesPeakTournament])), 0),
        ["an accessory"] = (AccessoriesHuntEvent, Accessories, home => Find(home, ArtifactType.Ring, new("DungeonStage", [ValthoraxSlayerTournament])), 300),
        ["an accessory of its crypt"] = (ValthoraxSlayerTournament, Accessories, home => Find(home, ArtifactType.Ring, new("DungeonStage", [ValthoraxSlayerTournament])), 300),
        ["an artifact bought back"] = (ArtifactHuntEvent, Artifacts, home =>
        {
            // Finding the piece brings the 305 points. Selling it and buying it back must add
            // nothing, or a player could repeat that for points.
            var piece = Find(home, ArtifactType.Boots, new("Stage"));
            home.Get<ArtifactOperations>().Sell([piece]);
            Assert.Equal(ArtifactOperationError.None, home.Get<ArtifactOperations>().BuyBack([piece]));
        }, 305),
        ["an artifact's upgrades"] = (UpgradeArtitactEventAndPeriodic, $$"""{ "info": [{ "level": 2, "pointsByRank": {{EachRank}} }, { "level": 4, "pointsByRank": {{EachRank}} }] }""",
            home => home.Get<ArtifactOperations>().Upgrade(Find(home, ArtifactType.Boots, new("Stage")), targetLevel: 4), 600),
        ["a visit"] = (SignInEvent, """{ "pointsPerSignIn": 1 }""", home =>
        {
            // Three logins on the same day bring the single point only once.
            for (var i = 0; i < 3; i++) home.Get<IProjectContextSignalBus>().Fire(new LoginSignal());
        }, 1),
        ["brews"] = (SummonHeroesEvent, Summons, Summon, 3),
        ["brews and eggs for the cards"] = (TrainAndSummonDeck, $$"""{ "summonRules": {{Summons}} }""", Summon, 5),
        ["dragons"] = (DragonSummonTournament, """{ "pointsByRarity": { "epic": 5 } }""", home => home.Get<ILiveEventsActionsNotifier>()
            .NotifyDragonSummon(new Dictionary<ObjectRarity, int> { [ObjectRarity.Epic] = 3 }, new Dictionary<ObjectRarity, int> { [ObjectRarity.Epic] = 1 }), 15 + 5 * 40),
    };

    readonly Household home = GrownPlayer.AtHome(30);

    /// <summary>
    /// The theory gets just the names and each run looks up the rest, since delegates can't be
    /// serialized as test data.
    /// </summary>
    public static TheoryData<string> Deeds => [.. deeds.Keys];

    public void Dispose() => home.Dispose();

    [Theory, MemberData(nameof(Deeds))]
    public void Each_deed_has_exactly_its_points(string name)
    {
        var (missionType, rules, deed, points) = deeds[name];
        var liveEvent = Begin(home, missionType, rules);
        deed(home);
        Assert.Equal(points, home.Get<ILiveEventsManager>().GetScores(liveEvent).Points);
    }

    /// Points depend on the tier before the victory.
    [Theory, InlineData(false), InlineData(true)]
    public async Task A_victory_counts_in_the_tournament_of_its_arena(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        // Both tournaments run at once, so the test also sees that the other arena's tournament
        // stays at 0.
        var tournaments = new[] { ArenaTakedownTournament, TowersArenaTakedownTournament }.Select(missionType => Begin(day.Home, missionType, """{ "pointsByTier": { "bronze1": 9, "bronze2": 10 } }""")).ToList();
        await day.Fight((await day.Opponents())[0]);
        // The 9 points belong to bronze1. If the tier were read after the victory had raised it,
        // there would be 10.
        Assert.Equal(isRaids ? [0, 9] : [9, 0], tournaments.Select(one => day.Home.Get<ILiveEventsManager>().GetScores(one).Points));
    }

    [Fact]
    public void A_dungeon_counts_the_dragon_food_that_it_has_given_with_what_a_pass_adds()
    {
        // Each piece of food brings one point whatever its size, so the points equal the number of
        // pieces.
        var liveEvent = Begin(home, BoarHuntersTournament, """{ "pointsByFoodSize": { "tiny": 1, "small": 1, "medium": 1, "large": 1, "huge": 1 } }""");
        var before = Food();
        var stage = home.Get<IRovuvodeDefinitionProvider>().GetByType(RovuvodeType.RedDragonFood).Stages[0];
        // A pass that adds 100 percent dragon food. Its share must be counted too, so the points
        // have to be taken from the final reward.
        var pass = new GlobalRewardsBoostAggregator([new OutcomeTests.Pass(0, 0, ExtraDragonFoodMultiplierPercent: 100)]);
        // Runs the dungeon's reward handling directly with a finished victory, without playing the
        // battle.
        home.Create<RovuvodeBattleOutputHandler>(home.Create<BattleStageRewardHandler>(pass)).HandleBattleEvent(BattleInfoResult.Victory,
            new([.. home.Player.AllCharacters.Take(3)], []) { StageData = stage, localPlayer = home.Player, completionStats = new(turnsTaken: 7, timeTaken: 60_000), SummonTurnsCleared = [] });
        Assert.Equal(Food() - before, home.Get<ILiveEventsManager>().GetScores(liveEvent).Points);
        // Without this, no food and no points would pass as equal.
        Assert.True(Food() > before);

        // Counts the player's whole stock over all colours and sizes, as the stage may give
        // several kinds.
        int Food() => Enum.GetValues<DragonFoodColor>().Sum(color => Enum.GetValues<DragonFoodSize>().Sum(size => ((IPlayer)home.Player).itemAmount(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(color, size))));
    }

    [Fact]
    public void What_is_done_in_one_go_is_told_at_its_end_and_what_a_letter_brings_not_at_all()
    {
        var (events, notifier) = (home.Get<ILiveEventsManager>(), home.Get<ILiveEventsActionsNotifier>());
        var liveEvent = Begin(home, SummonHeroesEvent, Summons);
        List<int> told = [];
        events.OnPointsAdded += args => told.Add(args.pointsAdded);
        // Three summons worth 3 points each happen inside. The end of the inner block must
        // announce nothing while the outer one is open, and the suppressed summon is dropped, not
        // postponed.
        using (notifier.BeginAggregation("outer")!)
        {
            Summon(home);
            using (notifier.BeginAggregation("inner")!) Summon(home);
            using (notifier.BeginSuppression()!) Summon(home);
            Assert.Empty(told);
        }
        // One announcement of 3 + 3 points once the outer block ends.
        Assert.Equal([6], told);

        // Deliberately not disposed, like a caller that never finishes its block.
        var forgotten = notifier.BeginAggregation("forgotten");
        using (notifier.BeginAggregation("later")!)
        {
            Summon(home);
            // Five seconds later the open block no longer holds announcements back, so the end of
            // "later" tells its 3 points.
            home.Clock.Now += TimeSpan.FromSeconds(5);
        }
        Assert.Equal([6, 3], told);
        Assert.NotNull(forgotten);
        // 6 + 3: the suppressed summon is missing from the score as well, not only from the
        // announcements.
        Assert.Equal(9, events.GetScores(liveEvent).Points);
    }

    [Fact]
    public void A_chest_among_the_prizes_is_opened()
    {
        var (events, liveEvent) = (home.Get<ILiveEventsManager>(), Begin(home, SummonHeroesEvent, Summons));
        // One call of Summon brings exactly 3 points and so reaches this tier, which Begin had put
        // out of reach.
        liveEvent.PersonalTiers[0].target = 3;
        liveEvent.PersonalTiers[0].rewards = [PlayerReward.PlayerChanceBoxReward(ChanceRewardType.DeckOfFateBarrel, 4)];
        Summon(home);
        // Taken after the summons, so that only the claim can raise it.
        var before = Worth();
        Assert.NotNull(events.ClaimRewards(liveEvent, 0, BattlePassTierRewardType.FreeTier));
        Assert.True(Worth() > before);

        // What a chest contains is left to chance, so gold and all consumable items are added up;
        // some gain is enough.
        long Worth() => home.Player.gold + home.Player.data.consumableItems.Sum(item => item.itemAmount);
    }

    [Fact]
    public void A_full_bag_still_takes_an_artifact_that_was_won()
    {
        var (bag, liveEvent) = (home.Get<IPlayerArtifactsManager>(), Begin(home, SummonHeroesEvent, Summons));
        liveEvent.PersonalTiers[0].target = 3;
        liveEvent.PersonalTiers[0].rewards = [PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.Shield, extraSubModifiers: 0)];
        // Reaches the tier first; then rings are added until the bag reports that it is full.
        Summon(home);
        while (!bag.IsArtifactInventoryFull) Find(home, ArtifactType.Ring, new("Test"));
        var before = bag.UnequippedArtifactsCount;
        Assert.NotNull(home.Get<ILiveEventsManager>().ClaimRewards(liveEvent, 0, BattlePassTierRewardType.FreeTier));
        // The prize goes beyond the limit of the bag. Otherwise a claimed artifact would be lost.
        Assert.Equal(before + 1, bag.UnequippedArtifactsCount);
    }

    /// Starts a personal event, which needs no server.
    static LiveEvent Begin(Household home, MissionType kind, string rules)
    {
        // Ten tiers of a million points each lie above all the deeds, the largest of which brings
        // 654,300, so no tier is reached by accident. The id is made from the kind, so two events
        // of one kind in a household would share it.
        var data = new LiveEventData { id = $"{kind}", missionType = kind, type = SideQuestType.Event, pointRules = rules, endTime = home.Clock.Now.AddDays(1).toTimestamp(), personalTiers = [.. Enumerable.Repeat(new MissionGoal { target = 1_000_000 }, 10)] };
        // The event is then added to the manager's own list, which is cast back from its public
        // type. If AllLiveEvents returned a copy or another collection, the tests would fail here
        // or find no points.
        var liveEvent = new LiveEvent(data, new(data), home.Clock);
        ((List<LiveEvent>)home.Get<ILiveEventsManager>().AllLiveEvents).Add(liveEvent);
        return liveEvent;
    }

    /// <summary>
    /// Adds a hero to the player with each call, so calling it is itself a deed that can bring
    /// points.
    /// </summary>
    static ICharacter Hero(Household home, int rank = 1) => home.Player.Welcome(home.Get<ICharacterFactory>(), "seraphine", rank, level: 1);

    static ArtifactInstanceData Find(Household home, ArtifactType type, GameSource source)
    {
        var artifacts = home.Get<IPlayerArtifactsManager>();
        // Rank 3 is where the 300 in the expected points comes from. Rings use another set than
        // the other pieces and have no extra substat, so the 5 extra points fall away.
        var piece = artifacts.CreateNewArtifact(type == ArtifactType.Ring ? 1001 : 1, type, rank: 3, extraSubModifiers: type == ArtifactType.Ring ? 0 : 1);
        // The source decides whether a dungeon tournament counts the piece.
        artifacts.AddArtifactToPlayer(piece, source);
        return piece;
    }

    /// Upgrades a hero from rank 2 to the maximum at the altar.
    static void RankUp(Household home)
    {
        // Gold and the soul are handed over first, so that the upgrade can't fail for lack of
        // means.
        home.Player.AddGold(1_000_000);
        home.Player.AddItemToInventory(PurchaseableItemTypes.MegaHeroSoul, ITEM_ID_MEGA_HERO_SOUL, 1);
        var altar = home.Get<AltarDependencies>().CreateAltars(false).Single(one => one.Type == AltarType.RankUp);
        altar.SetTargetCharacter(home.Player.Welcome(home.Get<ICharacterFactory>(), "seraphine", rank: 2, level: null));
        // This one item carries the hero through all the remaining ranks in a single upgrade, and
        // each rank reached must be counted.
        altar.UseAlone(altar.Items[0]);
        // Shows a refused upgrade as such, and not merely as missing points.
        Assert.NotNull(altar.PerformCharacterUpgrade());
    }

    static void Summon(Household home)
    {
        // Reports three summons without paying for them or adding heroes. The rules list points
        // for two currencies only. The hero event counts just the 3 points of one, while the card
        // deck counts both, 3 + 2.
        foreach (var currency in new[] { SummonCurrency.UNCOMMON, SummonCurrency.DRAGON_COMMON, SummonCurrency.HERO_POOL }) home.Get<ILiveEventsActionsNotifier>().NotifySummonActionByCurrency(currency);
    }
}
