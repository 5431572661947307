using Game.Artifacts;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Stages;
using Game.Stickers;
using Infrastructure.Chance;

namespace Game.Rewards;

public sealed class RewardsMutator(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider sets, IProgressiveRewardsManager progressiveRewards, IMultiBattleManager battles,
    IArtifactSellingFilterApplicator filter, ExpiredStickerConverter expiredStickers) : IRewardsMutator
{
    public List<PlayerReward> MutateRewards(IEnumerable<PlayerReward> rewards, bool allowArtifactsToExceedLimit)
    {
        var room = allowArtifactsToExceedLimit ? int.MaxValue : artifacts.MaxUnequippedArtifactsCount - artifacts.UnequippedArtifactsCount;
        var result = new List<PlayerReward>();
        foreach (var reward in rewards.SelectMany(ResolveInContainer))
        {
            if (reward is { IsArtifactReward: true, WasArtifactMarkedForSell: false })
            {
                // The player's filter for a series of battles only applies to rewards from its battles, not to purchased ones.
                var isWanted = allowArtifactsToExceedLimit || !battles.IsMultiBattleRunning || filter.ShouldKeepArtifact(reward.ToPersistedArtifact(artifacts));
                if (isWanted && room > 0) room--;
                else Sell(reward, canBeBoughtBack: isWanted);
            }
            result.Add(reward);
        }
        return result;
    }

    IEnumerable<PlayerReward> Resolve(PlayerReward reward)
    {
        if (expiredStickers.CompensationFor(reward) is { amount: > 0 } pay) return [pay];
        if (reward.IsMysteryXpTome) return [PlayerReward.RandomXpTome(reward.amount)];
        if (reward.IsRandomDragonFood) return [ConsumableItemSystem.ResolveRandomDragonFood(reward)];
        if (reward.IsAnvilReward) return Forge(reward);
        if (reward.IsProgressiveReward) return progressiveRewards.CollectProgressiveRewards(reward, reward.amount).SelectMany(ResolveInContainer);
        if (reward is { IsGlyphReward: true, GlyphType: GlyphType.RandomGlyph })
            return [PlayerReward.PlayerGlyphReward(GlyphTypeExtensions.GetRandomGlyphType(), reward.GlyphRank, reward.amount)];
        if (reward is { IsArtifactReward: true, persistedArtifact: null, WasArtifactMarkedForSell: false })
        {
            reward = reward.GetCopy();                            // copied, since the artifact would otherwise stay in the content table and be given again
            if (reward.ArtifactType == ArtifactType.RandomArtifact) reward.ArtifactType = ArtifactTypeExtensions.GetRandomArtifactType();
        }
        return [reward];
    }

    /// Replaces a placeholder, such as a random artifact, by actual rewards. If the placeholder was drawn from a container of several rewards, they keep the
    /// reference to that container.
    IEnumerable<PlayerReward> ResolveInContainer(PlayerReward drawn) => Resolve(drawn).Select(reward =>
        drawn is ContainerResolvedPlayerReward inside && reward is not ContainerResolvedPlayerReward
            ? new ContainerResolvedPlayerReward(inside.ContainerReward, inside.ContainerDefinition, reward)
            : reward);

    /// Creates the artifacts that the player gets from an anvil, a reward of random artifacts. All have the same random rank.
    IEnumerable<PlayerReward> Forge(PlayerReward anvil)
    {
        var rank = GameRandom.NextIntInRange(anvil.AnvilMinRank, anvil.AnvilMaxRank);
        var setIds = sets.AnvilSetsWhitelist.Where(set => set.Rarity == anvil.AnvilRarity).Select(set => set.Id).ToList();
        for (var i = 0; i < anvil.amount; i++)
            yield return PlayerReward.PlayerArtifactReward(setIds.RandomElement(), rank, ArtifactTypeExtensions.GetRandomArtifactType(), extraSubModifiers: 0);
    }

    void Sell(PlayerReward reward, bool canBeBoughtBack)
    {
        reward.sellForGold = ArtifactUtils.ArtifactSellValue(reward.ToPersistedArtifact(artifacts));
        reward.soldForGoldIsBuyBackEligible = canBeBoughtBack;
    }
}
