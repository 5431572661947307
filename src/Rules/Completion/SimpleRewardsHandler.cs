/*
 * Gives rewards and opens chests inside one save transaction, then requests the screen that shows
 * them. HandleRewards splits its input into plain rewards and chests, while HandleChanceRewards
 * takes only chests. Both pass chests to Open, which draws the contents and hands them to the
 * player at once, so callers only gather the results. The screen is requested after the
 * transaction's block has ended.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Progressive;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Completion;

public sealed class SimpleRewardsHandler(
    ICompletionScreenPayloadCreator payloads, ILocalPlayerProvider players, IProjectContextSignalBus signals, IRewardsMutator mutator,
    IChanceRewardDataManager chests, ISaveGameService saves) : ISimpleRewardsHandler
{
    IPlayer Player => players.LocalPlayer!;

    public IReadOnlyList<PlayerReward> HandleRewards(
        IEnumerable<PlayerReward> rewards, string source, TabBarBehavior tabBarBehavior, bool shouldShowCompletionScreen, string? sourceDetails)
    {
        List<PlayerReward> grantedRewards;
        using (saves.BeginTransaction())
        {
            // The rewards may belong to the content and are modified here, so only copies are given.
            var resolved = mutator.MutateRewards(rewards.Select(Copy), allowArtifactsToExceedLimit: true).ToLookup(reward => reward.IsChanceReward);
            // Holds only the plain rewards while CollectRewards runs. Chest contents are appended
            // afterwards because Open has already collected them, and collecting them here too
            // would give them twice.
            grantedRewards = [.. resolved[false]];
            Player.CollectRewards(grantedRewards, new(source), sourceDetails);
            // OpenAll is lazy. AddRange runs it to its end here, so the draws happen within the
            // transaction.
            foreach (var chest in resolved[true]) grantedRewards.AddRange(OpenAll(chest, source, sourceDetails));
        }

        if (shouldShowCompletionScreen) ShowRewardsCompletionScreen(grantedRewards, tabBarBehavior);
        return grantedRewards;
    }

    public IReadOnlyList<ResolvedContainerReward> HandleChanceRewards(
        IEnumerable<ChanceReward> chanceRewards, string source, bool shouldShowCompletionScreen, string? sourceDetailsPrefix, bool allowArtifactsToExceedLimit)
    {
        List<ResolvedContainerReward> opened;
        // The collection expression runs the lazy Select before the block ends, which keeps the
        // draws in the transaction and opens each chest just once.
        using (saves.BeginTransaction())
            opened =
                [.. chanceRewards.Select(chest => new ResolvedContainerReward(chest, Open(chest, source, sourceDetailsPrefix, allowArtifactsToExceedLimit)))];

        if (shouldShowCompletionScreen) ShowContainerRewardsCompletionScreen(opened);
        return opened;
    }

    public void ShowRewardsCompletionScreen(IReadOnlyList<PlayerReward>? rewards, TabBarBehavior tabBarBehavior)
    {
        // The pattern fails for null as well as for an empty list.
        if (rewards is [_, ..]) Show(() => payloads.CreatePayloadForRewards(rewards, onCloseTabBarBehavior: tabBarBehavior));
    }

    public void ShowContainerRewardsCompletionScreen(IReadOnlyList<ResolvedContainerReward>? resolvedContainerRewards)
    {
        if (resolvedContainerRewards is [_, ..]) Show(() => payloads.CreatePayloadForContainerRewards(resolvedContainerRewards));
    }

    /// <summary>
    /// Chest contents and artifacts marked for sale pass through as the same instance. Other
    /// rewards are copied.
    /// </summary>
    static PlayerReward Copy(PlayerReward reward) => reward.IsContainerResolvedReward || reward.WasArtifactMarkedForSell ? reward : reward.GetCopy();

    /// <summary>
    /// The payload is created inside the delegate, so SafeInvoker covers its creation as well as
    /// the signal.
    /// </summary>
    void Show(Func<ICompletionScreenMinimalPayload> createPayload) => SafeInvoker.Run(() => signals.TryFire(new ShowCompletionScreenSignal(createPayload())));

    /// Opens as many chests as the reward's amount, one after another.
    IEnumerable<PlayerReward> OpenAll(PlayerReward reward, string source, string? sourceDetails)
    {
        if (chests.ConvertToChanceReward(reward) is not { } chest) yield break;

        for (var i = 0; i < reward.amount; i++)
        {
            // Read once per opened chest, so its contents share one reference.
            // ResolvedContainerReward.Group compares references to keep them together.
            var container = chest.AsPlayerReward;
            foreach (var content in Open(chest, source, sourceDetails, allowArtifactsToExceedLimit: false))
                yield return new ContainerResolvedPlayerReward(container, chest, content);
        }
    }

    List<PlayerReward> Open(ChanceReward chest, string source, string? detailsPrefix, bool allowArtifactsToExceedLimit)
    {
        var drawn = chest.DrawRewards(allowArtifactsToExceedLimit);
        // A prefix "shop" and a chest named "gold" give the details "shop_gold". Without a prefix
        // the details are null.
        Player.CollectRewards(drawn, new(source, details: string.IsNullOrEmpty(detailsPrefix) ? null : $"{detailsPrefix}_{chest.AnalyticsName}"));
        return drawn;
    }
}
