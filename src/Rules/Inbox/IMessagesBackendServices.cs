using Game.Cloud;

namespace Game.Inbox;

public interface IMessagesBackendServices
{
    /// The error code of older servers if they don't know the inbox message that should be marked as collected.
    const int UnknownMessage = 5;

    /// Marks a message on the server, so that it isn't delivered again.
    Task<Result<ArenaMessage>> MarkMessageAsCollected(string messageId, CancellationToken cancellationToken = default);
}

sealed class MessagesBackendServices(IBackendServices backend) : IMessagesBackendServices
{
    public Task<Result<ArenaMessage>> MarkMessageAsCollected(string messageId, CancellationToken cancellationToken) =>
        backend.ExecuteRemoteFunctionWithData<ArenaMessage>("messages-markMessageAsRead", backend.Parameters(("messageId", messageId)), cancellationToken);
}
