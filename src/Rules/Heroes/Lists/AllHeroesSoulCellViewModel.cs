using Game.Altars;
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Heroes.Lists;

/// Souls of the rank that the hero has, or those that suit every rank.
public sealed class AllHeroesSoulCellViewModel(ICharacter character, IPlayer player,
    HeroSoulType heroSoulType, Func<bool> canSacrificeMoreFunc, int itemsUsed = 0)
    : AllHeroesItemCellViewModel(player, heroSoulType == HeroSoulType.Mega ? PurchaseableItemTypes.MegaHeroSoul : PurchaseableItemTypes.HeroSoul,
        heroSoulType == HeroSoulType.Mega ? ITEM_ID_MEGA_HERO_SOUL : HeroSoulItemIdForRank(character.Rank), itemsUsed)
{
    public event Action<HeroSoulType, int>? OnItemsUsedChanged;

    public override AllHeroesCellType CellType => AllHeroesCellType.HeroSoul;
    public HeroSoulType HeroSoulType { get; } = heroSoulType;
    public override int Stars { get; } = heroSoulType == HeroSoulType.Mega ? 0 : character.Rank;

    protected override bool IsMoreWanted => canSacrificeMoreFunc();

    protected override void TellAltar() => OnItemsUsedChanged?.Invoke(HeroSoulType, ItemsUsed);
}
