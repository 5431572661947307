/*
 * Gives a test a player whose arena rules talk to a server in memory. Opponents refreshes the
 * stats and fetches the cards, Attack picks a party and begins a battle, End writes the result
 * into it, and Fight runs these steps up to the settled outcome. The day is also the battle
 * orchestrator, so the battle that the game announces ends up in currBattleInfo. Restart builds a
 * second day on the same disk and server, so the save and the server's memory outlive the first
 * one. The switches for errors, silence and score act on that shared server.
 */
using System.Text.Json.Nodes;
using Game.Arena;
using Game.Battles;
using Game.Characters;
using Game.Cloud;
using Game.Players.Energy;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Values;
using Infrastructure.Wiring;
using Tests.Players;
using Tests.Saves;

namespace Tests.Arena;

/// A player at home with one of the arenas. The server follows the rules, or doesn't answer.
sealed class ArenaDay : IDisposable, IBattleOrchestrator
{
    /// <summary>
    /// In milliseconds, like the timestamps it is added to.
    /// </summary>
    const long Week = 7 * 24 * 60 * 60 * 1000L;

    readonly Container sceneContainer;
    readonly Server server;
    readonly FakeDisk disk;

    /// With `earlier`, continues the same player's home.
    public ArenaDay(bool isRaids, ArenaDay? earlier = null, Func<Household, IBackendServices>? online = null, DateTime? now = null,
        GameEconomyDataObject? economy = null)
    {
        // Disk and server are shared with the earlier day, but its time is only read once as the
        // start of the new clock. It takes precedence over `now`.
        disk = earlier?.disk ?? new();
        Home = new(disk, earlier?.Home.Clock.Now ?? now, RealContent.Tables);
        server = earlier?.server ?? new(this, isRaids);
        // A server that is taken over still points at the earlier day. It reads the time and the
        // simulated players through Day, so it must follow the new one.
        server.Day = this;
        Home.Get<Container>().BindInstance<IBattleOrchestrator>(this);
        sceneContainer = new("Test", Home.Get<Container>());
        // An `online` factory gets the finished household and replaces the server here. The
        // switches and Heard then still belong to the unused Server.
        sceneContainer.BindInstance(online?.Invoke(Home) ?? server);
        Mode = isRaids ? sceneContainer.Create<TowersArenaRules>() : sceneContainer.Create<MainArenaRules>(economy is null ? [] : [economy]);
        // A continued home has its heroes from the save on the shared disk, so only the first home
        // recruits.
        if (earlier == null)
            foreach (var hero in Heroes) Home.Recruit(hero);
    }

    public Household Home { get; }
    public ArenaRules Mode { get; }
    public IArenaSaveData Save => Mode.SaveOf(Home.Player.data);
    /// <summary>
    /// Needs a current cycle. The `!` only quiets the compiler, so use this after the arena has
    /// been opened, for example by Opponents.
    /// </summary>
    public IArenaCycleRecord Cycle => Mode.Manager.CurrentCycleProgress!;
    /// <summary>
    /// Calls fail without counting as answered, as if there were no connection. IsBroken differs in
    /// that its failures do count as answered.
    /// </summary>
    public bool IsSilent { get => server.IsSilent; set => server.IsSilent = value; }
    public bool IsBroken { set => server.IsBroken = value; }

    /// The error with which the server refuses all calls. 0 for none.
    public int ErrorCode { set => server.ErrorCode = value; }
    public int Score { get => server.Score; set => server.Score = value; }
    /// <summary>
    /// Sets the current score too, so that the cycle starts without any gain or loss.
    /// </summary>
    public int CycleStartScore { get => server.CycleStartScore; set => server.CycleStartScore = server.Score = value; }
    public List<string> Heard => server.Heard;
    public IPlayerEnergyManager Tickets => Home.Get<IEnergyManagerProvider>().GetEnergyManager(Mode.Tickets);
    public BattleInfo? currBattleInfo { get; private set; }

    /// <summary>
    /// Up to five supported heroes of each class, because Attack in the raids takes only heroes of
    /// the card's class and wants five of them.
    /// </summary>
    static IEnumerable<int> Heroes => RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
        .Where(hero => hero is { IsSupported: true, type: CharacterTypes.CharacterTypeHero }).GroupBy(hero => hero.classId).SelectMany(kind => kind.Take(5)).Select(hero => hero.id);

    /// <summary>
    /// Creates from the scene container, so the object gets the same backend as the rules of this
    /// day.
    /// </summary>
    public T Create<T>(params ReadOnlySpan<object> neighbours) where T : class => sceneContainer.Create<T>(neighbours);

