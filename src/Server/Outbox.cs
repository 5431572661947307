using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// Sends messages to a client in order, each only after the data it refers to are safely on the disk. A client that doesn't read its messages is
/// disconnected.
sealed class Outbox
{
    const int BytesForItself = 64;

    readonly Channel<Letter> letters = Channel.CreateUnbounded<Letter>(new() { SingleReader = true });
    readonly IClientProxy client;
    readonly Func<Task> whenSaved;
    readonly Action disconnect;

    /// <param name="whenSaved">Returns a task that completes when all changes up to now are on the disk.</param>
    /// <param name="disconnect">Ends the connection to the client. Called when the outbox is closed.</param>
    public Outbox(IClientProxy client, Func<Task> whenSaved, Action disconnect)
    {
        (this.client, this.whenSaved, this.disconnect) = (client, whenSaved, disconnect);
        _ = Send();
    }

    public void Put(ClientQuota quota, string what, int length, params object?[] arguments)
    {
        var bytes = BytesForItself + length;
        var mayWait = quota.Write(bytes);
        if (!mayWait) Close();
        if (!mayWait || !letters.Writer.TryWrite(new(what, arguments, bytes, quota, whenSaved()))) quota.Read(bytes);
    }

    public void Close()
    {
        if (letters.Writer.TryComplete()) disconnect();
    }

    async Task Send()
    {
        try
        {
            await foreach (var (what, arguments, bytes, quota, isKept) in letters.Reader.ReadAllAsync())
            {
                try
                {
                    await isKept;
                    await client.SendCoreAsync(what, arguments);
                }
                finally { quota.Read(bytes); }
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
