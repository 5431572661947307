using SkiaSharp;
using Tests.Players;
using Xunit;

namespace Tests.Screens;

public sealed class RestTests
{
    /// What other threads bring comes when they are ready, and the connection is tested once a minute.
    const int Seconds = 30;

    [Fact]
    public void A_dialog_over_the_home_leaves_no_garbage_while_nothing_is_done()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.Tap("Inbox").Until(() => !game.Stack.IsEmpty, "letters");
        using var canvas = new SKNoDrawCanvas((int)game.Host.Stage.Width, (int)game.Host.Stage.Height);
        Rest(seconds: 5);

        var garbage = new List<long>();
        do garbage.Add(Rest(seconds: 1));
        while (garbage[^1] > 0 && garbage.Count < Seconds);
        Assert.True(garbage[^1] == 0, string.Join(' ', garbage));

        long Rest(int seconds)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 60 * seconds; frame++)
            {
                game.Host.Run(seconds: 1 / 60.0);
                game.Host.Stage.Draw(canvas);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
