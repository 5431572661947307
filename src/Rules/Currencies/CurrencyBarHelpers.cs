using Game.Characters;
using Game.Rewards.Items;

namespace Game.Currencies;

/// The three potions of a class for the top bar. For right-to-left bars the largest potion comes first.
public static class PotionCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForPotionClass(PotionClass potionClass, bool isRtl)
        => [.. Enum.GetValues<PotionType>().Select(type => potionClass.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}

/// The runes with which the talents of one role category, such as Tank, are bought, for the top bar. They are sorted by size; in right-to-left bars the
/// largest comes first.
public static class TalentItemCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForCharacterRoleCategory(CharacterRoleCategory category, bool isRtl)
        => [.. Enum.GetValues<TalentItemType>().Select(type => category.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}
