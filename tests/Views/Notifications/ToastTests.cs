using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Bars;
using Game.Chat;
using Game.Completion.Pieces;
using Game.Empire;
using Game.Empire.Buildings;
using Game.Kit;
using Game.Missions;
using Game.Missions.Toasts;
using Game.Notifications;
using Game.Notifications.Toasts;
using Game.Players.Energy;
using Game.Screens.Tooltips;
using Game.Summons.Reveal;
using Infrastructure.Signals;
using Tests.Completion;
using Tests.Empire;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.Notifications;

public sealed class ToastTests
{
    [Fact]
    public void Toasts_take_turns_while_time_stands_still_and_a_tap_calls_the_next() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Host.Scene.Loop.TimeScale = 0;
        foreach (var word in new[] { "One", "Two", "Three" }) Tell(game, word);
        Assert.Equal(["One"], SeenAfter(game, 1, "One", "Two", "Three"));
        game.SavePicture("Toast");
        Assert.Equal(["Two"], SeenAfter(game, 1.7, "One", "Two", "Three"));
        game.Tap("Toast");
        Assert.Equal(["Three"], SeenAfter(game, .6, "One", "Two", "Three"));
        Assert.Empty(SeenAfter(game, 5, "One", "Two", "Three"));

        Tell(game, "Four");
        Assert.Equal(["Four"], SeenAfter(game, .5, "One", "Four"));
        Assert.Equal(3, game.Host.Scene.Root.GetAll<SimpleNotificationView>(includeInactive: true).Count());
    });

    [Fact]
    public void One_that_is_not_to_close_by_itself_stays_until_it_is_tapped() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var quest = game.Kingdom.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, [])[0];
        game.Kingdom.Get<GameNotificationsManager>().Present(MissionNotificationView.Template,
            new MissionNotificationPayload(quest, "Patience", PreviousValue: 0, CurrentValue: 1, QuestTarget: 5, Rewards: [], ShouldAutoClose: false));
        Assert.Equal(["Patience"], SeenAfter(game, 9, "Patience"));
        game.Tap("Toast");
        Assert.Empty(SeenAfter(game, 1, "Patience"));
    });

    [Fact]
    public void Many_quests_of_one_frame_give_three_toasts_and_a_digest() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var quests = game.Kingdom.Get<IPlayerSideQuestManager>();
        quests.PlayerSpentEnergy(IPlayerEnergyManager.EnergyType.PVE, 20);
        quests.PlayerPerformedSummon(20);
        game.See("Summon*").See("Summon*").See("Summon*").See("and *").Host.Run(seconds: .3);
        game.SavePicture("Toast-Digest");
        Assert.Empty(SeenAfter(game, 3, "Spend*", "and *"));
    });

    [Fact]
    public void Points_of_one_event_add_up_in_its_toast_and_the_next_waits_for_its_end() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        Earn(game, "Big Catch", 30);
        Earn(game, "Harvest", 7);
        game.Host.Run(seconds: 1.5);
        Earn(game, "Big Catch", 20);
        Assert.Equal(["50*"], SeenAfter(game, 1.5, "30*", "50*", "Harvest"));
        game.SavePicture("Toast-Points");
        game.See("Harvest");
    });

    [Fact]
    public void It_leaves_the_purse_and_the_title_of_a_page_free() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        Earn(game, "Big Catch", 30);
        game.See("Big Catch").Host.Run(seconds: .5);
        var toast = game.Host.Scene.Root.GetAll<LiveEventPointsAddedNotificationView>(includeInactive: false).Single();
        Assert.All(game.Host.Scene.Root.GetAll<CurrencyBar>(includeInactive: false), bar => Assert.True(toast.Bounds.Max.Y < bar.Bounds.Min.Y));
        Assert.Equal(-game.Kingdom.Get<GameNotificationsConfig>().NotificationOffsetY, toast.PointBounds.Min.Y, tolerance: 1);

        var place = toast.Bounds.Min.Y;
        new Sample(ChatScreenScene.Name).Show(game);              // it makes way for a page that opens below it, and doesn't jump
        game.Until(() => toast.Bounds.Min.Y != place, "make way");
        Assert.True(toast.mainButton.Object.Get<Group>()!.Alpha < .5f);
        game.See("Big Catch").Host.Run(seconds: .1);
        Assert.True(toast.Bounds.Max.Y < game.Host.Scene.Root.GetAll<PageName>(includeInactive: false).Single().Bounds.Min.Y);

        foreach (var (aspect, leavesPage) in new[] { (16 / 9f, true), (.56f, false) })
        {
            game.Host.Stage.Resize(aspect);
            game.See("Big Catch").Host.Run(seconds: .1);
            Assert.Equal(leavesPage, toast.PointBounds.Min.X >= game.Host.Stage.Width);
        }
    });

    [Fact]
    public void The_building_that_it_tells_of_is_seen_above_it() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Visit("House1", EmpireStructureDialogInfoViewMode.BuildOrUpgrade).Tap("Upgrade").Pass(TimeSpan.FromSeconds(game.Structure("House1").SecondsUntilNextLevel + 1));
        game.See("Hammers down!").Host.Run(seconds: .3);
        var house = game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).Single(view => view.StructureId == "House1");
        Assert.True(house.button.PointBounds.Max.Y <= game.Shown<SimpleNotificationView>()!.PointBounds.Min.Y);
    });

    /// Above the rewards of a victory, until a tip needs that place.
    [Fact]
    public void It_makes_way_only_for_a_tip_that_it_would_cover_and_then_leaves_the_title_free() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Present(game.Victory()).Settled();
        Earn(game, "Big Catch", 30);
        game.See("Big Catch").Host.Run(seconds: .3);
        var root = game.Host.Scene.Root;
        var toast = root.GetAll<LiveEventPointsAddedNotificationView>(includeInactive: false).Single();
        var place = toast.Bounds;
        Assert.All(game.Shown<CompletionScreenRewardAreaView>()!.RewardsPanel.Cells, cell => Assert.True(toast.PointBounds.Max.Y <= cell.PointBounds.Min.Y, "It lies over a reward."));
        var title = root.GetAll<ArchedLabel>(includeInactive: false).First(label => label.Text == "Victory!").Object;

        ShowTip(title);
        Assert.Equal(place, toast.Bounds);
        ShowTip(root.GetAll<ToastFloor>(includeInactive: false).First().Object);
        Assert.NotEqual(place, toast.Bounds);
        Assert.All([title, root.GetAll<InfoTooltipContent>(includeInactive: false).Single().Object],
            other => Assert.False(toast.PointBounds.Min.Y < other.PointBounds.Max.Y && toast.PointBounds.Max.Y > other.PointBounds.Min.Y));

        void ShowTip(SceneObject owner)
        {
            var tips = game.Kingdom.Get<IInfoTooltipManager>();
            game.Do(tips.DismissTooltip);
            game.Do(() => tips.ShowTooltipUsingPayload(new(owner, new() { Title = "Stunned", Description = "Misses the next turn." })));
            game.See("Stunned").Host.Run(seconds: .2);
        }
    });

    [Fact]
    public void Quests_that_move_on_during_a_summon_are_told_after_it() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var (signals, quests) = (game.Kingdom.Get<IProjectContextSignalBus>(), game.Kingdom.Get<IPlayerSideQuestManager>());
        for (var i = 0; i < 2; i++)                               // the second summon follows at once
        {
            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: true));
            quests.PlayerPerformedSummon(1);
            Assert.Empty(SeenAfter(game, 1, "Summon *"));
        }
        signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
        game.See("Summon *");
    });

    static void Earn(PlayedGame game, string name, int points) => game.Kingdom.Get<GameNotificationsManager>().Present(
        LiveEventPointsAddedNotificationView.Template, new LiveEventPointsAddedNotificationPayload(name, points, "trophy", "LiveEventsScreen.Rules.PointsCount"));

    static void Tell(PlayedGame game, string title) =>
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new PresentSimpleNotificationSignal(title, "The Wood Mill is ready!", "hammer"));

    static IEnumerable<string> SeenAfter(PlayedGame game, double seconds, params string[] words)
    {
        game.Host.Run(seconds);
        return [.. words.Where(game.Host.Onlooker.Sees)];
    }
}
