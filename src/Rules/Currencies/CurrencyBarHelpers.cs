using Game.Characters;
using Game.Rewards.Items;

namespace Game.Currencies;

/// The three sizes of a potion for the top bar. A list from the right begins with the largest.
public static class PotionCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForPotionClass(PotionClass potionClass, bool isRtl)
        => [.. Enum.GetValues<PotionType>().Select(type => potionClass.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}

/// The same for runes.
public static class TalentItemCurrencyBarHelper
{
    public static IReadOnlyList<TopPanelCurrency> GetCurrenciesListForCharacterRoleCategory(CharacterRoleCategory category, bool isRtl)
        => [.. Enum.GetValues<TalentItemType>().Select(type => category.ToTopPanelCurrency(type)).OrderBy(currency => isRtl ? -(int)currency : (int)currency)];
}
