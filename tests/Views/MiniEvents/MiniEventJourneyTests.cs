/*
 * Plays the starter mini event from the kingdom of a new player: claiming its quests and the great
 * prize, clicking on too quickly, and reaching its end. Quests are completed through the action
 * counters or by setting their status, then claimed through the screen or its view model. Other
 * tests measure the announcement against the map's buildings and check how a hero is presented as
 * a prize. The constructor opens the kingdom for each test, and Dispose checks that the host has
 * collected no errors.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Empire.Buildings;
using Game.MiniEvents;
using Game.Missions;
using Game.Missions.List;
using Game.Players;
using Game.Rewards;
using Game.Summons.Reveal;
using Game.Widgets.Maps;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.MiniEvents;

public sealed class MiniEventJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(1));
    readonly PlayedGame game;

    public MiniEventJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
    }

    IPlayerSideQuestManager Quests => started.Get<IPlayerSideQuestManager>();

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Quest_by_quest_to_the_great_prize()
    {
        game.SavePicture("MiniEvent-Home");
        game.Tap("MiniEventStarter").See("All event quests").Settled().SavePicture("MiniEvent-Open");
        game.Tap("Go").Settled().Miss("All event quests");
        Sample.OpenKingdom(game);
        var all = Quests.GetActiveSideQuests(SideQuestType.MiniEventStarter, []);
        // One high count for every quest makes them all claimable, so the loop below needs only
        // the Claim button. These are the same quest objects whose status the loop reads.
        foreach (var quest in all) started.Get<IPlayerActionsCountManager>().SetSingleCounterActionCount(quest.questID, 1000, quest.subdivisionId, quest.type);
        game.Tap("MiniEventStarter").See("All event quests").Settled();
        while (all.Exists(quest => quest.status != QuestStatus.Claimed)) game.Tap("Claim").Settled().Settled().Settled();      // the next quest moves up
        game.SavePicture("MiniEvent-Done");
        // With all quests claimed, the remaining Claim belongs to the great prize.
        game.Tap("Claim").Settled().Miss("Claim").SavePicture("MiniEvent-Prize");
        Assert.True(started.Player.data.MiniEventSaveDatas[SideQuestType.MiniEventStarter] is { didClaimCompleteAllMissions: true, didFinalize: true });
        // Leaving now asks first, because the offers end with the event. Once the player agrees,
        // its medal is gone from the map too.
        game.Press(Key.Escape).See("The offers of this event end*").Tap("Leave").Settled().Miss("MiniEventStarter");
    }

    [Fact]
    public void Clicking_on_after_a_prize_does_not_leave_the_event()
    {
        var quest = Quests.GetActiveSideQuests(SideQuestType.MiniEventStarter, []).Find(quest => quest.questID == MissionType.LevelUpHeroes)!;
        started.Get<IPlayerActionsCountManager>().SetSingleCounterActionCount(quest.questID, 5, quest.subdivisionId, quest.type);
        game.Tap("MiniEventStarter").See("All event quests").Settled();
        var claim = game.Host.Scene.Root.GetAll<MissionsListItem>(includeInactive: false).Single(row => row.Quest == quest).actionButton;
        // Computed once, so that the clicks hit the same spot even when the button there changes
        // from Claim to Go.
        var point = claim.PointAt(claim.GetCenterWorldPoint());
        for (var i = 0; i < 6; i++)
        {
            game.Host.Click(point.X, point.Y);
            game.Host.Run(seconds: .25);
        }
        // Six clicks within 1.5 seconds have claimed the prize, and the button already says Go.
        // The late ones must not have followed it, or the event's screen would be closed.
        Assert.Equal(("Go", 1), (claim.Text, quest.adjustedLevel));
        game.See("All event quests").Host.Run(seconds: 1);
        // After a second of rest the same click counts again and leads away from the event.
        game.Host.Click(point.X, point.Y);
        game.Miss("All event quests");
    }

    /// The announcement stays until it is clicked, and quests lead to buildings.
    [Theory, InlineData(Stage.MinAspect), InlineData(9 / 16f), InlineData(.72f)]
    public void Its_announcement_covers_no_building_to_which_the_map_is_led(float aspect)
    {
        game.Host.Stage.Resize(aspect);
        game.See("A new event has begun!").Settled();
        var announcement = game.Host.Scene.Root.GetAll<MiniEventBubbleView>(includeInactive: false).Single().tooltip;
        var buildings = game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).Where(one => one.button.Object.IsActive).ToList();
        // Assert.All passes on an empty list, so this makes sure that there are buildings to
        // check.
        Assert.True(buildings.Count > 5);
        Assert.All(buildings, building =>
        {
            // Leads the map to the building as a quest would. The following second lets the
            // movement end before the places are compared.
            game.Do(() => game.Kingdom.Get<IProjectContextSignalBus>().TryFire(new FocusPinchableScrollRectSignal(building.button)));
            game.Host.Run(seconds: 1);
            var ((from, to), (min, max)) = (announcement.PointBounds, building.button.PointBounds);
            // Two rectangles are apart if, on at least one axis, one ends before or where the
            // other begins. Touching edges are allowed: a building that ends at X = 3 is clear of
            // an announcement that begins at X = 3.
            Assert.True(max.X <= from.X || min.X >= to.X || max.Y <= from.Y || min.Y >= to.Y, building.StructureId);
        });
    }

    /// Several rewards, or those of other lists, are shown on the usual result screen.
    [Theory]
    [InlineData(SideQuestType.MiniEventStarter, 1, true)]
    [InlineData(SideQuestType.MiniEventStarter, 2, false)]
    [InlineData(SideQuestType.WeeklyTemplate, 1, false)]
    public void A_hero_who_is_the_great_prize_is_welcomed(SideQuestType type, int prizes, bool isWelcomed)
    {
        var list = game.Kingdom.Get<MissionsListViewModel>();
        list.QuestType = type;
        // Set directly, so that only the great prize is left to claim.
        foreach (var quest in list.Quests) quest.status = QuestStatus.Claimed;
        var isLeftToShow = false;
        // The flag tells whether the rewards are still to be shown by the usual result screen.
        list.OnAllQuestsClaimed += (_, shouldAnimate) => isLeftToShow = shouldAnimate;
        var rewards = Enumerable.Repeat(PlayerReward.PlayerRewardHero(RealContent.IdOf("morwen")), prizes);
        MiniEventDataObject data = new() { Name = "", Host = "", Missions = new() { CompleteAllMissionsConfig = new() { Rewards = [.. rewards] } } };
        game.Do(() => list.OnCompleteAllMissionsButtonClicked(new MiniEventViewModel(started.Get<MiniEventViewModel.Neighbours>(), data, new(), isSeasonal: true)));
        game.Settled();
        // Exactly one of the two ways is taken. A single hero of the starter event gives (true,
        // false); two prizes or another list give (false, true).
        Assert.Equal((isWelcomed, !isWelcomed), (game.Shown<SummonAnimationManager>() is not null, isLeftToShow));
        // However it is shown, the hero must really have been given.
        Assert.True(started.Player.HasCharacterInArmy(RealContent.IdOf("morwen")));
    }

    [Fact]
    public void Its_end_closes_it_and_sends_a_letter()
    {
        Quests.PlayerPerformedSummon(4);
        game.Tap("MiniEventStarter").See("All event quests").Settled();
        game.Pass(TimeSpan.FromDays(6));
        // The screen has to close without a click once the event's time is over, and the medal
        // goes with it.
        game.Until(() => game.Shown<MiniEventScreenView>() is null, "home").Miss("MiniEventStarter");
        Assert.Contains(started.Player.data.msgCache, message => message.key == "finalize_mini_event_MiniEventStarter");
    }
}
