/*
 * Serves save files over HTTP. The four routes differ in the work they pass to Answer, which takes
 * each request through the same steps: rate limit by address, bearer token, body, and then the
 * work itself on the world's host. The session is made for the one request and resumed with the
 * token's user before the work gets it. Exceptions from the work come back to Answer, which turns
 * them into status codes.
 */
using System.Text.Json;
using System.Threading.RateLimiting;
using Backend;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Network;

namespace Server;

/// The door for saves. Each request shows the token of its user, and reaches that user's folder alone.
sealed class FileDoor(WorldHost host, Limits limits) : IDisposable
{
    /// <summary>
    /// A bucket for each address. With a setting of 10, 20 requests pass at once and then 10 per
    /// second; the rest are refused immediately, since nothing is queued.
    /// </summary>
    readonly PartitionedRateLimiter<string> requests = PartitionedRateLimiter.Create<string, string>(address => RateLimitPartition.GetTokenBucketLimiter(address, _ => new()
    {
        TokensPerPeriod = limits.FilesPerAddressAndSecond,
        TokenLimit = 2 * limits.FilesPerAddressAndSecond,
        ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        QueueLimit = 0,
    }));

    public void Open(WebApplication app)
    {
        const string Place = Doors.Files + "/{**path}";
        // The mere presence of "metadata" in the query selects the metadata, whatever its value.
        app.MapGet(Place, (HttpRequest request, string path) => Answer(request, (session, _) =>
            request.Query.ContainsKey("metadata") ? Results.Ok(session.GetMetadata(path)) : Results.Bytes(session.GetBytes(path))));
        // The body is the file itself, so its metadata travels in a header as JSON in Base64. It
        // is decoded before Put is called, so a malformed header stores nothing and ends as status
        // 400.
        app.MapPut(Place, (HttpRequest request, string path) =>
            Answer(request, (session, bytes) => Results.Ok(session.Put(path, bytes, Read(Convert.FromBase64String(request.Headers[Doors.Metadata].ToString()))))));
        app.MapPatch(Place, (HttpRequest request, string path) => Answer(request, (session, bytes) => Done(() => session.ChangeMetadata(path, Read(bytes)))));
        app.MapDelete(Place, (HttpRequest request, string path, long? generation) => Answer(request, (session, _) => Done(() => session.Delete(path, generation))));
    }

    public void Dispose() => requests.Dispose();

    /// Nothing is read of what a stranger sends.
    async Task<IResult> Answer(HttpRequest request, Func<Session, byte[], IResult> work)
    {
        // Comes before the token check, so requests with a wrong token use up the address's
        // allowance, too.
        using var lease = requests.AttemptAcquire($"{request.HttpContext.Connection.RemoteIpAddress}");
        if (!lease.IsAcquired) return Results.StatusCode(StatusCodes.Status429TooManyRequests);
        // "Bearer anna.x1" gives exactly three parts. A further dot or space gives more and is
        // refused, so neither the id nor the token may contain one.
        if (request.Headers.Authorization.ToString().Split(' ', '.') is not ["Bearer", var userId, var token]) return Results.Unauthorized();
        var session = host.NewSession(limits.OfASession);
        try
        {
            if (await host.Do(_ => session.Resume(userId, token)) == null) return Results.Unauthorized();
        }
        catch (CloudException) { return Results.Unauthorized(); }      // the account has been deleted
        using var bytes = new MemoryStream();
        // The body is read completely before the work is posted, so a slow upload doesn't hold up
        // the world.
        await request.Body.CopyToAsync(bytes);
        try { return await host.Do(_ => work(session, bytes.ToArray())); }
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
    /// The JSON literal null becomes an empty dictionary.
    /// </summary>
    static Dictionary<string, string> Read(byte[] json) => JsonSerializer.Deserialize<Dictionary<string, string>>(json) ?? [];
}
