using Game.Characters;
using Game.Currencies;
using Game.Rewards.Items;
using Game.StaticData.Icons;

namespace Game.GetMore;

public enum ExchangeMixerItemType { Lesser, Greater, Superior }

/// A family of goods in three sizes: the mixer makes the larger of the smaller.
public interface IExchangeMixerItem
{
    const int ExchangeRate = 3;

    /// As they are read from the left, the smallest first.
    IReadOnlyList<TopPanelCurrency> Currencies { get; }

    string SpriteFor(ExchangeMixerItemType size);
}

public sealed record PotionExchangeMixerItem(PotionClass PotionClass) : IExchangeMixerItem
{
    public IReadOnlyList<TopPanelCurrency> Currencies => PotionCurrencyBarHelper.GetCurrenciesListForPotionClass(PotionClass, isRtl: false);

    public string SpriteFor(ExchangeMixerItemType size) => PotionIcons.Get(PotionClass, (PotionType)size);
}

public sealed record TalentExchangeMixerItem(CharacterRoleCategory Category) : IExchangeMixerItem
{
    public IReadOnlyList<TopPanelCurrency> Currencies => TalentItemCurrencyBarHelper.GetCurrenciesListForCharacterRoleCategory(Category, isRtl: false);

    public string SpriteFor(ExchangeMixerItemType size) => TalentItemIcons.Get(Category, (TalentItemType)size);
}

/// Asks for the mixer.
public readonly record struct ExchangeMixerRequestedSignal(IExchangeMixerItem Item);
