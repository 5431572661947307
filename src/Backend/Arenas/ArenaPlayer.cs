using System.Text.Json.Serialization;
using Backend.Store;

namespace Backend.Arenas;

/// A player's record in one of the arenas, for the weekly cycle in which he was last seen.
sealed class ArenaPlayer : StoredRecord
{
    /// `start` is the score with which he began the cycle, `battles` counts those that he has fought in it.
    [JsonRequired] public int cycle, score, start, battles;
    /// The later cycle in which he was before the clock was set back.
    public int? later;
    /// The score of the last cycle, from which the ranks of others are still computed.
    public EndedCycle? ended;

    /// The time of his first battle in the cycle. From then on he is attacked.
    public long? since;
    /// The first day of the cycle whose attacks aren't planned yet.
    public int? planned;
    /// The attacks on his defense that are still to come, in order.
    public List<PlannedAttack>? attacks;
    /// The times of the last attacks by real players.
    public List<long> suffered = [];

    /// The last id of an opponent offered to him, or of an entry in his log.
    public int offers;
    /// How often he was offered opponents, and whom the last time.
    public int round;
    public List<string> last = [];

    /// Creates the id for an opponent whom the arena offers to this player, or for an entry in his log. Ids only rise, so none is used twice.
    public int NextId() => ++offers;

    public void ForgetAttacks() => (since, planned, attacks) = (null, null, null);
}

sealed class EndedCycle
{
    public int cycle, score;
}

sealed class PlannedAttack
{
    public string by = "";
    public long at;
}
