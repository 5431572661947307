namespace Infrastructure.Cloud;

public interface IPushMessaging
{
    /// Raised when a push notification arrives. Null for a message without content to show.
    event Action<PushNotification?>? MessageReceived;

    /// The device's token for push notifications. Empty if it can't receive any.
    Task<string> GetToken();
}

public sealed record PushNotification(string Title, string Body);
