using Game.Players;
using Game.Rewards.Items;

namespace Tests.Players;

/// The player's level, and the goods that he hasn't spent by that evening.
sealed class GrownPurse : IGrownShare
{
    public int Order => -2;

    public void Grow(Household home, Pace pace)
    {
        home.Player.playerState = PlayerStates.Overworld;
        home.Player.data.numOfDaysPlaying = pace.Day;
        home.Player.data.sessionsCount = 2 * pace.Day;
        home.Player.IncreaseLevelTo(pace.PlayerLevel);
        home.Player.data.didShowAskForRatingPopup = true;          // it is shown on the first day
        home.Player.AddGold(pace.StageGold * 40);
        home.Player.AddDiamonds(300 + 10 * pace.Day);

        // From a guild that he has left.
        if (pace.Day >= 180) home.Player.AddItemToInventory(PurchaseableItemTypes.GuildShopCurrency, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY, 1000);
    }
}
