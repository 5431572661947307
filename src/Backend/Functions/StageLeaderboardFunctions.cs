/*
 * Lists the fastest runs of a stage, shows the team behind one of them and accepts new runs. All
 * three calls go through BoardOf, which checks the stage and difficulty and fills a board with
 * simulated runs when it is first used. A board is a node in the store with one StageRun for each
 * user id, and Ranked sorts it whenever it is read. PostRun stores a run only if it beats the
 * player's own and reaches the first ten places.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// The leaderboards of stages: the ten fastest players of each, every player once. Of equal times the earlier one is first. Those behind them are kept, too,
/// and move up when an account above them is deleted.
sealed partial class StageLeaderboardFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content)
{
    /// <summary>
    /// LargestTeam counts the characters of one JSON text, 262144, and not those of the whole team.
    /// </summary>
    const int Places = 10, MaxKept = 50, LargestTeam = 256 << 10, LongestRun = 24 * 60 * 60 * 1000;

    /// The shortest possible duration of a wave in milliseconds. The stage leaderboards refuse faster victories as impossible.
    const int ShortestWave = 200;
    /// <summary>
    /// The marks of begun boards lie outside the boards, because each child of a board is parsed as
    /// a run.
    /// </summary>
    const string Runs = "stage-runs", Begun = "stage-boards-begun", Nonces = "run";

    /// <summary>
    /// The index is the level that the content and BoardOf work with, so the order matters.
    /// </summary>
    static readonly string[] difficulties = ["Normal", "Hard", "Brutal", "Nightmare", "UltraNightmare"];

    [Function("stageLeaderboard-getLeaderboard")]
    public object GetLeaderboard(Call call)
    {
        var runs = Fastest(BoardOf(call));
        return new { entries = runs.Select((run, index) => Entry(run, index + 1)), cutoffMs = Cutoff(runs) };
    }

    [Function("stageLeaderboard-getTeam")]
    public object GetTeam(Call call)
    {
        var userId = call.Key("userId");
        var run = store.Read<StageRun>($"{BoardOf(call)}/{userId}") ?? throw FunctionException.InvalidParameter("userId");
        // Only Begin sets days, so a run without them is a player's and its stored team is
        // complete.
        return new { team = run.days is { } days ? SimulatedTeam(userId, days, call.Text("stageId"), LevelOf(call)) : TeamIn(run) };
    }

    [Function("stageLeaderboard-postRun")]
    public object PostRun(Call call)
    {
        var (boardKey, time, turns) = (BoardOf(call), call.Number("timeMs"), call.Number("turns"));
        // A stage of 10 waves needs at least 2000 ms. BoardOf has already refused stages without
        // waves.
        if (time < ShortestWave * content.WavesOf(call.Text("stageId"), LevelOf(call)) || time > LongestRun) throw FunctionException.InvalidParameter("timeMs");
        if (turns is <= 0 or > int.MaxValue) throw FunctionException.InvalidParameter("turns");
        var path = $"{boardKey}/{call.UserId}";
        var known = store.Read<StageRun>(path);
        // A repeated nonce prevents a second write, but the call still finds its rank below,
        // because the stored run has the same time.
        var isNew = store.MarkSeen(Nonces, $"{call.UserId}/{call.Key("nonce")}");
        var runs = Fastest(boardKey);
        // Both comparisons are strict, so an equal time neither replaces the player's run nor
        // displaces the tenth. While there is no cutoff, a time only has to beat his own.
        var isBetter = isNew && (known == null || time < known.timeMs) && (Cutoff(runs) is not { } cutoff || time < cutoff);
        if (isBetter)
        {
            store.Write(path, new StageRun { timeMs = time, turns = (int)turns, date = call.Now, team = CompressedRecordJson.Pack(TeamOf(call)) });
            // The new run can move the others and the cutoff, so the places are read again.
            runs = Fastest(boardKey);
            // Only a player's first run makes the board longer. The list is completed before
            // anything is deleted from the board that it is read from.
            if (known == null)
                foreach (var (slower, _) in Ranked(boardKey).Skip(MaxKept).ToList()) store.Delete($"{boardKey}/{slower}");
        }
        // The time must match, too: a player with 30000 ms on the board who sends 35000 gets
        // posted = false, not the rank of his older run.
        var index = runs.FindIndex(run => run.UserId == call.UserId && run.Record.timeMs == time);
        return new { posted = index >= 0, rank = index < 0 ? null : (int?)(index + 1), cutoffMs = Cutoff(runs) };
    }

    /// The database path of the leaderboard that the call names. Throws if the game has no such leaderboard. Adds simulated players when it is used for the
    /// first time.
    string BoardOf(Call call)
    {
        var (stage, difficulty) = (call.Key("stageId"), call.Text("difficulty"));
        var level = LevelOf(call);
        // The test for level >= 0 covers all three cases, since an unknown difficulty is -1 and
        // would pass level <= 1. Island stages have boards for Normal and Hard, campaign stages
        // only for UltraNightmare.
        var hasLeaderboard = level >= 0 && (FreeBoard().IsMatch(stage) && !PhantomDungeon().IsMatch(stage)
            || level <= 1 && Island().IsMatch(stage) || level == 4 && Campaign().IsMatch(stage));
        if (!hasLeaderboard || content.WavesOf(stage, level) == 0) throw FunctionException.InvalidParameter("stageId");
        var boardKey = $"{Runs}/{stage}-{difficulty}";
        if (store.ReadText($"{Begun}/{stage}-{difficulty}") != null) return boardKey;
        // The mark is set even if the content gives no days. Such a board starts empty and is not
        // filled later.
        store.Write($"{Begun}/{stage}-{difficulty}", call.Now);
        if (content.DaysUntilWon(stage, level) is { } days) Begin(boardKey, stage, level, days, call.Now);
        return boardKey;
    }

    void Begin(string boardKey, string stage, int level, double days, long now)
    {
        // A stage won after 20 days gives 9000 + 10000 = 19000 ms. The cap of 60000 is reached at
        // 102 days.
        var fastest = Math.Min(60_000, 9_000 + 500 * days);           // early stages take only two turns
        // For 20 days it looks for players near day 35. The chance includes the board, so that
        // boards with the same candidates can pick different ones.
        var strong = simulatedPlayers.NearestByDays(days * 1.5 + 5, 60).OrderBy(userId => simulatedPlayers.Chance(userId, "board", boardKey)).ToList();
        // A chance of 0.5 gives 6 + 2 = 8 runs, which leaves two places free for players.
        foreach (var userId in strong.Take(6 + (int)(5 * simulatedPlayers.Chance(boardKey, "runs", stage))))
        {
            // A chance of 0.25 gives the factor 3.5 - 1.25 = 2.25, so 19000 becomes 42750 ms. The
            // root shifts the times towards the fast end.
            var time = (long)(fastest * (3.5 - 2.5 * Math.Sqrt(simulatedPlayers.Chance(userId, "time", boardKey))));
            var date = now - (long)(20 * SimulatedPlayerRepository.Day * simulatedPlayers.Chance(userId, "date", boardKey));
            var progress = (int)simulatedPlayers.ProgressDaysOf(userId);
            store.Write($"{boardKey}/{userId}", new StageRun
            {
                timeMs = time,
                turns = (int)(4 + time / 9000),
                date = date,
                days = progress,
                team = Summarize(SimulatedTeam(userId, progress, stage, level)),
            });
        }
    }

    /// <summary>
    /// GetTeam must pass the same days, stage and level as Begin, or the team would not fit the
    /// summary on the board.
    /// </summary>
    JsonNode SimulatedTeam(string userId, int days, string stage, int level) =>
        JsonNode.Parse(content.PartyOf(simulatedPlayers.SeedOf(userId), days, new(StageId: stage, Difficulty: level)))!;

    /// The part of a team that the leaderboard shows.
    static JsonObject Summarize(JsonNode team)
    {
        return new()
        {
            ["power"] = (int)team["power"]!,
            ["characters"] = new JsonArray([.. team["characters"]!.AsArray().Select(Short)]),
            ["dragon"] = Short(team["dragon"]),
        };

        static JsonNode? Short(JsonNode? hero) =>
            hero == null ? null : new JsonObject { ["extendedCharacter"] = HeroSummaryJson.Of(hero["extendedCharacter"]) };
    }

    /// <summary>
    /// Gives -1 for an unknown difficulty. BoardOf refuses that, so other callers must call BoardOf
    /// first.
    /// </summary>
    static int LevelOf(Call call) => Array.IndexOf(difficulties, call.Text("difficulty"));

    List<(string UserId, StageRun Record)> Fastest(string boardKey) => [.. Ranked(boardKey).Take(Places)];

    /// <summary>
    /// Parses and sorts the whole board at each use, which MaxKept keeps affordable.
    /// </summary>
    IEnumerable<(string UserId, StageRun Record)> Ranked(string boardKey) =>
        store.Children(boardKey).Select(child => (child.Key, Record: child.Parse<StageRun>()))
            .OrderBy(run => run.Record.timeMs).ThenBy(run => run.Record.date);

    /// <summary>
    /// Null means that places are still free. Otherwise the last run is the tenth, because the list
    /// comes from Fastest.
    /// </summary>
    static long? Cutoff(List<(string, StageRun Record)> runs) => runs.Count < Places ? null : runs[^1].Record.timeMs;

    object Entry((string UserId, StageRun Record) run, int rank)
    {
        // If the store has no record of the user, his avatar and guild tag are null in the entry.
        var (player, team) = (store.FindUser(run.UserId), TeamIn(run.Record));
        return new
        {
            userId = run.UserId,
            rank,
            run.Record.timeMs,
            run.Record.turns,
            run.Record.date,
            power = (int)team["power"]!,
            name = simulatedPlayers.NameOf(run.UserId),
            player?.avatar,
            player?.guildTag,
            heroes = team["characters"]!.AsArray().Select(hero => HeroSummaryJson.Of(hero!["extendedCharacter"])),
            dragon = team["dragon"] is { } dragon ? HeroSummaryJson.Of(dragon["extendedCharacter"]) : null,
        };
    }

    /// Reads the party from a stage leaderboard's entry. Players' parties are stored compressed, except in entries from older versions.
    static JsonNode TeamIn(StageRun run) => CompressedRecordJson.Unpack(run.team!);

    string TeamOf(Call call)
    {
        var characters = call.Data["characters"] as JsonArray ?? throw FunctionException.InvalidParameter("characters");
        if (characters.Count is 0 or > 10) throw FunctionException.InvalidParameter("characters");
        // The party is put together anew from these fields, and globalStatuses stays empty
        // whatever the client sends.
        var sent = new JsonObject
        {
            ["power"] = call.Number("power") is >= 0 and <= int.MaxValue and var power ? power : throw FunctionException.InvalidParameter("power"),
            ["characters"] = new JsonArray(
                [.. characters.Select(character => Extended(character?.GetValueKind() == JsonValueKind.String ? (string)character! : null, "characters"))]),
            ["dragon"] = Call.Optional<string>(call.Data, "dragon") is { } dragon ? Extended(dragon, "dragon") : null,
            ["globalStatuses"] = new JsonArray(),
            ["artifacts"] = Parse(Call.Optional<string>(call.Data, "artifacts") ?? "[]", "artifacts") as JsonArray
                ?? throw FunctionException.InvalidParameter("artifacts"),
        };
        // What ReadParty returns is stored, not the text that was sent. Null from it refuses the
        // run.
        return content.ReadParty(sent.ToJsonString()) ?? throw FunctionException.InvalidParameter("characters");
    }

    /// <summary>
    /// Each hero arrives as a JSON text within the JSON. An entry that isn't a string comes in as
    /// null, which Parse refuses.
    /// </summary>
    static JsonNode Extended(string? json, string key) =>
        Parse(json, key) is JsonObject data && Call.Optional<int?>(data, "baseId") is > 0
            ? new JsonObject { ["extendedCharacter"] = data } : throw FunctionException.InvalidParameter(key);

    static JsonNode? Parse(string? json, string key)
    {
        // Missing, overlong and malformed texts all end in the same error. The text "null" gives
        // null, which the callers refuse by their type checks.
        try { return json is { Length: <= LargestTeam } ? JsonNode.Parse(json) : throw FunctionException.InvalidParameter(key); }
        catch (JsonException) { throw FunctionException.InvalidParameter(key); }
    }

    [GeneratedRegex(@"^(Dungeon|Phantom)Stage-[A-Za-z0-9]+-\d+$")] private static partial Regex FreeBoard();
    /// <summary>
    /// These names match FreeBoard as well, so BoardOf has to exclude them:
    /// DungeonStage-PhantomFire-3 gets no board.
    /// </summary>
    [GeneratedRegex(@"^(DungeonStage-Phantom[A-Za-z]+|PhantomStage-[A-Za-z]+Portal)-\d+$")] private static partial Regex PhantomDungeon();
    [GeneratedRegex(@"^VazovidiStage-C\d+-(Boss|Tower)-\d+$")] private static partial Regex Island();
    [GeneratedRegex(@"^CampaignStage-E\d+-S\d+$")] private static partial Regex Campaign();
}

/// A player's fastest victory in a stage.
sealed class StageRun : StoredRecord
{
    [JsonRequired] public long timeMs, date;
    public int turns;
    /// The days of progress from which a simulated player's team is created again. His stored team is only a summary.
    public int? days;
    /// <summary>
    /// Packed if PostRun wrote it, a plain summary if Begin did, so it is read through TeamIn.
    /// </summary>
    public JsonNode? team;
}
