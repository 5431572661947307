/*
 * Plays the quest tracks of the real tables step by step, so that a step that can't be done or
 * claimed fails a test. Walk compares the open quest with the table, lets Do fulfil it, claims it
 * and now and then calls Quit, which reopens the game from a copy of the disk without saving. Do
 * picks a helper by mission type; some helpers play through the game's services, others just
 * report the deed. Because Quit replaces home, services are looked up at each use and quests
 * fetched before it are out of date. Return writes the progress of an old save for the tests of
 * migrations.
 */
using Game.Altars;
using Game.Arena;
using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Empire;
using Game.Empire.Structures;
using Game.Explore;
using Game.Fusion;
using Game.GuildBosses;
using Game.Identity;
using Game.Migrations;
using Game.Missions;
using Game.Missions.Templates;
using Game.PartySelection;
using Game.Pillars;
using Game.Players;
using Game.Profiles;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Stages.Earnings;
using Game.Talents;
using Game.Wording;
using Infrastructure.Signals;
using Tests.Campaign;
using Tests.Explore;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Missions;

/// Plays the whole Path and all errands, and quits the game regularly.
public sealed class TrackTests : IDisposable
{
    const int StepsBetweenQuits = 20, Rich = 100_000_000;

    static readonly MissionConfigsContainer tables = RealContent.Tables.MissionConfigsContainer;
    /// <summary>
    /// The sections are laid end to end, so an errand's position here counts from the first errand
    /// of the first section. PlaceOf, Take and the from parameter of Walk all use this count.
    /// </summary>
    static readonly IReadOnlyList<MissionDto> errands = [.. tables.exploreMissionSections.SelectMany(section => section.Missions)];

    FakeDisk disk = new();
    Household home;

    /// <summary>
    /// The level and the heroes are there so that the steps can be done at all; what a single step
    /// needs beyond them is added by the helpers of Do.
    /// </summary>
    public TrackTests()
    {
        home = Open(now: null);
        home.Player.IncreaseLevelTo(90);
        foreach (var name in new[] { "lucan", "seraphine", "ilse", "morwen", "ambrose" }) home.Recruit(RealContent.IdOf(name));
    }

    IPlayerSideQuestManager Quests => home.Get<IPlayerSideQuestManager>();
    MissionRewardClaimer Claims => home.Get<MissionRewardClaimer>();
    Player Player => home.Player;

    public void Dispose() => home.Dispose();

    [Fact]
    public void No_step_of_the_Path_is_stuck()
    {
        // The positions begin at 0 again in each chapter, so Walk gets the steps of one chapter at
        // a time. The section rewards have to be taken before the next chapter is asked for, and
        // after the last chapter that request must be refused.
        var steps = 0;
        foreach (var (chapter, batch) in tables.progressMissionBatches.Index())
        {
            steps += Walk(SideQuestType.ProgressionTemplate, [.. batch.Sections.SelectMany(section => section.Missions)]);
            for (var section = 0; section < batch.Sections.Count; section++) Assert.NotNull(Claims.ClaimSection(section, SideQuestType.ProgressionTemplate));
            Assert.Equal(chapter < tables.progressMissionBatches.Count - 1, Claims.TryBeginNextChapter(SideQuestType.ProgressionTemplate));
        }
        Assert.Equal(tables.progressMissionBatches.SelectMany(batch => batch.Sections).Sum(section => section.Missions.Count), steps);
        // Nothing is left to collect, so the track no longer reports completed quests.
        Assert.False(Quests.HasCompletedProgressionQuests);
    }

