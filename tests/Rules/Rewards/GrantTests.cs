/*
 * Follows rewards from their definition into the save: containers, chests and anvils are resolved
 * into concrete rewards, which the player then collects, refunds or has held back. ContentWith
 * builds the tables out of a changed copy of the game's content, and the static fields keep one
 * such set for all tests. Each test works on its own Household with that content, and some replace
 * the reward bundles until they end. Whether a reward arrived is seen in the player's data, in one
 * test by comparing the serialized save before and after.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Empire;
using Game.Passes;
using Game.Players;
using Game.Players.Boosts;
using Game.Players.Energy;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Content;
using Infrastructure.Signals;
using MemoryPack;
using Tests.Passes;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Rewards.RewardType;

namespace Tests.Rewards;

/// Tests with the game's own content, with an additional row in tables that are still empty.
public sealed class GrantTests : IDisposable
{
    /// <summary>
    /// The keys are file names. With adds a row to the game's own table, the other texts replace
    /// their table entirely. With looks for the name of the list and its bracket in exactly that
    /// spacing; if they are not found, the text stays unchanged and the row is missing. The pack
    /// "week" has tiers for day 1 and day 3 but none for day 2, on which several tests rely.
    /// </summary>
    static readonly GameStaticDataContainer content = ContentWith(new()
    {
        ["reward-packs.json"] = With("reward-packs", "packs", """{ "id": "week", "serialId": 90, "tiers": [{ "days": 1, "rewards": [{ "rewardType": "gold", "amount": 5 }] }, { "days": 3 }] }"""),
        ["progressive-rewards.json"] = """
            { "progressiveRewardDefinitions": [
              { "id": 1, "closedSprite": "chest", "rewards": [{ "rewardType": "diamond", "amount": 2 }] },
              { "id": 2, "closedSprite": "chest", "rewards": [{ "rewardType": "Anvil", "amount": 2, "itemId": 1, "var1": 22 }] },
              { "id": 3, "closedSprite": "chest", "rewards": [{ "rewardType": "Shard", "amount": 5, "itemId": 9999 }, { "rewardType": "diamond", "amount": 2 }] }] }
            """,
        ["chests.json"] = With("chests", "chests", """{ "type": "Barrel", "var1Match": 4, "rewardBundles": [{ "rewardBundleLabel": "campaign-normal", "amountToDraw": 3 }] }"""),
        ["seasons.json"] = """{ "seasonConfigs": [{ "id": "spring", "startDate": 1777593600000, "endDate": 1779235200000, "stickerAlbum": "winter", "heroes": [18], "offers": [{ "tier": 1 }] }] }""",
    });

    /// <summary>
    /// Static fields are initialized from top to bottom, so this has to stand below content and
    /// above samples, which uses it.
    /// </summary>
    static readonly int hero = content.CharactersBaseData.InitializedCharactersBaseDatas.First(one => one.type == CharacterTypes.CharacterTypeHero).id;

    /// Types that only represent others, or give nothing.
    static readonly RewardType[] neverGiven = [xp, energyCap, structure, npc];

    /// <summary>
    /// The flag says whether a refund changes the save at all, not whether it restores the earlier
    /// state. There can be only one sample per type, as a second one would make ToDictionary throw.
    /// </summary>
    static readonly Dictionary<RewardType, (PlayerReward Reward, bool CanBeTakenBack)> samples = new (PlayerReward Reward, bool)[]
    {
        (new(gold, 5), true), (new(diamond, 5), true), (new(item, 2, 940, PurchaseableItemTypes.Potion), true), (PlayerReward.PlayerRewardHero(hero), true),
        (new(dailyPack, 1, 90), false), (new(energy, 5, 800), true), (PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.RandomArtifact, 1), false),
        (PlayerReward.PlayerXpBoostReward(XpBoostType.HOURS_3), false), (PlayerReward.PlayerShardReward(hero, 5), true),
        (PlayerReward.PlayerAnvilReward(ObjectRarity.Rare), false), (PlayerReward.PlayerProgressiveReward(1, 3), true),
        (new(PassPoints, 5), true), (new(PremiumPass, 1), true), (new(ElitePass, 1), true), (new(GlobalBonus, 5, (int)PassType.DragonPass), true),
        (new(LiveEventPremiumPass, 1, 7), true), (new(EmpireBuilder, 60), false), (PlayerReward.PlayerGlyphReward(GlyphType.RandomGlyph, 2), true),
        (PlayerReward.PlayerStickerPackReward(401, ObjectRarity.Epic), true), (PlayerReward.PlayerStickerJokerReward(401), true),
        (PlayerReward.PlayerStickerCardReward(401, 101), true), (PlayerReward.PlayerStickerStarDustReward(401, 5), true),
        (PlayerReward.PlayerChanceBoxReward(ChanceRewardType.Barrel, 4), false),
    }.ToDictionary(sample => sample.Reward.rewardType);

    readonly Household home = new(new FakeDisk(), content: content);

    /// <summary>
    /// The types come from the enum itself, so a newly added one fails for want of a sample until
    /// it gets one or is listed in neverGiven.
    /// </summary>
    public static TheoryData<RewardType> Types => [.. Enum.GetValues<RewardType>().Except(neverGiven)];

    public void Dispose() => home.Dispose();

    [Theory, MemberData(nameof(Types))]
    public void Every_type_of_reward_reaches_the_save(RewardType type)
    {
        home.Recruit(hero);
        // The number 7 is the itemId of the LiveEventPremiumPass sample, which needs an event to
        // belong to.
        home.Player.data.liveEventsData.Add(new() { id = "race", numericId = 7, paidTierData = new() { goals = [new()], paidTierOfferInfo = new() { tier = 3 } } });
        PassPlayer.OpenPasses(home);
        // A season begins only after its unlock stage is completed and the manager is refreshed.
        // The season added to the content names a sticker album.
        home.Player.data.GetSagaProgressData(default).GetStageProgress(content.Milestones.SeasonUnlockStage).MarkAsCompleted(default);
        home.Get<ISeasonManager>().Refresh();
        // The samples are shared by all cases, so this one works on a copy.
        var rewards = home.Get<IRewardsMutator>().MutateReward(samples[type].Reward.GetCopy(), allowArtifactsToExceedLimit: false);
        // Taken after all the preparations, so that only collecting the reward can make the
        // difference.
        var before = Saved();
        home.Player.CollectRewards(rewards, new("Test"));
        var after = Saved();
        // A reward that was held back could change the save as well, so that has to be ruled out
        // before the comparison means anything.
        Assert.Null(home.Player.data.blockedRewardsData);
        Assert.NotEqual(before, after);

        home.Player.RefundRewards(rewards);
        Assert.Equal(samples[type].CanBeTakenBack, !Saved().SequenceEqual(after));
    }

    [Fact]
    public void Somebody_who_fails_over_one_reward_keeps_back_none_of_the_others()
    {
        // Both listeners throw, one when energy changes and one when the player levels up.
        var (energy, level) = (home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE), home.Player.Level);
        energy.onEnergyChanged += () => throw new InvalidOperationException("Broken on purpose");
        home.Get<IProjectContextSignalBus>().Subscribe<LocalPlayerLeveledUpSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        // Exactly the experience missing for the next level, so that collecting it raises the
        // signal with the broken listener.
        var lesson = new PlayerReward(item, home.Player.ExperienceNeededForNextLevel, ConsumableItemSystem.PLAYER_XP_ITEM_ID, PurchaseableItemTypes.InstantItem);
        // The two rewards that run into broken listeners come first. The potions after them must
        // still arrive, and the level must count although its listener threw.
        home.Player.CollectRewards([lesson, samples[RewardType.energy].Reward, samples[item].Reward], new("Test"));
        Assert.Equal((level + 1, 2), (home.Player.Level, home.Player.itemAmount(PurchaseableItemTypes.Potion, 940)));
    }

    [Fact]
    public void An_anvil_out_of_a_container_becomes_artifacts_of_that_container()
    {
        var rewards = home.Get<IRewardsMutator>().MutateRewards([PlayerReward.PlayerProgressiveReward(2, 2)], allowArtifactsToExceedLimit: true);
        Assert.Equal([(Artifact, true), (Artifact, true)], rewards.Select(reward => (reward.rewardType, reward.IsContainerResolvedReward)));
    }

    [Fact]
    public void A_container_neither_promises_nor_gives_a_hero_of_whom_the_game_does_not_know()
    {
        // Definition 3 also lists shards of hero 9999, whom the content does not have. They must
        // be missing both from what is shown and from what is given.
        Assert.Equal([diamond], home.Get<IProgressiveRewardsManager>().GetRewardDefinition(3)!.Rewards.Select(reward => reward.rewardType));
        var grantedRewards = home.Get<IRewardsMutator>().MutateRewards([PlayerReward.PlayerProgressiveReward(3, 4)], allowArtifactsToExceedLimit: true);
        Assert.Equal([(diamond, 2), (diamond, 2)], grantedRewards.Select(reward => (reward.rewardType, reward.amount)));
    }

    [Fact]
    public void The_same_reward_brings_another_artifact_each_time()
    {
        // One reward object is granted four times, twice through the mutator and twice directly.
        // If the first artifact stayed attached to the reward, the count at the end would be
        // lower.
        var ring = PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.Ring, 0);
        for (var times = 0; times < 2; times++)
        {
            home.Player.CollectRewards(home.Get<IRewardsMutator>().MutateReward(ring, allowArtifactsToExceedLimit: true), new("Test"));
            home.Player.CollectReward(ring, new("Test"));
        }
        Assert.Equal(4, home.Player.data.artifacts.Count);
    }

    /// The inventory or the list of sold artifacts may still contain the first one.
    [Fact]
    public void A_reward_whose_artifact_was_sold_brings_a_fresh_one()
    {
        var (ring, bag) = (PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.Ring, 0), home.Get<IPlayerArtifactsManager>());
        for (var times = 0; times < 3; times++)
        {
            // The second round uses a copy, which must not carry the earlier artifact along
            // either.
            home.Player.CollectReward(times == 1 ? ring.GetCopy() : ring, new("Test"));
            var given = Assert.Single(bag.Artifacts.Values);
            // The earlier artifact was upgraded before its sale, so level 0 proves that this is
            // another one.
            Assert.Equal(0, given.level);
            bag.UpgradeArtifact(given);
            bag.SellArtifact(given, out _);
        }
    }

    [Fact]
    public void A_chest_shows_and_gives_the_artifacts_that_its_definition_names()
    {
        var any = PlayerReward.PlayerArtifactReward(1, 1, ArtifactType.RandomArtifact, 0);
        RewardBundle gear = new() { label = "gear", rewardProbabilities = [new() { playerReward = any, weight = 1 }] };
        // The replaced tables count only until the end of the test, when they are disposed.
        using var bundles = DataLoader.Replace(content.With(new RewardBundlesContainer { Bundles = [gear] }));
        // The bundle itself holds only a random artifact. Each list of possible values has a
        // single entry, so the result is certain: set 2, rank 4, a ring. The label has to match
        // that of the bundle, from which two are drawn.
        var definition = new ChanceRewardBaseData
        {
            rewardBundles = [new("gear", 2)],
            artifactRewardMutationData = new() { possibleSetIds = Only(2), possibleRanks = Only(4), possibleTypes = Only(ArtifactType.Ring) },
        };
        var chest = home.Create<Game.Rewards.Chances.ChanceReward>(definition);

        var named = PlayerReward.PlayerArtifactReward(2, 4, ArtifactType.Ring, 0);
        Assert.Equal([named, named], chest.DrawRewards(allowArtifactsToExceedLimit: true));
        // Two are given, but the chest shows the artifact once.
        Assert.Equal(named, Assert.Single(chest.PossibleRewards.SelectMany(group => group.Rewards)).reward);

        static Weighted<T>[] Only<T>(T value) => [new() { Value = value, Weight = 1 }];
    }

    /// <summary>
    /// 100,000 is still allowed. One more holds back the whole reward and not just the excess, even
    /// when it is guaranteed.
    /// </summary>
    [Theory]
    [InlineData(100_000, false, 0)]
    [InlineData(100_001, false, 1)]
    [InlineData(100_001, true, 1)]
    public void More_diamonds_than_any_reward_gives_are_held_back(int amount, bool isGuaranteed, int blocked)
    {
        var before = home.Player.diamonds;
        home.Player.CollectReward(new(diamond, amount) { isGuaranteed = isGuaranteed }, new("Test"));
        Assert.Equal((blocked, blocked == 0 ? amount : 0), (home.Player.data.BlockedRewardsData.blockedRewards.Count, home.Player.diamonds - before));
    }

    /// <summary>
    /// The reward has no itemId, which therefore counts as 0. The message can name packs[0] because
    /// With puts the new row at the beginning of the list.
    /// </summary>
    [Fact]
    public void The_content_check_finds_a_reward_that_nobody_can_be_given() => Assert.Equal(
        "rewards/reward-packs.json: packs[0].tiers[0].rewards[0]: there is no energy with the itemId 0",
        Assert.Throws<InvalidDataException>(() => ContentWith(new()
        {
            ["reward-packs.json"] = With("reward-packs", "packs", """{ "tiers": [{ "rewards": [{ "rewardType": "energy", "amount": 5 }] }] }"""),
        })).Message);

    [Fact]
    public void A_chest_opens_into_what_it_promised()
    {
        var chest = home.Get<IChanceRewardDataManager>().ConvertToChanceReward(PlayerReward.PlayerChanceBoxReward(ChanceRewardType.Barrel, 4))!;
        // The level 4 of the reward finds the row with var1Match 4, and its amountToDraw of 3
        // gives the number of rewards.
        Assert.Equal((ObjectRarity.Epic, 3), (chest.Rarity, chest.NumberOfRewards));
        var promised = chest.PossibleRewards.SelectMany(group => group.Rewards).ToList();
        // The draws are random, so 50 openings are compared with the promises: each drawn reward
        // needs a similar one whose range contains its amount.
        Assert.All(Enumerable.Range(0, 50).SelectMany(_ => chest.DrawRewards()), drawn =>
            Assert.Contains(promised, promise => promise.reward.IsSimilarReward(drawn) && promise.min <= drawn.amount && drawn.amount <= promise.max));
    }

    /// <summary>
    /// The level counts only together with the type: a guild boss chest of level 12 is still less
    /// rare than an arena chest of level 10.
    /// </summary>
    [Theory]
    [InlineData(ChanceRewardType.ArenaChest, 10, ObjectRarity.Legendary)]
    [InlineData(ChanceRewardType.GuildBoss, 12, ObjectRarity.Uncommon)]
    public void A_chest_is_the_rarer_the_higher_its_level(ChanceRewardType type, int level, ObjectRarity rarity) =>
        Assert.Equal(rarity, new ChanceReward(new() { type = type, var1Match = level }, home.Get<IRewardDataContainer>(), home.Get<IRewardsMutator>()).Rarity);

    [Fact]
    public void A_pack_gives_each_of_its_days_when_it_has_come()
    {
        home.Player.CollectReward(new(dailyPack, 1, 90), new("Test"));
        var pack = home.Player.GetRewardPack("week")!;
        Assert.Equal(1, home.Player.CollectRewardPack(pack).day);
        home.Clock.Now += TimeSpan.FromDays(1);
        // The pack has nothing for day 2, so there is nothing to collect although it still runs.
        Assert.Null(home.Player.GetAvailableToCollectRewardPack());
        home.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(3, home.Player.CollectRewardPack(home.Player.GetAvailableToCollectRewardPack()!).day);
        // Claiming the last tier removes the pack.
        Assert.Empty(home.Player.data.rewardPacks);
    }

    [Fact]
    public void A_pack_can_be_taken_out_of_the_players_hands()
    {
        home.Player.CollectReward(new(dailyPack, 1, 90), new("Test"));
        home.Player.RemoveRewardsPack("another");
        Assert.NotNull(home.Player.GetRewardPack("week"));
        home.Player.RemoveRewardsPack("week");
        Assert.Null(home.Player.GetRewardPack("week"));
    }

    /// The last day has no reward, but must be claimed as well.
    [Fact]
    public void A_pack_that_comes_while_the_same_runs_waits_for_its_end()
    {
        var (days, gold) = (home.Get<DailyRewardPackCollector>(), home.Player.gold);
        home.Player.CollectReward(new(dailyPack, 1, 90), new("Test"));
        Assert.True(days.TryCollect(home.Player.GetRewardPack("week")!));
        // The first pack still has its day 3 open, so this second one has to wait and must neither
        // be lost nor replace it.
        home.Player.CollectReward(new(dailyPack, 1, 90), new("Test"));
        home.Clock.Now += TimeSpan.FromDays(2);
        // The first claim takes day 3 of the old pack, which gives nothing but ends it. Only then
        // does the waiting pack start, and the second claim takes its day 1. Together with the
        // claim above that makes twice 5 gold, and one pack remains with its day 3 open.
        for (var day = 0; day < 2; day++) Assert.True(days.TryCollect(home.Player.GetRewardPack("week")!));
        Assert.Equal((gold + 10, 1), (home.Player.gold, home.Player.data.rewardPacks.Count));
    }

    /// <summary>
    /// Level 1 adds 25, but level 99 adds only 500 and not 99 times as much, so the room has an
    /// upper limit.
    /// </summary>
    [Theory, InlineData(0, 0), InlineData(1, 25), InlineData(99, 500)]
    public void The_forge_makes_room_for_artifacts(int level, int more)
    {
        var artifacts = home.Get<IPlayerArtifactsManager>();
        var before = artifacts.MaxUnequippedArtifactsCount;
        // The level is written straight into the save, and the same manager is asked again, so it
        // has to read the level anew each time.
        home.Player.data.EmpireData.gearForges["Forge"] = new EmpireStructureSaveDataBase { level = level };
        Assert.Equal(before + more, artifacts.MaxUnequippedArtifactsCount);
    }

    /// <summary>
    /// Without an amount the base value 40 of level 3 is scaled: 40 * 1.5 is 60, and 40 * .01 is
    /// raised to 1 instead of becoming 0. Level 0 has no base value and gives 0. A written amount
    /// of 7 is kept and not scaled.
    /// </summary>
    [Theory, InlineData(0, 3, 1.5f, 60), InlineData(0, 3, .01f, 1), InlineData(0, 0, 2, 0), InlineData(7, 3, 2, 7)]
    public void A_reward_without_an_amount_has_that_of_its_level(int amount, int level, float scale, int expected)
    {
        using var bundles = DataLoader.Replace(content.With(new RewardBundlesContainer
        {
            Bundles = [new() { label = "purse", rewardProbabilities = [new() { weight = 1, rewardLevel = level, playerReward = new(gold, amount) }] }],
            rewardLevelToValueLookup = [new() { rewardType = gold, rewardLevel = 3, baseValue = 40 }],
        }));
        Assert.Equal(expected, home.Get<IRewardDataContainer>().GenerateRewards(1, "purse", [new RewardScale(gold, scale)]).Single().amount);
    }

    /// The save, without members that change with every action.
    byte[] Saved()
    {
        (home.Player.data.actionsCounter, home.Player.data.lastSaveTime) = (0, 0);
        // The zeros above are written into the player's live data, not into a copy.
        return MemoryPackSerializer.Serialize(home.Player.data);
    }

    /// The game's own table with an additional row at the beginning.
    static string With(string table, string list, string row) => File.ReadAllText(Path.Combine(ContentFileReader.Root, $"rewards/{table}.json")).Replace($"\"{list}\": [", $"\"{list}\": [{row},");

    /// <summary>
    /// Copies the game's content into a temporary folder, puts the given texts in place of files
    /// with the same name and reads the result. Any mistake found in the content is thrown, with
    /// one line for each.
    /// </summary>
    static GameStaticDataContainer ContentWith(Dictionary<string, string> files)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // Only files that exist in the game's content are visited, so a key that matches none
            // of them has no effect.
            foreach (var file in Directory.GetFiles(ContentFileReader.Root, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".svg")))
            {
                var copy = new FileInfo(Path.Combine(folder.FullName, Path.GetRelativePath(ContentFileReader.Root, file)));
                copy.Directory!.Create();
                // The comparison uses the bare file name, so a key replaces files of that name in
                // whichever folder they lie.
                File.WriteAllText(copy.FullName, files.GetValueOrDefault(copy.Name) ?? File.ReadAllText(file));
            }
            var read = GameContentLoader.Read(folder.FullName, out var mistakes);
            return mistakes.Count == 0 ? read : throw new InvalidDataException(string.Join('\n', mistakes));
        }
        finally { folder.Delete(recursive: true); }
    }
}
