/*
 * Maps GET, PUT, PATCH and DELETE for save files to methods of a session, all through the same
 * steps. Answer takes from the address's quota, checks the token, then applies the user's quota
 * and the disk's reserve. Exchange copies the request's body to a temporary file, runs the work
 * through the host and sends the result once the host has saved. The work gets that file rewound,
 * and a download reuses it for its content. Try turns the expected exceptions into status codes.
 */
using System.Text.Json;
using Backend;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Network;

namespace Server;

/// The HTTP endpoints for save files. A request needs a user's token and can only access his files. Uploads and downloads are buffered on the disk, so that
/// slow connections need no memory.
sealed class SaveFileEndpoints(WorldHost host, Limits limits, ClientThrottle clientThrottle)
{
    /// The maximum duration of a request. The game doesn't wait longer either.
    static readonly TimeSpan longest = TimeSpan.FromSeconds(60);

    public void Open(WebApplication app)
    {
        // The two asterisks let the path contain slashes, so one route covers files in nested
        // folders.
        const string Place = ServerRoutes.Files + "/{**path}";
        app.MapGet(Place, (HttpContext httpContext, string path) => Answer(httpContext, (session, file) =>
        {
            if (httpContext.Request.Query.ContainsKey("metadata")) return Results.Ok(session.GetMetadata(path));
            file.Write(session.GetBytes(path));
            // The stream is sent from its current position, so without this the answer would be
            // empty.
            file.Position = 0;
            return Results.Stream(file);
        }));
        // The body is the file itself, so its metadata travel in a header, as JSON in Base64. If
        // either encoding is broken, the answer is 400.
        app.MapPut(Place, (HttpContext httpContext, string path) => Answer(httpContext, (session, file) =>
            Results.Ok(session.Put(path, ReadAll(file), Read(Convert.FromBase64String(httpContext.Request.Headers[ServerRoutes.Metadata].ToString()))))));
        app.MapPatch(Place,
            (HttpContext httpContext, string path) => Answer(httpContext, (session, file) => Done(() => session.ChangeMetadata(path, Read(ReadAll(file))))));
        app.MapDelete(Place,
            (HttpContext httpContext, string path, long? generation) => Answer(httpContext, (session, _) => Done(() => session.Delete(path, generation))));
    }

    /// Answers a request for a save file. The token with which the client identifies its user is checked before the request's content is read.
    async Task Answer(HttpContext httpContext, Func<Session, FileStream, IResult> work)
    {
        // Paid before the token is checked, so wrong tokens are slowed down too.
        var addressQuota = clientThrottle.FromAddress(httpContext.Connection.RemoteIpAddress);
        await addressQuota.Requests.TakeOne(httpContext.RequestAborted);
        var session = host.NewSession(limits, addressQuota);
        // Splits "Bearer ab.cd" into "Bearer", "ab" and "cd". A missing part or a further dot or
        // space doesn't fit the pattern and gives 401.
        if (httpContext.Request.Headers.Authorization.ToString().Split(' ', '.') is not ["Bearer", var userId, var token]
            || !await MayEnter(session, userId, token, addressQuota))
        {
            httpContext.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        // The user's quota is touched only after the token has proved who is asking, so requests
        // with a wrong token can't use it up.
        var quota = clientThrottle.QuotaOfUser(userId);
        await quota.Calls.TakeOne(httpContext.RequestAborted);
        try
        {
            // Low disk space stops only PUT; reading, deleting and changing metadata go on.
            // EndFile follows even a refused BeginFile, so a change to either has to keep that
            // pairing.
            if (!quota.BeginFile()) httpContext.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            else if (HttpMethods.IsPut(httpContext.Request.Method) && host.Room is var room && room < limits.RoomForRecords)
            {
                // Shifting by 20 turns bytes into whole MB, rounded down.
                VududuzLogger.LogReportedError($"No saves are stored: {host.Folder} has {room >> 20} MB free, and needs {limits.RoomForRecords >> 20}");
                httpContext.Response.StatusCode = StatusCodes.Status507InsufficientStorage;
            }
            else await Exchange(httpContext, session, quota, work);
        }
        finally { quota.EndFile(); }
    }

    async Task<bool> MayEnter(Session session, string userId, string token, ClientQuota addressQuota)
    {
        try { return await host.Do(_ => session.Resume(userId, token) != null, addressQuota); }
        catch (CloudException) { return false; }                  // the account was deleted
    }

    async Task Exchange(HttpContext httpContext, Session session, ClientQuota quota, Func<Session, FileStream, IResult> work)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(httpContext.RequestAborted);
        end.CancelAfter(longest);
        // Aborting the connection also ends the sending of the answer, which isn't given the
        // token.
        using var abortRegistration = end.Token.Register(httpContext.Abort);
        await using var file = host.CreateTemporaryFile();
        try
        {
            await httpContext.Request.Body.CopyToAsync(file, end.Token);
            file.Position = 0;
            // The size is known only now that the body has been read, so it is charged here,
            // before the work begins.
            quota.Charge(file.Length);
            var answer = await host.Do(_ => Try(() => work(session, file)), quota);
            // The client must not hear of a success that a crash could still undo, so the answer
            // waits for the host to save.
            await host.Saved;
            await answer.ExecuteAsync(httpContext);
        }
        catch (OperationCanceledException) { }                    // the client has disconnected or the time limit was reached
    }

    /// <summary>
    /// Runs inside the host's call, so bad input or a refusal comes back as a result instead of an
    /// exception. Cloud errors other than a missing file or a missing permission become 503.
    /// </summary>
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

    /// <summary>
    /// Expects the file at position 0, as Exchange leaves it; from any other position ReadExactly
    /// would reach the end too early and throw.
    /// </summary>
    static byte[] ReadAll(FileStream file)
    {
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>
    /// The JSON text "null" gives an empty dictionary. Malformed JSON throws, which Try answers
    /// with 400.
    /// </summary>
    static Dictionary<string, string> Read(byte[] json) => JsonSerializer.Deserialize<Dictionary<string, string>>(json) ?? [];
}
