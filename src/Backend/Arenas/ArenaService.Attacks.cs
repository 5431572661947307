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
        if (Find(userId) is not { since: { } since } player || !battles.IsFree) return null;
        var (hasChanged, next) = (false, (PendingBattleSimulation?)null);
        while (true)
        {
            var planned = player.planned ?? config.DayAt(since);
            if (player.attacks is [var attack, ..])
            {
                if (attack.at > now) break;
                if (store.Read(DefensePath(config, userId, config.ClassAt(attack.at) ?? 0)) is JsonObject defense)
                {
                    next = Prepare(userId, player.score, attack, defense);
                    break;
                }
                player.attacks.RemoveAt(0);                       // the defense that this attack would hit no longer exists
            }
            else if (planned < ArenaCycleConfig.Days && config.StartOf(player.cycle, planned) <= now)
                (player.attacks, player.planned) = (Plan(userId, player, planned, since), planned + 1);
            else break;
            hasChanged = true;
        }
        if (hasChanged) Save(userId, player);
        return next;
    }

    /// Plans the day's attacks on the player's defense: by some of the simulated players whose score is near enough to make the defense worth a try.
    List<PlannedAttack> Plan(string userId, ArenaPlayer player, int day, long since)
    {
        var purpose = $"{userId}/{config.Name}/{player.cycle}/{day}";
        var count = config.FewestAttacks + (int)((config.MostAttacks - config.FewestAttacks + 1) * simulatedPlayers.Chance(userId, "attackers", purpose));
        var attacks =
            from rival in Scores().OrderBy(entry => Math.Abs(entry.Score - config.AttackerRatio * player.score))
                .Take(AttackersAround).OrderBy(entry => simulatedPlayers.Chance(entry.Id, "attacks", purpose))
            let sittings = simulatedPlayers.PlaySessions(rival.Id, config.StartOf(player.cycle, day), config.StartOf(player.cycle, day + 1) - 1)
            where sittings.Count > 0
            let sitting = sittings[(int)(sittings.Count * simulatedPlayers.Chance(rival.Id, "attack", purpose))]
            select (rival.Id, Time: sitting.Start + (long)((sitting.End - sitting.Start) * simulatedPlayers.Chance(rival.Id, "moment", purpose)));
        return [.. attacks.Take(count).Where(attack => attack.Time > since && attack.Time < config.StartOf(player.cycle + 1)).OrderBy(attack => attack.Time)
            .Select(attack => new PlannedAttack { by = attack.Id, at = attack.Time })];
    }

    PendingBattleSimulation Prepare(string userId, int score, PlannedAttack attack, JsonObject defense)
    {
        var own = store.FindUser(userId);
        var (attackerId, time, classId) = (attack.by, attack.at, config.ClassAt(attack.at));
        var towerLevel = (int?)defense["towerLevel"] ?? 0;
        var number = SimulatedPlayerRepository.NumberOf(attackerId);
        var attackerScore = simulatedPlayers.ArenaScoreOf(number, Moves().by.GetValueOrDefault(number));
        var days = (int)simulatedPlayers.ProgressDaysOf(number, Math.Floor(simulatedPlayers.DayOf(time)));
        var seed = (int)(int.MaxValue * simulatedPlayers.Chance(attackerId, userId, $"{config.Name}/{time}"));
        var season = content.FavoritesOf(Seasons.PeriodAt(time));
        var defenders = PartyOf(defense, own?.globalStatuses).ToJsonString();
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
            if (Find(userId) is not { attacks: [var first, ..] } player || (first.by, first.at) != (attackerId, time)) return;
            player.attacks.RemoveAt(0);
            var battle = new ArenaBattle
            {
                potentialBattleId = player.NextId(),
                attackerFirebaseId = attackerId,
                attackerDisplayName = simulatedPlayers.NameOf(attackerId),
                attackerGuildTag = store.FindUser(attackerId)?.guildTag,
                attackerScore = attackerScore,
                defenderFirebaseId = userId,
                defenderDisplayName = own?.name,
                defenderGuildTag = own?.guildTag,
                defenderScore = score,
                party = JsonNode.Parse(attackers),
                selectedMapIndex = 0,
                attackStats = content.ArenaPointsOf(attackerScore, score),
                defendStats = PointsOfDefense(score, attackerScore),
                partyClass = classId ?? 0,
            };
            Log(userId, player, battle, isDefenseLost ? Win : Loss, time);
            if (config.CycleAt(time) == config.CycleAt(simulatedPlayers.Now)) Move(attackerId, battle.attackStats.For(isDefenseLost));
            Change(userId, player, battle.defendStats.For(!isDefenseLost));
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
    ScoreChanges PointsOfDefense(int score, int attackerScore)
    {
        var (win, loss) = content.ArenaPointsOf(score, attackerScore);
        return new(win / 5, loss / 2);
    }
}
