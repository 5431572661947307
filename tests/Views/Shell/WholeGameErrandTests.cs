using Tests.Players;
using Xunit;

namespace Tests.Shell;

/// What a grown player does on a day, in the real program: from home into one place after the other, and there what one comes for.
public abstract class WholeGameErrandTests : IDisposable
{
    /// The door is a thing at home, or a drag that brings one into view. The commands are the remote's, divided by " / ":
    /// the first waits for what the door leads to, the last sees what has come of it.
    public sealed record Errand(string Door, string Commands);

    protected const string Choose = "await Choose your party / tap AllHeroesCell#1 / tap AllHeroesCell#2 / tap AllHeroesCell#3 / tap AllHeroesCell#4 / tap AllHeroesCell#5";

    /// From the stage's dialog into the battle, which the heroes fight for themselves, and fast. It is one that they always win.
    protected const string Fight = $"await Rewards / {GoOn}", GoOn = $"rest .5 / tap Battle / {Choose} / tap Battle / tap Auto";

    /// In a season, whose boss lets the five best heroes in.
    static readonly DateOnly day = new(2027, 3, 20);

    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    protected abstract IEnumerable<Errand> Errands { get; }

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task A_grown_player_finds_what_he_came_for()
    {
        GrownPlayer.Write(day: 180, home.FullName, day.ToDateTime(new(12, 0)));
        using var game = new WholeGame(home, date: day);
        game.Tell("tap Play");
        await game.See("MainBattleButtonView", "CloseButton");
        foreach (var (door, commands) in Errands)
        {
            var steps = commands.Split(" / ");
            await game.GoHome();
            if (door.StartsWith("drag ")) game.Tell($"{door}\nrest 1");
            await game.ComeTo(steps[0][(steps[0].IndexOf(' ') + 1)..], door);
            game.Tell(string.Join('\n', steps));
        }
        await game.GoHome();
        Assert.Equal((0, ""), await game.Close());
    }
}