    /// In lands and at home.
    [Fact]
    public void No_errand_is_stuck()
    {
        // The errands begin in a land, so the game has to be started there before the first step
        // is played.
        home.Flow.StartInExploreZone();
        Walk(SideQuestType.ExploreTemplate, errands);
        Assert.Null(Quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate));
    }

    /// But not the invitation to tea, since its story would be missed.
    [Fact]
    public void The_last_errand_of_each_land_is_done_at_home()
    {
        // Single demands that the last errand of a land has exactly one object. Out in the land
        // none of these steps counts as completed; once the player no longer loads into it, they
        // count without having been walked, except "post-home". The check of "road-chest" shows
        // that earlier objects aren't completed along with them.
        string[] last = [.. tables.exploreMissionSections.Where(section => section.IsInLand).Select(section => section.Missions[^1].uniqueIds.Single())];
        home.Flow.StartInExploreZone();
        Assert.DoesNotContain(last, home.Get<IExploreMissionManager>().HasCompletedStep);
        Player.data.shouldLoadIntoExplore = false;
        Assert.All(last, step => Assert.Equal(step != "post-home", home.Get<IExploreMissionManager>().HasCompletedStep(step)));
        Assert.False(home.Get<IExploreMissionManager>().HasCompletedStep("road-chest"));
    }

    /// Even if the player has used all his tomes: the previous errand gives some.
    [Fact]
    public void Whoever_is_to_read_a_tome_has_one()
    {
        // Take leaves out the errand at the given place, so the first walk stops just before
        // "post-9". The tomes are then set to 0, so those found at the altar's errand must have
        // come in between.
        home.Flow.StartInExploreZone();
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("post-9"))]);
        foreach (var item in Player.data.consumableItems.Where(item => item.type == PurchaseableItemTypes.XpTome)) item.itemAmount = 0;
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("errand-1-altar"))], from: PlaceOf("post-9"));
        Assert.Contains(Player.data.consumableItems, item => item is { type: PurchaseableItemTypes.XpTome, itemAmount: > 0 });
    }

    /// Converts a save from before the third land existed, when all errands at home were one section.
    [Fact]
    public void Whoever_was_further_at_home_walks_to_the_abbey_and_goes_on_where_he_was()
    {
        // The old save has 15 errands at home with 9 claimed, so index 9 is open. The player must
        // first walk the errands from "abbey-1" on. "errand-1-6" counts as done, so the second
        // walk ends before it and the third starts one place after it.
        home.Flow.StartInExploreZone();
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("abbey-1"))]);
        Return(MigrationId.RaiseCharactersToTheirRanks, claimed: 9, count: 15, "errand-1-7");
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("errand-1-6"))], from: PlaceOf("abbey-1"));
        Walk(SideQuestType.ExploreTemplate, errands, from: PlaceOf("errand-1-6") + 1);
    }

    /// Converts a save from before the second land existed. Players who have already won its stages continue at home.
    [Theory]
    [InlineData(4, "errand-1-stage-5", 4, "post-1")]
    [InlineData(6, "errand-1-stage-8", 7, "post-1")]
    [InlineData(5, "errand-1-3", 8, "errand-1-altar")]
    [InlineData(6, "errand-1-stage-8", 8, "errand-1-altar")]
    [InlineData(3, "errand-1-weapon", 8, "errand-1-weapon")]
    public void Whoever_has_won_where_one_walks_now_goes_on_at_home(int claimed, string open, int wonStages, string next)
    {
        // The number of stages won decides where the player goes on. With 4 claimed and 4 stages
        // won he is sent to "post-1", and so he is with 6 claimed and 7 won. With 8 won he goes to
        // "errand-1-altar", unless "errand-1-weapon" is still open, which he then finishes first.
        home.Flow.StartInExploreZone();
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("errand-1-weapon"))]);
        for (var stage = 1; stage <= wonStages; stage++) Win($"CampaignStage-E01-S{stage:00}", SagaDifficulty.Normal);
        Return(MigrationId.MakeRoomForTheAbbey, claimed, count: 8, open);
        Assert.Equal(next, Player.data.exploreProgressionData.activeQuestSubdivisionId);

        // Walks the single step at the weapon, from its place up to its place plus one. The track
        // must then jump to the altar, past the errands of the land whose stages are already won.
        if (next == "errand-1-weapon")
        {
            Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf(next) + 1)], from: PlaceOf(next));
            next = "errand-1-altar";
        }
        Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf("abbey-2"))], from: PlaceOf(next));
    }

    /// The third land is already open during the errands at home before it.
    [Fact]
    public void Each_land_is_open_while_its_errands_are()
    {
        home.Flow.StartInExploreZone();
        (string, string?)[] landWhile = [("errand-1-weapon", null), ("post-1", "C"), ("errand-1-altar", "B"), ("abbey-1", "B"), ("errand-1-6", null)];
        // Holds the place reached so far, so that each walk continues where the last one stopped:
        // before the errand named, which is then the open one.
        var begun = 0;
        foreach (var (errand, zoneName) in landWhile)
        {
            Walk(SideQuestType.ExploreTemplate, [.. errands.Take(PlaceOf(errand))], from: begun);
            begun = PlaceOf(errand);
            // The errand stands in both tuples so that a failure names it. The zone is known by
            // the last part of its name after a hyphen, and null means that no land is open.
            Assert.Equal((errand, zoneName), (errand, home.Get<IExploreZonesManager>().GetCurrentExploreZoneData()?.Name.Split('-')[^1]));
        }
    }

    [Fact]
    public void Whoever_waits_by_the_chest_opens_it_as_soon_as_its_errand_comes()
    {
        // The hiker is made after the walk, because Walk quits after its first step and replaces
        // the household. He enters the chest before its errand is open, and it stays. Claiming the
        // errand before it opens the chest's own, and the chest must go without being entered
        // again.
        home.Flow.StartInExploreZone();
        Walk(SideQuestType.ExploreTemplate, [.. tables.exploreMissionSections[0].Missions.Take(2)]);
        using var hiker = new Hiker(home);
        hiker.Land.Find("road-chest")!.Enter();
        hiker.WalkTo("road-stage-2");
        Assert.NotNull(hiker.Land.Find("road-chest"));
        Assert.NotNull(Claims.Claim(Quests.GetActiveSideQuests(SideQuestType.ExploreTemplate, [])[0]));
        Assert.Null(hiker.Land.Find("road-chest"));
    }

    /// <summary>
    /// The simulation has to be initialized for each household, so both the constructor and Quit
    /// open theirs here. A null time leaves the choice of the starting time to the household.
    /// </summary>
    Household Open(DateTime? now)
    {
        var opened = new Household(disk, now, RealContent.Tables);
        opened.Create<KingdomSimulation>().Initialize();
        return opened;
    }

    /// <summary>
    /// Counts from 0 and throws if no errand has this id, so a renamed errand fails the test at
    /// once.
    /// </summary>
    static int PlaceOf(string errand) => errands.Index().First(known => known.Item.subdivisionId == errand).Index;

    /// Restores the state of an old save, in which this number of errands at home followed one another.
    void Return(MigrationId from, int claimed, int count, string open)
    {
        // Keeps the progress of the first section and replaces the rest by one section. With
        // claimed 4 and count 8, the indexes 0 to 3 are claimed, 4 is in progress and 5 to 7
        // aren't started. The active place must agree with this: section 1, the index in claimed
        // and the id in open, with the reward of the first section taken.
        var line = Player.data.exploreProgressionData;
        line.sectionToQuestProgress =
        [
            line.sectionToQuestProgress[0],
            [.. Enumerable.Range(0, count).Select(index => new SideQuestProgress
            {
                sideQuestId = MissionType.QueryUpgradeStructureToLevel,
                status = index < claimed ? QuestStatus.Claimed : index == claimed ? QuestStatus.InProgress : QuestStatus.NotStarted,
            })],
        ];
        (line.activeSectionIndex, line.activeQuestIndex, line.activeQuestSubdivisionId, line.sectionRewardCollectionState) = (1, claimed, open, [true]);
        // Set back so that the migrations after this one run when the game opens again. It has to
        // be saved before Quit, which keeps nothing but the disk.
        Player.data.latestMigration = from;
        home.Saves.Save();
        Quit();
    }

    /// <summary>
    /// Plays the steps from the given place to the end of the list. Skip comes after Index, so the
    /// index stays the position in the whole list and can be compared with the quest's own. The
    /// result is the length of the list, whatever from was.
    /// </summary>
    int Walk(SideQuestType track, IReadOnlyList<MissionDto> steps, int from = 0)
    {
        foreach (var (index, step) in steps.Index().Skip(from))
        {
            var quest = Quests.GetActiveSideQuests(track, [])[0];
            Assert.Equal((index, step.missionType), (quest.progressionMissionIndex, quest.questID));
            // A step may be fulfilled before its turn, for example when a building already has the
            // level. That is right for missions that look at a state; one that counts deeds must
            // begin open.
            if (quest.status == QuestStatus.InProgress) Do(step);
            else Assert.StartsWith("Query", $"{step.missionType}");          // only missions that check a state can already be completed
            quest = Quests.GetActiveSideQuests(track, [])[0];         // the game may have been restarted meanwhile
            Assert.True(quest.status == QuestStatus.Completed, $"{step.subdivisionId} {step.missionType}: {Quests.GetMissionCurrentProgress(quest)}/{quest.targetValue}");

            // The reward is claimed once. At index 0, 20, 40 and so on the game is quit straight
            // afterwards, so the second claim also shows that a restart doesn't bring the reward
            // back.
            Assert.NotNull(Claims.Claim(quest));
            if (index % StepsBetweenQuits == 0) Quit();
            Assert.Null(Claims.Claim(quest));
        }
        return steps.Count;
    }

    /// As if the game was killed: only what was saved with the reward remains.
    void Quit()
    {
        // The disk is copied before the household is disposed of, so nothing that is written while
        // closing can reach the next one. Nor is anything saved here: gold and diamonds agree
        // afterwards only if the game has saved them by itself. The clock goes on from the same
        // time.
        var (gold, diamonds) = (Player.gold, Player.diamonds);
        disk = disk.Copy();
        home.Dispose();
        home = Open(home.Clock.Now);
        Assert.Equal((gold, diamonds), (Player.gold, Player.diamonds));
    }

    /// <summary>
    /// Spreads the stones over four classes: stone 5 is class 5 % 4 = 1 at index 5 / 4 = 1. Each is
    /// upgraded until it has the level, and the level is read again before each payment because the
    /// price depends on it. The price in bronze is paid in gold, at a quarter of the number.
    /// </summary>
    void RaisePillars(int stones, int level)
    {
        var (pillars, prices) = (home.Get<PillarsOfPowerManager>(), home.Get<PillarsOfPowerConfigObject>());
        Player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.ITEM_ID_PILLARS_CURRENCY_GOLD, 10_000);
        for (var stone = 0; stone < stones; stone++)
            for (var (characterClass, index) = ((CharacterClasses)(stone % 4), stone / 4); pillars.GetItemLevel(characterClass, index) is var now && now < level;)
                Assert.True(pillars.TryUpgrade(characterClass, index, new Dictionary<PillarsCurrencyType, int> { [PillarsCurrencyType.Gold] = prices.GetPriceInBronze(now) / 4 }));
    }

    /// <summary>
    /// Fulfils the first goal of a step, which is the one that Walk checks. A mission type that is
    /// new in the tables ends in the default case and fails the test until it gets a case here.
    /// Where a case writes straight into the player's data, it calls NotifyQueryMissions
    /// afterwards, so that the missions look at the state again.
    /// </summary>
    void Do(MissionDto step)
    {
        var target = step.goals[0].target;
        switch (step.missionType)
        {
            case MissionType.QueryClearCampaignStage: Win(step.stageId!, step.difficulty); break;
            // Wins each stage with BlitzStars, whatever the target, so one loop serves all three
            // missions.
            case MissionType.QueryEarnStarsInCampaign or MissionType.QueryEarn3Stars or MissionType.QueryBlitzVictories:
                foreach (var stage in home.AllStages) Win(stage.stageId, step.difficulty);
                break;
            case MissionType.QueryUpgradeHeroesToLevel: Raise(target, step.level, step.heroRank, 0); break;
            case MissionType.QueryGetHeroesInRank: Raise(target, 1, step.heroRank, 0); break;
            // For this mission the level in the table is the ascension asked for, so it goes into
            // the last argument and the hero's own level stays 1.
            case MissionType.QueryAscendHero: Raise(target, 1, 1, step.level); break;
            case MissionType.QueryUnlockTalentTier:
                foreach (var hero in Raise(target, 1, 6, 0)) Teach(hero, step.level);
                break;
            case MissionType.QueryUpgradeAbility: Sharpen(Player.AllCharacters.First(hero => hero.Rarity == step.rarity[0])); break;
            case MissionType.QueryFuseHero: Fuse(step.characterId); break;
            case MissionType.QueryEquipHeroWithArtifacts:
                foreach (var hero in Raise(target, 1, 6, 0)) Equip(hero, step.artifactsAmount, step.artifactMinLevel);
                break;
            case MissionType.CountMissionUpgradeArtifactToLevel:
                for (var i = 0; i < target; i++) Upgrade(Find(ArtifactType.Boots), step.artifactLevel);
                break;
            case MissionType.CountUpgradeAccessoryToLevel:
                for (var i = 0; i < target; i++) Upgrade(Find(ArtifactType.Ring), step.artifactLevel);
                break;
            // One ring is enough: a sub stat is due each time it gains that many levels, so a
            // target of 3 takes it to three times the constant.
            case MissionType.CountUnlockOrUpgradeSubStatsOnAccessories: Upgrade(Find(ArtifactType.Ring), target * GameConsts.Artifacts.LEVELS_FOR_SUB_MOD_UPGRADE); break;
            case MissionType.CountSummonHero: Quests.PlayerPerformedSummon(target); break;
            case MissionType.CountXpTomesUsed: Read(target); break;
            case MissionType.CountEarnGoldInCampaign: Loot(target); break;
            case MissionType.QueryUpgradeStructureToLevel: Build(step.structureInstance!, target); break;
            case MissionType.QueryAssignPartyOfPowerToStructure: Staff(step.structureInstance!); break;
            case MissionType.CountTrainHeroesInBarracksLevel: Quests.PlayerTrainedHeroInRecruitCenter(step.level); break;
            case MissionType.CountCraftGearInForgeLevel: Quests.PlayerCraftedArtifactInForge(step.level); break;
            case MissionType.CountHatchDragonInDragonPitLevel: Quests.PlayerHatchedDragonInDragonPit(step.level); break;
            case MissionType.QueryChangeUserName: _ = home.Get<PlayerRenameService>().TryRename("Rowan"); break;
            case MissionType.CountDefeatBosses:
                for (var i = 0; i < target; i++) Quests.NotifyCountMission(new CountDefeatBossMissionPayload(step.bossType));
                break;
            case MissionType.CountDefeatEnemiesInTheArena or MissionType.CountOpenArenaBarrels or MissionType.CountTowersArenaBattlesPlayed
                or MissionType.CountCollectGuildBossChest or MissionType.CountFinishWeeklyGuildBossFight
                or MissionType.CountRaidsArenaBarrels or MissionType.CountWinTowersArenaBattlesWithoutLosingHeroes or MissionType.CountGlyphsUsed
                or MissionType.CountSummonHeroAtSupremeSummon:
                Quests.NotifyCountMission(new CountGenericMissionPayload(step.missionType, target));
                break;
            case MissionType.CountDailyGuildBossDamage or MissionType.CountGuildBossDamage:
                Quests.NotifyCountMission(new CountMissionGuildBossDamagePayload(target, step.guildBossDifficulty, GuildBossCategory.DailyGuildBoss, GuildBossType.Spider));
                break;
            case MissionType.QueryGuildBossQuickBattleUnlocked:
                Player.data.SetMaxDamageForGuildDifficulty(step.guildBossCategory, step.guildBossType, step.guildBossDifficulty, int.MaxValue);
                Quests.NotifyQueryMissions();
                break;
            case MissionType.QueryReachArenaTier:
                Player.data.ruzOriSaveData.trophyCliff = home.Get<IRuzOriTierConfigProvider>().TierConfigByType(step.tierType)!.MinScore;
                Quests.NotifyQueryMissions();
                break;
            case MissionType.QueryReachRaidsArenaTier:
                home.Get<ITowersArenaStatsService>().Score = home.Get<ITowersArenaTierConfigProvider>().TierConfigByType(step.tierType)!.MinScore;
                Quests.NotifyQueryMissions();
                break;
            case MissionType.CountClearPhantomStage or MissionType.CountClearRovuvodeStage:
                for (var i = 0; i < target; i++) Plunder(Level(step.dungeonType, step.minDungeonLevel), []);
                break;
            // A single victory brings as many artifacts as the target asks for, while the phantom
            // stages above need one victory for each.
            case MissionType.CountWinRewardTypeFromDungeons: Plunder(Level(RovuvodeType.Artifacts1, 1), [.. Enumerable.Repeat(ArtifactType.Boots, target)]); break;
            case MissionType.CountWinArtifactFromDungeons: Plunder(Level(RovuvodeType.Forsaken, 1), [.. Enumerable.Repeat(ArtifactType.Ring, target)]); break;
            case MissionType.CountWinArtifactSetFromStage or MissionType.CountWinArtifactPrimaryWithStatFromStage:
                Plunder(RealContent.Tables.Campaign.Stages[step.stageId!], [ArtifactType.Weapon]);
                break;
            // Reaching a level means completing those below it, so a step that asks for level 5
            // completes 4. The target is the number of accessory dungeons, taken in the order of
            // the enum.
            case MissionType.QueryReachAccessoryDungeonLevel:
                foreach (var crypt in Enum.GetValues<RovuvodeType>().Where(type => type.ToCategory() == RovuvodeCategory.Accessories).Take(target)) Climb(crypt, step.level - 1, turns: 20);
                break;
            case MissionType.QueryUnlockPhantomQuickBattle: Climb(step.dungeonType, step.minDungeonLevel, turns: 1); break;
            case MissionType.QueryGetDragonsInRank:
                Raise(target, 1, step.heroRank, 0, RealContent.IdOf("ember"));
                break;
            case MissionType.QueryJoinOrCreateGuild: home.Get<ArenaManager>().SetGuildForLocalPlayer(new() { guildId = "larks" }); break;
            case MissionType.QueryExploreGeneric: Explore(step.uniqueIds); break;
            case MissionType.QueryUpgradeAnyPillarsOfPowerBonusToLevel: RaisePillars(target, step.level); break;
            default: Assert.Fail($"Nobody knows how to do {step.missionType}"); break;
        }
    }

    /// Completes the objects, each time from the place that was reached before.
    void Explore(IReadOnlyList<string> goals)
    {
        // The hiker is disposed of before Quit closes the household in which he walks. Each goal
        // therefore has to be saved by the game itself, and the next hiker starts from what was
        // saved.
        foreach (var goal in goals)
        {
            using (var hiker = new Hiker(home)) hiker.WalkTo(goal);
            Quit();
        }
    }

    void Win(string stageId, SagaDifficulty difficulty) =>
        home.Get<IGameProgressManager>().CompleteCampaignStage(stageId, null, StageStars.BlitzStars, EpisodeType.Story, null, difficulty);

    /// <summary>
    /// Makes new heroes instead of changing those the player has, so earlier steps can't get in the
    /// way. Without a base id they are copies of "lucan". The result holds just the new ones, so
    /// with a count of 1 the hero is at index 0.
    /// </summary>
    List<ICharacter> Raise(int count, int level, int rank, int ascension, int? baseId = null)
    {
        List<ICharacter> raised = [];
        for (var i = 0; i < count; i++)
        {
            raised.Add(home.Get<ICharacterFactory>().CreateCharacter(baseId ?? RealContent.IdOf("lucan"), level, Player, rank, ascension, shouldCacheStats: false));
            Player.AddCharacterToPlayer(raised[^1]);
        }
        Player.SpreadExperience(new Dictionary<int, int>());      // wins experience in a battle
        return raised;
    }

    /// <summary>
    /// Gives items of every talent type for the hero's role, which must have a category. The tiers
    /// are bought from 0 upwards, taking the first talent of each row.
    /// </summary>
    void Teach(ICharacter hero, int talents)
    {
        foreach (var type in Enum.GetValues<TalentItemType>())
            Player.AddItemToInventory(PurchaseableItemTypes.TalentItem, ConsumableItemSystem.RoleCategoryAndTypeToItemId(type, hero.Role.ToCategory()!.Value), 1000);
        for (var tier = 0; tier < talents; tier++)
            Assert.True(home.Get<ITalentsManager>().HandleTalentPurchase(hero, home.Get<ITalentsManager>().GetTalents(hero, TalentTreeViewMode.Edit)!.Row(tier)[0].Talent!, tier));
    }

    void Fuse(int heroId)
    {
        Player.AddGold(Rich);
        var fusion = home.Create<FusionScreenViewModel>();
        fusion.Init(home.Get<IFusionManager>().GetFirstTavernFusionWithCharacterAsReward(heroId)!, isDragonFusion: false);
        var recipe = fusion.Recipes.Single(recipe => recipe.IsPrimary);
        // For each hero that the recipe asks for, a new one of rank 6 and ascension 6 is made and
        // offered. The sacrifice lock is taken off first, as these heroes are meant to be used up.
        foreach (var asked in recipe.Config.Requirements)
        {
            var hero = Raise(1, 1, 6, 6, asked.CharacterId)[0];
            hero.Data.isSacrificeLocked = false;
            Assert.Equal(FusionScreenViewModel.Hindrance.None, fusion.OnCharacterPressed(asked, hero));
        }
        Assert.NotNull(fusion.PerformFusion(recipe));
    }

    void Sharpen(ICharacter hero)
    {
        Player.AddGold(Rich);
        // The scroll isn't added here, in contrast to the tomes in Read. This makes the test check
        // that the tables hand out a scroll before they ask the player to use one.
        Assert.True(Player.itemAmount(PurchaseableItemTypes.SkillScroll, 986) > 0);          // the previous step has given it
        var altar = new AbilitiesAltarViewModel(home.Get<AltarDependencies>());
        altar.SetTargetCharacter(hero);
        altar.OnScrollPressed(0);
        Assert.NotNull(altar.PerformCharacterUpgrade());
    }

    void Read(int tomes)
    {
        Player.AddGold(Rich);
        Player.AddItemToInventory(PurchaseableItemTypes.XpTome, 981, tomes);
        // Each hero takes books until no ordinary one can be added, then the upgrade is carried
        // out and a new hero takes the rest. If a hero could hold 8 books, 20 would be spread as
        // 8, 8 and 4. The book is looked up again after each use, because using it changes what
        // can still be added.
        while (tomes > 0)
        {
            var altar = new LevelUpAltarViewModel(home.Get<AltarDependencies>());
            altar.SetTargetCharacter(Raise(1, 1, 6, 0)[0]);
            for (; tomes > 0 && altar.Items.FirstOrDefault(item => item is { IsMega: false, IsPlusButtonInteractable: true }) is { } book; tomes--) book.UseItem();
            Assert.NotNull(altar.PerformCharacterUpgrade());
        }
    }

    void Loot(int gold)
    {
        var stage = RealContent.Tables.Campaign.Stages["CampaignStage-E01-S01"];
        home.Get<StageRewardMissionReporter>().Report(new BattleInfo([], []) { StageData = stage }, [new(RewardType.gold, gold)], []);
    }

    /// <summary>
    /// Levels in the tables count from 1 and the stages of a dungeon from 0, so level 1 is stage 0.
    /// </summary>
    RovuvodeStageData Level(RovuvodeType dungeon, int level) => home.Get<IRovuvodeDefinitionProvider>().Find(dungeon)!.GetStage(level - 1)!;

    /// Reports a victory that gives these artifacts of the land's set.
    void Plunder(IBattleStageData stage, ArtifactType[] pieces)
    {
        // ToList makes the artifacts once, so that the rewards and the list of artifacts hold the
        // same ones. A lazy sequence would create new ones each time it is read. With no pieces
        // this is a plain victory.
        var artifacts = pieces.Select(type => home.Get<IPlayerArtifactsManager>().CreateNewArtifact(RealContent.Tables.ArtifactSets.First(set => set.Id == 12).Id, type, rank: 1, extraSubModifiers: 0)).ToList();
        home.Get<StageRewardMissionReporter>().Report(
            new BattleInfo([], []) { StageData = stage, result = BattleInfoResult.Victory }, [.. artifacts.Select(PlayerReward.OfArtifact)], artifacts);
    }

    void Climb(RovuvodeType dungeon, int levels, int turns)
    {
        // Completes the levels 0 to levels - 1 in order, so 4 means the indexes 0 to 3, and 0
        // completes none.
        for (var level = 0; level < levels; level++)
            home.Get<IRovuvodeProgressManager>().CompleteRovuvodeLevel(dungeon, level, new(turns, timeTaken: 60_000), didUseAutoBattle: false, SagaDifficulty.Normal, isQuickBattle: false);
        Player.SpreadExperience(new Dictionary<int, int>());
    }

    /// <summary>
    /// Takes the first types of the enum, without its negative values, so each artifact goes into a
    /// slot of its own.
    /// </summary>
    void Equip(ICharacter hero, int count, int level)
    {
        foreach (var type in Enum.GetValues<ArtifactType>().Where(type => type >= 0).Take(count))
        {
            var artifact = Find(type);
            Upgrade(artifact, level);
            Assert.Equal(ArtifactOperationError.None, home.Get<ArtifactOperations>().Equip(hero, artifact));
        }
    }

    /// <summary>
    /// Makes a new artifact on each call and gives it to the player, rather than looking for one he
    /// has. Missions that count upgrades thus get a fresh piece each time round.
    /// </summary>
    ArtifactInstanceData Find(ArtifactType type)
    {
        var artifact = home.Get<IPlayerArtifactsManager>().CreateNewArtifact(RealContent.Tables.ArtifactSets[0].Id, type, rank: 1, extraSubModifiers: 0);
        home.Get<IPlayerArtifactsManager>().AddArtifactToPlayer(artifact, new("Test"));
        return artifact;
    }

    /// <summary>
    /// Does nothing if the artifact has the level already, so a step that asks for no minimum level
    /// passes without an upgrade.
    /// </summary>
    void Upgrade(ArtifactInstanceData artifact, int level)
    {
        Player.AddGold(Rich);
        if (artifact.level < level) Assert.Equal(ArtifactOperationError.None, home.Get<ArtifactOperations>().Upgrade(artifact, level));
    }

    /// <summary>
    /// Tries to build and, when a requirement is missing, builds that first by calling itself.
    /// Other structures wait for the next level of the castle. A castle at level 3 waits for
    /// askedFor[(3 - 1) % 6], which is House1, at level 3; at level 8 it is GoldMine. The list must
    /// follow the castle's real requirements in their order, or the loop gets no further, and the
    /// castle must have at least level 1. Money is refilled in each round because building spends
    /// it.
    /// </summary>
    void Build(string id, int level)
    {
        var place = home.Get<IEmpireManager>().GetOrCreateStructureManager(id)!;
        string[] askedFor = ["WoodMill", "GoldMine", "House1", "IronFoundry", "RecruitmentCenter", "Forge"];
        while (LevelOf(id) < level)
        {
            Player.AddDiamonds(Rich);
            Player.AwardProducingResourceSilently(Rich, Rich, Rich);
            var outcome = place.PayForAndSkipNewConstruction();
            if (outcome == ConstructionOutcome.Done) continue;
            Assert.Equal(ConstructionOutcome.RequirementMissing, outcome);
            if (id != "Castle") Build("Castle", LevelOf("Castle") + 1);
            else Build(askedFor[(LevelOf(id) - 1) % askedFor.Length], LevelOf(id));
        }

        int LevelOf(string structure) => Player.data.EmpireData.GetStructureLevel(home.Get<IEmpireManager>().GetOrCreateStructureManager(structure)!.Instance.Type, structure);
    }

    void Staff(string id)
    {
        var workplace = (IAssignableStructureManager)home.Get<IEmpireManager>().GetOrCreateStructureManager(id)!;
        // A structure without a class takes any hero, others take heroes of their class. The
        // strongest fill the slots, and their place in this order becomes their position.
        var fitting = Player.AllCharacters.Where(hero => workplace.Instance.StructureClass is not { } characterClass || hero.ClassId == characterClass).OrderByDescending(hero => hero.Power);
        home.Get<IGameProgressManager>().PersistParty(PlayerPartyKeyProvider.GetPartyKeyForStructure(id), null,
            fitting.Take(workplace.AllowedSlots).Select((hero, position) => new CharacterAssignment(hero.SerialId, position)));
        // Fired after the party is stored, so that whoever listens finds the new party.
        home.Get<IProjectContextSignalBus>().Fire(new PartyPersistedSignal(PlayerPartyKeyProvider.GetPartyKeyForStructure(id)));
    }
}
