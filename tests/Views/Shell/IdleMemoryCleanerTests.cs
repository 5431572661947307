/*
 * Drives an IdleMemoryCleaner with scripted input and pauses, and compares how many clean-ups the
 * fake memory has counted.
 */
using Engine.Input;
using Game.Shell;
using Game.Shell.Navigation;
using Xunit;

namespace Tests.Shell;

public class IdleMemoryCleanerTests
{
    /// Letters move the mouse (m), press a key (k), or block touches from now on (l). Numbers are seconds that pass.
    [Theory]
    [InlineData("m 29", 0)]
    [InlineData("m 31", 1)]
    [InlineData("m 20 k 20 m 20", 0)]
    [InlineData("m 400", 1)]
    [InlineData("m 31 m 100", 1)]
    [InlineData("m 31 m 200", 2)]
    [InlineData("l 60", 0)]
    public void Memory_is_tidied_up_once_in_each_rest(string moments, int expected)
    {
        var game = new PlayedGame();
        var memory = new FakeMemory();
        using var quiet = new IdleMemoryCleaner(game.Host.Scene.Loop, game.Host.Touches, game.Host.Keyboard, game.Host.Services.Get<ISceneNavigationService>(), memory);
        quiet.Watch();
        // "m 20 k 20 m 20" lasts 60 s but has no rest over 20 s, so nothing is tidied. After "m
        // 31", a new move and 100 s bring no second clean-up, but 200 s do.
        foreach (var moment in moments.Split(' '))
            if (moment == "m") game.Host.Touches.Move(1, 1);
            else if (moment == "k") game.Host.Keyboard.Press(Key.Up);
            else if (moment == "l") game.Host.Touches.Lock();
            else game.Host.Run(seconds: int.Parse(moment));
        Assert.Equal(expected, memory.Tidied);
    }
}
