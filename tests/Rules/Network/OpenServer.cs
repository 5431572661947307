using System.Net;
using System.Net.Sockets;
using Backend;
using Microsoft.AspNetCore.Builder;
using Network;
using Server;

namespace Tests.Network;

/// A world behind a free port of this machine.
sealed class OpenServer : IDisposable
{
    readonly string[] settings;

    /// Never listens, and keeps the port from others while the server is closed.
    readonly Socket place = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    WebApplication app;

    public OpenServer(World world, params string[] settings)
    {
        (Host, this.settings) = (new(world), settings);
        Host.Open();
        place.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Address = ServerAddress.Parse($"http://{place.LocalEndPoint}")!;
        app = Open();
    }

    public WorldHost Host { get; private set; }
    public ServerAddress Address { get; }

    /// As if it was killed: all lines are cut, and nobody can come in until it is opened again.
    public void Close()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        app.DisposeAsync().AsTask().Wait();
    }

    public void OpenAgain() => app = Open();

    /// While it is closed: goes on with another world.
    public void Replace(World world)
    {
        Host.Dispose();
        Host = new(world);
        Host.Open();
    }

    public void Dispose()
    {
        Close();
        place.Dispose();
        Host.Dispose();
    }

    WebApplication Open()
    {
        var opened = GameServerBuilder.Build(Host, [$"--Urls={Address.Uri}", "--hostBuilder:reloadConfigOnChange=false", .. settings]);
        opened.StartAsync().Wait();
        return opened;
    }
}
