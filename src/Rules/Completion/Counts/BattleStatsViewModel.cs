using Game.Characters;

namespace Game.Completion.Counts;

/// What each party member did in a battle, including the characters that he summoned.
public sealed class BattleStatsViewModel
{
    public BattleStatsViewModel(IEnumerable<ICharacter> party, ICharacter? dragon, IReadOnlyDictionary<ICharacter, ICharacter>? spawnToSummoner)
    {
        var spawns = (spawnToSummoner ?? new Dictionary<ICharacter, ICharacter>()).ToLookup(pair => pair.Value, pair => pair.Key);
        Rows = [.. party.Append(dragon).OfType<ICharacter>().Distinct().Select(character => (character, StatsSummary.Of([character, .. spawns[character]])))];
        MaxStats = new(Most(stats => stats.DamageDealt), Most(stats => stats.DamageTaken), Most(stats => stats.HealthHealed), Most(stats => stats.HealthGiven));

        float Most(Func<StatsSummary, float> value) => Rows.Select(row => value(row.Stats)).Append(0).Max();
    }

    public IReadOnlyList<(ICharacter Character, StatsSummary Stats)> Rows { get; }

    /// The highest damage and healing values of any member of the party, for comparing the others with them.
    public StatsSummary MaxStats { get; }

    /// What a character and those he summoned did in one battle. HealthHealed is what he healed others, HealthGiven what he was healed by others.
    public readonly record struct StatsSummary(float DamageDealt, float DamageTaken, float HealthHealed, float HealthGiven)
    {
        internal static StatsSummary Of(ICharacter[] all) => new(
            all.Sum(one => one.ContextData.DamageDealt), all.Sum(one => one.ContextData.DamageTaken),
            all.Sum(one => one.ContextData.HealthHealed), all.Sum(one => one.ContextData.HealthGiven));
    }
}
