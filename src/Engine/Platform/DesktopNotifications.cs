using System.Collections.Concurrent;
using System.Security;
using Engine.Drawing;
using Infrastructure.Device;
using Infrastructure.Logging;
using SkiaSharp;
using Tmds.DBus.Protocol;

namespace Engine.Platform;

/// Shows notifications through the desktop's notification service, over the D-Bus session bus. Does nothing on systems without one.
public sealed class DesktopNotifications(string program, Func<string>? drawIcon = null, string? bus = null) : IDesktopNotifications, IDisposable
{
    const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";

    readonly ConcurrentDictionary<uint, int> shown = [];
    readonly Lock gate = new();
    readonly Lazy<string> icon = new(drawIcon ?? (() => ""));
    Task<DBusConnection>? connection;

    public event Action<int>? Clicked;

    /// The time after which a call to a notification service that hangs is given up.
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(3);

    /// Draws the icon into a file, from which the desktop's notification service reads it.
    public static string SaveIcon(StaticSprite icon, string file)
    {
        const int Size = 128;
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        icon.Draw(surface.Canvas, new(Size));
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
        return file;
    }

    public Task<bool> IsAvailable() => Ask(connection =>
    {
        using var request = connection.GetMessageWriter();
        request.WriteMethodCallHeader(Service, Place, Service, "GetServerInformation");
        return connection.CallMethodAsync(request.CreateMessage());
    });

    public Task<bool> TryShow(int id, string title, string text) => Ask(async connection =>
    {
        var earlier = shown.FirstOrDefault(one => one.Value == id).Key;
        shown[await connection.CallMethodAsync(Notify(connection, earlier, title, text),
            static (Message answer, object? _) => answer.GetBodyReader().ReadUInt32())] = id;
    });

    public Task Clear() => shown.IsEmpty ? Task.CompletedTask : Ask(async connection =>
    {
        foreach (var number in shown.Keys)
        {
            shown.TryRemove(number, out _);
            await connection.CallMethodAsync(Close(connection, number));
        }
    });

    public void Dispose()
    {
        if (connection is { IsCompletedSuccessfully: true, Result: var openConnection }) openConnection.Dispose();
    }

    /// Calls the desktop's notification service. False if it is missing or hangs; the next call tries again.
    async Task<bool> Ask(Func<DBusConnection, Task> question)
    {
        Task<DBusConnection>? connecting = null;
        try
        {
            if ((bus ?? DBusAddress.Session) is not { } address) return false;
            lock (gate) connecting = connection ??= Task.Run(() => Connect(address));
            await question(await connecting.WaitAsync(Timeout).ConfigureAwait(false)).WaitAsync(Timeout).ConfigureAwait(false);
            return true;
        }
        catch (Exception e)
        {
            VududuzLogger.LogWarning($"The desktop shows no notifications: {e.Message}");
            lock (gate) if (connection == connecting) connection = null;
            return false;
        }
    }

    async Task<DBusConnection> Connect(string address)
    {
        var connection = new DBusConnection(address);
        await connection.ConnectAsync();
        await connection.WatchSignalAsync(Service, Place, Service, "ActionInvoked", static (Message signal, object? _) => signal.GetBodyReader().ReadUInt32(),
            (Notification<uint> click) =>
            {
                if (click.HasValue && shown.TryRemove(click.Value, out var id)) Clicked?.Invoke(id);
            }, ObserverFlags.None, emitOnCapturedContext: false);
        return connection;
    }

    /// Creates the D-Bus message that shows a notification. `earlier` is the number of the notification that it replaces, or 0. Services may interpret tags
    /// in the text, but never in the title.
    MessageBuffer Notify(DBusConnection connection, uint earlier, string title, string text)
    {
        using var message = connection.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        message.WriteString(program);
        message.WriteUInt32(earlier);
        message.WriteString(icon.Value);
        message.WriteString(title);
        message.WriteString(SecurityElement.Escape(text));
        message.WriteArray(new[] { "default", program });
        message.WriteDictionary(new Dictionary<string, VariantValue>());
        message.WriteInt32(-1);
        return message.CreateMessage();
    }

    static MessageBuffer Close(DBusConnection connection, uint number)
    {
        using var message = connection.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
        message.WriteUInt32(number);
        return message.CreateMessage();
    }
}
