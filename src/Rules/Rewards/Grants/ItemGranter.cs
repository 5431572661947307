using Game.LiveEvents.DeckOfFate;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Logging;

namespace Game.Rewards.Grants;

sealed class ItemGranter(IPlayerSideQuestManager missions, IDeckLiveEventProvider decks) : RewardGranterBase(RewardType.item)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (reward.IsMysteryXpTome) return GiveDrawn(player, PlayerReward.RandomXpTome(reward.amount), "Mystery XP Tome", source);
        if (reward.IsRandomDragonFood) return GiveDrawn(player, ConsumableItemSystem.ResolveRandomDragonFood(reward), "random dragon food", source);

        if (reward.itemType == PurchaseableItemTypes.DeckCurrency) return GiveDeckCurrency(player, reward.amount);
        if (reward.itemType != PurchaseableItemTypes.InstantItem)
            player.AddItemToInventory(reward.itemType, reward.itemId, reward.amount);
        else if (reward.IsXpItem)
            player.GainExperience(reward.amount, ExperienceHolder.ExperienceSource.PlayerGainedXp, showLevelUpScreen: true);

        if (ConsumableItemSystem.DragonFoodItemIdToColorAndSize(reward.itemId) is var (_, size))
            missions.NotifyCountMission(new CountWinDragonFoodOfSizeMissionPayload(size, reward.amount));
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward) => player.SubtractItemFromInventory(reward.itemType, reward.itemId, reward.amount);
    public override long? Balance(IPlayer player, PlayerReward reward) =>
        reward.itemType is PurchaseableItemTypes.InstantItem or PurchaseableItemTypes.DeckCurrency ? null : player.itemAmount(reward.itemType, reward.itemId);

    /// Gives the reward that was randomly selected for a placeholder, such as a random tome. It is given separately, so that its own amount limit applies.
    /// `name` is the placeholder's name for the log. Always returns true.
    static bool GiveDrawn(IPlayer player, PlayerReward drawn, string name, GameSource source)
    {
        VududuzLogger.LogWarning($"Trying to collect {name}, should have been mutated prior to this point");
        player.CollectReward(drawn, source, shouldSave: true);
        return true;
    }

    /// Adds coins for turning cards to the current event Deck of Fate, the only one in which they can be spent. False if there is no such event.
    bool GiveDeckCurrency(IPlayer player, int amount)
    {
        var deck = decks.GetLatestDeckEvent();
        if (deck != null) player.AddDeckCurrency(deck.Id, amount);
        else VududuzLogger.LogReportedError("Tried to add deck currency but there is no active deck event");
        return deck != null;
    }
}
