using Game.Players;
using Infrastructure.Waiting;

namespace Game.News;

/// Tells the first thing that is new. What isn't told yet stays new, until it is its turn or over.
public sealed class NewsAnnouncementCoordinator(IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players) : IPopupStep
{
    const int FirstLevel = 5;

    public PopupPlace Place => PopupPlace.News;

    public bool TryShow()
    {
        if (players.LocalPlayer is not { Level: >= FirstLevel }) return false;
        if (sources.OrderBy(source => source.Kind).SelectMany(source => source.TakeDue()).FirstOrDefault() is not { } due) return false;
        dialog.ShowWithViewModel(due).Forget();
        return true;
    }

    public void OnChainEnded() => dialog.Close();
}
