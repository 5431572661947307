/*
 * Answers false at once, without calling a server.
 */
namespace Game.Inbox;

public sealed class NoMessagesBackend : IMessagesBackendServices
{
    public Task<bool> MarkMessageAsRead(string messageId) => Task.FromResult(false);
}
