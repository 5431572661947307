/*
 * Checks when toasts appear, in what order, and that they cover nothing that the player needs.
 * Tell and Earn bring forth simple and points toasts, while the quest tests go through the quest
 * manager. SeenAfter runs the game on and reports which words are visible, so successive calls
 * follow one timeline. The layout tests open pages at several window shapes and compare rectangles
 * with Overlap. Other tests hold toasts back behind a prize, a full list or a summon, and then
 * expect them once the way is free.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Chat;
using Game.Empire;
using Game.Empire.Buildings;
using Game.Heroes.Army;
using Game.Heroes.Card;
using Game.Kit;
using Game.Missions;
using Game.Missions.List;
using Game.Missions.Toasts;
using Game.MultiBattles;
using Game.Notifications;
using Game.Notifications.Toasts;
using Game.Passes;
using Game.Players.Energy;
using Game.Rewards;
using Game.Summons.Reveal;
using Infrastructure.Signals;
using Tests.Completion;
using Tests.Empire;
using Tests.Heroes;
using Tests.MultiBattles;
using Tests.Screens;
using Xunit;

namespace Tests.Notifications;

public sealed class ToastTests
{
    static Sample Quests => new(MissionsListScene.Name, _ => new ShowMissionsListSignal());

    static Sample Card => new(HeroCardScene.Name) { Opening = game => game.OpenCard(game.Army()[1], CardViewMode.Editable) };

    [Fact]
    public void Toasts_take_turns_while_time_stands_still_and_a_click_sends_one_away() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        // The toasts must come and go all the same, so their timing may not hang on the scaled
        // time of the game.
        game.Host.Scene.Loop.TimeScale = 0;
        foreach (var word in new[] { "One", "Two", "Three" }) Tell(game, word);
        Assert.Equal(["One"], SeenAfter(game, 1, "One", "Two", "Three"));
        game.SavePicture("Toast");
        var (min, max) = game.Shown<SimpleNotificationView>()!.PointBounds;
        var middle = (min + max) / 2;
        game.Click(middle.X, middle.Y);
        // Without the click "One" might still be up. "Two" then gets no click and has to leave by
        // itself before the next check, 3.5 seconds later.
        Assert.Equal(["Two"], SeenAfter(game, 1.5, "One", "Two", "Three"));
        Assert.Equal(["Three"], SeenAfter(game, 3.5, "One", "Two", "Three"));
        Assert.Empty(SeenAfter(game, 3.5, "One", "Two", "Three"));
    });

    [Fact]
    public void Many_quests_of_one_frame_give_three_toasts_and_a_digest() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var quests = game.Kingdom.Get<IPlayerSideQuestManager>();
        // No frame runs between these two calls, so the progress of both kinds arrives together
        // and is more than the toasts may tell singly.
        quests.PlayerSpentEnergy(IPlayerEnergyManager.EnergyType.PVE, 20);
        quests.PlayerPerformedSummon(20);
        game.See("Summon*").Host.Run(seconds: .5);
        game.SavePicture("Toast-Quest");
        game.Until(() => game.Shown<DigestNotificationView>() is not null, "the digest").Host.Run(seconds: .3);
        game.SavePicture("Toast-Digest");
        // Three more seconds show that no quest from the digest follows as a toast of its own, and
        // that the digest has left.
        Assert.Empty(SeenAfter(game, 3, "Spend*"));
        Assert.Null(game.Shown<DigestNotificationView>());
    });

    [Fact]
    public void Points_of_one_event_add_up_in_its_toast_and_the_next_waits_for_its_end() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        Earn(game, "Big Catch", 30);
        Earn(game, "Harvest", 7);
        game.Host.Run(seconds: 1.5);
        Earn(game, "Big Catch", 20);
        // The toast already on screen goes from 30 to 50 and keeps its turn, so Harvest, earned
        // before the second points, still waits.
        Assert.Equal(["50*"], SeenAfter(game, 1.5, "30*", "50*", "Harvest"));
        game.SavePicture("Toast-Points");
        game.See("Harvest");
    });

    /// Otherwise it waits.
    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(Stage.MaxAspect)]
    [InlineData(16 / 9f)]
    public void It_covers_no_title_no_button_and_no_prize(float aspect) => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Host.Stage.Resize(aspect);
        game.Host.Run(seconds: .3);
        // Gives each page an event name of its own, because points for the same name would be
        // added to one toast.
        var told = 0;
        // Null stands for the kingdom without a page; the checks then take the whole scene in
        // place of the top screen.
        foreach (var page in (Sample?[])[null, Quests, new(ChatScreenScene.Name), new(PassesScene.Name), new(HeroesScene.Name), Card])
        {
            page?.Show(game);
            Earn(game, $"Event {++told}", 30);
            game.Host.Run(seconds: 1);
            game.SavePicture($"Toast-{page?.Name ?? "Home"}-{aspect:0.0}");
            // A page without room may hold its toast back. Then there is nothing to go through,
            // and the page passes.
            foreach (var toast in game.Host.Scene.Root.GetAll<GameNotificationViewBase>(includeInactive: false))
            {
                var seen = game.Stack.TopScreen?.Object ?? game.Host.Scene.Root;
                IEnumerable<ISceneElement> others = [.. seen.GetAll<ActionButton>(includeInactive: false), .. seen.GetAll<PageTitleMarker>(includeInactive: false), .. seen.GetAll<RewardCell>(includeInactive: false)];
                // Bounds are measured against the stage: a toast in the margin begins beyond its
                // width or ends below 0. The kingdom itself has no margin, so it is left out.
                if (page is not null && aspect > 1) Assert.True(toast.PointBounds.Min.X > game.Host.Stage.Width || toast.PointBounds.Max.X < 0, "In a wide window it stands beside the page.");
                // Only layouts that are side by side at this shape are checked; what is read lies
                // in their lower part.
                Assert.All(seen.GetAll<VerticalSplitLayout>(includeInactive: false).Where(parts => parts.IsSideBySide), parts => Assert.False(Overlap(toast, parts.Lower), "It lies over what one reads."));
                Assert.All(others, other => Assert.False(Overlap(toast, other), $"{other.Object.Name} lies under a toast on {page} at {aspect}."));
            }
            game.Do(() => game.Stack.CloseAllScreens());
            // Gives the toast time to leave, or to come and go if it was waiting, before the next
            // page opens.
            game.Settled().Host.Run(seconds: 4);
        }
    });

    /// Many quests have progressed by then.
    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(9 / 16f)]
    [InlineData(Stage.MaxAspect)]
    [InlineData(16 / 9f)]
    public void What_many_battles_have_brought_is_read_beside_it(float aspect) => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Host.Stage.Resize(aspect);
        new Sample(MultiBattleSummaryScene.Name, MultiBattleSceneTests.Sum).Show(game);
        game.Settled();
        Earn(game, "Big Catch", 30);
        // The toast must be up before the comparison, which takes it as present.
        game.See("Big Catch").Host.Run(seconds: .3);
        game.SavePicture($"Toast-Summary-{aspect:0.0}");
        // Stricter than the test above: no label at all may lie under the toast, not only titles,
        // buttons and prizes.
        Assert.All(game.Stack.TopScreen!.Object.GetAll<Label>(includeInactive: false), label => Assert.False(Overlap(game.Shown<LiveEventPointsAddedNotificationView>()!, label), label.Text));
    });

    [Fact]
    public void The_building_that_it_tells_of_is_seen_beside_it() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        // The remaining seconds are read after the tap has started the upgrade, since arguments
        // are evaluated after the calls before them. One second more goes safely past the end.
        game.Visit("House1", EmpireStructureDialogInfoViewMode.BuildOrUpgrade).Tap("Upgrade").Pass(TimeSpan.FromSeconds(game.Structure("House1").SecondsUntilNextLevel + 1));
        game.See("Hammers down!").Host.Run(seconds: .3);
        var house = game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).Single(view => view.StructureId == "House1");
        Assert.False(Overlap(house.button, game.Shown<SimpleNotificationView>()!));
    });

    [Fact]
    public void It_waits_until_a_prize_was_seen() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        game.Present(game.Victory()).Settled();
        Earn(game, "Big Catch", 30);
        // Three seconds would be ample for a free toast, so its absence shows that the prize holds
        // it back.
        Assert.Empty(SeenAfter(game, 3, "Big Catch"));
        game.Do(() => game.Stack.CloseAllScreens());
        game.See("Big Catch");
    });

    [Fact]
    public void A_quest_that_moves_before_the_full_lists_is_told_where_there_is_room() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        Quests.Show(game);
        game.Kingdom.Get<IPlayerSideQuestManager>().PlayerPerformedSummon(1);
        game.Do(() => game.Stack.CloseAllScreens());
        // Looks for the view and not for words, as any quest that counts summons may be the one
        // told.
        game.Until(() => game.Host.Scene.Root.GetAll<MissionNotificationView>(includeInactive: false).Any(), "a toast");
    });

    [Fact]
    public void Quests_that_move_on_during_a_summon_are_told_after_it() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var (signals, quests) = (game.Kingdom.Get<IProjectContextSignalBus>(), game.Kingdom.Get<IPlayerSideQuestManager>());
        // Within a round the end of one summon and the start of the next share a frame, so the gap
        // must not let a toast through.
        for (var i = 0; i < 2; i++)                               // the second summon follows at once
        {
            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: true));
            quests.PlayerPerformedSummon(1_000);
            Assert.Empty(SeenAfter(game, 1, "Summon *"));
        }
        signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
        game.See("Summon *");
    });

    /// <summary>
    /// Hands the toast straight to the manager, so neither an event nor its goals have to exist.
    /// PointsToastTests covers the way through the events manager.
    /// </summary>
    static void Earn(PlayedGame game, string name, int points) => game.Kingdom.Get<GameNotificationsManager>().Present(
        LiveEventPointsAddedNotificationView.Template, new LiveEventPointsAddedNotificationPayload(name, points, "trophy", "LiveEventsScreen.Rules.PointsCount"));

    static void Tell(PlayedGame game, string title) =>
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new PresentSimpleNotificationSignal(title, "The Wood Mill is ready!", "hammer"));

    /// <summary>
    /// True if the rectangles share an area on both axes. Touching edges do not count: 0 to 10
    /// beside 10 to 20 gives false, as 10 is not greater than 10.
    /// </summary>
    static bool Overlap(ISceneElement one, ISceneElement other)
    {
        var ((min, max), (first, last)) = (one.PointBounds, other.PointBounds);
        return min.X < last.X && max.X > first.X && min.Y < last.Y && max.Y > first.Y;
    }

    /// <summary>
    /// Runs first and looks afterwards, so the seconds of successive calls add up. The words come
    /// back in the order given, and the array is filled at once, so later frames cannot change it.
    /// </summary>
    static IEnumerable<string> SeenAfter(PlayedGame game, double seconds, params string[] words)
    {
        game.Host.Run(seconds);
        return [.. words.Where(game.Host.StageInspector.Sees)];
    }
}
