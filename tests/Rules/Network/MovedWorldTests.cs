/*
 * Opens a world file behind a server with TLS, copies only this file to an empty folder, opens it
 * there, and compares the certificates that a client is shown. They can only be equal if the
 * certificate is kept in the file itself or follows from it.
 */
using System.Net.Security;
using System.Net.Sockets;
using Backend.Store;
using Server;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

public sealed class MovedWorldTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory(), elsewhere = Directory.CreateTempSubdirectory();

    public void Dispose()
    {
        home.Delete(recursive: true);
        elsewhere.Delete(recursive: true);
    }

    /// Games refuse a server with another certificate, so all friends would be locked out.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_world_whose_file_alone_is_moved_shows_the_same_certificate(bool isFirstCopy)
    {
        var file = Path.Combine(home.FullName, "world.db");
        var fingerprint = await Fingerprint(file);
        var copy = isFirstCopy ? home.GetFiles("world.db.copy-000001*").Single().FullName : file;
        File.Copy(copy, Path.Combine(elsewhere.FullName, "world.db"));
        Assert.Equal(fingerprint, await Fingerprint(Path.Combine(elsewhere.FullName, "world.db")));
    }

    async Task<string> Fingerprint(string file)
    {
        using var host = new WorldHost(new Sky(BackendStoreFactory.OpenIntact(file), isPeopled: false).World);
        // Port 0 lets the system choose a free one, which app.Urls tells only after the start.
        await using var app = GameServerBuilder.Build(host, "--Urls=https://127.0.0.1:0", "--hostBuilder:reloadConfigOnChange=false");
        host.Open();
        await app.StartAsync();
        using var line = new TcpClient("127.0.0.1", new Uri(app.Urls.Single()).Port);
        // Accepts any certificate, because the test wants to read it, not to rely on it.
        await using var secured = new SslStream(line.GetStream(), leaveInnerStreamOpen: false, (_, _, _, _) => true);
        await secured.AuthenticateAsClientAsync("127.0.0.1");
        // The first copy may appear a while after the start, and the caller needs it once the host
        // is closed.
        Assert.True(SpinWait.SpinUntil(() => home.GetFiles("world.db.copy-000001*").Length > 0, TimeSpan.FromSeconds(20)));
        return secured.RemoteCertificate!.GetCertHashString();
    }
}
