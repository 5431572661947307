using Game.Analytics;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Progressive;
using Game.Saves;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.LiveEvents.DeckOfFate;

public interface IDeckCardRewardManager
{
    /// Raised when the player has revealed a card in the event Deck of Fate, with the event's id.
    event Action<string>? OnCardCollected;

    int CostPerCard { get; }

    /// Pays for a card of the event Deck of Fate, turns it and gives its reward, all in one transaction. Null if the card can't be turned.
    DeckCardFlipResult? TryFlipCard(LiveEventData liveEventData, int cardIndex);

    /// The reward of the next card in the event Deck of Fate, regardless of which card the player chooses. Null if all are revealed.
    PlayerReward? GetCurrentReward(LiveEventData liveEventData);

    (PlayerReward? Reward, int MilestoneIndex, bool IsLastMilestone) GetProgressionMilestoneRewardAfterCardCollection(LiveEventData liveEventData);

    /// The reward of the card at this position in the event Deck of Fate. Null until the player has turned the card.
    PlayerReward? GetCollectedRewardAtCardIndex(LiveEventData liveEventData, int cardIndex);

    void MarkCurrentRewardAsCollected(LiveEventData liveEventData, int collectedIndex);
    PlayerReward? GetRewardAtIndex(LiveEventData liveEventData, int rewardIndex);
    int GetRewardCount(LiveEventData liveEventData);

    /// The number of cards in the event Deck of Fate that the player hasn't turned yet.
    int GetHiddenCards(LiveEventData liveEventData);

    /// The number of hidden cards in the event Deck of Fate that the player can afford to reveal now.
    int GetUnclaimedRewards(LiveEventData liveEventData);
}

/// The result of revealing a card in the event Deck of Fate: the card's reward, and additional rewards for the number of cards revealed so far. Containers
/// are the chests among them, with their contents.
public sealed record DeckCardFlipResult(PlayerReward Reward, IReadOnlyList<PlayerReward> MilestoneRewards, IReadOnlyList<ResolvedContainerReward> Containers)
{
    public bool HasMore => MilestoneRewards.Count > 0 || Containers.Count > 0;
}

