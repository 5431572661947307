/*
 * Plays the island from the kingdom by taps and game time, with a grown player whose island party
 * fights by itself. The constructor switches on automatic battle before it opens the kingdom, and
 * the tests then enter through OpenIsland and close the story. Tiles have no names to tap, so Tap
 * scrolls to a grid position, turns it into a point and touches there. Dispose also belongs to the
 * checks, as it fails a test whose host has gathered errors.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Game.Bars;
using Game.Battles;
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.GetMore;
using Game.Heroes.Card;
using Game.HexIsland;
using Game.HexIsland.Bosses;
using Game.HexIsland.Map;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Stages;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.HexIsland;

/// Tests from the kingdom to Mystery Island, with a party that wins all battles near the tent.
public sealed class IslandJourneyTests : IDisposable
{
    /// <summary>
    /// Game time, passed to See in place of its default of 30 seconds, because a whole battle runs
    /// before "Continue" appears.
    /// </summary>
    const double BattleSeconds = 300;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public IslandJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        // Has to be set before a battle starts, since the test gives no orders during the fight.
        started.Get<IBattlePreferencesProvider>().GetForConfigId(PlayerPartyKeyProvider.VAZOVIDI_PARTY)!.isAutoBattleEnabled = true;
        Sample.OpenKingdom(game);
    }

    IVazovidiManager Island => started.Get<IVazovidiManager>();
    int Scrolls => started.Player.itemAmount(PurchaseableItemTypes.VazovidiCurrency, ConsumableItemSystem.ITEM_ID_VAZOVIDI_MAP_SCROLLS);

    public void Dispose()
    {
        // Checked before the game is disposed, so that errors which no step of the test noticed
        // still count.
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void From_the_tent_the_way_leads_over_a_battle_to_the_next_tiles()
    {
        OpenIsland();
        IslandSceneTests.SkipStory(game);
        game.SavePicture("Island-New");
        // Not settled, because the flight of the gift and the change of the land are awaited next
        // and could be over by then. The point is kept to compare it after the change.
        var touched = Tap(Island.CurrentMap.StartTile, thenSettles: false);
        Assert.True(Island.IsTileCompleted(Island.CurrentMap.StartTile));
        game.Until(() => game.Shown<RewardFlight>() is not null, "the gift on its way").Until(() => !game.Shown<VazovidiMap>()!.IsChanging, "the land around the tent").Settled();
        Assert.Equal(touched, PointOf(Island.CurrentMap.StartTile));                      // the map didn't move

        // A plain stage is needed, without special rules or a boss, and one that finishing the
        // first tile has made available.
        var battle = Island.CurrentMap.TileDatas.First(tile => tile is { IsStageTile: true, IsRulesStage: false, IsBossStage: false } && Island.IsTileAvailable(tile.Position, isTileReplayable: false));
        Tap(battle.Position);
        game.Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled().SavePicture("Island-Stage");
        game.Tap("HeroHolder#1").Until(() => game.Stack.TopScreen is not BattleStageInfoDialogView, "the card of a guard").Settled().SavePicture("Island-Guard");
        // The card has to show the guard of the stage with full gear, six pieces.
        Assert.Equal(6, game.Shown<HeroCardView>()!.ViewModel!.Character.EquippedArtifacts.Count);
        game.Press(Key.Escape).Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog again").Settled();
        // The first "Battle" leads from the dialog to the choice of the party, the second starts
        // the fight with the three heroes tapped between them.
        game.Tap("Battle").See("Choose your party").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Settled().Tap("Battle");
        // No Settled after "Continue": the turning of the tile has to be caught while the map is
        // still changing.
        game.See("Continue", BattleSeconds).Settled().Tap("Continue").Until(() => game.Stack.TopScreen is VazovidiView && game.Shown<VazovidiMap>()!.IsChanging, "the tile that turns over");
        game.Until(() => !game.Shown<VazovidiMap>()!.IsChanging, "the land around it").Settled().SavePicture("Island-Won");
        Assert.Equal((true, 9, 1), (Island.IsTileCompleted(battle.Position), Scrolls, Island.GetProgressCollectionData(SagaDifficulty.Normal).starsCollected));
        game.Tap("BackButton").Until(() => game.Stack.TopScreen is PlayModesView, "the ways to a battle");
    }

    [Fact]
    public void Who_looks_at_an_island_that_sinks_is_told_and_brought_home()
    {
        OpenIsland();
        IslandSceneTests.SkipStory(game);
        game.Tap("Bosses").Until(() => game.Stack.TopScreen is VazovidiBossesScreenView, "the bosses").Settled();
        // Time passes while the bosses are open, so the message has to reach a player who is
        // deeper in than the map. The screen must be gone before "OK", and after it the stack is
        // empty.
        game.Pass(TimeSpan.FromDays(14));
        game.See("The tide has changed the island*").Settled();
        Assert.Null(game.Shown<VazovidiBossesScreenView>());
        game.Tap("OK").Until(() => game.Stack.IsEmpty, "the kingdom");
    }

    /// The first island drops sets that the current one doesn't.
    [Fact]
    public void Gear_of_another_island_is_found_there()
    {
        var elsewhere = started.Get<VazovidiCycleConfigObject>().cycles.First(cycle => cycle != Island.CurrCycleData);
        // Except leaves sets that the current island lacks. With a set that both have, the title
        // wouldn't prove which island was found.
        var set = elsewhere.Bosses.Select(boss => boss.Set.Id).Except(Island.CurrCycleData.Bosses.Select(boss => boss.Set.Id)).First();
        var viewModel = game.Kingdom.Get<GetMoreViewModelFactory>().Find(new(GetMoreType.ArtifactSet, false, set))!;
        // Single also demands that the sources give exactly one row for this set.
        var row = game.Kingdom.Get<IReadOnlyList<IGetMoreSource>>().Where(source => source.Types.Contains(GetMoreSourceType.Vazovidi)).SelectMany(source => source.Find(GetMoreSourceType.Vazovidi, viewModel)).Single();
        Assert.EndsWith($"({elsewhere.LocalizedTitle})", row!.Title);
    }

    Vector2 Tap(GridPosition place, bool thenSettles = true)
    {
        // Scrolling comes first, since it moves the tile on the screen and a point taken earlier
        // would miss it.
        game.Shown<VazovidiView>()!.scroll.FocusOnChild(game.Shown<VazovidiMap>()!.GetTileWorldPosition(place));
        var point = PointOf(place);
        game.Host.Touches.Down(point.X, point.Y);
        game.Host.Run(seconds: .1);
        game.Host.Touches.Up(point.X, point.Y);
        // Even without settling, a short step passes so that the game can take in the release of
        // the finger.
        game.Host.Run(seconds: .05);
        if (thenSettles) game.Settled();
        return point;
    }

    /// <summary>
    /// Gives the place on the screen as it is now, so two calls for one tile differ if the map has
    /// scrolled between them.
    /// </summary>
    Vector2 PointOf(GridPosition place)
    {
        var map = game.Shown<VazovidiMap>()!;
        return map.PointAt(map.GetTileWorldPosition(place));
    }

    void OpenIsland() => game.Do(() => game.Kingdom.Get<IRoute<ShowIslandSignal>>().Open(new ShowIslandSignal()));
}
