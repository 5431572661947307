using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// What one game is told, in its order. Who doesn't read it is cut off, and holds up nobody.
sealed class Outbox
{
    const int BytesForItself = 64;

    readonly Channel<(string What, object?[] Arguments, int Bytes)> letters = Channel.CreateUnbounded<(string, object?[], int)>(new() { SingleReader = true });
    readonly IClientProxy game;
    readonly Action cutOff;
    readonly int mostUnread;
    long unread;

    public Outbox(IClientProxy game, Action cutOff, int mostUnread)
    {
        (this.game, this.cutOff, this.mostUnread) = (game, cutOff, mostUnread);
        _ = Send();
    }

    public void Put(string what, int length, params object?[] arguments)
    {
        var bytes = BytesForItself + length;
        if (Interlocked.Add(ref unread, bytes) > mostUnread) Close();
        else letters.Writer.TryWrite((what, arguments, bytes));
    }

    public void Close()
    {
        if (letters.Writer.TryComplete()) cutOff();
    }

    async Task Send()
    {
        try
        {
            await foreach (var (what, arguments, bytes) in letters.Reader.ReadAllAsync())
            {
                await game.SendCoreAsync(what, arguments);
                Interlocked.Add(ref unread, -bytes);
            }
        }
        catch (Exception) { Close(); }                            // the line has broken
    }
}
