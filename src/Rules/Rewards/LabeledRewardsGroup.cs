namespace Game.Rewards;

/// Rewards that share a badge: those for the first victory, for speed, for a pass. Some stand before all others.
public sealed record LabeledRewardsGroup(
    IReadOnlyList<PlayerReward> Rewards, bool ShouldShowFirst, ILabeledData.LabelType Type, string? LabelColorName, string? Label) : ILabeledData;

/// The same, before chance has told how much it is.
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
