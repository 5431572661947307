using Game.News;
using Tests.Empire;
using Xunit;

namespace Tests.News;

public sealed class NewsJourneyTests
{
    [Fact]
    public void A_season_is_told_to_who_comes_home_and_only_once() => KingdomJourneyTests.Play(day: 180, (game, player) =>
    {
        game.Pass(TimeSpan.FromDays(50));                         // from May into the summer
        Assert.Contains("High Sun has begun!", ComeHome(game));
        Assert.DoesNotContain("High Sun has begun!", ComeHome(game));
    });

    [Fact]
    public void Each_mini_event_is_told_once() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        game.Pass(TimeSpan.FromDays(6));                          // the first is over, and two others begin
        string[] heard = [.. ComeHome(game), .. ComeHome(game), .. ComeHome(game)];
        Assert.Single(heard, "Hammers up!");
        Assert.Single(heard, "Full house");
    });

    /// Until nobody has anything more to tell.
    static List<string> ComeHome(PlayedGame game)
    {
        List<string> heard = [];
        game.ReopenKingdom();
        for (var quiet = 0; quiet < 5; quiet++)
        {
            game.Host.Run(seconds: 1);
            if (game.Stack.IsScreenAboutToShow) Thread.Sleep(20);              // its pictures are drawn on other threads
            if (game.Stack.IsScreenAboutToShow || game.Stack.TopScreen is not null) quiet = 0;
            if (game.Shown<NewsAnnouncementDialogView>() is { } dialog) heard.Add(dialog.titleText.Text);
            game.Stack.CloseAllScreens();
        }
        return heard;
    }
}
