using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.News;

/// Tells the first thing that is new. What has been running for a while is left out: its button at home is enough.
public sealed class NewsAnnouncementCoordinator(
    IReadOnlyList<INewsSource> sources, INewsAnnouncementDialogUIController dialog, ILocalPlayerProvider players, ITimeProvider clock) : IPopupStep
{
    const int FirstLevel = 5;

    /// Whoever comes once a day hears of all that has begun since.
    static readonly TimeSpan longestNew = TimeSpan.FromHours(36);

    public PopupPlace Place => PopupPlace.News;

    public bool TryShow()
    {
        if (players.LocalPlayer is not { Level: >= FirstLevel }) return false;
        if (sources.OrderBy(source => source.Kind).SelectMany(TakeNew).FirstOrDefault() is not { } due) return false;
        dialog.ShowWithViewModel(due).Forget();
        return true;
    }

    public void OnChainEnded() => dialog.Close();

    /// A season is told to whoever comes back into it, however late.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeNew(INewsSource source) => source.TakeDue()
        .Where(due => source.Kind == NewsKind.Season || clock.Now - due.Schedule.Start.localTimeFromTimestamp() <= longestNew);
}
