using Game.Altars;
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Heroes.Lists;

/// The cell for experience tomes of one type. additionalLevels returns the number of levels gained by all selected tomes together.
public sealed class AllHeroesXpCellViewModel(
    ICharacter character, IPlayer player, XpTomeType tomeType, Func<int> additionalLevels, GameEconomyLevelUpAltarData economyData, int itemsUsed = 0)
    : AltarItemCellViewModel(player, tomeType == XpTomeType.Mega ? PurchaseableItemTypes.MegaXpTome : PurchaseableItemTypes.XpTome,
        tomeType == XpTomeType.Mega ? ITEM_ID_MEGA_XP_TOME : XpTomeItemIdForCharacterClass(tomeType.ToCharacterClass()), itemsUsed)
{
    /// Raised when the player has selected another number of experience tomes of this type, with the total experience that they give.
    public event Action<XpTomeType, int>? OnXpGainedChanged;

    public override AllHeroesCellType CellType => AllHeroesCellType.Xp;
    public XpTomeType TomeType { get; } = tomeType;
    public int TotalXpGained => ItemsUsed * XpValuePerItem;

    public int XpValuePerItem => TomeType == XpTomeType.Mega ? character.GetExperienceNeededForMaxLevel()
        : TomeType == character.ClassId.ToTomeType() ? economyData.xpPerTomeSameClass : economyData.xpPerTomeNormal;

    protected override bool IsMoreWanted => character.Level + additionalLevels() < character.MaxLevel;

    protected override void NotifyAltar() => OnXpGainedChanged?.Invoke(TomeType, TotalXpGained);
}
