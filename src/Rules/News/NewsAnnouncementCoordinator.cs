using Game.Players;
using Infrastructure.Waiting;
using static Game.News.NewsKind;

namespace Game.News;

/// Tells what is new, one thing after another.
public sealed class NewsAnnouncementCoordinator(IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players)
    : IPopupStep
{
    const int FirstLevel = 5;

    /// The news of the chain that runs. Each is taken only when it is shown, so a player who leaves early misses none.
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

    /// At most one season, arena, pass or live event and one mini event at a time. Others of these wait for the next chain.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue() =>
        Of(Season, ArenaStatus, Pass, LiveEvent).Take(1).Concat(Of(MiniEvent).Take(1)).Concat(Of(NewsKind.Fusion, SummonBoost));

    IEnumerable<INewsAnnouncementDialogViewModel> Of(params NewsKind[] kinds) =>
        from kind in kinds
        from source in sources
        where source.Kind == kind
        from due in source.TakeDue()
        select due;
}
