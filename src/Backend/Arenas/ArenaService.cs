using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Arenas;

/// The players of an arena: their scores, defenses and battle logs, in weekly cycles.
sealed partial class ArenaService(BackendStore store, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles, ArenaCycleConfig config)
{
    const int SystemMessage = 4, LogsKept = 50;

    /// Returns the player's record for the running cycle, so that the caller can change and save it. Ends his last cycle before.
    public ArenaPlayer Enter(string userId, long now)
    {
        FightDueAttacks(userId, now);
        var (player, cycle) = (Load(userId, now), config.CycleAt(now));
        if (player.cycle != cycle) EndCycle(userId, player, now);
        return player;
    }

    /// The player's present score, and that with which he began the running cycle. While he is in a battle of his own, attacks of his last cycle may still be
    /// due, so that one isn't ended yet.
    public (int Score, int Start) ScoresOf(string userId, long now)
    {
        var player = Load(userId, now);
        if (player.cycle == config.CycleAt(now) || player.since == null || battles.IsFree) player = Enter(userId, now);
        else Begin(player, config.CycleAt(now));                  // not saved
        return (player.score, player.start);
    }

    /// Fights all attacks by simulated players that are due.
    void FightDueAttacks(string userId, long now)
    {
        while (NextAttack(userId, now) is { } attack)
        {
            attack.Fight();
            attack.Settle();
        }
    }

    /// Returns the player's record for the cycle in which he was last seen. One who is new to the arena begins with the score that others of his level have.
    ArenaPlayer Load(string userId, long now)
    {
        if (Find(userId) is { } player)
        {
            AdjustCycleToClock(userId, player, config.CycleAt(now));
            return player;
        }
        var start = content.ArenaStepOf(content.ArenaScoreAtLevel(simulatedPlayers.LevelOf(userId))).MinScore;
        return new() { cycle = config.CycleAt(now), score = start, start = start };
    }

    /// Adjusts the player's weekly arena cycle after the clock was changed. If it was set back, the score stays. If it goes forward again to the cycle that
    /// was begun before, that cycle goes on.
    void AdjustCycleToClock(string userId, ArenaPlayer player, int cycle)
    {
        if (player.cycle > cycle) (player.cycle, player.later) = (cycle, player.battles > 0 ? player.later ?? player.cycle : null);
        else if (player.later is { } later && later <= cycle) (player.cycle, player.later) = (later, null);
        else return;
        ForgetMoves();
        player.ForgetAttacks();
        Save(userId, player);
    }

    /// Sends the player a letter about the cycle in which he has fought, and begins the next one.
    void EndCycle(string userId, ArenaPlayer player, long now)
    {
        var rank = 1 + Scores(MovesIn(player.cycle)).Concat(OtherPlayers(userId, player.cycle)).Count(entry => entry.Score > player.score);
        ForgetMoves();
        if (player.battles > 0)
            store.SendInboxMessage(userId, $"{config.Name}-end-{player.cycle}", new()
            {
                ["type"] = SystemMessage,
                ["sysType"] = config.EndMessage,
                ["score"] = new JsonObject
                {
                    ["score"] = player.score,
                    ["rank"] = rank,
                    ["tier"] = content.ArenaStepOf(player.score, rank).Tier,
                    ["eventId"] = ArenaCycleConfig.IdOf(player.cycle),
                },
            }, now);
        Begin(player, config.CycleAt(now));
        Save(userId, player);
    }

    /// Begins a new arena cycle for the player, with the lowest score of the tier in which he ended the last one.
    void Begin(ArenaPlayer player, int cycle)
    {
        var start = content.ArenaStepOf(player.score, int.MaxValue).MinScore;
        player.ended = new() { cycle = player.cycle, score = player.score };
        player.ForgetAttacks();
        player.later = null;
        (player.cycle, player.start, player.score, player.battles) = (cycle, start, start, 0);
    }

    /// Counts an arena battle that the player has fought, changes his score by `delta` and saves him. From his first battle in the arena's weekly cycle on,
    /// other players attack him, too.
    public void Count(string userId, ArenaPlayer player, int delta, long now)
    {
        player.since ??= now;
        player.battles++;
        Change(userId, player, delta);
    }

