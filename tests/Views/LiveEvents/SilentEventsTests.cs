/*
 * Starts without a connection and checks what the list of tournaments says until the events
 * arrive.
 */
using Backend.Local;
using Infrastructure.Cloud;
using Tests.Guilds;
using Tests.Players;
using Xunit;

namespace Tests.LiveEvents;

/// Tests with an online world that is unavailable from the start.
public sealed class SilentEventsTests
{
    [Fact]
    public void Only_when_the_world_has_answered_a_list_is_called_empty()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var (game, cloud) = (started.Game, (LocalCloud)started.Get<ICloud>());
        cloud.Reachability = NetworkReachability.NotReachable;
        _ = game.Kingdom;
        game.Tap("Tournaments").See("Try again").Settled();
        cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        // The connection is back, but nothing has been signed in or loaded. The list may neither
        // ask for a retry nor claim that there are no tournaments.
        game.Miss("Try again").Miss("No tournaments*");
        game.SignIn();
        game.See("SceneryPanel", seconds: 40);
    }
}
