namespace Game.Notifications;

/// The timing and position of toast messages.
public sealed record GameNotificationsConfig
{
    public float DelayBetweenNotifications { get; init; } = .3f;

    /// The vertical position of toast messages, relative to the upper edge of the screen. Negative values are further down.
    public int NotificationOffsetY { get; init; } = -84;

    /// The distance of toast messages from the upper edge of the screen while the player explores a land or fights a battle. The current quest or the text
    /// about the battle is displayed above them.
    public int OffsetBelowWords { get; init; } = 118;

    public bool ShowQuestProgressNotifications { get; init; } = true;

    /// The number of progress messages that are shown separately if many quests are updated at once; the others are summarized in one message. 0 to disable
    /// the summary.
    public int UpdatesAmountBeforeDigest { get; init; } = 3;
    public bool AlwaysShowQuestCompletedNotifications { get; init; }

    public bool AlwaysShowAllNotifications => UpdatesAmountBeforeDigest == 0;
}
