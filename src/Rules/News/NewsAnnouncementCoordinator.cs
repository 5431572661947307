using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.News;

/// Gathers all that is new when the chain of popups first asks for it, and then tells one after another.
public sealed class NewsAnnouncementCoordinator(
    IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players, ITimeProvider clock) : IPopupStep
{
    const int FirstLevel = 5;

    readonly Queue<INewsAnnouncementDialogViewModel> dialogsToShow = [];
    bool didInitialize;

    public PopupPlace Place => PopupPlace.News;

    public bool TryShow()
    {
        if (!didInitialize) Gather();
        while (dialogsToShow.TryDequeue(out var next))
        {
            if (next.Schedule.End is > 0 and var end && end.isInPast(clock)) continue;       // the one before it may have stood open overnight
            dialog.ShowWithViewModel(next).Forget();
            return true;
        }
        return false;
    }

    public void OnChainEnded()
    {
        dialogsToShow.Clear();
        didInitialize = false;
    }

    void Gather()
    {
        didInitialize = true;
        if (players.LocalPlayer is not { Level: >= FirstLevel }) return;
        foreach (var source in sources.OrderBy(source => source.Kind))
            if (source.Kind > NewsKind.LiveEvent || dialogsToShow.Count == 0)
                foreach (var due in source.TakeDue()) dialogsToShow.Enqueue(due);
        if (dialogsToShow.Count == 0) dialog.Close();
    }
}
