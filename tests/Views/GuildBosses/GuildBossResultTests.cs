using Engine;
using Game.Completion.Results;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.GuildBosses;

public sealed class GuildBossResultTests
{
    [Theory]
    [InlineData(.45f)]
    [InlineData(.56f)]
    [InlineData(.75f)]
    public void What_the_damage_wins_stands_clear_of_the_buttons(float aspect)
    {
        using var started = new StartedGame(aspect, GrownPlayer.Disk(30));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        game.Present(game.Victory() with { CenteredContentTopLabelText = "133.9K", CenteredContentBottomLabelText = "V\nVI" });
        game.Host.Run(seconds: 1);

        var result = game.Shown<CompletionScreenView>()!;
        var (damage, words, button) = (result.centeredContentTopLabel.Object.Bounds, result.centeredContentBottomLabel.Object.Bounds, result.battleStatsButton.Object.Bounds);
        Assert.InRange(words.Min.Y, button.Max.Y, words.Max.Y);
        Assert.InRange(words.Max.Y, words.Min.Y, damage.Min.Y);
        Assert.Empty(game.Host.Errors);
    }
}
