using Infrastructure.Values;

namespace Game.Cloud;

public static class BackendCallExtensions
{
    /// Every call waits for the login. This one sends nothing if it was cancelled meanwhile.
    public static async Task<Result<T>> CallWhenSignedIn<T>(
        this IBackendServices backend, string function, CancellationToken cancellationToken, params (string Key, object? Value)[] parameters)
    {
        if (!await backend.WaitUntilAuthenticated(cancellationToken)) return new(new("Not authenticated"), ResultErrorReportMode.Error);
        if (cancellationToken.IsCancellationRequested) return new(new("Cancelled"), ResultErrorReportMode.Error);
        return await backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken);
    }
}
