using Infrastructure.Values;

namespace Game.Cloud;

public static class BackendCalls
{
    /// Calls wait for the login anyway. Here nothing is sent once nobody wants the answer any more.
    public static async Task<Result<T>> CallWhenSignedIn<T>(
        this IBackendServices backend, string function, CancellationToken cancellationToken, params (string Key, object? Value)[] parameters)
    {
        if (!await backend.WaitUntilAuthenticated(cancellationToken)) return new(new("Not authenticated"), ResultErrorReportMode.Error);
        if (cancellationToken.IsCancellationRequested) return new(new("Cancelled"), ResultErrorReportMode.Error);
        return await backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken);
    }
}
