namespace Infrastructure.Cloud;

public interface IPushMessaging
{
    /// Null for a message that has nothing to show.
    event Action<PushNotification?>? MessageReceived;

    /// Empty where nothing can be pushed to.
    Task<string> GetToken();
}

public sealed record PushNotification(string Title, string Body);
