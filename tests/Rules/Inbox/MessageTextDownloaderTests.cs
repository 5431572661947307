using System.Net;
using System.Net.Sockets;
using System.Text;
using Game.Inbox;
using Xunit;

namespace Tests.Inbox;

public sealed class MessageTextDownloaderTests
{
    [Theory]
    [InlineData(200, 1000, true)]
    [InlineData(200, 300_000, false)]
    [InlineData(404, 10, false)]
    public async Task Only_a_small_text_that_is_there_arrives(int status, int length, bool arrives)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var text = new string('a', length);
        var download = new MessageTextDownloader().TryDownload($"http://{server.LocalEndpoint}/letter");

        using var caller = await server.AcceptSocketAsync();
        await caller.ReceiveAsync(new byte[4096]);
        _ = caller.SendAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status} Answer\r\nContent-Length: {length}\r\n\r\n{text}"));

        Assert.Equal(arrives ? text : null, await download);
    }
}
