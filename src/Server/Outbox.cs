using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// What one game is told, in its order. Who doesn't read it is cut off, and holds up nobody.
sealed class Outbox
{
    const int BytesForItself = 64;

    readonly Channel<(string What, object?[] Arguments, int Bytes, Guest Reader)> letters = Channel.CreateUnbounded<(string, object?[], int, Guest)>(new() { SingleReader = true });
    readonly IClientProxy game;
    readonly Action cutOff;

    public Outbox(IClientProxy game, Action cutOff)
    {
        (this.game, this.cutOff) = (game, cutOff);
        _ = Send();
    }

    public void Put(Guest reader, string what, int length, params object?[] arguments)
    {
        var bytes = BytesForItself + length;
        var mayWait = reader.Write(bytes);
        if (!mayWait) Close();
        if (!mayWait || !letters.Writer.TryWrite((what, arguments, bytes, reader))) reader.Read(bytes);
    }

    public void Close()
    {
        if (letters.Writer.TryComplete()) cutOff();
    }

    async Task Send()
    {
        try
        {
            await foreach (var (what, arguments, bytes, reader) in letters.Reader.ReadAllAsync())
            {
                try { await game.SendCoreAsync(what, arguments); }
                finally { reader.Read(bytes); }
            }
        }
        catch (Exception)                                         // the line has broken
        {
            Close();
            while (letters.Reader.TryRead(out var unsent)) unsent.Reader.Read(unsent.Bytes);
        }
    }
}
