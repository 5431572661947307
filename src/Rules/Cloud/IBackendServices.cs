namespace Game.Cloud;

/// Calls the server's functions. A call waits for the backend and, unless told otherwise, for the login. It ends exactly once and is never repeated.
/// If the caller wants to hear of failures, that wait ends after a minute.
public interface IBackendServices
{
    const int AUTH_TIMEOUT_MS = 30_000;

    string? UserId { get; set; }
    string? ImpersonateId { get; set; }
    bool IsAuthenticated { get; }

    /// The parameters that every call sends. The caller adds its own.
    Dictionary<string, object?> GetFunctionParamsDict();

    /// The answer comes as dictionaries, lists, texts, numbers and booleans.
    Task ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess = null, Action<ErrorData>? onFailure = null,
        bool isAdminFunction = false, bool loginRequired = true);

    /// Dictionaries inside T are filled by the advanced parser only. Cancelling ends the wait, not the call.
    Task<Result<T>> ExecuteRemoteFunctionWithData<T>(
        string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken = default,
        bool isAdminFunction = false, bool loginRequired = true, bool useAdvancedJsonParser = false, bool ignoreReturnedData = false);

    Task<bool> WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs = AUTH_TIMEOUT_MS);
    string? GetLastErrorByFuncName(string funcName);
}
