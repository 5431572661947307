using Game.Characters;
using Game.Currencies;
using Game.Rewards.Items;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.GetMore;

/// The sizes of items that can be merged. For potions they are called lesser, greater and superior.
public enum ExchangeMixerItemType { Basic, Advanced, Expert }

/// A kind of potion or rune that exists in three sizes. Several smaller ones can be merged into a larger one.
public interface IExchangeMixerItem
{
    /// The currencies of the top bar that show how many small, medium and large potions or runes of this kind the player has, in this order.
    IReadOnlyList<TopPanelCurrency> CurrenciesList { get; }

    string TitleText { get; }
    string InstructionsText { get; }
    string ExchangeButtonText { get; }
    string GoldSink { get; }
    PurchaseableItemTypes ItemType { get; }

    int IdOf(ExchangeMixerItemType size);
    string NameOf(ExchangeMixerItemType size);
    string SpriteFor(ExchangeMixerItemType size);
}

public sealed record PotionExchangeMixerItem(PotionClass PotionClass) : IExchangeMixerItem
{
    public IReadOnlyList<TopPanelCurrency> CurrenciesList => PotionCurrencyBarHelper.GetCurrenciesListForPotionClass(PotionClass, isRtl: false);
    public string TitleText => GameConsts.ExchangeMixer.Potions.ExchangePotionsDialogTitle;
    public string InstructionsText => GameConsts.ExchangeMixer.Potions.ExchangePotionsInstructions;
    public string ExchangeButtonText => GameConsts.ExchangeMixer.Potions.ExchangePotionsButtonText;
    public string GoldSink => "PotionsMixer";
    public PurchaseableItemTypes ItemType => PurchaseableItemTypes.Potion;

    public int IdOf(ExchangeMixerItemType size) => ConsumableItemSystem.PotionClassAndTypeToItemId((PotionType)size, PotionClass);
    public string NameOf(ExchangeMixerItemType size) => ((PotionType)size).Translate();
    public string SpriteFor(ExchangeMixerItemType size) => PotionIcons.Get(PotionClass, (PotionType)size);
}

public sealed record TalentExchangeMixerItem(CharacterRoleCategory Category) : IExchangeMixerItem
{
    public IReadOnlyList<TopPanelCurrency> CurrenciesList => TalentItemCurrencyBarHelper.GetCurrenciesListForCharacterRoleCategory(Category, isRtl: false);
    public string TitleText => "HeroCard.Talents.ExchangeTitle".Translate();
    public string InstructionsText => "HeroCard.Exchange.Instructions".Translate();
    public string ExchangeButtonText => "HeroCard.Talents.Exchange".Translate();
    public string GoldSink => "ExchangeTalentRunes";
    public PurchaseableItemTypes ItemType => PurchaseableItemTypes.TalentItem;

    public int IdOf(ExchangeMixerItemType size) => ConsumableItemSystem.RoleCategoryAndTypeToItemId((TalentItemType)size, Category);
    public string NameOf(ExchangeMixerItemType size) => ((TalentItemType)size).Translate();
    public string SpriteFor(ExchangeMixerItemType size) => TalentItemIcons.Get(Category, (TalentItemType)size);
}

/// Opens the dialog for merging potions or runes into larger ones.
public readonly record struct ItemMergeRequestedSignal(IExchangeMixerItem Item);
