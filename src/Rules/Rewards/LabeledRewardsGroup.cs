namespace Game.Rewards;

/// Rewards that share a badge, for example those for a first victory or for a pass.
public sealed record LabeledRewardsGroup(
    IReadOnlyList<PlayerReward> Rewards, bool ShouldShowFirst, ILabeledData.LabelType Type, string? LabelColorName, string? Label) : ILabeledData;

/// Rewards that are shown with the same badge, such as that for a first victory, before the player gets them. Their amounts are ranges.
public sealed record LabeledRangedRewardsGroup(
    List<RewardWithRange> Rewards, ILabeledData.LabelType Type, string? LabelColorName, string? Label) : ILabeledData;

public static class LabeledRewardsGroupExtensions
{
    public static T? FindByLabel<T>(this IReadOnlyList<T>? allGroups, string? label) where T : class, ILabeledData =>
        allGroups?.FirstOrDefault(group => group.Label == label);

    public static LabeledRangedRewardsGroup GetOrCreateGroup(this List<LabeledRangedRewardsGroup> allGroups, string label, ILabeledData.LabelType labelType)
    {
        if (allGroups.FindByLabel(label) is { } found) return found;
        var group = new LabeledRangedRewardsGroup([], labelType, null, label);
        allGroups.Add(group);
        return group;
    }
}
