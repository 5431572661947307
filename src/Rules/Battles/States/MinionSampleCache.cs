using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.States;

/// Creates samples of minions that aren't summoned yet, so that the auto-battle and the enemies can rate abilities that summon them.
public sealed class MinionSampleCache(BattleEngineUtils battle)
{
    readonly Dictionary<(ICharacter Summoner, int Id), ICharacter> samples = [];

    public ICharacter Get(ICharacter summoner, int id, int level)
    {
        if (samples.TryGetValue((summoner, id), out var known) && known.Level == level) return known;
        return samples[(summoner, id)] = battle.AtomicActionUtils.CreateSpawnedCharacter(summoner, new(id, level, summoner.Rank, summoner.AscensionLevel));
    }
}
