namespace Game.Inbox;

/// Downloads the text of messages that only contain its URL.
public interface IMessageTextDownloader
{
    /// Null if the download fails, takes too long or is too large.
    Task<string?> TryDownload(string address);
}
