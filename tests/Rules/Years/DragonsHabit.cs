using Game.Altars;
using Game.Campaign;
using Game.Dragons;
using Game.Shop;

namespace Tests.Years;

/// Feeds the dragons, the strongest first, and buys shards for coins.
sealed class DragonsHabit : Habit
{
    public override int Order => 41;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        if (!lord.IsOpen(UnlockItemType.Dragons)) return;
        var (altars, jokers) = (lord.Get<AltarServices>(), lord.Get<JokerShards>());
        foreach (var dragon in lord.Player.AllDragons.OrderByDescending(dragon => dragon.Power).ToList())
        {
            if (jokers.ShardsNeededForNextRank(dragon) is > 0 and var missing && missing <= jokers.JokerShardsOwned(dragon)) jokers.TryRedeem(dragon, missing);
            HeroesHabit.Press(new DragonRankUpAltarViewModel(altars), dragon);
            var meals = new DragonLevelUpAltarViewModel(altars);
            meals.SetTargetCharacter(dragon);
            if (meals.ShouldShowAutoButton && meals.AutoFill(meals.AutoMaxLevel) > dragon.Level) meals.TryUpgrade();
            HeroesHabit.Sharpen(new DragonAbilitiesAltarViewModel(altars), dragon);
        }

        var shop = lord.Manor.Make<DragonsShopViewModel>();
        shop.Init();
        foreach (var tile in shop.Sections.SelectMany(section => section.Items).Where(tile => !tile.ShouldShowPurchasedOverlay).ToList())
            if (lord.Get<PurchaseService>().CanPay(tile.Item)) lord.Get<PurchaseService>().TryPurchase(tile.Item);
    });
}
