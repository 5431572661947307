/*
 * Plays the quest board, the bar with the next errand and the ways that quests lead to. Progress
 * is mostly made by calling the quest and action managers directly, after which the tests tap,
 * click and look at the screen as a player would. KingdomJourneyTests.Play supplies a game and a
 * player of a given day to each test. Several tests act in the middle of an animation or click
 * twice on purpose, so the waits between the steps are part of what they check.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Campaign;
using Game.Kit;
using Game.Missions;
using Game.Missions.Bar;
using Game.Missions.Going;
using Game.Missions.Kinds;
using Game.Missions.List;
using Game.Missions.Templates;
using Game.Players.Energy;
using Game.Rewards;
using Game.Tutorials;
using Infrastructure.Signals;
using Tests.Campaign;
using Tests.Completion;
using Tests.Empire;
using Tests.Heroes;
using Xunit;
using static Game.Missions.SideQuestType;

namespace Tests.Missions;

public sealed class MissionsJourneyTests
{
    [Fact]
    public void Rows_stay_while_they_are_claimed_then_comes_the_great_prize_and_at_midnight_all_begins_anew() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        var quests = game.Kingdom.Get<IPlayerSideQuestManager>();
        // Kept from the start: the same quests are claimed below and must be missing from the list
        // after midnight.
        var day = quests.GetActiveSideQuests(DailyTemplate, []);
        quests.PlayerPerformedSummon(20);
        game.See("Daily quest").SavePicture("Toast-Mission");
        quests.PlayerSpentEnergy(IPlayerEnergyManager.EnergyType.PVE, 500);
        quests.PlayerHeroLevelUp(20);
        game.Host.Run(seconds: 12);

        game.Tap("Quests").See("All daily quests").Settled();
        var done = day.FindAll(quest => quest.status == QuestStatus.Completed);
        // ToList fixes the points before the first click. Read lazily, they would follow rows that
        // have moved, and the test couldn't tell whether the rows stay in place while they are
        // claimed.
        var places = done.Take(3).Select(quest => game.Host.Scene.Root.GetAll<MissionsListItem>(includeInactive: false).Single(row => row.Quest == quest).actionButton)
            .Select(button => button.PointAt(button.GetCenterWorldPoint())).ToList();
        foreach (var place in places)
        {
            game.Host.Click(place.X, place.Y);
            // The second click falls on a row that has just been claimed. It must neither disturb
            // it nor keep the next row from being claimed at its old place.
            game.Host.Click(place.X, place.Y);
            game.Host.Run(seconds: .1);
        }
        game.SavePicture("Quests-Claimed");
        Assert.All(done.Take(3), quest => Assert.Equal(QuestStatus.Claimed, quest.status));

        // The rest is marked as claimed without the board being told, so the visit to the weekly
        // list and back makes it show the day anew, now with the great prize.
        foreach (var quest in day) quest.status = QuestStatus.Claimed;
        game.Host.Run(seconds: 2);
        game.Tap("Weekly").See("All weekly quests").Tap("Daily").See("All daily quests").Settled();
        var diamonds = player.diamonds;
        game.Tap("Claim").See("Collect").Settled().Tap("Collect").See("All daily quests");
        Assert.Equal(diamonds + 10, player.diamonds);

        var prize = game.Shown<MissionsListView>()!.completeAllMissionsListItem;                    // tapping an artifact shows its details first
        // An artifact is handed to the row's own claim animation, since the prize of this day
        // consists of diamonds and wouldn't take that way.
        game.Ask(() => prize.AnimateClaimRewards([new(RewardType.Artifact, 1, 1)], shouldAnimate: true));
        game.See("Collect").Settled().Tap("Collect").See("All daily quests");

        // Far enough to cross midnight with the board still open; it has to change its list
        // without being opened again.
        game.Pass(TimeSpan.FromHours(13));
        game.Host.Run(seconds: 1);
        Assert.DoesNotContain(quests.GetActiveSideQuests(DailyTemplate, []), day.Contains);
        game.See("Claim").See("Go");
    });

    [Fact]
    public void The_board_can_be_asked_for_with_any_of_its_lists() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var signals = game.Kingdom.Get<IProjectContextSignalBus>();
        // Tabs count from 0. The last two cases name no list, with null and with the 9, and expect
        // the weekly one that the case before them has opened, so the order of the cases matters.
        foreach (var (tab, list) in new (int?, string)[] { (2, "All monthly quests"), (1, "All weekly quests"), (null, "All weekly quests"), (9, "All weekly quests") })
        {
            game.Do(() => signals.Fire(new ShowMissionsListSignal(tab)));
            game.See(list).Settled();
        }
    });

    /// <summary>
    /// One step further down the path that already reads 1/1 is enough to fail, even though this
    /// player has played for a week.
    /// </summary>
    [Fact]
    public void A_step_counts_nothing_before_its_turn() => KingdomJourneyTests.Play(day: 7, (game, _) =>
        game.Tap("Quests").See("All daily quests").Tap("Path").See("0/1 Completed").Miss("1/1 Completed"));

    [Fact]
    public void Rows_that_still_move_up_leave_another_list_in_order() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Kingdom.Get<IPlayerSideQuestManager>().PlayerPerformedSummon(20);
        game.Tap("Quests").See("All daily quests").Settled();
        var (board, rows) = (game.Shown<MissionsListView>()!, new List<MissionsListItem>());
        game.Do(Rows()[0].actionButton.Click);
        // An offset of the second row's body shows that the rows are on their way up. The list is
        // changed just then.
        game.Until(() => Rows()[1].body.Position != Vector2.Zero, "move up");

        game.Do(() => board.tabs.Chosen = 1);
        game.Host.Run(seconds: 1);
        // A row is drawn at its own position plus the offset of its body. An offset left over from
        // the interrupted move would make the sum differ from the place the scroll gives to that
        // index.
        Assert.Equal(Rows().Select((_, index) => -board.smartScroll.GetItemPosition(index)), Rows().Select(row => row.Object.Position.Y + row.body.Position.Y));

        // Returns the one shared list, filled again at each call, so a result kept from an earlier
        // call changes with it.
        List<MissionsListItem> Rows()
        {
            board.smartScroll.PopulateWithVisible(rows);
            return rows;
        }
    });

    [Fact]
    public void A_quest_leads_to_the_campaign_and_is_told_of_once_the_victorys_prizes_are_seen() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Tap("Quests").See("Win 10 battles*").Settled();
        // Finds the row by its text, so that its own Go is pressed and not that of another quest.
        var row = game.Host.Scene.Root.GetAll<MissionsListItem>(includeInactive: false).First(item => item.Object.GetAll<Label>(includeInactive: false).Any(label => label.Text.StartsWith("Win 10 battles")));
        game.Do(row.Object.GetAll<ActionButton>(includeInactive: false).First(button => button.Text == "Go").Click);
        game.Until(() => game.Stack.TopScreen is CampaignSceneView, "the campaign").Settled();
        // Go must stop at the campaign map; a stage dialog on top would mean that the choice was
        // made for the player.
        Assert.IsType<CampaignSceneView>(game.Stack.TopScreen);        // the player selects the stage
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S01", 1, SagaDifficulty.Normal));
        game.Tap("Battle").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2");
        game.Kingdom.Get<IBattlePreferencesProvider>().GetForConfigId("cmpgn")!.isAutoBattleEnabled = true;
        var quests = game.Kingdom.Get<IPlayerSideQuestManager>();
        // Counts nine wins, from 1 to 9, without fighting. The battle fought below is the tenth
        // and completes the quest.
        for (var wins = 1; wins < 10; wins++) quests.PlayerCompletedStage(SagaDifficulty.Normal, "CampaignStage-E01-S01");
        game.Tap("Battle").See("Next", seconds: 300).Settled();
        // The quest is complete once the battle is won, but its toast is expected only after the
        // result screen has been left.
        game.Press(Key.Escape).See("Daily quest", seconds: 30).SavePicture("Toast-AfterBattle");
    });

    [Fact]
    public void Errands_are_thanked_for_on_the_bar_and_every_third_brings_somebody_who_talks() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        var (quests, counts, bar) = (game.Kingdom.Get<IPlayerSideQuestManager>(), game.Kingdom.Get<IPlayerActionsCountManager>(), game.Shown<NextMissionView>()!);
        game.SavePicture("Errand");
        // An errand may open a screen or select a building with Upgrade or Build beside it, so one
        // of the three is enough.
        game.Tap("NextMission").Until(() => !game.Stack.IsEmpty || game.Host.StageInspector.Sees("Upgrade") || game.Host.StageInspector.Sees("Build"), "be led to the building");
        game.Stack.CloseAllScreens();
        game.Settled();

        // At most four errands are done, and the loop ends as soon as a story with Skip appears. A
        // story that comes later than that fails the test below.
        for (var errand = 0; errand < 4 && !game.Host.StageInspector.Sees("Skip"); errand++)
        {
            var mission = quests.GetActiveProgressionMission(ExploreTemplate)!;
            // Puts the counter at the target of the first goal, which completes the errand
            // whatever it asks for.
            counts.SetSingleCounterActionCount(mission.missionType, mission.Goals[0].target, mission.SubdivisionId, ExploreTemplate);
            Assert.True(quests.HasCompletedQuests(ExploreTemplate));
            game.Settled();
            if (errand == 0) game.SavePicture("Errand-Done");
            var before = quests.GetActiveProgressionMissionAbsoluteIndex(ExploreTemplate);
            var point = bar.button.PointAt(bar.button.GetCenterWorldPoint());
            game.Host.Click(point.X, point.Y);
            // A double click must claim one errand and not the next as well: from index 12 it has
            // to go to 13.
            game.Host.Click(point.X, point.Y);
            game.Host.Run(seconds: 1);
            Assert.Equal(before + 1, quests.GetActiveProgressionMissionAbsoluteIndex(ExploreTemplate));
        }
        game.See("Skip").SavePicture("Errand-Story");
        game.Tap("Skip").Miss("Skip").See("NextMission");
    });

    [Fact]
    public void A_hand_points_at_the_quest_for_which_it_was_asked_until_the_player_has_followed_it() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var mission = game.Kingdom.Get<IPlayerSideQuestManager>().GetActiveProgressionMission(ExploreTemplate);
        // Without this check, a hand that was there before the signal could pass for the one asked
        // for.
        Assert.Null(TutorialHandTargetFinder.Find(game.Host));
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new NextMissionViewShowHandSignal(mission));
        game.Settled();
        var hand = TutorialHandTargetFinder.Find(game.Host)!.Value;
        game.Host.Click(hand.X, hand.Y);
        game.Until(() => !game.Stack.IsEmpty || game.Host.StageInspector.Sees("Upgrade") || game.Host.StageInspector.Sees("Build"), "be led to the building");
        game.Stack.CloseAllScreens();
        // Looks below the bar's own button, so a hand elsewhere on the screen doesn't matter.
        Assert.False(game.Settled().Shown<NextMissionView>()!.goButton.Object.GetAll<TutorialHandObject>(includeInactive: false).Any());
    });

    [Fact]
    public void Every_quest_of_the_game_leads_to_its_place() => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        // The missions come from the real tables: the first set of daily, weekly and monthly
        // quests, and the sections of the path and of the errands.
        var (tables, navigator) = (RealContent.Tables.MissionConfigsContainer, game.Kingdom.Get<QuestNavigator>());
        (SideQuestType Type, MissionConfigsDataObject? List)[] lists =
        [
            .. new[] { DailyTemplate, WeeklyTemplate, MonthlyTemplate }.Select(type => (type, tables.GetMissionsConfig(type, 0))),
            .. tables.progressMissionBatches.SelectMany(batch => batch.Sections).Select(section => (ProgressionTemplate, section)),
            .. tables.exploreMissionSections.Select(section => (ExploreTemplate, section)),
        ];
        // Login is left out, as it is done by coming and has nowhere to lead.
        var missions = lists.SelectMany(list => list.List!.Missions.Select(mission => MissionTypeRegistry.Create(game.Kingdom, mission, list.Type))).Where(mission => mission.missionType != MissionType.Login).ToArray();
        // Collects the types without an action instead of stopping at the first, so a failure
        // names them together.
        Assert.Empty(missions.Where(mission => navigator.ActionFor(mission) is null).Select(mission => mission.missionType));

        // This player has completed all errands in lands, so none leads there.
        foreach (var mission in missions.DistinctBy(mission => mission.missionType).Where(mission => mission.missionType != MissionType.QueryExploreGeneric))
        {
            InFrame(navigator.ActionFor(mission)!);
            // Arrival shows in different ways: by a screen, or by a building's Info on the stage.
            // For a StructureQueryMission it is enough that its action runs without an error.
            game.Until(() => !game.Stack.IsEmpty || mission is StructureQueryMission || game.Host.StageInspector.Sees("Info"), $"{mission.missionType} leads somewhere").Settled();
            InFrame(() => game.Stack.CloseAllScreens());
            game.Settled();
        }

        // Runs a plain action through game.Open, which expects a task; the work is already done
        // when the completed task is returned.
        void InFrame(Action action) => game.Open(() =>
        {
            action();
            return Task.CompletedTask;
        });
    });
}
