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
        app.MapGet(Place, (HttpRequest request, string path) => request.Query.ContainsKey("metadata")
            ? Answer(request, session => Results.Ok(session.GetMetadata(path)))
            : Answer(request, session => Results.Bytes(session.GetBytes(path))));
        app.MapPut(Place, async (HttpRequest request, string path) =>
        {
            var metadata = Read(Convert.FromBase64String(request.Headers[Doors.Metadata].ToString()));
            var bytes = new MemoryStream();
            await request.Body.CopyToAsync(bytes);
            return await Answer(request, session => Results.Ok(session.Put(path, bytes.ToArray(), metadata)));
        });
        app.MapPatch(Place, async (HttpRequest request, string path) =>
        {
            var bytes = new MemoryStream();
            await request.Body.CopyToAsync(bytes);
            return await Answer(request, session => Done(() => session.ChangeMetadata(path, Read(bytes.ToArray()))));
        });
        app.MapDelete(Place, (HttpRequest request, string path, long? generation) => Answer(request, session => Done(() => session.Delete(path, generation))));
    }

    public void Dispose() => requests.Dispose();

    async Task<IResult> Answer(HttpRequest request, Func<Session, IResult> work)
    {
        using var lease = requests.AttemptAcquire($"{request.HttpContext.Connection.RemoteIpAddress}");
        if (!lease.IsAcquired) return Results.StatusCode(StatusCodes.Status429TooManyRequests);
        if (request.Headers.Authorization.ToString().Split(' ', '.') is not ["Bearer", var userId, var token]) return Results.Unauthorized();
        try
        {
            return await host.Do(_ =>
            {
                var session = host.NewSession(limits.OfASession);
                return session.Resume(userId, token) == null ? Results.Unauthorized() : work(session);
            });
        }
        catch (CloudException e) { return Results.StatusCode(e.Code switch
        {
            CloudException.ObjectNotFound => StatusCodes.Status404NotFound,
            CloudException.PermissionDenied => StatusCodes.Status403Forbidden,
            _ => StatusCodes.Status503ServiceUnavailable,
        }); }
    }

    static IResult Done(Action work)
    {
        work();
        return Results.Ok();
    }

    static Dictionary<string, string> Read(byte[] json) => JsonSerializer.Deserialize<Dictionary<string, string>>(json) ?? [];
}
