namespace Game.Inbox;

/// Fetches the text of a letter that only names an address.
public interface ILetterDownloads
{
    /// Null when it fails, takes too long or is too large.
    Task<string?> TryDownload(string address);
}
