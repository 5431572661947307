/*
 * Repeatedly starts a new game up to the prompt for a name, presses Escape there, and counts how
 * often the prompt remains.
 */
using Engine.Input;
using Tests;
using Tests.Shell;
static class TempEscape
{
    [Benchmark("tempescape", "x")]
    public static void Run(int count)
    {
        var bad = 0;
        for (var i = 0; i < count; i++)
        {
            using var pc = new Computer();
            var game = pc.Start().See("I agree").Tap("I agree").See("Find my kingdom").Tap("Find my kingdom").See("A new name").Settled();
            // The state is read before the key press, which may change it, so that a failure shows
            // what Escape met.
            var (locked, writer, top) = (game.Host.Touches.IsLocked, game.Host.Keyboard.Writer, game.Stack.TopScreen?.Name);
            var shares = writer?.Shares(Key.Escape);
            game.Press(Key.Escape);
            game.Host.Run(1);
            if (game.Host.Onlooker.Sees("A new name")) { bad++; Console.WriteLine($"{i}: locked {locked}, writer {writer}, shares {shares}, top {top} now {game.Stack.TopScreen?.Name}"); }
            else if (i == 0) Console.WriteLine(string.Join("|", game.Host.Onlooker.Words));
        }
        Console.WriteLine($"{bad} of {count}");
    }
}
