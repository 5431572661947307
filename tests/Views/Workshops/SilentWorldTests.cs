/*
 * Plays a forge order that is cancelled while no answer comes: the player waits behind an overlay,
 * is told of the failure, and has the gold back and no job left.
 */
using Engine.Input;
using Game.Empire;
using Game.Shell.Loading;
using Game.Workshops;
using Game.Workshops.Jobs;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.Workshops;

public sealed class SilentWorldTests
{
    [Fact]
    public void An_order_that_nobody_settles_is_waited_for_taken_back_and_told_of() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        // The gold is noted before the order is paid, so the equality at the end proves a full
        // refund.
        var (forge, gold) = (game.Kingdom.Get<WorkshopRegistry>().Of(EmpireStructureType.Forge), player.gold);
        game.Do(() =>
        {
            Assert.Equal(WorkshopOrderResult.Done, forge.Start(2));
            game.Kingdom.Get<WorkshopScreenOpener>().Open(EmpireStructureType.Forge, new(2));
        });
        game.See("Order").Settled().Tap("Skip").See("STOP").Settled().Tap("STOP").See("You get back all you paid.").Settled().Tap("STOP");
        // Escape is pressed while the overlay still waits, and the message must come even though
        // the order's screen has closed.
        game.Until(() => game.Shown<LocalLoadingOverlay>() is not null, "wait").Press(Key.Escape).Miss("Order").See("My lord, something went wrong*")
            .Until(() => game.Shown<LocalLoadingOverlay>() is null, "go on");
        Assert.Equal((null, gold), (forge.JobLevel, player.gold));
    });
}
