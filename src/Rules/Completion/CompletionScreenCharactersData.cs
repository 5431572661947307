using Game.Campaign;
using Game.Characters;

namespace Game.Completion;

/// The characters of a battle, as they were before they gained experience. Rewards and survivors are identified by serial ids.
public sealed record CompletionScreenCharactersData(
    IReadOnlyList<ICharacter> StartingCharacters, IReadOnlyList<ICharacter>? CharactersBeforeXp, IReadOnlyDictionary<int, GainedRewards>? RewardsPerCharacter,
    IReadOnlyList<int>? Survivors, ICharacter? Dragon, IReadOnlyDictionary<ICharacter, ICharacter>? SpawnToSummoner = null)
{
    public IReadOnlyList<ICharacter> StartingCharacters { get; } = [.. StartingCharacters];
    public IReadOnlyList<ICharacter> CharactersBeforeXp { get; } = [.. CharactersBeforeXp ?? []];
    public IReadOnlyDictionary<int, GainedRewards> RewardsPerCharacter { get; } = RewardsPerCharacter?.ToDictionary() ?? [];

    /// The serial ids of the player's characters who have survived the battle. Null if the result screen doesn't show who has fallen.
    public IReadOnlyList<int>? Survivors { get; } = Survivors?.ToArray();
    public IReadOnlyDictionary<ICharacter, ICharacter> SpawnToSummoner { get; } = SpawnToSummoner?.ToDictionary() ?? [];
}
