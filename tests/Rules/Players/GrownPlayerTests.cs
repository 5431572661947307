/*
 * Starts the game from the generated save of each day and compares the player's level and the
 * ranks of the party with the row of Pace that the save was built from.
 */
using Xunit;

namespace Tests.Players;

public sealed class GrownPlayerTests
{
    [Theory]
    [InlineData(1), InlineData(7), InlineData(30), InlineData(180), InlineData(365)]
    public void The_game_goes_on_with_the_save_of_a_grown_player(int day)
    {
        using var home = GrownPlayer.AtHome(day);

        Assert.Equal(Pace.Of(day).PlayerLevel, home.Player.Level);
        Assert.Equal(Enumerable.Repeat(Pace.Of(day).BestFive.Rank, 5), home.Player.Party.Select(hero => hero.Rank));
    }
}
