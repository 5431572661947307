namespace Game.Cloud;

/// Calls functions of the server. A call waits for the backend and by default for the login. It completes exactly once and is never repeated. If onFailure is
/// given, the wait ends after a minute.
public interface IBackendServices
{
    const int AUTH_TIMEOUT_MS = 30_000;

    string? UserId { get; set; }
    string? ImpersonateId { get; set; }
    bool IsAuthenticated { get; }

    /// The parameters that every call to the server sends. The caller adds its own.
    Dictionary<string, object?> GetFunctionParamsDict();

    /// Calls a function of the server. onSuccess receives the result, which consists of dictionaries, lists, strings, numbers and booleans.
    Task ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess = null, Action<ErrorData>? onFailure = null,
        bool isAdminFunction = false, bool loginRequired = true);

    /// Calls a function of the server and converts the result to T. If T contains dictionaries, useAdvancedJsonParser must be true. Cancelling only ends the
    /// wait, not the call.
    Task<Result<T>> ExecuteRemoteFunctionWithData<T>(
        string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken = default,
        bool isAdminFunction = false, bool loginRequired = true, bool useAdvancedJsonParser = false, bool ignoreReturnedData = false);

    Task<bool> WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs = AUTH_TIMEOUT_MS);
    string? GetLastErrorByFuncName(string funcName);
}
