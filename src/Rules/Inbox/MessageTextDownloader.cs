namespace Game.Inbox;

public sealed class MessageTextDownloader : IMessageTextDownloader
{
    const int MostBytes = 256 * 1024, MostSeconds = 10;

    public async Task<string?> TryDownload(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https")) return null;
        using var web = new HttpClient { Timeout = TimeSpan.FromSeconds(MostSeconds), MaxResponseContentBufferSize = MostBytes };
        try { return await web.GetStringAsync(page); }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or InvalidOperationException) { return null; }
    }
}
