using Game.Characters;
using Game.LiveEvents;
using Game.Rewards.Items;

namespace Game.Currencies;

/// The amount of a bar that counts what the open screen is about. The screen's choice stays until another one is made.
public interface ISelectedItemAmountProvider
{
    /// With true where the number should count its way to the new amount.
    event Action<bool>? OnValueChanged;

    int Amount { get; }
    string Icon { get; }
}

public interface IHeroSoulsTextValueProvider : ISelectedItemAmountProvider
{
    /// A rank that has no souls, such as 0, counts those of all ranks.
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
    /// Null follows the latest event that has a deck.
    void SetEvent(LiveEvent? liveEvent);
    LiveEvent? GetEvent();
}
