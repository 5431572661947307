using System.Net;
using System.Net.Sockets;
using Backend;
using Microsoft.AspNetCore.Builder;
using Network;
using Server;

namespace Tests.Network;

/// A server on a free port of this machine.
sealed class OpenServer : IDisposable
{
    readonly string[] settings;

    /// A socket that never listens. It reserves the port while the server is closed.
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

    /// Stops the server as if it was killed. All connections are closed, and none is accepted until it is opened again.
    public void Close()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        app.DisposeAsync().AsTask().Wait();
    }

    public void OpenAgain() => app = Open();

    /// Continues with another world. Only while the server is closed.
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
