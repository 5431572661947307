/*
 * Each visit first summons the dragons whose kind the player doesn't own yet, then upgrades the
 * owned ones, and spends coins in the dragon shop last. Press and Sharpen come from HeroesHabit
 * and repeat an upgrade until the altar refuses. While the lord saves gold, the whole visit is
 * skipped, the summons included.
 */
using Game.Altars;
using Game.Campaign;
using Game.Characters;
using Game.Dragons;
using Game.Shop;
using Game.StaticData;
using Game.Summons;

namespace Tests.Years;

/// Summons dragons with their shards, feeds them and gives them all jokers, the strongest first, and spends the dragon coins.
sealed class DragonsHabit : Habit
{
    /// Before heroes and artifacts use the gold.
    public override int Order => 39;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        if (!lord.IsOpen(UnlockItemType.Dragons) || lord.IsSavingGold) return;
        var (altars, jokers) = (lord.Get<AltarDependencies>(), lord.Get<JokerShards>());
        foreach (var dragon in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(one => one.IsDragon && lord.Player.AllDragons.All(known => known.BaseId != one.id)))
            lord.Get<ISummonHelper>().PerformShardsSummon(dragon.id);
        // The list is fixed before the first upgrade, so a dragon that gains power in the loop
        // neither moves nor comes up twice.
        foreach (var dragon in lord.Player.AllDragons.OrderByDescending(dragon => dragon.Power).ToList())
        {
            jokers.TryRedeem(dragon, jokers.MaxRedeemable(dragon));
            HeroesHabit.Press(new DragonRankUpAltarViewModel(altars), dragon);
            var meals = new DragonLevelUpAltarViewModel(altars);
            meals.SetTargetCharacter(dragon);
            // The upgrade only happens if the selected meals would lift the dragon above his
            // present level.
            if (meals.ShouldShowAutoButton && meals.AutoFill(meals.AutoMaxLevel) > dragon.Level) meals.PerformCharacterUpgrade();
            HeroesHabit.Sharpen(new DragonAbilitiesAltarViewModel(altars), dragon);
        }

        var shop = lord.Manor.Make<DragonsShopViewModel>();
        shop.Init();
        // Payment is checked again for each tile, because an earlier purchase may have used up the
        // coins.
        foreach (var tile in shop.Sections.SelectMany(section => section.Items).Where(tile => !tile.ShouldShowPurchasedOverlay).ToList())
            if (lord.Get<PurchaseService>().CanPay(tile.Purchasable)) lord.Get<PurchaseService>().TryPurchase(tile.Purchasable);
    });
}
