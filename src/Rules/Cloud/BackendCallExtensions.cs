using Infrastructure.Values;

namespace Game.Cloud;

public static class BackendCallExtensions
{
    /// Waits for the login, then calls a function of the server. Sends nothing if it is cancelled meanwhile.
    public static async Task<Result<T>> CallWhenSignedIn<T>(
        this IBackendServices backend, string function, CancellationToken cancellationToken, params (string Key, object? Value)[] parameters)
    {
        if (!await backend.WaitUntilAuthenticated(cancellationToken)) return new(new("Not authenticated"), ResultErrorReportMode.Error);
        if (cancellationToken.IsCancellationRequested) return new(new("Cancelled"), ResultErrorReportMode.Error);
        return await backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken);
    }
}
