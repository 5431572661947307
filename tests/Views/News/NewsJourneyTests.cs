/*
 * Moves a played kingdom through time and checks which news dialogs greet the player. Two tests
 * change the clock or unlock features, then read titles through ComeHome, which reopens the
 * kingdom and gathers each dialog shown. The third opens a sample from NewsSceneTests and waits
 * until its news is over.
 */
using Game.Campaign;
using Game.News;
using Infrastructure.Signals;
using Tests.Empire;
using Xunit;

namespace Tests.News;

public sealed class NewsJourneyTests
{
    [Fact]
    public void A_season_is_told_to_who_comes_home_and_only_once() => KingdomJourneyTests.Play(day: 180, (game, player) =>
    {
        game.Pass(TimeSpan.FromDays(50));                         // from spring to summer
        Assert.Contains("High Sun has begun!", ComeHome(game));
        Assert.DoesNotContain("High Sun has begun!", ComeHome(game));
    });

    [Fact]
    public void Each_mini_event_is_told_once() => KingdomJourneyTests.Play(day: 1, (game, player) =>
    {
        player.data.level = 19;
        foreach (var feature in (UnlockItemType[])[UnlockItemType.Guilds, UnlockItemType.Dragons])
            game.Host.Services.Get<IProjectContextSignalBus>().TryFire(new FeatureUnlockedSignal(feature));
        game.Pass(TimeSpan.FromDays(4));                          // the first event is over, so the one about dragons starts
        // Three returns are joined, so Assert.Single fails both when a title never comes and when
        // a later return repeats it.
        string[] heard = [.. ComeHome(game), .. ComeHome(game), .. ComeHome(game)];
        Assert.Single(heard, "Something hatches");
        Assert.Single(heard, "Better together");
    });

    [Fact]
    public void Nobody_reads_news_of_what_is_over() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        new NewsSceneTests().Samples.First(news => news.Name == "News-Pass").Open(game);
        var title = game.Shown<NewsAnnouncementDialogView>()!.titleText.Text;
        // The sample sets a pass cycle of 14 days, so this step uses it up.
        game.Pass(TimeSpan.FromDays(14));
        // A closed dialog gives null, which also differs from the title.
        game.Until(() => game.Shown<NewsAnnouncementDialogView>()?.titleText.Text != title, "be told no more");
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
