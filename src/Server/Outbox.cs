using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// What one game is told, in its order, and only when it will outlive a power cut. Who doesn't read it is cut off, and holds up nobody.
sealed class Outbox
{
    const int BytesForItself = 64;

    readonly Channel<Letter> letters = Channel.CreateUnbounded<Letter>(new() { SingleReader = true });
    readonly IClientProxy game;
    readonly Func<Task> kept;
    readonly Action cutOff;

    /// <param name="kept">Ends when all that has happened by now is on the disk.</param>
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
        catch (Exception)                                         // the line has broken, or the disk
        {
            Close();
            while (letters.Reader.TryRead(out var unsent)) unsent.Reader.Read(unsent.Bytes);
        }
    }

    readonly record struct Letter(string What, object?[] Arguments, int Bytes, ClientQuota Reader, Task Kept);
}
