using System.Text.Json;
using Backend;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Network;

namespace Server;

/// The HTTP endpoints for save files. A request needs a user's token and can only access his files. Uploads and downloads are buffered on the disk, so that
/// slow connections need no memory.
sealed class SaveFileEndpoints(WorldHost host, Limits limits, LoginThrottle gate)
{
    /// The maximum duration of a request. The game doesn't wait longer either.
    static readonly TimeSpan longest = TimeSpan.FromSeconds(60);

    public void Open(WebApplication app)
    {
        const string Place = ServerRoutes.Files + "/{**path}";
        app.MapGet(Place, (HttpContext exchange, string path) => Answer(exchange, (session, file) =>
        {
            if (exchange.Request.Query.ContainsKey("metadata")) return Results.Ok(session.GetMetadata(path));
            file.Write(session.GetBytes(path));
            file.Position = 0;
            return Results.Stream(file);
        }));
        app.MapPut(Place, (HttpContext exchange, string path) => Answer(exchange, (session, file) =>
            Results.Ok(session.Put(path, ReadAll(file), Read(Convert.FromBase64String(exchange.Request.Headers[ServerRoutes.Metadata].ToString()))))));
        app.MapPatch(Place,
            (HttpContext exchange, string path) => Answer(exchange, (session, file) => Done(() => session.ChangeMetadata(path, Read(ReadAll(file))))));
        app.MapDelete(Place,
            (HttpContext exchange, string path, long? generation) => Answer(exchange, (session, _) => Done(() => session.Delete(path, generation))));
    }

    /// Answers a request for a save file. The token is checked before the request's content is read.
    async Task Answer(HttpContext exchange, Func<Session, FileStream, IResult> work)
    {
        var address = gate.FromAddress(exchange.Connection.RemoteIpAddress);
        await address.Requests.TakeOne(exchange.RequestAborted);
        var session = host.NewSession(limits, address);
        if (exchange.Request.Headers.Authorization.ToString().Split(' ', '.') is not ["Bearer", var userId, var token]
            || !await MayEnter(session, userId, token, address))
        {
            exchange.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        var user = gate.QuotaOfUser(userId);
        await user.Calls.TakeOne(exchange.RequestAborted);
        try
        {
            if (!user.BeginFile()) exchange.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            else if (HttpMethods.IsPut(exchange.Request.Method) && host.Room < limits.RoomForRecords)
                exchange.Response.StatusCode = StatusCodes.Status507InsufficientStorage;
            else await Exchange(exchange, session, user, work);
        }
        finally { user.EndFile(); }
    }

    async Task<bool> MayEnter(Session session, string userId, string token, ClientQuota address)
    {
        try { return await host.Do(_ => session.Resume(userId, token) != null, address); }
        catch (CloudException) { return false; }                  // the account was deleted
    }

    async Task Exchange(HttpContext exchange, Session session, ClientQuota user, Func<Session, FileStream, IResult> work)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(exchange.RequestAborted);
        end.CancelAfter(longest);
        using var cut = end.Token.Register(exchange.Abort);
        await using var file = host.CreateTemporaryFile();
        try
        {
            await exchange.Request.Body.CopyToAsync(file, end.Token);
            file.Position = 0;
            user.Pay(file.Length);
            var answer = await host.Do(_ => Try(() => work(session, file)), user);
            await host.Kept;
            await answer.ExecuteAsync(exchange);
        }
        catch (OperationCanceledException) { }                    // the client has disconnected or the time limit was reached
    }

    static IResult Try(Func<IResult> work)
    {
        try { return work(); }
        catch (Exception e) when (e is FormatException or JsonException) { return Results.BadRequest(); }
        catch (CloudException e)
        {
            return Results.StatusCode(e.Code switch
            {
                CloudException.ObjectNotFound => StatusCodes.Status404NotFound,
                CloudException.PermissionDenied => StatusCodes.Status403Forbidden,
                _ => StatusCodes.Status503ServiceUnavailable,
            });
        }
    }

    static IResult Done(Action work)
    {
        work();
        return Results.Ok();
    }

    static byte[] ReadAll(FileStream file)
    {
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    static Dictionary<string, string> Read(byte[] json) => JsonSerializer.Deserialize<Dictionary<string, string>>(json) ?? [];
}