    public void Save(string userId, ArenaPlayer player)
    {
        store.Write($"{config.Node}/players/{userId}", player);
        if (!config.HasClasses) store.ChangeUser(userId, record => record.ruzOriScore = player.score);
    }

    /// The arena scores of all simulated players.
    public IEnumerable<ArenaRankingEntry> Scores() => Scores(Moves());

    IEnumerable<ArenaRankingEntry> Scores(ArenaMoves moves) =>
        simulatedPlayers.ActiveOn(simulatedPlayers.Age).Select(number => new ArenaRankingEntry(SimulatedPlayerRepository.IdOf(number),
            simulatedPlayers.ArenaScoreOf(number, moves.by.GetValueOrDefault(number))));

    /// Adds the arena points that a simulated player has won or lost in battles against a real one. They count until the arena's weekly cycle ends.
    public void Move(string rivalId, int delta)
    {
        var (moves, number) = (Moves(), SimulatedPlayerRepository.NumberOf(rivalId));
        var moved = moves.by[number] = moves.by.GetValueOrDefault(number) + delta;
        store.Write(SimulatedPlayerRepository.ArenaMovesPath(config.Name), moves);
        if (!config.HasClasses) store.ChangeUser(rivalId, record => record.ruzOriScore = simulatedPlayers.ArenaScoreOf(number, moved));
    }

    /// The log of the player's arena battles in the current cycle, oldest first, with all attacks that are due by now.
    public IEnumerable<ArenaLogEntry> Logs(string userId, long now)
    {
        FightDueAttacks(userId, now);
        var cycle = config.CycleAt(now);
        return store.LastChildren($"{config.Node}/logs/{userId}", LogsKept).Select(child => child.Parse<ArenaLogEntry>()).Where(log => log.cycle == cycle);
    }

    /// Adds a battle to the player's log, without artifacts, since the log only shows who fought. The caller saves the player, who gives the entry its id.
    public void Log(string userId, ArenaPlayer player, ArenaBattle battle, int result, long ended)
    {
        var (id, logs) = (player.NextId(), $"{config.Node}/logs/{userId}");
        // If the clock once stood ahead, the log has entries in the future. The new entry goes behind them, or it would count as the oldest and be deleted at
        // once.
        var place = store.LastChildren(logs, 1) is [var newest] && long.Parse(newest.Key.Split('-')[0]) is var last
            && last > simulatedPlayers.Now ? last : ended;
        battle = battle.WithoutArtifacts();
        (battle.endTime, battle.battleResult) = (ended, result);
        store.Write($"{logs}/{place:d15}-{id:d9}", new ArenaLogEntry { cycle = player.cycle, id = id, result = result, potentialBattle = battle });
        store.KeepLastChildren(logs, LogsKept);
    }

    ArenaPlayer? Find(string userId) => store.Read<ArenaPlayer>($"{config.Node}/players/{userId}");

    ArenaMoves Moves()
    {
        var cycle = config.CycleAt(simulatedPlayers.Now);
        if (StoredMoves() is not { } stored) return new() { cycle = cycle };
        if (stored.cycle == cycle) return stored;
        stored.last = null;
        return new() { cycle = cycle, last = stored };
    }

    ArenaMoves MovesIn(int cycle)
    {
        var moves = Moves();
        return moves.cycle == cycle ? moves : moves.last is { } last && last.cycle == cycle ? last : new();
    }

    /// Removes the points that simulated players won or lost against real ones in the arena's last weekly cycle.
    void ForgetMoves()
    {
        var (last, current) = (StoredMoves(), Moves());
        if (last == null || last.cycle == current.cycle) return;
        store.Write(SimulatedPlayerRepository.ArenaMovesPath(config.Name), current);
        if (config.HasClasses) return;
        foreach (var number in last.by.Keys)
            store.ChangeUser(SimulatedPlayerRepository.IdOf(number), record => record.ruzOriScore = simulatedPlayers.ArenaScoreOf(number, moved: 0));
    }

    ArenaMoves? StoredMoves() => store.Read<ArenaMoves>(SimulatedPlayerRepository.ArenaMovesPath(config.Name));

    void Change(string userId, ArenaPlayer player, int delta)
    {
        player.score = Math.Max(0, player.score + delta);
        Save(userId, player);
    }
}
