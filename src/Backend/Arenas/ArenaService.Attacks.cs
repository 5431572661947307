using System.Text.Json.Nodes;
using Backend.Users;
using Infrastructure.Logging;

namespace Backend.Arenas;

/// The part that lets simulated players attack the defense of each player who takes part in the arena's current cycle. Each attack is fought once, against
/// the defense that the player has at that moment.
sealed partial class ArenaService
{
    const int Win = 1, Loss = -1, AttackersAround = 60;

    public static string DefensePath(ArenaCycleConfig config, string userId, long tower) => $"{config.Node}/defense/{userId}/{tower}";

    /// The next simulated attack on the player's defense in the arena that is due by now. Null if there is none, or while the player is in a battle of his
    /// own.
    public PendingBattleSimulation? NextAttack(string userId, long now)
    {
        if (Find(userId) is not { } player || (long?)player["since"] is not { } since || !battles.IsFree) return null;
        var (cycle, hasChanged) = ((int)player["cycle"]!, false);
        for (; ; hasChanged = true)
        {
            var planned = (int?)player["planned"] ?? config.DayAt(since);
            if (player["attacks"] is JsonArray { Count: > 0 } attacks)
            {
                var (attackerId, time) = ((string)attacks[0]!["by"]!, (long)attacks[0]!["at"]!);
                if (time > now) break;
                if (store.Read(DefensePath(config, userId, config.ClassAt(time) ?? 0)) is JsonObject defense)
                {
                    if (hasChanged) Save(userId, player);
                    return Prepare(userId, player, attackerId, time, defense);
                }
                attacks.RemoveAt(0);                              // the defense that this attack would hit no longer exists
            }
            else if (planned < ArenaCycleConfig.Days && config.StartOf(cycle, planned) <= now)
                (player["attacks"], player["planned"]) = (Plan(userId, player, cycle, planned, since), planned + 1);
            else break;
        }
        if (hasChanged) Save(userId, player);
        return null;
    }

    /// Plans the day's attacks on the player's defense: by some of the simulated players whose score is near enough to make the defense worth a try.
    JsonArray Plan(string userId, JsonObject player, int cycle, int day, long since)
    {
        var (score, purpose) = ((int)player["score"]!, $"{userId}/{config.Name}/{cycle}/{day}");
        var count = config.FewestAttacks + (int)((config.MostAttacks - config.FewestAttacks + 1) * simulatedPlayers.Chance(userId, "attackers", purpose));
        var attacks =
            from rival in Scores().OrderBy(arenaRankingEntry => Math.Abs(arenaRankingEntry.Score - config.AttackerRatio * score))
                .Take(AttackersAround).OrderBy(arenaRankingEntry => simulatedPlayers.Chance(arenaRankingEntry.Id, "attacks", purpose))
            let sittings = simulated.PlaySessions(rival.Id, config.StartOf(cycle, day), config.StartOf(cycle, day + 1) - 1)
            where sittings.Count > 0
            let sitting = sittings[(int)(sittings.Count * simulatedPlayers.Chance(rival.Id, "attack", purpose))]
            select (rival.Id, Time: sitting.Start + (long)((sitting.End - sitting.Start) * simulatedPlayers.Chance(rival.Id, "moment", purpose)));
        return [.. attacks.Take(count).Where(attack => attack.Time > since && attack.Time < config.StartOf(cycle + 1)).OrderBy(attack => attack.Time)
            .Select(attack => new JsonObject { ["by"] = attack.Id, ["at"] = attack.Time })];
    }

