/*
 * Keeps the item kind or live event that a counter of the top bar is set to, and reads the
 * matching amount and icon anew on every request. A setter stores the choice and raises
 * OnValueChanged, whose argument is just the animation flag, so listeners have to read Amount and
 * Icon again. The subclasses of SelectedItemAmountProvider supply a first choice and the
 * conversion from a choice to an item id. The event is raised by the setters alone, so a change in
 * the number of owned items isn't announced here.
 */
using Game.Characters;
using Game.LiveEvents;
using Game.LiveEvents.DeckOfFate;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Currencies;

/// Base class for the amount that the player owns of one selected item, such as ability scrolls of one rarity. isAnimated determines whether changes of the
/// displayed amount are animated.
abstract class SelectedItemAmountProvider<TChoice>(ILocalPlayerProvider players, PurchaseableItemTypes itemType, TChoice first, bool isAnimated)
    : ISelectedItemAmountProvider
{
    /// <summary>
    /// Kept apart from Choice, which moves on, because Icon falls back on it. In the members below,
    /// `first` means this field and not the constructor parameter.
    /// </summary>
    readonly TChoice first = first;

    public event Action<bool>? OnValueChanged;

    public virtual int Amount => Count(Choice);

    /// The icon of the selected item, whose amount is shown in the currency bar. If this item doesn't exist, the icon of the first one of its kind.
    public virtual string Icon => (DataLoader.GetAnyInventoryItemData(itemType, ItemId(Choice))
        ?? DataLoader.GetAnyInventoryItemData(itemType, ItemId(first)))!.iconRef;

    /// <summary>
    /// The value is stored before the event is raised, so listeners already read the new amount.
    /// Setting the same value again raises the event too, but the initial value doesn't.
    /// </summary>
    protected TChoice Choice
    {
        get;
        set
        {
            field = value;
            OnValueChanged?.Invoke(isAnimated);
        }
    } = first;

    protected abstract int ItemId(TChoice choice);
    /// <summary>
    /// Gives 0 as long as there is no local player.
    /// </summary>
    protected int Count(TChoice choice) => players.LocalPlayer?.itemAmount(itemType, ItemId(choice)) ?? 0;
}

sealed class HeroSoulsTextValueProvider(ILocalPlayerProvider players)
    : SelectedItemAmountProvider<int>(players, PurchaseableItemTypes.HeroSoul, first: 0, isAnimated: true), IHeroSoulsTextValueProvider
{
    const int Ranks = 5;

    /// <summary>
    /// Rank 3 counts only the souls of rank 3, while 0 or 6 adds up the counts of ranks 1 to 5.
    /// </summary>
    public override int Amount => IsOneRank ? base.Amount : Enumerable.Range(1, Ranks).Sum(Count);
    /// <summary>
    /// The sum belongs to no single item, so the lookup by item id is bypassed.
    /// </summary>
    public override string Icon => IsOneRank ? base.Icon : "soul";
    bool IsOneRank => Choice is >= 1 and <= Ranks;

    public void SetRank(int rank) => Choice = rank;
    public int GetRank() => Choice;
    protected override int ItemId(int choice) => HeroSoulItemIdForRank(choice);
}

sealed class SkillScrollsTextValueProvider(ILocalPlayerProvider players)
    : SelectedItemAmountProvider<ObjectRarity>(players, PurchaseableItemTypes.SkillScroll, ObjectRarity.Rare, isAnimated: true), ISkillScrollsTextValueProvider
{
    public void SetRarity(ObjectRarity rarity) => Choice = rarity;
    public ObjectRarity GetRarity() => Choice;
    protected override int ItemId(ObjectRarity choice) => SkillScrollRarityToItemId(choice);
}

sealed class DragonSkillCurrencyTextValueProvider(ILocalPlayerProvider players)
    : SelectedItemAmountProvider<ObjectRarity>(players, PurchaseableItemTypes.DragonSkillCurrency, ObjectRarity.Rare, isAnimated: false),
    IDragonSkillCurrencyTextValueProvider
{
    public void SetRarity(ObjectRarity rarity) => Choice = rarity;
    public ObjectRarity GetRarity() => Choice;
    protected override int ItemId(ObjectRarity choice) => DragonsSkillCurrencyRarityToItemId(choice);
}

sealed class DragonFoodTextValueProvider(ILocalPlayerProvider players)
    : SelectedItemAmountProvider<(DragonFoodSize Size, DragonFoodColor Color)>(
        players, PurchaseableItemTypes.DragonFood, (DragonFoodSize.Small, DragonFoodColor.Red), isAnimated: false), IDragonFoodTextValueProvider
{
    /// <summary>
    /// Size and color are set as one value, so listeners are called once and never see a
    /// half-changed choice.
    /// </summary>
    public void SetValues(DragonFoodSize size, DragonFoodColor color) => Choice = (size, color);
    public DragonFoodSize GetFoodSize() => Choice.Size;
    public DragonFoodColor GetFoodColor() => Choice.Color;
    /// <summary>
    /// The conversion takes the color first, unlike the tuple.
    /// </summary>
    protected override int ItemId((DragonFoodSize Size, DragonFoodColor Color) choice) => ColorAndSizeToDragonFoodItemId(choice.Color, choice.Size);
}

sealed class XpTomesTextValueProvider(ILocalPlayerProvider players)
    : SelectedItemAmountProvider<CharacterClasses>(players, PurchaseableItemTypes.XpTome, CharacterClasses.Faith, isAnimated: true), IXpTomesTextValueProvider
{
    public void SetCharacterClass(CharacterClasses characterClass) => Choice = characterClass;
    public CharacterClasses GetCharacterClass() => Choice;
    protected override int ItemId(CharacterClasses choice) => XpTomeItemIdForCharacterClass(choice);
}

sealed class LiveEventValueProvider(ILocalPlayerProvider players, IDeckLiveEventProvider decks, ILiveEventCustomAppearanceDataProvider appearances)
    : ILiveEventValueProvider
{
    /// <summary>
    /// Null means that no event was selected. GetEvent then asks for the latest one at each call,
    /// so the result can change without a call of SetEvent.
    /// </summary>
    LiveEvent? currentEvent;

    public event Action<bool>? OnValueChanged;

    /// <summary>
    /// Without an event or a local player, the amount is 0.
    /// </summary>
    public int Amount => GetEvent() is { } deck ? players.LocalPlayer?.GetDeckCurrency(deck.Id) ?? 0 : 0;
    public string Icon => (GetEvent() is { } deck ? appearances.GetPointsIcon(deck.Data) : null) ?? "coin-fate";

    public LiveEvent? GetEvent() => currentEvent ?? decks.GetLatestDeckEvent();

    public void SetEvent(LiveEvent? liveEvent)
    {
        // Compares with the stored selection, not with GetEvent. Explicitly selecting the event
        // that was shown as the latest one therefore still notifies listeners.
        if (liveEvent == currentEvent) return;
        currentEvent = liveEvent;
        OnValueChanged?.Invoke(true);
    }
}
