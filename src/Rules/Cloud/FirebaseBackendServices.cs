/*
 * Calls the server's functions by name and turns each reply into a parsed value or an ErrorData.
 * Both overloads of ExecuteRemoteFunctionWithData go through Call, which waits for the dependency
 * check and, if needed, the login, then leaves the request and its time limit to Send. A failed
 * request comes back as a result, not as an exception. FirebaseManager sets UserId here when the
 * user changes, and its login call sets IsLoggedIn on the shared state, which releases the calls
 * that wait for it.
 */
using System.Text.Json;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Values;
using Infrastructure.Versions;
using Infrastructure.Waiting;
using static Game.Wording.GameConsts.System.Server;
using static Infrastructure.Diagnostics.VududuzStatisticsCollector;

namespace Game.Cloud;

public sealed class FirebaseBackendServices(
    ICloud cloud, IInternetConnectionManager connection, IFirebaseStateProvider state, ISystemValues values, LoginWaitDiagnostics diagnostics,
    ILocalizationManager localization, IFrameScheduler frameScheduler) : IBackendServices
{
    /// <summary>
    /// Applies once to the wait before the request and once to the request itself, so a caller who
    /// waits for the result may wait about 120 seconds in all.
    /// </summary>
    const double CALL_ASYNC_TIMEOUT_SECONDS = 60;
    const string ConnectionIssue = "Connection issue, please try again later";

    /// <summary>
    /// Keyed by the name without the deployment prefix. Send fills it, so a call that is given up
    /// before it is sent leaves no entry, and a later success keeps the old one.
    /// </summary>
    readonly Dictionary<string, string> funcNameToLastError = [];

    public string? UserId { get; set; }
    public string? ImpersonateId { get; set; }
    public bool IsAuthenticated => !string.IsNullOrEmpty(UserId);

    public Dictionary<string, object?> GetFunctionParamsDict()
    {
        var parameters = new Dictionary<string, object?>
        {
            ["appVersion"] = AppVersion.Text,
            ["buildNumber"] = BuildInfo.BUILD_VERSION,
            ["platform"] = BuildInfo.Platform,
            ["langCode"] = localization.CurrentLanguageCode is { Length: > 0 } code ? code : "en",
        };
        // The right side is evaluated first, so the ID is read before it is cleared, and an
        // impersonation holds for one set of parameters. With UserId "a" and ImpersonateId "b",
        // the first dictionary gets "b" and the next one "a".
        if (BuildInfo.IsDebug) (parameters["devUserId"], ImpersonateId) = (string.IsNullOrEmpty(ImpersonateId) ? UserId : ImpersonateId, null);
        return parameters;
    }

    public async Task ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess,
        Action<ErrorData>? onFailure, bool isAdminFunction, bool loginRequired)
    {
        // Without a failure handler nobody counts as waiting, so the call may stay pending without
        // a time limit until the server can be used. Logging calls rely on this.
        var answer = await Call(funcName, paramsToSend, needsLogin: loginRequired && !isAdminFunction, isAwaited: onFailure != null);
        if (answer.IsOk) onSuccess?.Invoke(BackendJsonSerializer.ParseUntyped(answer.Value));
        else onFailure?.Invoke(answer.Error);
    }

    public async Task<Result<T>> ExecuteRemoteFunctionWithData<T>(
        string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken,
        bool isAdminFunction, bool loginRequired, bool useAdvancedJsonParser, bool ignoreReturnedData)
    {
        // Cancelling ends just this wait, with an exception for the caller. The call itself goes
        // on and may still take effect on the server.
        var answer = await Call(funcName, paramsToSend, needsLogin: loginRequired && !isAdminFunction, isAwaited: true).WaitAsync(cancellationToken);
        if (!answer.IsOk) return Failed(answer.Error);
        if (ignoreReturnedData) return new(default!);

        object? value;
        try
        {
            value = IsPlain(typeof(T)) ? BackendJsonSerializer.ParseUntyped(answer.Value)
            : BackendJsonSerializer.Read<T>(answer.Value, useAdvancedJsonParser);
        }
        catch (Exception e) { return Failed(new($"Deserialization failure: {e.Message}") { IsAnswered = true }); }
        // A null value fails this test too, so a success carries a real value unless
        // ignoreReturnedData is set.
        return value is T typed ? new(typed) : new(new($"Invalid returned type, should be {typeof(T).Name}"), ResultErrorReportMode.UserReportedError);

        // Copies the error, so that its code and IsAnswered reach the caller unchanged.
        Result<T> Failed(ErrorData error) => new(error with { message = $"{funcName}() - {error.message}" }, ResultErrorReportMode.Error);
    }

    public async Task<bool> WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs)
    {
        // Cancellation ends the wait like a sign-in does, without an exception or a logged
        // timeout; the caller then gets the current state, usually false.
        if (!await frameScheduler.TryWaitUntil(() => IsAuthenticated || cancellationToken.IsCancellationRequested, timeoutMs / 1000.0))
            VududuzLogger.LogError($"BackendServices.WaitUntilAuthenticated Timeout after {timeoutMs} ms");
        return IsAuthenticated;
    }

    public string? GetLastErrorByFuncName(string funcName) => funcNameToLastError.GetValueOrDefault(funcName);

    async Task<Result<string>> Call(string funcName, Dictionary<string, object?> parameters, bool needsLogin, bool isAwaited)
    {
        if (!await WaitUntilUsable(funcName, needsLogin, isAwaited)) return SilentError(new(ConnectionIssue));
        FirebaseStats.functionCallCount++;
        // The wait above succeeds as soon as the state is ready, even without a connection, so the
        // connection needs its own test.
        if (!connection.IsConnectedToInternet)
        {
            FirebaseStats.functionFailNoInternetConnectionCount++;
            return SilentError(new(ConnectionIssue));
        }

        var deployedName = (values.FunctionsVersion == 1 ? FUNCTIONS_PREFIX : FUNCTIONS_PREFIX_V2) + funcName;
        Performance.BeginFunctionCall(deployedName);
        var answer = await Send(funcName, deployedName, parameters);
        Performance.EndFunctionCall(deployedName, answer.IsOk);
        if (answer.IsOk) FirebaseStats.functionSuccessCount++;
        else
        {
            FirebaseStats.functionFailCount++;
            // Not awaited, so that the caller gets the error without waiting for the new check.
            if (connection.IsConnectedToInternet) connection.RefreshConnectionStatusIfNeeded(force: true).Forget();
        }
        return answer;
    }

    /// Waits until functions of the server can be called. True if that is possible now. Only gives up after a timeout if the caller waits for the function's
    /// result.
    async Task<bool> WaitUntilUsable(string funcName, bool needsLogin, bool isAwaited)
    {
        // Both waits share this deadline: if the dependency check takes 20 of the 60 seconds, 40
        // remain for the login.
        var end = frameScheduler.UnscaledTime + (isAwaited ? CALL_ASYNC_TIMEOUT_SECONDS : double.PositiveInfinity);
        if (!await TryWaitFor(() => state.IsDependencyCheckOk)) return false;
        if (!needsLogin || state.IsLoggedIn) return true;

        var start = frameScheduler.UnscaledTime;
        diagnostics.WatchLoginWait(funcName, start);
        if (!await TryWaitFor(() => state.IsLoggedIn)) return false;
        diagnostics.ReportResolvedIfStuck(funcName, start);
        return true;

        async Task<bool> TryWaitFor(Func<bool> test)
        {
            // A lost connection ends the wait early if the caller waits for the result. The
            // outcome is therefore taken from the test and not from the way the wait ended.
            await frameScheduler.TryWaitUntil(() => test() || isAwaited && !connection.IsConnectedToInternet, end - frameScheduler.UnscaledTime);
            return test();
        }
    }

    async Task<Result<string>> Send(string funcName, string deployedName, Dictionary<string, object?> parameters)
    {
        var start = frameScheduler.UnscaledTime;
        try
        {
            var call = cloud.Functions.Call(deployedName, BackendJsonSerializer.Write(parameters));
            // The call has ended here, so awaiting it yields its value at once or throws its
            // exception into the handlers below.
            if (await call.EndsWithin(frameScheduler, CALL_ASYNC_TIMEOUT_SECONDS)) return new(await call);
            // A request that timed out isn't cancelled, so its later exception is still awaited
            // and logged.
            ObserveLate(call, funcName).Forget();
            connection.ReportNoResponse();
            return Failed($"{funcName} - Timed out after {Elapsed()}ms", "Request timed out", new("Request timed out, please try again later"));
        }
        catch (OperationCanceledException) { return Failed($"{funcName} - Canceled after {Elapsed()}ms", "Request was canceled", new("Request was canceled")); }
        catch (Exception e) { return Failed($"{funcName}- Failure: {e.Message} took: {Elapsed()}ms", e.Message, ReadError(e.Message)); }

        long Elapsed() => (long)((frameScheduler.UnscaledTime - start) * 1000);

        // Keeps three texts apart: one for the log, one for GetLastErrorByFuncName and one for the
        // caller.
        Result<string> Failed(string warning, string lastError, ErrorData error)
        {
            VududuzLogger.LogWarning(warning);
            funcNameToLastError[funcName] = lastError;
            return SilentError(error);
        }
    }

    static async Task ObserveLate(Task call, string funcName)
    {
        try { await call; }
        catch (Exception e) { VududuzLogger.LogWarning($"{funcName} - Late failure after timeout: {e.Message}"); }
    }

    /// <summary>
    /// The exception's text is either an ErrorData in JSON, which proves that the server answered,
    /// or ordinary text. Text such as "unavailable" isn't JSON, so it becomes the message with code
    /// 0 and IsAnswered false.
    /// </summary>
    static ErrorData ReadError(string text)
    {
        try { return BackendJsonSerializer.Read<ErrorData>(text) is { } error ? error with { IsAnswered = true } : new(text); }
        catch (JsonException) { return new(text); }
    }

    /// <summary>
    /// Not reported at this level; the generic overload wraps the error again with its own report
    /// mode.
    /// </summary>
    static Result<string> SilentError(ErrorData error) => new(error, ResultErrorReportMode.None);

    /// <summary>
    /// Types that are read with the untyped parser. The match is exact, so a list of another
    /// element type goes to the typed reader.
    /// </summary>
    static bool IsPlain(Type type)
        => type == typeof(bool) || type == typeof(string) || type == typeof(List<object>) || type == typeof(Dictionary<object, object>);
}
