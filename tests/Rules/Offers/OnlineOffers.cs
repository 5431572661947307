/*
 * Plays the backend for tests by generating offers in memory with the real OnlineOfferGenerator.
 * Whatever function is asked for, the typed call answers with the offers for the time given by
 * now, for UserId and Language, at level 30.
 */
using Game.Cloud;
using Game.Offers.Online;
using Game.StaticData.Economy;
using Infrastructure.Values;

namespace Tests.Offers;

/// The server with its offers only. It can be unavailable.
sealed class OnlineOffers(Func<long> now) : IBackendServices
{
    static readonly OnlineOfferGenerator book = new(RealContent.Tables.Table<OnlineOfferScheduleConfig>(), RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>(), RealContent.Tables.GameEconomyDataObject);

    /// <summary>
    /// Counts typed calls, including those which fail because IsAway is set.
    /// </summary>
    public int Calls { get; private set; }
    public bool IsAway { get; set; }
    public string Language { get; set; } = "en";

    public string? UserId { get; set; } = "anna";
    public string? ImpersonateId { get; set; }
    public bool IsAuthenticated => true;

    public Dictionary<string, object?> GetFunctionParamsDict() => [];
    public string? GetLastErrorByFuncName(string funcName) => null;
    public Task<bool> WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs) => Task.FromResult(true);

    /// <summary>
    /// Completes without calling either callback, and isn't counted.
    /// </summary>
    public Task ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess, Action<ErrorData>? onFailure, bool isAdminFunction, bool loginRequired) => Task.CompletedTask;

    public Task<Result<T>> ExecuteRemoteFunctionWithData<T>(
        string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken, bool isAdminFunction, bool loginRequired, bool useAdvancedJsonParser, bool ignoreReturnedData)
    {
        // The time is read anew on each call, so a test that moves its clock gets the offers of
        // the new moment. Being away gives an error result, not an exception.
        Calls++;
        return Task.FromResult(IsAway
            ? new Result<T>(new ErrorData("Away"), ResultErrorReportMode.None)
            : new(BackendJsonSerializer.Read<T>(book.OffersIn(book.WindowsAt(now()).ToDictionary(window => window, _ => 30), UserId!, Language))!));
    }
}
