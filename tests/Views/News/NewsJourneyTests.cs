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
        Assert.Single(heard, "Something hatches");
        Assert.Single(heard, "Full house");
    });

    static List<string> ComeHome(PlayedGame game)
    {
        List<string> heard = [];
        game.ReopenKingdom();
        game.HearAll(() =>
        {
            if (game.Shown<NewsAnnouncementDialogView>() is { } dialog) heard.Add(dialog.titleText.Text);
        });
        return heard;
    }
}
