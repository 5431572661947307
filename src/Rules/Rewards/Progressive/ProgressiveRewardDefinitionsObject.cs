using Infrastructure.Content;

namespace Game.Rewards.Progressive;

/// All definitions of progressive rewards, which give their contents bit by bit, from progressive-rewards.json.
[Table("rewards/progressive-rewards.json")]
public sealed class ProgressiveRewardDefinitionsObject
{
    public IReadOnlyList<ProgressiveRewardDefinition> progressiveRewardDefinitions { get; init; } = [];

    public ProgressiveRewardDefinition? GetDefinition(int id) => progressiveRewardDefinitions.FirstOrDefault(definition => definition.id == id);
}
