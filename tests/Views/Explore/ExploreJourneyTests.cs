/*
 * Plays the start of the game as a player would, by tapping, walking and fighting, and checks that
 * each step leads to the next. The tests talk to a Computer, which starts, closes or kills the
 * game, and to the game running on it, whose calls are chained. One test follows the road from the
 * first purse to the battle at the castle, with restarts on the way. The other clicks on the first
 * purse in windows of different shapes.
 */
using System.Numerics;
using Engine;
using Game.Bars;
using Game.Battles;
using Game.Explore;
using Game.Explore.Land;
using Tests.Shell;
using Xunit;

namespace Tests.Explore;

public sealed class ExploreJourneyTests : IDisposable
{
    readonly Computer pc = new();

    /// <summary>
    /// Asked anew at each use, so that no test holds on to the game from before a restart.
    /// </summary>
    PlayedGame Game => pc.Game;

    public void Dispose() => pc.Dispose();

    [Fact]
    public void A_new_game_leads_along_the_road_to_friends_and_home()
    {
        pc.Start().Tap("I agree").Tap("New game").AwaitLand().Tap("Skip").WalkTo("road-purse-1");
        Reopen();
        Game.WalkTo("road-purse-2").WalkTo("road-purse-3").Tap("NextMission");
        var flights = Game.Shown<CompletionRewardsProxyOverlayView>()!.Object;
        // The coins have to be caught in flight, before the game settles.
        Game.Until(() => flights.Children.Any(flight => flight.Get<RewardFlight>()!.GoesUp), "coins on their way to the counter").SavePicture("Explore-Coins");
        Game.Settled().SavePicture("Explore-Road");

        Game.WalkTo("road-stage-1").See("Stage 1-1").Settled().SavePicture("Explore-Stage");
        Win();
        // A conversation interrupts the first walk to this stage, so the walk is repeated after
        // skipping it.
        Game.Claim().WalkTo("road-stage-2").See("Over here*").Tap("Skip").Settled().WalkTo("road-stage-2").See("Stage 1-2");
        Win();
        Assert.Equal(["aldric", "pip", "lioba"], pc.Player!.AllCharacters.Select(hero => hero.BaseData.CharClass));
        Game.Claim().WalkTo("road-chest").See("+30").SavePicture("Explore-Chest");
        Game.Claim().SavePicture("Explore-Friends");

        Game.WalkTo("road-stage-3").See("Stage 1-3");
        Win();
        Game.Claim().WalkTo("road-castle").See("Battle").Until(() => !pc.Get<IExploreOrchestrator>().IsInExplore, "be out of the land");
        Game.See("There you are*").Tap("Skip").Tap("NextMission").See("Hobb*").Settled().Tap("Skip").Tap("Battle").See("Click to start");
        for (var page = 0; page < 4; page++) Game.Tap("NextPage").Settled();
        Game.See("The bones still hold*");
        Assert.Empty(Game.Host.Errors);

        pc.Kill();                                                // the story has been shown
        // The story must have been recorded without a proper close, as this start goes straight to
        // its last page.
        pc.Start().Tap("Battle").See("The bones still hold*");
    }

    [Theory]
    [InlineData(9 / 16f)]
    [InlineData(.7f)]
    [InlineData(16 / 9f)]
    public void A_click_on_the_first_purse_picks_it_up(float aspect)
    {
        pc.Start().Host.Stage.Resize(aspect);
        Game.Tap("I agree").Tap("New game").AwaitLand().Tap("Skip").Settled();
        // The variable holds the view of the purse in the land. Single also fails if the purse is
        // shown twice.
        var currencyPanel = Game.Host.Scene.Root.GetAll<ExploreObjectView>(includeInactive: false).Single(thing => thing.MapObject.Data == Game.Land.Zone.Objects["road-purse-1"]);
        var (feet, height) = (currencyPanel.PointAt(currencyPanel.WorldPosition), new Vector2(0, currencyPanel.Height));
        // Points count downwards, so subtracting half the height aims above the feet, at the
        // middle of the purse.
        Game.Click((feet - height / 2).X, (feet - height / 2).Y);
        Game.Until(() => Game.Land.Find("road-purse-1") is null, "pick it up");
    }

    /// Restarts the game. The player must be at the same place, and collected rewards must be gone.
    void Reopen()
    {
        // Both are read before closing. The same gold afterwards shows that the purse was neither
        // lost nor paid twice.
        var (place, gold) = (Game.Wanderer.Place, pc.Player!.gold);
        pc.Close();
        pc.Start().AwaitLand();
        Assert.Equal((place, gold), (Game.Wanderer.Place, pc.Player!.gold));
        Assert.Null(Game.Land.Find("road-purse-1"));
    }

    /// <summary>
    /// Fights the battle whose dialog is open and returns to the land, so callers must have walked
    /// to a stage first. Auto battle is switched on only once the fight is in progress.
    /// </summary>
    void Win()
    {
        Game.Settled().Tap("Battle*").Until(() => pc.Get<IBattleOrchestrator>().currBattleInfo is { status: BattleStatus.InProgress }, "fight").Settled();
        pc.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        // The battle can end with either button. The extra 3 seconds let the results finish
        // appearing before the check below.
        Game.Fought(() => Game.Host.StageInspector.Sees("Continue") || Game.Host.StageInspector.Sees("Collect"), "win").Host.Run(seconds: 3);
        if (Game.Settled().Host.StageInspector.Sees("Collect")) Game.Tap("Collect").See("Continue").Host.Run(seconds: 3);      // the dialog about a new level comes first
        Game.Tap("Continue").AwaitLand().Settled();
    }
}
