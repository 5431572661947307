using Game.Cloud;

namespace Game.Inbox;

public interface IMessagesBackendServices
{
    /// The code with which an older server says that it has no such message.
    const int UnknownMessage = 5;

    /// Tells the server that it need not deliver the message again.
    Task<Result<ArenaMessage>> MarkMessageAsCollected(string messageId, CancellationToken cancellationToken = default);
}

sealed class MessagesBackendServices(IBackendServices backend) : IMessagesBackendServices
{
    public Task<Result<ArenaMessage>> MarkMessageAsCollected(string messageId, CancellationToken cancellationToken) =>
        backend.ExecuteRemoteFunctionWithData<ArenaMessage>("messages-markMessageAsRead", backend.Parameters(("messageId", messageId)), cancellationToken);
}
