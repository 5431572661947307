using Game.Characters;
using Game.Rewards.Items;

namespace Game.Currencies;

/// The three potions of a class for the top bar. For right-to-left bars the largest potion comes first.
public static class PotionCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForPotionClass(PotionClass potionClass, bool isRtl)
        => [.. Enum.GetValues<PotionType>().Select(type => potionClass.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}

/// The runes of a role category for the top bar. For right-to-left bars the largest type comes first.
public static class TalentItemCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForCharacterRoleCategory(CharacterRoleCategory category, bool isRtl)
        => [.. Enum.GetValues<TalentItemType>().Select(type => category.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}
