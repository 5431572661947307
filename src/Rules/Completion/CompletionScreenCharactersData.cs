using Game.Campaign;
using Game.Characters;

namespace Game.Completion;

/// Who fought, as they were before they got experience. Gains and survivors are found by serial ids.
public sealed record CompletionScreenCharactersData(
    IReadOnlyList<ICharacter> StartingCharacters, IReadOnlyList<ICharacter>? CharactersBeforeXp, IReadOnlyDictionary<int, GainedRewards>? RewardsPerCharacter,
    IReadOnlyList<int>? Survivors, ICharacter? Dragon, IReadOnlyDictionary<ICharacter, ICharacter>? SpawnToSummoner = null)
{
    public IReadOnlyList<ICharacter> StartingCharacters { get; } = [.. StartingCharacters];
    public IReadOnlyList<ICharacter> CharactersBeforeXp { get; } = [.. CharactersBeforeXp ?? []];
    public IReadOnlyDictionary<int, GainedRewards> RewardsPerCharacter { get; } = RewardsPerCharacter?.ToDictionary() ?? [];

    /// Null if nobody can be lost in this battle.
    public IReadOnlyList<int>? Survivors { get; } = Survivors?.ToArray();
    public IReadOnlyDictionary<ICharacter, ICharacter> SpawnToSummoner { get; } = SpawnToSummoner?.ToDictionary() ?? [];
}
