using Game.Completion;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Panel;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.LiveEvents.Deck;

/// The cards of an event, which the player turns to get rewards. The rewards are given before the animation starts.
public sealed class DeckBoardViewModel(
    IDeckCardRewardManager cards, ILocalPlayerProvider players, LiveEventsPanelGoButtonHandler goButtons,
    ILiveEventCustomAppearanceDataProvider appearances, IRewardsSorter sorter,
    IRewardTypeToDiamondsConverter diamondsConverter, ICompletionScreenPayloadCreator payloads, IProjectContextSignalBus signals)
{
    /// The value in diamonds from which a reward in the event Deck of Fate counts as rare, so that its card is highlighted.
    const float RareWorth = 60;

    DeckCardFlipResult? toCelebrate;
    int animationsToWaitFor;

    /// Raised to turn over a card of the event Deck of Fate. Passes the card's index and its reward.
    public event Action<int, PlayerReward>? OnFlipCardRequired;

    public LiveEvent? LiveEvent { get; private set; }
    public LiveEventData LiveEventData => LiveEvent!.Data;
    public string FlipCostText => "LiveEventsScreen.CostPerFlip".Translate(("cost", cards.CostPerCard));
    public string? FlipCostSprite => appearances.GetPointsIcon(LiveEventData);
    public string CardBackSprite => appearances.GetCardBackSprite(LiveEventData) ?? "card-fate";

    /// The probabilities of all rewards on the cards of the event Deck of Fate.
    public IReadOnlyList<ChanceStatsCellViewModel> Odds => [.. OddsOf(LiveEventData)];

    public void Init(LiveEvent liveEvent)
    {
        LiveEvent = liveEvent;
        (toCelebrate, animationsToWaitFor) = (null, 0);
    }

    public PlayerReward? GetCollectedRewardAtCardIndex(int cardIndex) => cards.GetCollectedRewardAtCardIndex(LiveEventData, cardIndex);
    public bool IsRare(PlayerReward reward) => diamondsConverter.GetDiamondConversionPriceForReward(reward, ifNotFound: 0, considerAmount: true) >= RareWorth;

    /// Turns over a card of the event Deck of Fate. If the player has too few coins for it, shows where to get more.
    public void OnCardClicked(int cardIndex)
    {
        if (LiveEvent!.IsPromotion || toCelebrate is not null || GetCollectedRewardAtCardIndex(cardIndex) is not null) return;
        if (players.LocalPlayer!.GetDeckCurrency(LiveEvent.Id) < cards.CostPerCard)
        {
            goButtons.HandleClick(LiveEvent.MissionType, LiveEvent.IsEnded);
            return;
        }
        if (cards.TryFlipCard(LiveEventData, cardIndex) is not { } flip) return;
        if (flip.HasMore) toCelebrate = flip;
        animationsToWaitFor++;
        OnFlipCardRequired?.Invoke(cardIndex, flip.Reward);
    }

    /// Ends the animations of turned cards when the player leaves the screen of the event Deck of Fate.
    public void Settle()
    {
        animationsToWaitFor = 1;
        OnCardFlipAnimationEnded();
    }

    /// Opens a completed barrel, a reward chest for the number of turned cards, when the last card's animation has ended.
    public void OnCardFlipAnimationEnded()
    {
        if (--animationsToWaitFor > 0 || toCelebrate is not { } flip) return;
        toCelebrate = null;
        signals.TryFire(new ShowCompletionScreenSignal(flip.MilestoneRewards.Count > 0
            ? payloads.CreatePayloadForRewards(flip.MilestoneRewards, onCloseTabBarBehavior: TabBarBehavior.Hide)
            : payloads.CreatePayloadForContainerRewards(flip.Containers)));
    }

    IEnumerable<ChanceStatsCellViewModel> OddsOf(LiveEventData data)
    {
        List<RewardWithRange> kinds = [];
        for (var i = 0; i < cards.GetRewardCount(data); i++)
        {
            if (cards.GetRewardAtIndex(data, i) is not { } reward) continue;
            var known = kinds.FindIndex(kind => kind.reward.IsSimilarReward(reward) && kind.reward.amount == reward.amount);
            if (known < 0) kinds.Add(new(reward, 1, 1));
            else kinds[known] = new(reward, kinds[known].min + 1, kinds[known].max + 1);
        }
        return sorter.ReturnSortedCollection(kinds, shouldSubSortByAmount: true)
            .Select(kind => new ChanceStatsCellViewModel(Describe(kind.reward),
                kind.max)
            { Reward = kind.reward.GetCopy(), ChanceFormatter = count => $"x{(int)count}" });
    }

    static string Describe(PlayerReward reward)
    {
        if (!reward.IsArtifactReward) return reward.DisplayName;
        var extras = reward.ArtifactExtraSubModifiers is > 0 and var count ? $" ({GameConsts.InlineSprites.HammerSpriteName?.Trim()}\u00A0{count})" : "";
        return $"{reward.ArtifactRank} {GenericInlineTextSpriteType.StarGold.ToInlineSprite(spacePrefix: false)}{reward.DisplayName}{extras}";
    }
}
