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
        Assert.Contains("High Sun has begun!", ComeHome());
        Assert.DoesNotContain("High Sun has begun!", ComeHome());

        // Until nobody has anything more to tell.
        List<string> ComeHome()
        {
            List<string> heard = [];
            game.ReopenKingdom();
            for (var quiet = 0; quiet < 5; quiet++)
            {
                game.Host.Run(seconds: 1);
                if (game.Stack.IsScreenAboutToShow) Thread.Sleep(20);      // its pictures are drawn on other threads
                if (game.Stack.IsScreenAboutToShow || game.Stack.TopScreen is not null) quiet = 0;
                if (game.Shown<NewsAnnouncementDialogView>() is { } dialog) heard.Add(dialog.titleText.Text);
                game.Stack.CloseAllScreens();
            }
            return heard;
        }
    });
}
