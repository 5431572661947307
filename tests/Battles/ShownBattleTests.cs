/*
 * Plays battles through the started game with its screens, not just the engine. One test follows
 * the price and the result of a stage, the other the stack of screens around a battle. Both use
 * ShownBattle to open the battle and run it to its end.
 */
using Game;
using Game.Battles;
using Game.PreBattle;
using Game.Shop;
using Infrastructure.Signals;
using Xunit;

namespace Tests.Battles;

public class ShownBattleTests
{
    [Fact]
    public void A_stage_is_paid_for_fought_in_its_scene_and_left()
    {
        using var game = new StartedGame();
        var order = game.Order("1-2", ["aldric", "pip"], auto: true, level: 8);
        var (energy, results) = (game.Energy, new List<BattleInfoResult>());
        // Subscribed before the battle exists, so the list holds every completion, and a second
        // signal would fail the test too.
        game.Get<IProjectContextSignalBus>().Subscribe<BattleCompletedSignal>(signal => results.Add(signal.result));

        var battle = new ShownBattle(game, _ => order);
        battle.RunToEnd();

        Assert.Equal([BattleInfoResult.Victory], results);
        Assert.Equal(energy - 5, game.Energy);
        Assert.DoesNotContain(order.localPlayerStartingArmy, game.Player.AllCharacters.Contains);
    }

    [Fact]
    public void The_screens_below_sleep_and_come_back_as_they_were()
    {
        using var game = new StartedGame();
        game.Game.Show(new ShopPayload(Samples.Featured, Samples.Shop));
        game.Game.Stack.CloseAllScreens();
        game.Game.Show(new PartySelectionPayload(Samples.Party, []));

        var battle = new ShownBattle(game, _ => game.Order());
        // The party selection is still open but inactive during the battle, and Shown finds active
        // components only.
        Assert.Null(game.Game.Shown<PartySelectionScreen>());
        battle.Services.Get<BattleEngine>().Retreat();
        battle.RunToEnd();

        Assert.Same(game.Game.Stack.TopScreen, game.Game.Shown<PartySelectionScreen>());
        // The shop was closed before the battle, so the party selection must come back alone.
        Assert.Equal(1, game.Game.Stack.ScreenCount);
        Assert.Null(game.Game.Shown<ShopScreenView>());
    }
}
