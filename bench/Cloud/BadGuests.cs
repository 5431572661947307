/*
 * Puts a server under load with thirty guild members on two connections each, sixty lines in all.
 * Enter signs the accounts in one after another, Begin starts the loops on each line and returns
 * without waiting for them, and DisposeAsync stops them. The loops share the cancellation token
 * and three counters, which are changed with Interlocked because many loops run at the same time.
 */
using System.Net;
using Infrastructure.Cloud;
using Network;
using Tests.Network;

/// Simulates malicious clients: as many accounts as one address can create in an hour, each with two connections. At the same time, they do everything that a
/// server has to withstand, by permitted requests.
sealed class BadGuests : IAsyncDisposable
{
    const int Accounts = 30, AtOnce = 20, Uploads = 4;

    static readonly string library = $$"""{ "a": "{{new string('a', 15_000)}}" }""";

    readonly List<RawGame> lines = [];
    readonly CancellationTokenSource end = new();
    int questions, failures, turn;

    public int Questions => questions;
    public int Refusals => failures;

    public static async Task<BadGuests> Enter(ServerAddress server)
    {
        var (guests, guild) = (new BadGuests(), "");
        for (var account = 0; account < Accounts; account++)
        {
            var guest = await RawGame.Enter(server, IPAddress.Parse("127.0.0.2"));
            await guest.Call("main-users-login", $$"""{ "name": "Guest {{account}}", "playerLevel": 20, "power": 10000 }""");
            // The first account creates the guild, and the answer to that call serves unchanged as
            // the parameters with which the others join.
            if (account == 0) guild = await guest.Call("main-guilds-create", """{ "name": "Bad Company", "tag": "BAD", "bannerColor": "B3392FFF", "regionId": "DE", "requiredPower": 0, "joinType": 0, "daysToAutoKick": 0, "bannerShape": 0, "bannerSymbol": 0 }""");
            else await guest.Call("main-guilds-join", guild);
            guests.lines.AddRange([guest, await guest.Again()]);
        }
        return guests;
    }

    public void Begin()
    {
        foreach (var (index, line) in lines.Index())
        {
            // The tasks are dropped without being awaited: Repeat catches what a deed throws and
            // ends by itself once the token is cancelled or the line is closed.
            _ = Repeat(line, () => line.Call("main-guilds-shop-memberPurchasedDiamondGuildPack", $$"""{ "purchaseId": "{{Next()}}", "offerId": "client.guild.shop.daily.20" }"""));
            _ = Repeat(line, () => line.Ask(nameof(IServerRequests.Read), new DatabaseQuery("users", "power", StartAt: $"{Next() % 100}")));
            _ = Repeat(line, () => line.Call("main-guilds-searchByName", $$"""{ "name": "{{(char)('a' + Next() % 26)}}" }"""));
            // One call carries 1000 summons, each with its own serial. With 20 calls at once, a
            // line has 20,000 summons under way.
            _ = Repeat(line, () => line.Call("main-summon-performSummons", $$"""{ "summons": [{{string.Join(',', Enumerable.Range(0, 1000).Select(_ =>
                $$"""{ "summonId": 1, "summonSerial": {{Next()}}, "summonedHeroId": 1, "extraHeroId": 0, "summonedHeroRarity": 1 }"""))}}] }"""));
            _ = Repeat(line, () => line.Call("main-chats-addChatMessage", """{ "channel": "global", "group": "main", "text": "Buy!\nBuy!\nBuy!" }"""));
            _ = Repeat(line, async () =>
            {
                await line.Listen(Next(), new("chats/global/main", "time", LimitToLast: 1 + Next() % 100));
                return await line.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users/{line.UserId}"));
            });
            // Two loops on each of two lines make the four uploads of an account, one at a time
            // per loop. Even indexes are an account's first connection and send endless bodies;
            // those of the second connection do end.
            for (var upload = 0; upload < Uploads / 2; upload++) _ = Repeat(line, async () => await line.Save(new Slow(index % 2 == 0), library) == HttpStatusCode.OK ? "" : "refused", atOnce: 1);
        }
    }

    public async ValueTask DisposeAsync()
    {
        // Cancelled before the lines are closed, so that a loop whose call breaks off ends instead
        // of beginning another round.
        await end.CancelAsync();
        foreach (var line in lines) await line.DisposeAsync();
        end.Dispose();
    }

    /// <summary>
    /// One counter serves all lines, so purchase ids, summon serials and listener numbers don't
    /// repeat among them.
    /// </summary>
    int Next() => Interlocked.Increment(ref turn);

    /// <summary>
    /// Runs rounds of parallel deeds, each round after the one before is complete. Answers are
    /// counted after the whole round: if one deed throws, none of its round counts, and the loop
    /// goes on after 100 ms.
    /// </summary>
    async Task Repeat(RawGame line, Func<Task<string>> deed, int atOnce = AtOnce)
    {
        while (!end.IsCancellationRequested && !line.Closed.IsCompleted)
        {
            try
            {
                foreach (var answer in await Task.WhenAll(Enumerable.Range(0, atOnce).Select(_ => deed())))
                {
                    Interlocked.Increment(ref questions);
                    if (answer.StartsWith("refused")) Interlocked.Increment(ref failures);
                }
            }
            catch (Exception) { await Task.Delay(100); }
        }
    }

    /// A request of the maximum size that is sent slowly. Some never end.
    sealed class Slow(bool isEndless) : HttpContent
    {
        const int Bytes = 2_000_000;
        /// <summary>
        /// One byte short of the announced length, so the request stays incomplete until the last
        /// byte.
        /// </summary>
        static readonly byte[] almostAll = new byte[Bytes - 1];

        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, default);

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancellationToken)
        {
            await stream.WriteAsync(almostAll, cancellationToken);
            await stream.FlushAsync(cancellationToken);
            if (isEndless) await Task.Delay(Timeout.Infinite, cancellationToken);
            stream.WriteByte(0);
        }

        /// <summary>
        /// The known length goes out as Content-Length before the body.
        /// </summary>
        protected override bool TryComputeLength(out long length)
        {
            length = Bytes;
            return true;
        }
    }
}
