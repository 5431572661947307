namespace Game.Inbox;

/// Fetches the text of a letter that only names an address.
public interface IMessageTextDownloader
{
    /// Null when it fails, takes too long or is too large.
    Task<string?> TryDownload(string address);
}
