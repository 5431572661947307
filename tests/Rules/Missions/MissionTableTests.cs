/*
 * Checks the real mission tables, and the messages of the content checker about broken ones. All
 * makes the missions of the quest, pass and mini event tables through Make and the registry, and
 * the tests of texts and counters go through that list. The tests of daily quests move the
 * household's clock, refresh the list and look at what is offered, while the checker tests hand a
 * table with a mistake to AssertTold.
 */
using Game.Campaign;
using Game.MiniEvents;
using Game.Missions;
using Game.Missions.Templates;
using Game.Passes;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using Tests.Campaign;
using Tests.Players;
using Tests.Saves;
using Tests.StaticData;
using Xunit;

namespace Tests.Missions;

/// Tests for the game's own quests.
public sealed class MissionTableTests : IDisposable
{
    static readonly MissionConfigsContainer tables = RealContent.Tables.MissionConfigsContainer;

    /// <summary>
    /// xunit makes a new instance of the class for each test case, so a clock moved or a level
    /// raised here doesn't reach the next case.
    /// </summary>
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Fact]
    public void Every_quest_says_in_all_languages_what_to_do()
    {
        var missions = All().ToList();
        foreach (var language in Enum.GetValues<GameLanguages>())
        {
            // Name and Description are read while this language is in place; the using ends with
            // each turn of the loop.
            using var _ = Texts.Replace(language);
            Assert.All(missions, mission => Assert.All([mission.Name, mission.Description], text =>
            {
                // Both are signs of a text that wasn't filled in: an open placeholder, or the key
                // in place of its text.
                Assert.DoesNotContain("{[", text);
                Assert.DoesNotContain("Missions.", text);
            }));
        }
    }

    /// Counters of a quest track are never reset.
    [Fact]
    public void No_two_steps_count_on_the_same_counter()
    {
        // Two steps with the same type, kind and subdivisionId would advance together, and the
        // later one would begin with the count of the earlier.
        var counted = All().Where(mission => mission is ICountMission && mission.SideQuestType.IsProgressionLikeType());
        Assert.All(counted.GroupBy(mission => (mission.SideQuestType, mission.missionType, mission.SubdivisionId)), same => Assert.Single(same));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    [InlineData(30)]
    [InlineData(70)]
    public void Everybody_gets_a_full_day(int level)
    {
        var quests = home.Get<IPlayerSideQuestManager>();
        home.Player.IncreaseLevelTo(level);
        for (var day = 0; day < 2; day++)                         // an even and an odd day
        {
            // The refresh goes by the clock, so the day has to pass first.
            home.Clock.Now += TimeSpan.FromDays(1);
            quests.RefreshQuestListIfNeeded();
            var offered = quests.GetActiveSideQuests(SideQuestType.DailyTemplate, []);
            Assert.True(offered.Count is >= 5 and <= 8,
                $"At player level {level}, {home.Clock.Now:yyyy-MM-dd} has {offered.Count} quests: {string.Join(", ", offered.Select(quest => quest.questID))}");
        }
    }

    /// On whichever day a new player continues.
    [Fact]
    public void Nobody_is_sent_to_the_altar_before_it_opens()
    {
        var (quests, unlocks) = (home.Get<IPlayerSideQuestManager>(), home.Get<IUnlockConditionsManager>());
        home.Flow.SetInitialParty(RealContent.IdOf("aldric"));
        // TakeWhile asks about the altar again before each stage, after the previous one was
        // settled, so the loop ends once a stage has opened it.
        foreach (var stage in home.AllStages.TakeWhile(_ => !unlocks.IsUnlocked(UnlockItemType.RankUpAltar)))
        {
            home.Clock.Now += TimeSpan.FromDays(1);
            quests.RefreshQuestListIfNeeded();
            Assert.DoesNotContain(quests.GetActiveSideQuests(SideQuestType.DailyTemplate, []), quest => quest.questID is MissionType.LevelUpHeroes or MissionType.RankUpHero);
            home.Settle(home.Ended(new(stage.stageObject!, SagaDifficulty.Normal)));
        }
    }

    /// <summary>
    /// Each row pairs steps that hold a mistake with the message expected for it. In the first row
    /// the two kinds differ, so sharing the id is enough to be reported.
    /// </summary>
    [Theory]
    [InlineData("""{ "subdivisionId": "a", "missionType": "CountSummonHero" }, { "subdivisionId": "a", "missionType": "CountXpTomesUsed" }""", "needs a subdivisionId of its own")]
    [InlineData("""{ "subdivisionId": "a", "missionType": "SummonHero" }""", "the Path doesn't hear of SummonHero")]
    [InlineData("""{ "subdivisionId": "a", "missionType": "QueryClearCampaignStage", "stageId": "CampaignStage-E99-S06" }""", "there is no stage \"CampaignStage-E99-S06\"")]
    [InlineData("""{ "subdivisionId": "a", "missionType": "QueryUpgradeStructureToLevel", "structureInstance": "Castel" }""", "there is no place \"Castel\" in the kingdom")]
    [InlineData("""{ "subdivisionId": "a", "missionType": "CountSummonHero", "name": "Missions.AllDaily" }""", "there is no text Missions.AllDaily.How")]
    public void The_checker_knows_what_the_Path_expects(string steps, string expected) =>
        AssertTold($$"""{ "progressMissionBatches": [{ "sections": [{ "missionType": "ProgressionTemplate", "missions": [{{steps}}] }] }] }""", expected);

    /// <summary>
    /// In the last row both quests fit level 9 on an even day: the ranges 1 to 9 and 9 to 20
    /// include their ends, and the first quest names no days.
    /// </summary>
    [Theory]
    [InlineData("""{ "missionType": "SummonHeroesEvent" }""", "there is no text Missions.SummonHeroesEvent")]
    [InlineData("""{ "missionType": "CountSummonHero" }""", "DailyTemplate doesn't hear of CountSummonHero")]
    [InlineData("""
        { "missionType": "SummonHero", "levels": { "min": 1, "max": 9 } }, { "missionType": "SummonHero", "days": "EvenDay", "levels": { "min": 9, "max": 20 } }
        """, "DailyTemplate can hold SummonHero twice")]
    public void The_checker_knows_what_a_day_expects(string quests, string expected) =>
        AssertTold($$"""{ "dailyMissionConfigs": { "missionType": "DailyTemplate", "missions": [{{quests}}] } }""", expected);

    /// <summary>
    /// (?s) lets the dot match line ends too, so the pattern takes in the whole file and the table
    /// stands in its place.
    /// </summary>
    static void AssertTold(string table, string expected) => ContentTests.AssertTold("missions/missions.json", "(?s).+", table, expected);

    /// <summary>
    /// A new table of missions must be added here, or the tests of texts and counters pass over it.
    /// The daily, weekly and cycle slots of a pass are all made as BattlePassDaily.
    /// </summary>
    IEnumerable<Mission> All() =>
    [
        .. SideQuestData.ALL_QUESTS_TYPES.Append(SideQuestType.GuildActivity).SelectMany(type => Make(tables.GetMissionsConfig(type, 0)!, type)),
        .. tables.progressMissionBatches.SelectMany(batch => batch.Sections).SelectMany(section => Make(section, SideQuestType.ProgressionTemplate)),
        .. tables.exploreMissionSections.SelectMany(section => Make(section, SideQuestType.ExploreTemplate)),
        .. RealContent.Tables.Table<PassConfigurationsHolder>().PassConfigurations.SelectMany(pass => pass.CycleDefinitions)
            .SelectMany(cycle => cycle.DailyMissionSlots.Concat(cycle.WeeklyMissionSlots).Concat(cycle.CycleMissionsSlots)).SelectMany(slot => Make(slot.missions, SideQuestType.BattlePassDaily)),
        .. RealContent.Tables.Rows<MiniEventDataObject>().Values.SelectMany(one => Make(one.Missions!, one.Type)),
    ];

    IEnumerable<Mission> Make(MissionConfigsDataObject list, SideQuestType type) => list.Missions.Select(definition => MissionTypeRegistry.Create(home.Get<Container>(), definition, type));
}
