using SkiaSharp;
using Tests.Players;
using Xunit;

namespace Tests.Screens;

public sealed class RestTests
{
    /// The connection is tested once a minute, and costs its second something.
    const int Seconds = 3;

    [Fact]
    public void A_dialog_over_the_home_leaves_no_garbage_while_nothing_is_done()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.Tap("Inbox").Until(() => !game.Stack.IsEmpty, "letters");
        using var canvas = new SKNoDrawCanvas((int)game.Host.Stage.Width, (int)game.Host.Stage.Height);
        Rest(seconds: 5);

        var garbage = Enumerable.Range(0, Seconds).Select(_ => Rest(seconds: 1)).ToArray();
        Assert.True(garbage.Min() == 0, string.Join(' ', garbage));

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
