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
    [InlineData(30, "Season Pass LiveEvent Fusion Fusion SummonBoost", SummonBoost, NewsKind.Fusion, NewsKind.Fusion, LiveEvent, Pass, Season)]
    public void One_comes_at_a_time_and_the_others_stay_new(int level, string expected, params NewsKind[] due)
    {
        using var home = new Household();
        home.Player.data.level = level;
        var told = new Told();
        List<NewsKind> left = [.. due];
        var sources = due.Distinct().Select(kind => new Source(kind, left, home.Clock.Now));
        var news = new NewsAnnouncementCoordinator([.. sources], told, home.Get<ILocalPlayerProvider>(), home.Clock);

        while (news.TryShow()) Assert.Equal(due.Length, told.Kinds.Count + left.Count);
        Assert.Equal(expected, string.Join(' ', told.Kinds));
    }

    [Theory]
    [InlineData(30, "Season LiveEvent LiveEvent")]
    [InlineData(40, "Season")]
    public void What_has_long_been_running_is_told_no_more_but_for_the_season(int hours, string expected)
    {
        using var home = new Household();
        home.Player.data.level = 30;
        var told = new Told();
        List<NewsKind> left = [LiveEvent, LiveEvent, Season];
        var begun = home.Clock.Now.AddHours(-hours);
        Source[] sources = [new(LiveEvent, left, begun), new(Season, left, begun)];
        var news = new NewsAnnouncementCoordinator(sources, told, home.Get<ILocalPlayerProvider>(), home.Clock);

        while (news.TryShow()) { }
        Assert.Equal((expected, 0), (string.Join(' ', told.Kinds), left.Count));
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

    sealed class Source(NewsKind kind, List<NewsKind> left, DateTime begun) : INewsSource
    {
        public NewsKind Kind => kind;

        public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
        {
            while (left.Remove(kind)) yield return new Story(kind, begun);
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

    sealed record Story(NewsKind Kind, DateTime Begun) : INewsAnnouncementDialogViewModel
    {
        public BattleScenery TopScenery => default;
        public string? IconImageSprite => null;
        public string TitleText => "";
        public string DescriptionText => "";
        public (long Start, long End) Schedule => (Begun.toTimestamp(), 0);
        public Action? OnCtaButtonClicked => null;
    }
}
