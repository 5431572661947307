using Game.Inbox;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.News;

/// Remembers which announcements the player has seen. Entries are deleted after DATA_RETENTION_DAYS. The caller must save the game.
public sealed class PopupAnnouncementViewedManager(ILocalPlayerProvider players, ITimeProvider clock)
{
    public const int DATA_RETENTION_DAYS = 50;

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

    /// Marks the popup with this id, which announces something new, as seen. False if the player has already seen it.
    public bool TryMarkAsSeen(string id)
    {
        if (HasSeenPopupAnnouncement(id)) return false;
        Seen.Add(new() { id = id, dateViewed = clock.Now.toRoundedTimestamp() });
        return true;
    }
}
