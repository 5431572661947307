using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// Sends messages to a client in order, each only after the data it refers to are safely on the disk. A client that doesn't read its messages is
/// disconnected.
sealed class Outbox
{
    const int BytesForItself = 64;

    readonly Channel<Letter> letters = Channel.CreateUnbounded<Letter>(new() { SingleReader = true });
    readonly IClientProxy game;
    readonly Func<Task> kept;
    readonly Action cutOff;

    /// <param name="kept">Completes when all changes up to now are on the disk.</param>
    public Outbox(IClientProxy game, Func<Task> kept, Action cutOff)
    {
        (this.game, this.kept, this.cutOff) = (game, kept, cutOff);
        _ = Send();
    }

    public void Put(ClientQuota reader, string what, int length, params object?[] arguments)
    {
        var bytes = BytesForItself + length;
        var mayWait = reader.Write(bytes);
        if (!mayWait) Close();
        if (!mayWait || !letters.Writer.TryWrite(new(what, arguments, bytes, reader, kept()))) reader.Read(bytes);
    }

    public void Close()
    {
        if (letters.Writer.TryComplete()) cutOff();
    }

    async Task Send()
    {
        try
        {
            await foreach (var (what, arguments, bytes, reader, isKept) in letters.Reader.ReadAllAsync())
            {
                try
                {
                    await isKept;
                    await game.SendCoreAsync(what, arguments);
                }
                finally { reader.Read(bytes); }
            }
        }
        catch (Exception)                                         // the connection or the disk has failed
        {
            Close();
            while (letters.Reader.TryRead(out var unsent)) unsent.Reader.Read(unsent.Bytes);
        }
    }

    readonly record struct Letter(string What, object?[] Arguments, int Bytes, ClientQuota Reader, Task Kept);
}
