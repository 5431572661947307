/*
 * Applies single post-init migrations to a player whose data each test first bends into the state
 * that the migration is meant for. Run picks the migration by its id from those that the
 * household's features provide and applies it at once. The tests then read the changed data
 * through Player and the messages with their rewards through Letters. Where two migrations build
 * on each other, the test runs them in that order.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Migrations;
using Game.Migrations.PostInit;
using Game.Rewards;
using Game.Saves;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Migrations.PostInitMigrationId;

namespace Tests.Migrations;

public sealed class PostInitMigrationTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case begins with an empty
    /// disk and a new player.
    /// </summary>
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    PlayerData Player => home.Player.data;
    /// <summary>
    /// Joins all messages into one string, so comparing it also proves that no further letter came.
    /// A message without rewards counts as one with an empty list.
    /// </summary>
    string Letters => string.Join("; ", Player.msgCache.Select(message => $"{message.key}: {string.Join(", ", (IEnumerable<PlayerReward>?)message.rewards ?? [])}"));

    public void Dispose() => home.Dispose();

    /// <summary>
    /// In the last row the tier stays the same and the amount is 0, which stands for no change and
    /// no letter.
    /// </summary>
    [Theory]
    [InlineData(TierType.Diamond, TierType.Gold2, 30)]
    [InlineData(TierType.Silver1, TierType.Bronze3, 20)]
    [InlineData(TierType.Bronze4, TierType.Bronze4, 0)]
    public void Whoever_stood_high_in_the_arena_goes_down_and_is_paid(TierType before, TierType after, int amount)
    {
        var tiers = home.Get<IRuzOriTierConfigProvider>();
        var cliff = tiers.TierConfigByType(before)!.MinScore;
        Player.ruzOriSaveData.trophyCliff = cliff;
        // The trophies are in the later of two cycles; the earlier one is there without any.
        Player.ruzOriSaveData.perCycleData = new() { [1] = new(), [2] = new() { trophies = cliff } };
        Run(ArenaDifficultyAdjustedTiersDemoted);
        var present = tiers.TierConfigByType(after)!.MinScore;
        // Whoever goes down lands 20 trophies above the lower tier's minimum, while the cliff is
        // that minimum itself. From Diamond, both are thus counted from the MinScore of Gold2.
        Assert.Equal((present, amount == 0 ? cliff : present + 20), (Player.ruzOriSaveData.trophyCliff, Player.ruzOriSaveData.perCycleData[2].trophies));
        // Two letters come: the first pays the amount in both currencies, for example 30 and 30
        // from Diamond, and the second brings the reward of the tier that was lost.
        Assert.Equal(amount == 0 ? "" : $"migration.arena_demotion.1: diamond 0 x {amount}, energy 807 x {amount}; migration.arena_demotion.2: {tiers.TierConfigByType(before)!.Reward}", Letters);
    }

    [Fact]
    public void Opponents_get_a_tier_and_a_board()
    {
        var gold = home.Get<IRuzOriTierConfigProvider>().TierConfigByType(TierType.Gold1)!.MinScore;
        // The save holds this same object, so the results can be read from it afterwards. The
        // index 999 is meant to lie beyond the maps of the tier, so that the second migration has
        // something to replace.
        var battle = new PotentialBattleSDO { attackerScore = gold, selectedMapIndex = 999 };
        Player.ruzOriSaveData.perCycleData = new() { [1] = new() { potentialBattles = new() { [1] = battle } } };
        Run(SetTiersInArenaSDOEntries);
        Run(AssignMapIndicesToPersistedPotentialBattles);
        Assert.Equal(TierType.Gold1, battle.attackerTier);
        Assert.InRange(battle.selectedMapIndex, 0, home.Get<RuzOriTierMapsConfig>().GetMapsForTierOrFallback(TierType.Gold1).Count - 1);
    }

    [Fact]
    public void Three_dungeons_become_one_as_deep_as_the_deepest()
    {
        Player.rovuvodeProgressData.progressData =
        [
            new() { rovuvodeId = "accessories-amazons", maxUnlockedLevel = 4, perLevelData = [new() { levelNumber = 4, timesCompleted = 2 }] },
            new() { rovuvodeId = "accessories-cannibals", maxUnlockedLevel = 7 },
            new() { rovuvodeId = "accessories-miners", maxUnlockedLevel = 2 },
        ];
        Run(NewFactionGroupAccessoryRovuvodesMigrationPart1);
        var dungeon = Player.rovuvodeProgressData.GetRovuvodeProgressData(RovuvodeType.Ironbound, SagaDifficulty.Normal);
        // The deepest of 4, 7 and 2 counts. Part 1 leaves a single entry, level 7 completed once;
        // the two completions of level 4 aren't carried over.
        Assert.Equal((7, 7, 1), (dungeon.maxUnlockedLevel, dungeon.perLevelData.Single().levelNumber, dungeon.GetTimesCompleted(7)));
        Run(NewFactionGroupAccessoryRovuvodesMigrationPart2);
        // Part 2 fills in the levels below, each completed once. It has to change the object
        // fetched before, since the test doesn't ask for it again.
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], dungeon.perLevelData.Where(level => level.timesCompleted == 1).Select(level => level.levelNumber).Order());
    }

    [Theory]
    [InlineData(8, 3, 6)]
    [InlineData(2, 500, 2)]
    public void No_hero_has_a_rank_that_there_is_not(int rank, int level, int rankAfter)
    {
        var hero = home.Recruit(Household.ANSA);
        (hero.Data.rank, hero.Data.level) = (rank, level);
        Run(FixBadlyMergedCharacters);
        var steps = Game.Characters.Growth.CharacterProgressionConfig.GetRankConfig(rankAfter, isDragon: false);
        // A level below the rank's BaseLevel is added to it, and the result is capped at MaxLevel.
        // Rank 8 becomes 6, and its level 3 becomes BaseLevel + 3 if it was below the base; level
        // 500 at rank 2 is only capped.
        Assert.Equal((rankAfter, Math.Min(steps.MaxLevel, level < steps.BaseLevel ? steps.BaseLevel + level : level)), (hero.Data.rank, hero.Data.level));
    }

    [Theory]
    [InlineData("Healthy Payer | Low Spender", 2)]
    [InlineData("Healthy Non-Payer", 1)]
    public void The_mine_opens_and_is_full(string segment, int level)
    {
        Player.coreSegment = segment;
        Run(UnlockableDiamondMineMigration);
        Assert.Equal((level, 0, level == 2),
            (Player.DailyDiamondsData.mineLevel, Player.DailyDiamondsData.lastCollectTime, Player.DailyDiamondsData.didGetFreeUpgradeOnPurchase));
        // Only the text for level 2 has a second line.
        Assert.Equal(level == 2, Player.msgCache.Single().infoPath!.Contains('\n'));
    }

    [Fact]
    public void New_stats_are_paid_for_and_corrected_ones_are_not()
    {
        var artifacts = home.Get<IPlayerArtifactsManager>();
        for (var i = 0; i < 2; i++) artifacts.AddArtifactToPlayer(artifacts.CreateNewArtifact(1, ArtifactType.Weapon, 1, 1), new("Test"));
        // The first artifact gets a changed level and primary modifier, the last a sub modifier
        // far out of range. The exact letter below shows that correcting the latter adds no letter
        // of its own.
        var (other, tooHigh) = (Player.artifacts.Values.First(), Player.artifacts.Values.Last());
        other.level = 7;
        other.primaryModifier = CharacterModifier.Parse("ModifyResistance + 5", null);
        tooHigh.subModifiers![0].UpdateValue(1_000_000);
        Run(ArtifactMigration1);
        Assert.Equal("migration.artifacts_migration_1: gold 0 x 5700, diamond 0 x 150", Letters);
        Assert.True(tooHigh.subModifiers[0].Value < 1_000_000);
    }

    [Fact]
    public void An_artifact_and_its_wearer_know_each_other_again()
    {
        var (hero, other) = (home.Recruit(Household.ANSA), home.Recruit(Household.ANSA));
        // Artifact 40 has a wrong serialId and a wearer who doesn't list it; 41 is right on both
        // sides; 42 names a wearer with an empty list. The 99 in the hero's list belongs to no
        // artifact.
        Player.artifacts[40] = new() { serialId = 12, artifactType = ArtifactType.Boots, characterSerialId = hero.SerialId };
        Player.artifacts[41] = new() { serialId = 41, artifactType = ArtifactType.Boots, characterSerialId = hero.SerialId };
        Player.artifacts[42] = new() { serialId = 42, artifactType = ArtifactType.Ring, characterSerialId = other.SerialId };
        (hero.Data.equippedArtifacts, other.Data.equippedArtifacts) = ([41, 99], []);
        Run(ThirdAttemptToMendTwoWayConnectionOfArtifacts);
        // The key decides the serialId, and the wearer's list decides who wears what: 40 is free
        // again, 41 stays, and 99 is dropped from the list.
        Assert.Equal((40, 0, hero.SerialId), (Player.artifacts[40].serialId, Player.artifacts[40].characterSerialId, Player.artifacts[41].characterSerialId));
        Assert.Equal([41], hero.EquippedArtifacts);
        Assert.Empty(other.EquippedArtifacts);                       // its artifacts had other ids
    }

    [Fact]
    public void Whoever_had_all_stars_gets_the_hero_whom_others_get_now()
    {
        // Without the stars nothing may come. The same migration is applied again below, after the
        // player has all stars, the highest tier and the last reward collected.
        Run(NormalCampaignFinalRewardChangeGiveawayMigration);
        Assert.Empty(Player.msgCache);
        var stars = home.Get<IGameProgressManager>().GetStarsCollectionData(SagaDifficulty.Normal);
        var prizes = home.Get<Game.Campaign.Prizes.IStarsProgressDataManager>();
        (stars.starsRewardsCollectionState, stars.starsCollected, stars.tier) = ([true], prizes.TotalStarsCount, prizes.GetMaxTierLevel(SagaDifficulty.Normal));
        Run(NormalCampaignFinalRewardChangeGiveawayMigration);
        Assert.Equal(("normal.stars.final.reward.70", 70), (Player.msgCache.Single().key, Player.msgCache.Single().rewards!.Single().itemId));
    }

    /// <summary>
    /// Single throws if no migration or more than one has this id, so a forgotten registration
    /// fails the test as well.
    /// </summary>
    void Run(PostInitMigrationId id) =>
        home.Get<IReadOnlyList<IPostInitMigrationProvider>>().SelectMany(feature => feature.All).Single(migration => migration.Id == id).Apply();
}