/// Manages the cards of the event Deck of Fate. The order of the rewards is determined before the first card is revealed, so it doesn't matter which card the
/// player chooses.
public sealed class DeckCardRewardManager(ILocalPlayerProvider players,
    DeckProgressConfigObject progress, GameEconomyDataObject economy, ISimpleRewardsHandler rewards,
    IChanceRewardDataManager chests, ISaveGameService saves, IAnalyticsManager analytics, ITimeProvider clock) : IDeckCardRewardManager
{
    const string Source = "DeckOfFate";

    public event Action<string>? OnCardCollected;

    public int CostPerCard => economy.DeckOfFateEconomy.costPerCard;

    IPlayer Player => players.LocalPlayer!;

    public DeckCardFlipResult? TryFlipCard(LiveEventData liveEventData, int cardIndex)
    {
        if (liveEventData.IsPromotion(clock) || GetCollectedRewardAtCardIndex(liveEventData, cardIndex) is not null) return null;
        var (id, owned) = (liveEventData.id!, DeckOf(liveEventData).currencyOwned);
        if (owned < CostPerCard || GetCurrentReward(liveEventData) is not { } reward) return null;

        using (saves.BeginTransaction())
        {
            MarkCurrentRewardAsCollected(liveEventData, cardIndex);
            Player.SetDeckCurrency(id, owned - CostPerCard);      // after the card is marked, since listeners count the remaining cards
            List<PlayerReward> grantedRewards = [.. Give(reward).Where(part => part.IsContainerResolvedReward)];
            var deck = DeckOf(liveEventData);
            analytics.ReportDeckCardFlipped(deck.cardsCollected, deck.orderedRewardIndexes!.Count - deck.cardsCollected, reward);

            var containers = ResolvedContainerReward.Group(grantedRewards.Cast<ContainerResolvedPlayerReward>());
            var (milestone, index, isLast) = GetProgressionMilestoneRewardAfterCardCollection(liveEventData);
            if (milestone is null) return new(reward, [], containers);
            analytics.ReportDeckBarrelOpened(milestone, index + 1, deck.cardsCollected, isLast);
            if (milestone.IsChanceReward && chests.ConvertToChanceReward(milestone) is { } barrel)
                return new(reward, [], [.. containers, .. rewards.HandleChanceRewards([barrel], Source, shouldShowCompletionScreen: false)]);
            return new(reward, Give(milestone), containers);
        }
    }

    public PlayerReward? GetCurrentReward(LiveEventData liveEventData)
    {
        var deck = DeckOf(liveEventData);
        var order = DrawOrderIfNeeded(deck, GetRewardCount(liveEventData));
        if (order.TryGetAtIndexSilent(deck.cardsCollected, -1) is >= 0 and var next) return GetRewardAtIndex(liveEventData, next)?.GetCopy();
        VududuzLogger.LogReportedError($"Attempted to get card reward index at {deck.cardsCollected} but only {order.Count} rewards are available");
        return null;
    }

    public (PlayerReward? Reward, int MilestoneIndex, bool IsLastMilestone) GetProgressionMilestoneRewardAfterCardCollection(LiveEventData liveEventData)
    {
        var collected = DeckOf(liveEventData).cardsCollected;
        foreach (var (index, milestone) in progress.milestones.Index())
            if (milestone.Wins == collected) return (milestone.Reward, index, index == progress.milestones.Count - 1);
        return default;
    }

    public PlayerReward? GetCollectedRewardAtCardIndex(LiveEventData liveEventData, int cardIndex) =>
        (DeckOf(liveEventData).collectedCardIndexToRewardIndex ??= []).TryGetValue(cardIndex, out var reward) ? GetRewardAtIndex(liveEventData, reward) : null;

    public void MarkCurrentRewardAsCollected(LiveEventData liveEventData, int collectedIndex)
    {
        var deck = DeckOf(liveEventData);
        var flippedCards = deck.collectedCardIndexToRewardIndex ??= [];
        if (!flippedCards.TryAdd(collectedIndex, deck.orderedRewardIndexes![deck.cardsCollected]))
            VududuzLogger.LogReportedError(
                $"Attempting to save card reward at index {deck.cardsCollected} to {collectedIndex} but it has already been collected. "
                + $"Current index: {flippedCards[collectedIndex]}");
        deck.cardsCollected++;
        SafeInvoker.Run(() => OnCardCollected?.Invoke(liveEventData.id!));
    }

    public PlayerReward? GetRewardAtIndex(LiveEventData liveEventData, int rewardIndex)
    {
        var cards = liveEventData.personalTiers ?? [];
        if (rewardIndex >= 0 && rewardIndex < cards.Length && cards[rewardIndex].rewards is [var reward, ..]) return reward;
        VududuzLogger.LogReportedError(rewardIndex >= 0 && rewardIndex < cards.Length
            ? $"Attempted to get card reward at {rewardIndex} but no rewards are configured"
            : $"Attempted to get card reward at {rewardIndex} but only {cards.Length} rewards are available");
        return null;
    }

    public int GetRewardCount(LiveEventData liveEventData) => liveEventData.personalTiers?.Length ?? 0;

    public int GetHiddenCards(LiveEventData liveEventData) => GetRewardCount(liveEventData) - DeckOf(liveEventData).cardsCollected;
    public int GetUnclaimedRewards(LiveEventData liveEventData) => Math.Min(DeckOf(liveEventData).currencyOwned / CostPerCard, GetHiddenCards(liveEventData));

    /// The order in which the cards of the event Deck of Fate give their rewards. Shuffled again if the number of cards has changed.
    static List<int> DrawOrderIfNeeded(DeckSaveData deck, int cards)
    {
        if (deck.orderedRewardIndexes?.Count == cards) return deck.orderedRewardIndexes;
        deck.orderedRewardIndexes = [.. Enumerable.Range(0, cards)];
        deck.orderedRewardIndexes.Shuffle();
        return deck.orderedRewardIndexes;
    }

    DeckSaveData DeckOf(LiveEventData liveEventData) => Player.data.GetDeckSaveData(liveEventData.id!);
    IReadOnlyList<PlayerReward> Give(PlayerReward reward) => rewards.HandleRewards([reward], Source, TabBarBehavior.Hide, shouldShowCompletionScreen: false);
}

public static class DeckAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportDeckCardFlipped(int cardNumber, int remainingCards, PlayerReward reward) =>
            analytics.Report("DeckCardFlipped", ("CardNumber", cardNumber), ("RemainingCards", remainingCards),
                ("ItemId", reward.itemId), ("ItemName", reward.AnalyticsName), ("Amount", reward.amount));

        /// Reports to analytics that the player got an additional reward for revealing a number of cards in the event Deck of Fate. milestone is counted from
        /// 1.
        public void ReportDeckBarrelOpened(PlayerReward barrel, int milestone, int numOfCards, bool isFinalMilestone) =>
            analytics.Report("DeckBarrelOpened", ("BarrelType", barrel.AnalyticsName),
                ("NumOfCards", numOfCards), ("Milestone", milestone), ("FinalMilestone", isFinalMilestone));
    }
}
