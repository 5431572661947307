using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Backend.Store;

namespace Backend.Arenas;

/// A battle between two players of an arena, as the game receives it: first as an offer, then in the logs of both.
sealed class ArenaBattle : StoredRecord
{
    public const int Undecided = -2;

    public int potentialBattleId, selectedMapIndex = -1, battleResult = Undecided, partyClass, towerLevel;
    public bool isAttack;
    public string defenderFirebaseId = "", attackerFirebaseId = "";
    public string? defenderDisplayName, defenderGuildTag, attackerDisplayName, attackerGuildTag;
    public int defenderScore, attackerScore;
    public long? endTime;
    /// The opponent's heroes, dragon and artifacts, in the form in which a leaderboard sends them.
    public JsonNode? party;
    public ScoreChanges attackStats = new(0, 0), defendStats = new(0, 0);

    /// Copies the battle for a log, which only shows who has fought.
    public ArenaBattle WithoutArtifacts()
    {
        var copy = (ArenaBattle)MemberwiseClone();
        copy.party = party!.DeepClone();
        copy.party["artifacts"] = new JsonArray();
        return copy;
    }

    /// Copies the attacker's battle for the log of the player whom he attacked.
    public ArenaBattle AsSeenByDefender(int id, JsonNode attackers)
    {
        var copy = (ArenaBattle)MemberwiseClone();
        (copy.potentialBattleId, copy.isAttack, copy.party, copy.selectedMapIndex, copy.towerLevel) = (id, false, attackers, 0, 0);
        return copy;
    }
}

/// The arena points that one side of a battle gains by a victory and loses by a defeat.
sealed record ScoreChanges([property: JsonPropertyName("winScoreDelta")] int Win, [property: JsonPropertyName("loseScoreDelta")] int Loss)
{
    public static implicit operator ScoreChanges((int Win, int Loss) points) => new(points.Win, points.Loss);

    public int For(bool isWon) => isWon ? Win : Loss;
}

/// An opponent whom a player may attack in the arena's cycle.
sealed class ArenaOffer : StoredRecord
{
    [JsonRequired] public int cycle;
    [JsonRequired] public ArenaBattle battle = new();
    public int? result;
    /// The player's score after each battle that he has reported.
    public Dictionary<string, int> attempts = [];
}

/// An entry in the log of a player's arena battles.
sealed class ArenaLogEntry : StoredRecord
{
    [JsonRequired] public int cycle, id, result;
    [JsonRequired] public ArenaBattle potentialBattle = new();
}

/// The points that simulated players have won or lost against real ones in the arena's cycle, by their numbers.
sealed class ArenaMoves : StoredRecord
{
    [JsonRequired] public int cycle;
    public Dictionary<int, int> by = [];
    /// Those of the cycle before, for players who end it later.
    public ArenaMoves? last;
}
