namespace Game.Notifications;

/// How toasts follow each other.
public sealed record GameNotificationsConfig
{
    public float DelayBetweenNotifications { get; init; } = .3f;

    /// From the upper edge of the stage: below the top bar.
    public int NotificationOffsetY { get; init; } = -84;

    /// Below the errand that the player follows in a land, and below what is told above a battle.
    public int OffsetBelowWords { get; init; } = 118;

    public bool ShowQuestProgressNotifications { get; init; } = true;

    /// 0: there is never a digest.
    public int UpdatesAmountBeforeDigest { get; init; } = 3;
    public bool AlwaysShowQuestCompletedNotifications { get; init; }

    public bool AlwaysShowAllNotifications => UpdatesAmountBeforeDigest == 0;
}
