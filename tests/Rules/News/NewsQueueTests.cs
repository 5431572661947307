/*
 * Checks how NewsAnnouncementCoordinator spreads due announcements over successive chains, and how
 * long a popup counts as seen. The sources and the test share one list of what is still due: a
 * Source removes an item as it hands it out, and Told records what reaches the dialog. TryShow is
 * called until it returns false, then OnChainEnded opens the way for the next chain.
 */
using Game.Battles.Map;
using Game.News;
using Game.Players;
using Tests.Players;
using Xunit;
using static Game.News.NewsKind;

namespace Tests.News;

public sealed class NewsQueueTests
{
    /// <summary>
    /// At level 4 nothing is told, at level 5 it is. In the last row the first chain takes Pass,
    /// one MiniEvent, both Fusions and SummonBoost. The two LiveEvents then need a chain each, and
    /// the second MiniEvent goes with the first of them.
    /// </summary>
    [Theory]
    [InlineData(4, "| |", Season, NewsKind.Fusion)]
    [InlineData(5, "Season Fusion | |", NewsKind.Fusion, Season)]
    [InlineData(30, "Pass MiniEvent Fusion Fusion SummonBoost | LiveEvent MiniEvent | LiveEvent",
        SummonBoost, NewsKind.Fusion, NewsKind.Fusion, LiveEvent, LiveEvent, Pass, MiniEvent, MiniEvent)]
    public void A_chain_tells_one_great_thing_one_mini_event_and_all_else_and_the_others_stay_new(int level, string expected, params NewsKind[] due)
    {
        using var home = new Household();
        home.Player.data.level = level;
        var told = new Told();
        List<NewsKind> left = [.. due];
        var sources = due.Distinct().Select(kind => new Source(kind, left));
        var news = new NewsAnnouncementCoordinator([.. sources], told, home.Get<ILocalPlayerProvider>());

        List<string> chains = [];
        for (var chain = 0; chain < 3; chain++)
        {
            // Told keeps counting through the chains, so this marks where the current one starts.
            // The sum checked after each TryShow proves that an announcement leaves its source
            // only when it is really shown.
            var before = told.Kinds.Count;
            while (news.TryShow()) Assert.Equal(due.Length, told.Kinds.Count + left.Count);
            news.OnChainEnded();
            chains.Add(string.Join(' ', told.Kinds.Skip(before)));
        }
        // Empty chains leave double spaces: three of them join to " |  | ", which becomes "| |"
        // after the replacement and the trim.
        Assert.Equal(expected, string.Join(" | ", chains).Replace("  ", " ").Trim());
    }

    [Fact]
    public void What_was_told_is_remembered_for_fifty_days()
    {
        using var home = new Household();
        Assert.Equal((true, false), (Tell(home), Tell(home)));
        using var later = home.Restart();
        // Day 49 is still inside the fifty days; two more make 51, and the same name counts as new
        // again.
        later.Clock.Now = later.Clock.Now.AddDays(49);
        Assert.False(Tell(later));
        later.Clock.Now = later.Clock.Now.AddDays(2);
        Assert.True(Tell(later));

        // A new manager is made for each call, so what was seen has to be kept outside the
        // manager.
        static bool Tell(Household home) => new PopupAnnouncementViewedManager(home.Get<ILocalPlayerProvider>(), home.Clock).TryMarkAsSeen("spring-2026");
    }

    sealed class Source(NewsKind kind, List<NewsKind> left) : INewsSource
    {
        public NewsKind Kind => kind;

        /// <summary>
        /// The iterator runs lazily: a caller that stops after one item leaves the rest in the
        /// shared list for a later chain.
        /// </summary>
        public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
        {
            while (left.Remove(kind)) yield return new Story(kind);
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

    sealed record Story(NewsKind Kind) : INewsAnnouncementDialogViewModel
    {
        public BattleScenery TopScenery => default;
        public string? IconImageSprite => null;
        public string TitleText => "";
        public string DescriptionText => "";
        public (long Start, long End) Schedule => default;
        public Action? OnCtaButtonClicked => null;
    }
}
