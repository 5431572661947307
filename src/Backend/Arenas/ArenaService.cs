using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Arenas;

/// The players of an arena: their scores, defenses and battle logs, in weekly cycles.
sealed partial class ArenaService(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayerProvider simulated,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles, ArenaCycleConfig config)
{
    const int SystemMessage = 4, LogsKept = 50;

    /// Returns the player's record for the running arena cycle, after fighting all attacks by other players that are due. If a cycle has ended in which the
    /// player fought, sends him a letter about it.
    /// <param name="isToBeSaved">True when the caller changes the record and saves it.</param>
    public JsonObject Enter(string userId, long now, bool isToBeSaved = false)
    {
        while (NextAttack(userId, now) is { } attack)
        {
            attack.Fight();
            attack.Settle();
        }
        var cycle = config.CycleAt(now);
        var player = Find(userId) ?? CreateRecord(userId, cycle);
        AdjustCycleToClock(userId, player, cycle);
        if ((int)player["cycle"]! == cycle) return player;

        // While the player is in a battle of his own, attacks of the last cycle may still be due, and the cycle ends only when they have been fought. But if
        // the caller saves something for the new cycle, the old one ends immediately, without those attacks.
        if (!isToBeSaved && player["since"] != null && !battles.IsFree) return Begin(player.DeepClone().AsObject(), cycle);

        ForgetMoves();
        var score = (int)player["score"]!;
        var rank = 1 + Scores().Concat(OtherPlayers(userId, (int)player["cycle"]!)).Count(arenaRankingEntry => arenaRankingEntry.Score > score);
        if ((int)player["battles"]! > 0)
            store.SendInboxMessage(userId, $"{config.Name}-end-{player["cycle"]}", new()
            {
                ["type"] = SystemMessage,
                ["sysType"] = config.EndMessage,
                ["score"] = new JsonObject
                {
                    ["score"] = score,
                    ["rank"] = rank,
                    ["tier"] = content.ArenaStepOf(score, rank).Tier,
                    ["eventId"] = ArenaCycleConfig.IdOf((int)player["cycle"]!),
                },
            }, now);
        Save(userId, Begin(player, cycle));
        return player;
    }

    /// Adjusts the player's weekly arena cycle after the clock was changed. If it was set back, the score stays. If it goes forward again to the cycle that
    /// was begun before, that cycle goes on.
    void AdjustCycleToClock(string userId, JsonObject player, int cycle)
    {
        var (known, later) = ((int)player["cycle"]!, (int?)player["later"]);
        if (known > cycle) (player["cycle"], player["later"]) = (cycle, (int)player["battles"]! > 0 ? later ?? known : null);
        else if (later <= cycle) (player["cycle"], player["later"]) = (later, null);
        else return;
        ForgetMoves();
        ForgetAttacks(player);
        Save(userId, player);
    }

    /// Counts an arena battle that the player has fought, and changes his score by `delta`. From his first battle in the arena's weekly cycle on, other
    /// players attack him, too.
    public void Count(string userId, JsonObject player, int delta, long now)
    {
        player["since"] ??= now;
        player["battles"] = (int)player["battles"]! + 1;
        Change(userId, player, delta);
    }

    public void Save(string userId, JsonObject player)
    {
        store.Write($"{config.Node}/players/{userId}", player);
        if (!config.HasClasses) store.ChangeUser(userId, record => record["ruzOriScore"] = (int)player["score"]!);
    }

    /// The arena scores of all simulated players.
    public IEnumerable<ArenaRankingEntry> Scores()
    {
        var moves = Moves();
        return simulatedPlayers.ActiveOn(simulatedPlayers.Age).Select(number => new ArenaRankingEntry(SimulatedPlayerRepository.IdOf(number),
            simulatedPlayers.ArenaScoreOf(number, (int?)moves["by"]![$"{number}"] ?? 0)));
    }

    /// Adds the arena points that a simulated player has won or lost in battles against a real one. They count until the arena's weekly cycle ends.
    public void Move(string rivalId, int delta)
    {
        var (moves, number) = (Moves(), SimulatedPlayerRepository.NumberOf(rivalId));
        moves["by"]![$"{number}"] = ((int?)moves["by"]![$"{number}"] ?? 0) + delta;
        store.Write(SimulatedPlayerRepository.ArenaMoves(config.Name), moves);
        if (!config.HasClasses) store.ChangeUser(rivalId, record => record["ruzOriScore"] = simulatedPlayers.ArenaScoreOf(number));
    }