    PendingBattleSimulation Prepare(string userId, JsonObject player, string attackerId, long time, JsonObject defense)
    {
        var own = store.Read($"{UserRecords.Full}/{userId}");
        var classId = config.ClassAt(time);
        var towerLevel = (int?)defense["towerLevel"] ?? 0;
        var (number, score) = (SimulatedPlayerRepository.NumberOf(attackerId), (int)player["score"]!);
        var attackerScore = simulatedPlayers.ArenaScoreOf(number, (int?)Moves()["by"]![$"{number}"] ?? 0);
        var days = (int)simulatedPlayers.ProgressDaysOf(number, Math.Floor(simulatedPlayers.DayOf(time)));
        var seed = (int)(int.MaxValue * simulatedPlayers.Chance(attackerId, userId, $"{config.Name}/{time}"));
        var season = content.FavoritesOf(Seasons.PeriodAt(time));
        var defenders = PartyOf(defense, own?["globalStatuses"]).ToJsonString();
        var attackers = content.PartyOf(simulatedPlayers.SeedOf(attackerId), days, new(ClassId: classId));
        return new(Fight, Settle);

        bool Fight()
        {
            try
            {
                return !battles.IsWonByDefenders(new(attackers, defenders, attackerScore, score, season, seed)
                {
                    ClassId = classId,
                    TowerLevel = towerLevel
                });
            }
            catch (Exception e)
            {
                VududuzLogger.LogReportedException(e, $"{config.Name}: an attack could not be fought");
                return false;
            }
        }

        void Settle(bool isDefenseLost)
        {
            if (Find(userId) is not { } currentPlayer || currentPlayer["attacks"] is not JsonArray { Count: > 0 } left
                || (string?)left[0]!["by"] != attackerId || (long)left[0]!["at"]! != time) return;
            left.RemoveAt(0);
            var (attack, defend) = (content.ArenaPointsOf(attackerScore, score), PointsOfDefense(score, attackerScore));
            Log(userId, currentPlayer, new JsonObject
            {
                ["potentialBattleId"] = NextId(currentPlayer),
                ["isAttack"] = false,
                ["attackerFirebaseId"] = attackerId,
                ["attackerDisplayName"] = simulatedPlayers.NameOf(attackerId),
                ["attackerGuildTag"] = store.Read($"{UserRecords.Full}/{attackerId}")?["guildTag"]?.DeepClone(),
                ["attackerScore"] = attackerScore,
                ["defenderFirebaseId"] = userId,
                ["defenderDisplayName"] = own?["name"]?.DeepClone(),
                ["defenderGuildTag"] = own?["guildTag"]?.DeepClone(),
                ["defenderScore"] = score,
                ["party"] = JsonNode.Parse(attackers),
                ["selectedMapIndex"] = 0,
                ["attackStats"] = Describe(attack),
                ["defendStats"] = Describe(defend),
                ["partyClass"] = classId ?? 0,
                ["towerLevel"] = 0,                               // the attacker's war machine is used, not a tower
            }, isDefenseLost ? Win : Loss, time);
            Move(attackerId, isDefenseLost ? attack.Win : attack.Loss);
            Change(userId, currentPlayer, isDefenseLost ? defend.Loss : defend.Win);
        }
    }

    /// Converts a player's defense party in the arena to the JSON form in which leaderboards send parties. Worlds of older versions store its parts as JSON
    /// texts.
    static JsonObject PartyOf(JsonObject defense, JsonNode? statuses) => new()
    {
        ["characters"] = new JsonArray([.. defense["characters"]!.AsArray().Select(Character)]),
        ["dragon"] = defense["dragon"] is { } dragon ? Character(dragon) : null,
        ["artifacts"] = Open(defense["artifacts"]),
        ["globalStatuses"] = statuses?.DeepClone(),
    };

    static JsonObject Character(JsonNode? kept)
        => Open(kept) is JsonObject { } known && known["extendedCharacter"] != null ? known : new() { ["extendedCharacter"] = Open(kept) };
    static JsonNode? Open(JsonNode? kept) => kept is JsonValue text ? JsonNode.Parse((string)text!) : kept?.DeepClone();

    /// The arena points that a defender gains or loses: a fifth of what an attacker would win, and half of what he would lose.
    (int Win, int Loss) PointsOfDefense(int score, int attackerScore)
    {
        var (win, loss) = content.ArenaPointsOf(score, attackerScore);
        return (win / 5, loss / 2);
    }

    public static JsonObject Describe((int Win, int Loss) points) => new() { ["winScoreDelta"] = points.Win, ["loseScoreDelta"] = points.Loss };
}
