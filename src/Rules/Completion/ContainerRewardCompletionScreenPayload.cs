namespace Game.Completion;

/// Chests, to be opened one after the other.
public sealed record ContainerRewardCompletionScreenPayload(IReadOnlyList<ResolvedContainerReward> ResolvedContainerRewards) : ICompletionScreenMinimalPayload
{
    public IReadOnlyList<ResolvedContainerReward> ResolvedContainerRewards { get; } = [.. ResolvedContainerRewards];
    public CompletionScreenViewState ViewState => CompletionScreenViewState.CollectContainerReward;
}
