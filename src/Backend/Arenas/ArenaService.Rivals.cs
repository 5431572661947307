using System.Text.Json.Nodes;
using Backend.Users;

namespace Backend.Arenas;

/// The part that lets real players of one world meet each other in the arena as they meet simulated players.
sealed partial class ArenaService
{
    /// The maximum number of arena battles that one player can fight in a day: he starts with all tickets and gets one more each hour.
    const int FightsADay = 34;

    /// True if this opponent has a defense that can be attacked. Simulated players always have one.
    public bool IsGuarded(string rivalId, long now) => SimulatedPlayerRepository.IsSimulated(rivalId)
        || store.ReadText(CurrentDefensePath(rivalId, now)) != null;

    public IEnumerable<ArenaRankingEntry> AllScores(string userId, long now) => Scores().Concat(OtherPlayers(userId, config.CycleAt(now)));

    /// The defending parties of these arena opponents, in the JSON form in which a leaderboard sends a party. Reads them all at once, because ten single
    /// database reads would delay a frame.
    public IReadOnlyList<JsonNode> DefendersOf(IReadOnlyList<string> rivalIds, long now)
    {
        var parties = new Queue<string>(
            simulatedPlayers.PartiesOf([.. rivalIds.Where(SimulatedPlayerRepository.IsSimulated)], new(ClassId: config.ClassAt(now))));
        return [.. rivalIds.Select(rivalId => SimulatedPlayerRepository.IsSimulated(rivalId) ? JsonNode.Parse(parties.Dequeue())! : GuardsOf(rivalId, now))];
    }

    public int TowerLevelOf(string rivalId, long now) => !config.HasClasses ? 0
        : SimulatedPlayerRepository.IsSimulated(rivalId) ? content.TowerLevelAfter(simulatedPlayers.ProgressDaysOf(rivalId))
            : (int?)store.Read(CurrentDefensePath(rivalId, now))?["towerLevel"] ?? 0;

    public ScoreChanges PointsFor(string defenderId, int score, int attackerScore) =>
        SimulatedPlayerRepository.IsSimulated(defenderId) ? content.ArenaPointsOf(score, attackerScore) : PointsOfDefense(score, attackerScore);

    /// Adds a battle's points to the attacked player's score. For a real player, only FightsADay battles count in a day, as many as one opponent can fight.
    public void ApplyDefenseResult(ArenaBattle battle, JsonObject attackers, bool isDefenseLost, long ended)
    {
        var (defenderId, delta) = (battle.defenderFirebaseId, battle.defendStats.For(!isDefenseLost));
        if (SimulatedPlayerRepository.IsSimulated(defenderId)) Move(defenderId, delta);
        else if (Find(defenderId) is { } player
            && ActionRateLimiter.TryAcquire(player.suffered, simulatedPlayers.Now, (long)SimulatedPlayerRepository.Day, FightsADay))
        {
            var seen = battle.AsSeenByDefender(player.NextId(), attackers);
            Log(defenderId, player, seen, isDefenseLost ? Win : Loss, ended);
            Change(defenderId, player, delta);
        }
    }

    /// The real players who have opened the arena in this weekly cycle, whether they have fought yet or not.
    IEnumerable<ArenaRankingEntry> OtherPlayers(string userId, int cycle) =>
        from child in store.Children($"{config.Node}/players")
        where child.Key != userId
        let player = child.Parse<ArenaPlayer>()
        where player.cycle == cycle || player.ended?.cycle == cycle
        select new ArenaRankingEntry(child.Key, player.cycle == cycle ? player.score : player.ended!.score);

    JsonNode GuardsOf(string userId, long now)
    {
        var defenseRecord = store.Read(CurrentDefensePath(userId, now))!.AsObject();
        var party = PartyOf(defenseRecord, store.FindUser(userId)?.globalStatuses);
        party["power"] = defenseRecord["power"]?.DeepClone();
        return party;
    }

    string CurrentDefensePath(string userId, long now) => DefensePath(config, userId, config.ClassAt(now) ?? 0);
}
