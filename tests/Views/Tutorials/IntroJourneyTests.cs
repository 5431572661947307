/*
 * Opens the altar twice in one game and checks that its introduction comes only the first time.
 */
using Engine.Input;
using Game.Altars;
using Game.Screens.Routing;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

public sealed class IntroJourneyTests
{
    [Fact]
    public void An_altar_introduces_itself_once()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        // The loaded player may have completed introductions before, and then the first opening
        // would show none.
        started.Player.data.CompletedIntroTutorials.Clear();

        Open().See("With a new star*").Tap("OK").Miss("With a new star*");
        // Only the introduction has closed, so the Escape that follows leaves the altar itself.
        Assert.IsType<AltarsView>(game.Stack.TopScreen);
        game.Press(Key.Escape);
        // Settles before looking, so that an introduction that comes late would still be noticed.
        Open().Settled().Miss("With a new star*");
        Assert.Empty(game.Host.Errors);

        PlayedGame Open()
        {
            game.Host.Run(() =>
            {
                started.Get<MapScreensManager>().Open(new AltarOpenSignal(AltarType.RankUp, null));
                return Task.CompletedTask;
            });
            return game.Until(() => game.Shown<AltarsView>() is not null, "the altar");
        }
    }
}
