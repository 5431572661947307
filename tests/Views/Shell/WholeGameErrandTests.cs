using Tests.Players;
using Xunit;

namespace Tests.Shell;

/// Typical actions of a grown player in the real program: each begins at home and opens a screen.
public abstract class WholeGameErrandTests : IDisposable
{
    /// `Door` is an element at home, or a drag that makes one visible. The commands are those of the remote control, separated by " / ": the first waits for
    /// the opened screen, the last checks the result.
    public sealed record Errand(string Door, string Commands);

    protected const string Choose = "await Choose your party / tap AllHeroesCell#1 / tap AllHeroesCell#2 / tap AllHeroesCell#3 / tap AllHeroesCell#4 / tap AllHeroesCell#5";

    /// Commands from the stage's dialog to the end of the battle, on auto and at high speed. The heroes always win it.
    protected const string Fight = $"await Rewards / {GoOn}", GoOn = $"rest .5 / tap Battle / {Choose} / tap Battle / tap Auto";

    /// A day in a season whose boss admits the best five heroes.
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
