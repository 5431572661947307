namespace Game.Inbox;

/// Downloads the text of inbox messages that only contain its URL.
public interface IMessageTextDownloader
{
    /// Downloads the text of an inbox message from this address. Null if that fails, takes too long or the text is too large.
    Task<string?> TryDownload(string address);
}
