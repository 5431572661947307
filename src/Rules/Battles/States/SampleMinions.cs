/*
 * Creates a minion through CreateSpawnedCharacter on the first request and keeps it per summoner
 * and id, so that repeated ratings reuse one object.
 */
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.States;

/// Minions that nobody summoned yet, for those who think about it.
public sealed class SampleMinions(BattleEngineUtils battle)
{
    readonly Dictionary<(ICharacter Summoner, int Id), ICharacter> samples = [];

    public ICharacter Get(ICharacter summoner, int id, int level)
    {
        // A sample of another level is replaced: after level 3, a request for level 4 creates a
        // new minion and overwrites the entry.
        if (samples.TryGetValue((summoner, id), out var known) && known.Level == level) return known;
        return samples[(summoner, id)] = battle.AtomicActionUtils.CreateSpawnedCharacter(summoner, new(id, level, summoner.Rank, summoner.AscensionLevel));
    }
}
