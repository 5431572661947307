namespace Game.Notifications;

/// How toasts follow each other.
public sealed record GameNotificationsConfig
{
    public float DelayBetweenNotifications { get; init; } = .3f;

    /// From the upper edge of the stage: over the top bar, as the titles of screens begin below it.
    public int NotificationOffsetY { get; init; } = -4;

    /// Below the title of a page, and below the errand that the player follows in a land.
    public int OffsetBelowWords { get; init; } = 104;

    public bool ShowQuestProgressNotifications { get; init; } = true;

    /// 0: there is never a digest.
    public int UpdatesAmountBeforeDigest { get; init; } = 3;
    public bool AlwaysShowQuestCompletedNotifications { get; init; }

    public bool AlwaysShowAllNotifications => UpdatesAmountBeforeDigest == 0;
}