    /// The log of the player's arena battles in the current cycle, oldest first.
    public IEnumerable<JsonNode> Logs(string userId, long now)
    {
        var cycle = config.CycleAt(now);
        return store.LastChildren($"{config.Node}/logs/{userId}", LogsKept).Select(child => child.Parse()).Where(log => (int)log["cycle"]! == cycle);
    }

    /// Adds an attack to the arena battle log of the attacked player. It is stored as the attacker saw it, but without artifacts, since the log only shows
    /// who fought. The caller saves the player.
    public void Log(string userId, JsonObject player, JsonNode battle, int result, long ended)
    {
        var (id, logs) = (NextId(player), $"{config.Node}/logs/{userId}");
        // If the clock once stood ahead, the log has entries in the future. The new entry goes behind them, or it would count as the oldest and be deleted at
        // once.
        var place = store.LastChildren(logs, 1) is [var newest] && long.Parse(newest.Key.Split('-')[0]) is var last
            && last > simulatedPlayers.Now ? last : ended;
        var battleCopy = battle.DeepClone();
        (battleCopy["party"]!["artifacts"], battleCopy["endTime"], battleCopy["battleResult"]) = (new JsonArray(), ended, result);
        store.Write($"{logs}/{place:d15}-{id:d9}",
            new JsonObject { ["cycle"] = (int)player["cycle"]!, ["id"] = id, ["result"] = result, ["potentialBattle"] = battleCopy });
        store.KeepLastChildren(logs, LogsKept);
    }

    /// Creates the id for an opponent whom the arena offers to this player. Ids only rise, so none is used twice.
    public static int NextId(JsonObject player) => (int)(player["offers"] = ((int?)player["offers"] ?? 0) + 1);

    /// Creates the record of a player who is new to the arena. He begins with the score that others of his level have.
    JsonObject CreateRecord(string userId, int cycle)
    {
        var start = content.ArenaStepOf(content.ArenaScoreAtLevel(simulatedPlayers.LevelOf(userId))).MinScore;
        return new() { ["cycle"] = cycle, ["score"] = start, ["start"] = start, ["battles"] = 0 };
    }

    /// Begins a new arena cycle for the player, with the lowest score of the tier in which he ended the last one.
    JsonObject Begin(JsonObject player, int cycle)
    {
        var start = content.ArenaStepOf((int)player["score"]!, int.MaxValue).MinScore;
        // other players' ranks are still computed from the last cycle's score
        player["ended"] = new JsonObject { ["cycle"] = (int)player["cycle"]!, ["score"] = (int)player["score"]! };
        ForgetAttacks(player);
        player.Remove("later");
        (player["cycle"], player["start"], player["score"], player["battles"]) = (cycle, start, start, 0);
        return player;
    }

    static void ForgetAttacks(JsonObject player)
    {
        foreach (var ofLastCycle in (string[])["since", "planned", "attacks"]) player.Remove(ofLastCycle);
    }

    JsonObject? Find(string userId) => store.Read($"{config.Node}/players/{userId}") as JsonObject;

    JsonObject Moves()
    {
        var cycle = config.CycleAt(simulatedPlayers.Now);
        return store.Read(SimulatedPlayerRepository.ArenaMoves(config.Name)) is JsonObject known && (int)known["cycle"]! == cycle
            ? known : new() { ["cycle"] = cycle, ["by"] = new JsonObject() };
    }

    /// Removes the points that simulated players won or lost against real ones in the arena's last weekly cycle.
    void ForgetMoves()
    {
        var (last, currentPlayer) = (store.Read(SimulatedPlayerRepository.ArenaMoves(config.Name)), Moves());
        if (last == null || (int)last["cycle"]! == (int)currentPlayer["cycle"]!) return;
        store.Write(SimulatedPlayerRepository.ArenaMoves(config.Name), currentPlayer);
        if (config.HasClasses) return;
        foreach (var number in last["by"]!.AsObject().Select(move => int.Parse(move.Key)))
            store.ChangeUser(SimulatedPlayerRepository.IdOf(number), record => record["ruzOriScore"] = simulatedPlayers.ArenaScoreOf(number, moved: 0));
    }

    void Change(string userId, JsonObject player, int delta)
    {
        player["score"] = Math.Max(0, (int)player["score"]! + delta);
        Save(userId, player);
    }
}