    /// <summary>
    /// Doesn't dispose this day, so the caller has to dispose both. From here on the server goes by
    /// the clock of the new one.
    /// </summary>
    public ArenaDay Restart() => new(Mode is TowersArenaRules, this);

    /// <summary>
    /// Doesn't have to bring new cards: after a fight the same ones can come back with their
    /// results.
    /// </summary>
    public async Task<IReadOnlyList<BattleCardModel>> Opponents()
    {
        await Mode.Stats.UpdateStatsFromBackend();
        return (await Mode.Manager.GetPotentialBattles(default)).Value;
    }

    /// <summary>
    /// Leaves the battle open. Without End and EndBattle it is a game that was closed in the middle
    /// of a fight.
    /// </summary>
    public BattleInfo Attack(BattleCardModel card)
    {
        var battle = Mode.Battles.CreateBattle(card);
        // The main arena takes the first five characters, the raids the first five of the card's
        // class. Index gives them the places 0 to 4.
        foreach (var (index, hero) in Home.Player.AllCharacters.Where(hero => Mode is MainArenaRules || hero.ClassId == card.partyClass).Take(5).Index()) hero.Position = index;
        battle.localPlayer!.SetParty(Home.Player.AllCharacters.Where(hero => hero.Position is >= 0 and < 5).Take(5));
        // The party has to be set and announced before the battle begins.
        battle.PlayerPartyChanged();
        Mode.Battles.BeginBattle(battle);
        return battle;
    }

    public async Task<ArenaBattleOutcome> Fight(BattleCardModel card, BattleInfoResult result = BattleInfoResult.Victory)
    {
        var battle = Attack(card);
        // EndBattle gets only the battle, so End has to store the result in it first.
        End(battle, result);
        return await Mode.Battles.EndBattle(battle);
    }

    public void End(BattleInfo battle, BattleInfoResult result) => Home.Get<Game.Battles.Results.IBattleCompletedHandler>().Execute(battle.result = result, battle);

    public void Dispose()
    {
        // The scene container has the home's container as its parent, so it goes first.
        sceneContainer.Dispose();
        Home.Dispose();
    }

    void IBattleOrchestrator.PlayerPotentialBattle(BattleInfo info) => currBattleInfo = info;
    void IBattleOrchestrator.StartBattle() { }
    Task IBattleOrchestrator.FinalDialogTask => Task.CompletedTask;
    Task IBattleOrchestrator.SettleBeforeFinalDialog() => Task.CompletedTask;
    Task IBattleOrchestrator.BeforeEndBattle(bool isIntro) => Task.CompletedTask;
    void IBattleOrchestrator.UpdateBattleResult(BattleInfoResult result, Game.GuildBosses.GuildBossDamageData? guildBossDamageData) { }
    void IBattleOrchestrator.ForcePlayerRunIfNeeded() { }
    /// <summary>
    /// Does nothing, so currBattleInfo keeps the last battle even after it has ended.
    /// </summary>
    void IBattleOrchestrator.ResetCurrBattleInfo() { }

    /// Counts each battle once, identified by its id and end.
    sealed class Server(ArenaDay day, bool isRaids) : IBackendServices
    {
        /// <summary>
        /// A Monday at midnight UTC, at which cycle number 0 begins. Cycles and raid days are
        /// counted from here.
        /// </summary>
        static readonly long start = new DateTime(2026, 5, 4, 0, 0, 0, DateTimeKind.Utc).toTimestamp();
        /// <summary>
        /// The score after each counted battle, by battle id and end time.
        /// </summary>
        readonly Dictionary<string, int> answers = [];
        int offered;

        public ArenaDay Day { get; set; } = day;
        public bool IsSilent { get; set; }
        public bool IsBroken { get; set; }
        public int ErrorCode { get; set; }
        public int Score { get; set; }
        public int CycleStartScore { get; set; }
        public List<string> Heard { get; } = [];
        public string? UserId { get; set; } = "own";
        public string? ImpersonateId { get; set; }
        public bool IsAuthenticated => true;
        public Dictionary<string, object?> GetFunctionParamsDict() => [];
        public Task<bool> WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs) => Task.FromResult(true);
        public string? GetLastErrorByFuncName(string funcName) => null;

        /// <summary>
        /// Completes at once without running a callback, and isn't noted in Heard.
        /// </summary>
        public Task ExecuteRemoteFunctionWithData(
            string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess, Action<ErrorData>? onFailure, bool isAdminFunction, bool loginRequired) =>
            Task.CompletedTask;

