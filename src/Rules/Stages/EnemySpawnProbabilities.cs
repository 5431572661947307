using Infrastructure.Chance;

namespace Game.Stages;

/// Defines a randomly generated group of enemies.
public sealed record EnemySpawnProbabilities
{
    public int MinPartySize { get; init; } = 5;
    public int MaxPartySize { get; init; } = 5;
    public int Rank { get; init; }
    public int Level { get; init; }
    public int AscensionLevel { get; init; }
    public IReadOnlyList<SingleEnemyProbability> EnemyProbabilities { get; init; } = [];

    public CustomEnemyDefinition GetRandomEnemyDefinition()
    {
        var party = new int[GameRandom.NextIntInRange(MinPartySize, MaxPartySize)];
        var spots = Enumerable.Range(0, party.Length).ToList();
        var candidates = EnemyProbabilities.ToList();
        while (candidates.Count > 0 && spots.Count > 0)
        {
            var enemy = candidates.Select(candidate => (candidate, candidate.spawnWeight)).ToList().RandomElementForWeights().Item;
            var spot = GameRandom.Next(spots.Count);
            party[spots[spot]] = enemy.characterId;
            spots.RemoveAt(spot);
            if (enemy.maxInParty > 0 && party.Count(id => id == enemy.characterId) == enemy.maxInParty) candidates.Remove(enemy);
        }
        return new(customAttributes: true, Level, Rank, AscensionLevel, [.. party.Where(id => id > 0)]);
    }
}

/// The chance of an enemy in a randomly generated group. A maxInParty of 0 means that it can occur any number of times.
public sealed record SingleEnemyProbability(int characterId, int spawnWeight, int maxInParty = 0);
