using Game.Campaign;
using Game.Characters;

namespace Game.Completion;

/// Who fought, as they were before they learnt from it. Gains and survivors go by serial numbers.
public sealed record CompletionScreenCharactersData(
    IReadOnlyList<ICharacter> StartingCharacters, IReadOnlyList<ICharacter>? CharactersBeforeXp, IReadOnlyDictionary<int, GainedRewards>? RewardsPerCharacter,
    IReadOnlyList<int>? Survivors, ICharacter? Dragon, IReadOnlyDictionary<ICharacter, ICharacter>? SpawnToSummoner = null)
{
    public IReadOnlyList<ICharacter> StartingCharacters { get; } = [.. StartingCharacters];
    public IReadOnlyList<ICharacter> CharactersBeforeXp { get; } = [.. CharactersBeforeXp ?? []];
    public IReadOnlyDictionary<int, GainedRewards> RewardsPerCharacter { get; } = RewardsPerCharacter?.ToDictionary() ?? [];

    /// None where nobody is lost.
    public IReadOnlyList<int>? Survivors { get; } = Survivors?.ToArray();
    public IReadOnlyDictionary<ICharacter, ICharacter> SpawnToSummoner { get; } = SpawnToSummoner?.ToDictionary() ?? [];
}
