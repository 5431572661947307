/*
 * Copies the list of resolved rewards on creation, so that later changes to the caller's list
 * don't affect the screen.
 */
namespace Game.Completion;

/// Chests that the player opens one after another.
public sealed record ContainerRewardCompletionScreenPayload(IReadOnlyList<ResolvedContainerReward> ResolvedContainerRewards) : ICompletionScreenMinimalPayload
{
    public IReadOnlyList<ResolvedContainerReward> ResolvedContainerRewards { get; } = [.. ResolvedContainerRewards];
    public CompletionScreenViewState ViewState => CompletionScreenViewState.CollectContainerReward;
}
