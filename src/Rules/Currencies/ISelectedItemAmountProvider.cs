using Game.Characters;
using Game.LiveEvents;
using Game.Rewards.Items;

namespace Game.Currencies;

/// The number of items of one kind that the player owns, for the top bar. The open screen selects the kind, for example the rank of hero souls, and it stays
/// selected until a screen selects another one.
public interface ISelectedItemAmountProvider
{
    /// Raised when the displayed amount has changed, for example because the player has selected another rank of hero souls. True if the change should be
    /// animated.
    event Action<bool>? OnValueChanged;

    int Amount { get; }
    string Icon { get; }
}

public interface IHeroSoulsTextValueProvider : ISelectedItemAmountProvider
{
    /// Selects the rank of the hero souls whose number is shown. The player can use souls instead of heroes to raise a hero's rank. An invalid rank, such as
    /// 0, selects the sum of all ranks.
    void SetRank(int rank);
    int GetRank();
}

public interface ISkillScrollsTextValueProvider : ISelectedItemAmountProvider
{
    void SetRarity(ObjectRarity rarity);
    ObjectRarity GetRarity();
}

public interface IDragonSkillCurrencyTextValueProvider : ISelectedItemAmountProvider
{
    void SetRarity(ObjectRarity rarity);
    ObjectRarity GetRarity();
}

public interface IDragonFoodTextValueProvider : ISelectedItemAmountProvider
{
    void SetValues(DragonFoodSize size, DragonFoodColor color);
    DragonFoodSize GetFoodSize();
    DragonFoodColor GetFoodColor();
}

public interface IXpTomesTextValueProvider : ISelectedItemAmountProvider
{
    void SetCharacterClass(CharacterClasses characterClass);
    CharacterClasses GetCharacterClass();
}

public interface ILiveEventValueProvider : ISelectedItemAmountProvider
{
    /// Selects the live event whose points are shown in the currency bar. Null selects the latest event in which cards are turned over for coins.
    void SetEvent(LiveEvent? liveEvent);
    LiveEvent? GetEvent();
}
