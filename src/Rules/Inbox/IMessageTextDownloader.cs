namespace Game.Inbox;

/// Downloads the text of messages that only contain its URL.
public interface IMessageTextDownloader
{
    /// Downloads a message's text. Null if that fails, takes too long or the text is too large.
    Task<string?> TryDownload(string address);
}
