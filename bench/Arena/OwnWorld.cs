/*
 * Runs the game's backend calls inside the process on an in-memory store, so that a benchmark can
 * time them without a network. The constructor builds the world, signs in an anonymous user and
 * logs him in through Call. Call first fights and settles the battles that the session wants done
 * before the function, notes their cost in Owed, and then passes the function on to the session.
 * The generic ExecuteRemoteFunctionWithData wraps Call and turns the returned JSON, or a
 * CloudException, into a Result.
 */
using System.Diagnostics;
using System.Text.Json;
using Backend;
using Backend.Store;
using Game.Cloud;
using Infrastructure.Cloud;
using Infrastructure.Values;
using Infrastructure.Wiring;
using Tests.Players;

/// The real backend without a network. Attacks on the player that are due are simulated before each call.
sealed class OwnWorld : IBackendServices, IDisposable
{
    readonly World world;
    readonly Session session;

    public OwnWorld(Household home, int daysPlayed)
    {
        world = new(BackendStoreFactory.InMemory(), home.Get<Container>());
        session = new(world);
        UserId = session.SignInAnonymously().UserId;
        // The login goes through Call like later requests, so it needs world and session to be set
        // already. The level is that of a simulated player after daysPlayed days, while the power
        // is the same for any number of days.
        Call("users-login", new() { ["name"] = "Somebody", ["power"] = 1000, ["playerLevel"] = home.Get<ISimulatedPlayersContent>().StatsAfter(daysPlayed).Level });
    }

    /// The milliseconds of each simulated attack: the battle, which the game runs on another thread, and the rest, which delays frames.
    public List<(double Fight, double Else)> Owed { get; } = [];

    public string? UserId { get; set; }
    public string? ImpersonateId { get; set; }
    public bool IsAuthenticated => true;

    /// <summary>
    /// Takes the function's name without its "main-" prefix and returns the raw JSON of the
    /// session. Battles are settled before the function runs, so it already sees their results.
    /// </summary>
    public string Call(string function, Dictionary<string, object?> parameters)
    {
        function = $"main-{function}";
        // The iterator restarts the clock after each settled battle, so every entry covers one
        // battle. The last search, which finds none and ends the loop, is not recorded.
        for (var start = Stopwatch.GetTimestamp(); session.BattleBefore(function) is { } battle; start = Stopwatch.GetTimestamp())
        {
            var found = Stopwatch.GetTimestamp();
            battle.Fight();
            var fought = Stopwatch.GetTimestamp();
            session.Settle(battle);
            // With 2 ms to find the battle, 30 ms to fight it and 1 ms to settle it, the entry is
            // (30, 3).
            Owed.Add((Stopwatch.GetElapsedTime(found, fought).TotalMilliseconds, Stopwatch.GetElapsedTime(start, found).TotalMilliseconds + Stopwatch.GetElapsedTime(fought).TotalMilliseconds));
        }
        return session.Call(function, JsonSerializer.Serialize(parameters));
    }

    public void Dispose() => world.Dispose();

    Dictionary<string, object?> IBackendServices.GetFunctionParamsDict() => [];
    Task<bool> IBackendServices.WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs) => Task.FromResult(true);
    string? IBackendServices.GetLastErrorByFuncName(string funcName) => null;

    Task IBackendServices.ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess, Action<ErrorData>? onFailure, bool isAdminFunction, bool loginRequired) => Task.CompletedTask;

    Task<Result<T>> IBackendServices.ExecuteRemoteFunctionWithData<T>(string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken,
        bool isAdminFunction, bool loginRequired, bool useAdvancedJsonParser, bool ignoreReturnedData)
    {
        // Call runs synchronously, so the work is done before the caller gets the task. A
        // CloudException becomes a failed result with its message and code; other exceptions reach
        // the caller directly.
        try { return Task.FromResult(new Result<T>(BackendJsonSerializer.Read<T>(Call(funcName, paramsToSend), useAdvancedJsonParser)!)); }
        catch (CloudException e) { return Task.FromResult(new Result<T>(new(e.Message, e.Code), ResultErrorReportMode.None)); }
    }
}
