using Game.Altars;
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Heroes.Lists;

/// The cell for souls, which can be used instead of heroes to raise a hero's rank. Contains either souls of the hero's current rank or mega souls, which fit
/// any rank.
public sealed class AllHeroesSoulCellViewModel(ICharacter character, IPlayer player,
    HeroSoulType heroSoulType, Func<bool> canSacrificeMoreFunc, int itemsUsed = 0)
    : AltarItemCellViewModel(player, heroSoulType == HeroSoulType.Mega ? PurchaseableItemTypes.MegaHeroSoul : PurchaseableItemTypes.HeroSoul,
        heroSoulType == HeroSoulType.Mega ? ITEM_ID_MEGA_HERO_SOUL : HeroSoulItemIdForRank(character.Rank), itemsUsed)
{
    public event Action<HeroSoulType, int>? OnItemsUsedChanged;

    public override AllHeroesCellType CellType => AllHeroesCellType.HeroSoul;
    public HeroSoulType HeroSoulType { get; } = heroSoulType;
    public override int Stars { get; } = heroSoulType == HeroSoulType.Mega ? 0 : character.Rank;

    protected override bool IsMoreWanted => canSacrificeMoreFunc();

    protected override void NotifyAltar() => OnItemsUsedChanged?.Invoke(HeroSoulType, ItemsUsed);
}
