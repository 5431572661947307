/*
 * Loads a message's text over HTTP or HTTPS, and returns null for other addresses without sending
 * a request.
 */
namespace Game.Inbox;

public sealed class MessageTextDownloader : IMessageTextDownloader
{
    const int MaxBytes = 256 * 1024, MaxSeconds = 10;

    public async Task<string?> TryDownload(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https")) return null;
        using var httpClient = new HttpClient { Timeout = TimeSpan.FromSeconds(MaxSeconds), MaxResponseContentBufferSize = MaxBytes };
        // A timeout arrives as OperationCanceledException, and a text above 262,144 bytes as
        // HttpRequestException.
        try { return await httpClient.GetStringAsync(page); }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or InvalidOperationException) { return null; }
    }
}
