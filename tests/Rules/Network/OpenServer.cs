using Backend;
using Microsoft.AspNetCore.Builder;
using Network;
using Server;

namespace Tests.Network;

/// A world behind a free port of this machine.
sealed class OpenServer : IDisposable
{
    readonly string[] settings;
    WebApplication app;

    public OpenServer(World world, params string[] settings)
    {
        (Host, this.settings) = (new(world), settings);
        Host.Open();
        app = Open("http://127.0.0.1:0");
        Address = ServerAddress.Parse(app.Urls.Single())!;
    }

    public WorldHost Host { get; }
    public ServerAddress Address { get; }

    /// As if it was killed: all lines are cut, and nobody can come in until it is opened again.
    public void Close()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        app.DisposeAsync().AsTask().Wait();
    }

    public void OpenAgain() => app = Open(Address.Uri.ToString());

    public void Dispose()
    {
        Close();
        Host.Dispose();
    }

    WebApplication Open(string address)
    {
        var opened = Serving.Build(Host, [$"--Urls={address}", "--hostBuilder:reloadConfigOnChange=false", .. settings]);
        opened.StartAsync().Wait();
        return opened;
    }
}
