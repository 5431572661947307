using Game.Players;
using Infrastructure.Waiting;
using static Game.News.NewsKind;

namespace Game.News;

/// Shows news in popups after the start of the game, one after another.
public sealed class NewsAnnouncementCoordinator(IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players)
    : IPopupStep
{
    const int FirstLevel = 5;

    /// The news that remain to be shown. They are enumerated one by one, so that a player who leaves early doesn't miss any.
    IEnumerator<INewsAnnouncementDialogViewModel>? news;

    public PopupPriority Place => PopupPriority.News;

    public bool TryShow()
    {
        if (players.LocalPlayer is not { Level: >= FirstLevel }) return false;
        news ??= TakeDue().GetEnumerator();
        if (!news.MoveNext()) return false;
        dialog.ShowWithViewModel(news.Current).Forget();
        return true;
    }

    public void OnChainEnded()
    {
        news = null;
        dialog.Close();
    }

    /// Selects the news: at most one about a season, arena, pass or live event, and one about a mini event. Others are shown the next time.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue() =>
        TakeDueOfKinds(Season, ArenaStatus, Pass, LiveEvent).Take(1).Concat(TakeDueOfKinds(MiniEvent).Take(1))
            .Concat(TakeDueOfKinds(NewsKind.Fusion, SummonBoost));

    IEnumerable<INewsAnnouncementDialogViewModel> TakeDueOfKinds(params NewsKind[] kinds) =>
        from kind in kinds
        from source in sources
        where source.Kind == kind
        from due in source.TakeDue()
        select due;
}
