namespace Game.Inbox;

public interface IMessagesBackendServices
{
    /// Tells the server that it need not deliver the message again. False where it could not be told.
    Task<bool> MarkMessageAsRead(string messageId);
}
