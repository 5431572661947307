using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.News;

/// Gathers all that is new when the chain of popups first asks for it, and then tells one after another.
public sealed class NewsAnnouncementCoordinator(
    IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players, ITimeProvider clock) : IPopupStep
{
    const int FirstLevel = 5;

    readonly List<INewsAnnouncementDialogViewModel> dialogsToShow = [];
    bool didInitialize;

    public PopupPlace Place => PopupPlace.News;

    public bool TryShow()
    {
        if (!didInitialize) Gather();
        dialogsToShow.RemoveAll(news => news.Schedule.End is > 0 and var end && end.isInPast(clock));      // the one before it may have stood open overnight
        if (dialogsToShow is not [var next, ..]) return false;
        dialogsToShow.RemoveAt(0);
        Tell(next).Forget();
        return true;
    }

    public void OnChainEnded()
    {
        dialogsToShow.Clear();
        didInitialize = false;
    }

    /// Whoever doesn't hear it now does so when he is back.
    async Task Tell(INewsAnnouncementDialogViewModel news)
    {
        if (!await dialog.ShowWithViewModel(news)) dialogsToShow.Insert(0, news);
    }

    void Gather()
    {
        didInitialize = true;
        if (players.LocalPlayer is not { Level: >= FirstLevel }) return;
        foreach (var source in sources.OrderBy(source => source.Kind))
            if (source.Kind > NewsKind.LiveEvent || dialogsToShow.Count == 0)
                foreach (var due in source.TakeDue()) dialogsToShow.Add(due);
        if (dialogsToShow.Count == 0) dialog.Close();
    }
}