        public Task<Result<T>> ExecuteRemoteFunctionWithData<T>(string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken,
            bool isAdminFunction, bool loginRequired, bool useAdvancedJsonParser, bool ignoreReturnedData)
        {
            // Drops the text up to the first dash. A name without a dash stays whole, as IndexOf
            // gives -1 and the cut starts at 0. The call is noted even if it is refused below.
            Heard.Add(funcName[(funcName.IndexOf('-') + 1)..]);
            // A refused call never reaches Answer, so it can't change the score. An accepted one
            // goes through JSON text and the game's own reader, so names and types in Answer have
            // to match what the game reads.
            return Task.FromResult(IsSilent || IsBroken || ErrorCode != 0
                ? new Result<T>(new("silent", ErrorCode) { IsAnswered = IsBroken }, ResultErrorReportMode.None)
                : new Result<T>(BackendJsonSerializer.Read<T>(Answer(Heard[^1], paramsToSend).ToJsonString(), useAdvancedJsonParser)!));
        }

        /// <summary>
        /// The 20 and -10 for a report are the same as in the attackStats of Opponent, and tests
        /// compare the two. Change them together. Functions that aren't listed get an empty object.
        /// </summary>
        JsonObject Answer(string function, Dictionary<string, object?> sent) => function switch
        {
            "event-initSession" => new()
            {
                ["events"] = new JsonArray([.. Enumerable.Range(0, 2).Select(Cycle)]),
                ["player"] = new JsonObject { ["score"] = Score, ["cycleStartScore"] = CycleStartScore },
            },
            "battle-generatePotential" => new() { ["items"] = new JsonArray([.. Enumerable.Range(0, (int)sent["count"]!).Select(_ => Opponent())]) },
            "battle-report" => Count(sent, (int)sent["result"]! > 0 ? 20 : -10),
            "player-updateScore" or "player-updatePlayerScore" => Count(sent, (int)sent["scoreDelta"]!),
            "player-getScore" => new() { ["score"] = Score },
            _ => [],
        };

        /// <summary>
        /// Repeating a report changes nothing. At score 50 a defeat stores 40, and the same report
        /// sent again finds the entry and answers 40. The same opponent fought again has another
        /// end time and counts anew. The score stops at zero, so 5 - 10 gives 0.
        /// </summary>
        JsonObject Count(Dictionary<string, object?> sent, int delta)
        {
            var battle = $"{sent["battleId"]}/{sent["endTime"]}";
            if (answers.TryAdd(battle, Math.Max(0, Score + delta))) Score = answers[battle];
            return new() { ["success"] = true, ["score"] = answers[battle] };
        }

        JsonObject Cycle(int next)
        {
            // Whole weeks since the start. Eight days after it the division gives 1, so `next` 0
            // and 1 bring the cycles 1 and 2, with the ids 2 and 3.
            var number = (Day.Home.Clock.Now.toTimestamp() - start) / Week + next;
            var cycle = new JsonObject { ["id"] = number + 1, ["cycleNumber"] = number, ["startDate"] = start + number * Week, ["endDate"] = start + (number + 1) * Week };
            // The four classes run on across the weeks: cycle 0 starts with class 0, cycle 1 with
            // 7 % 4 = 3.
            if (isRaids) cycle["dailyClasses"] = new JsonArray([.. Enumerable.Range(0, 7).Select(day => (7 * (int)number + day) % 4)]);
            return cycle;
        }

        JsonObject Opponent()
        {
            // Counted on the server, so ids don't repeat after a restart. The number is also the
            // seed of the party.
            offered++;
            // Must agree with dailyClasses in Cycle. Eight days after the start this gives 8 % 4 =
            // 0, and there cycle 1, day 1 gives (7 + 1) % 4 = 0.
            var today = isRaids ? (int)(((Day.Home.Clock.Now.toTimestamp() - start) / (Week / 7)) % 4) : 0;
            return new()
            {
                ["potentialBattleId"] = offered,
                ["defenderDisplayName"] = $"Rival {offered}",
                ["defenderFirebaseId"] = $"rival-{offered}",
                ["isAttack"] = true,
                ["party"] = JsonNode.Parse(Day.Home.Get<ISimulatedPlayersContent>().PartyOf(offered, 3, new(ClassId: isRaids ? today : null))),
                ["attackStats"] = new JsonObject { ["winScoreDelta"] = 20, ["loseScoreDelta"] = -10 },
                ["defendStats"] = new JsonObject { ["winScoreDelta"] = 5, ["loseScoreDelta"] = -8 },
                ["partyClass"] = today,
                ["towerLevel"] = isRaids ? 3 : 0,
            };
        }
    }
}
