using Game.Inbox;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.News;

/// Remembers for a while what the player has been told. It is saved with whatever is saved next.
public sealed class PopupAnnouncementViewedManager(ILocalPlayerProvider players, ITimeProvider clock)
{
    public const int DATA_RETENTION_DAYS = 50;

    const string Popup = "popup";

    bool hasPurgedDataThisSession;

    List<ViewedPopupAnnouncementData> Seen => players.LocalPlayer!.data.viewedPopupAnnouncementData;

    public bool HasSeenPopupAnnouncement(string id)
    {
        if (!hasPurgedDataThisSession)
        {
            var oldest = clock.Now.AddDays(-DATA_RETENTION_DAYS).toRoundedTimestamp();
            Seen.RemoveAll(one => one.dateViewed < oldest);
            hasPurgedDataThisSession = true;
        }
        return Seen.Exists(one => one.id == id);
    }

    /// Of those that came by themselves.
    public int PopupsToday => Seen.Count(one => one.id == Popup && one.dateViewed >= clock.Today.toRoundedTimestamp());

    public void CountPopup() => Remember(Popup);

    /// False for who has seen it before.
    public bool TryMarkAsSeen(string id)
    {
        if (HasSeenPopupAnnouncement(id)) return false;
        Remember(id);
        return true;
    }

    void Remember(string id) => Seen.Add(new() { id = id, dateViewed = clock.Now.toRoundedTimestamp() });
}
