using Game.Battles.Map;
using Game.News;
using Game.Players;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;
using static Game.News.NewsKind;

namespace Tests.News;

public sealed class NewsQueueTests
{
    [Theory]
    [InlineData(4, "", Season, NewsKind.Fusion)]
    [InlineData(5, "Season Fusion", NewsKind.Fusion, Season)]
    [InlineData(30, "Season MiniEvent Fusion Fusion SummonBoost", SummonBoost, NewsKind.Fusion, NewsKind.Fusion, MiniEvent, LiveEvent, Pass, ArenaStatus, Season)]
    [InlineData(30, "Pass", LiveEvent, Pass)]
    [InlineData(30, "LiveEvent MiniEvent", MiniEvent, LiveEvent)]
    public void Of_the_large_news_one_comes_and_the_others_wait(int level, string expected, params NewsKind[] due)
    {
        using var home = new Household();
        home.Player.data.level = level;
        var told = new Told();
        List<NewsKind> left = [.. due];
        var news = new NewsAnnouncementCoordinator([.. due.Distinct().Select(kind => new Source(kind, left))], told, home.Get<ILocalPlayerProvider>(), home.Clock);

        while (news.TryShow()) { }
        Assert.Equal(expected, string.Join(' ', told.Kinds));

        left.Add(MiniEvent);                                      // comes with the next chain
        Assert.False(news.TryShow());
    }

    [Fact]
    public void What_ends_before_its_turn_is_no_news()
    {
        using var home = new Household();
        home.Player.data.level = 30;
        var told = new Told();
        var news = new NewsAnnouncementCoordinator(
            [new Source(Season, [Season]), new Source(MiniEvent, [MiniEvent], end: home.Clock.Now.AddHours(8).toTimestamp()), new Source(SummonBoost, [SummonBoost])],
            told, home.Get<ILocalPlayerProvider>(), home.Clock);

        Assert.True(news.TryShow());
        home.Clock.Now = home.Clock.Now.AddHours(9);
        Assert.True(news.TryShow());
        Assert.Equal([Season, SummonBoost], told.Kinds);
    }

    [Fact]
    public void What_was_told_is_remembered_for_fifty_days()
    {
        using var home = new Household();
        Assert.Equal((true, false), (Tell(home), Tell(home)));
        using var later = home.Restart();
        later.Clock.Now = later.Clock.Now.AddDays(49);
        Assert.False(Tell(later));
        later.Clock.Now = later.Clock.Now.AddDays(2);
        Assert.True(Tell(later));

        static bool Tell(Household home) => new PopupAnnouncementViewedManager(home.Get<ILocalPlayerProvider>(), home.Clock).TryMarkAsSeen("spring-2026");
    }

    sealed class Source(NewsKind kind, List<NewsKind> left, long end = 0) : INewsSource
    {
        public NewsKind Kind => kind;

        public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
        {
            while (left.Remove(kind)) yield return new Story(kind, end);
        }
    }

    sealed class Told : INewsAnnouncementDialogUIController
    {
        public List<NewsKind> Kinds { get; } = [];

        public Task ShowWithViewModel(INewsAnnouncementDialogViewModel viewModel)
        {
            Kinds.Add(((Story)viewModel).Kind);
            return Task.CompletedTask;
        }

        public void Close() { }
    }

    sealed record Story(NewsKind Kind, long End) : INewsAnnouncementDialogViewModel
    {
        public BattleScenery TopScenery => default;
        public string? IconImageSprite => null;
        public string TitleText => "";
        public string DescriptionText => "";
        public (long Start, long End) Schedule => (0, End);
        public Action? OnCtaButtonClicked => null;
    }
}
