using Engine;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;

namespace Game.Widgets.Prices;

/// A button with a price in several currencies. Missing amounts are red, and a click then calls onButtonDisabledClick instead of the normal action.
public sealed class CurrenciesCostButton : Component
{
    readonly List<CurrencyButtonSlot> slots = [];
    IReadOnlyList<CurrencyButtonMeta> price = [];
    Action? onButtonClick, onButtonDisabledClick;

    /// One currency of a price. currentAvailable is called each time the price is displayed.
    public sealed record CurrencyButtonMeta(PurchaseableItemTypes itemType, int itemId, Func<long> currentAvailable)
    {
        public int amountNeeded { get; init; }

        /// True to show the amount as "12/140" instead of "140" if the player has too little.
        public bool shouldShowAmountNeededWhenUnavailable { get; init; }

        public bool IsMet => currentAvailable() >= amountNeeded;
    }

    public required ActionButton button { get; init; }
    public IReadOnlyList<CurrencyButtonSlot> CurrencyButtonSlots => slots;

    /// True if a click on the button calls onButtonClick, false if it calls onButtonDisabledClick. The button can always be clicked.
    public bool IsInteractable { get; set; } = true;

    public static bool HasEnoughCurrencies(IEnumerable<CurrencyButtonMeta> metas) => metas.All(meta => meta.IsMet);
    public bool HasEnoughCurrencies() => HasEnoughCurrencies(price);

    public void Init(IReadOnlyList<CurrencyButtonMeta> buttonCurrencies, Action onButtonClick, Action? onButtonDisabledClick = null)
    {
        (price, this.onButtonClick, this.onButtonDisabledClick) = (buttonCurrencies, onButtonClick, onButtonDisabledClick);
        IsInteractable = true;
        Refresh();
    }

    public void Refresh()
    {
        button.ShowPrice(null, null, canPay: HasEnoughCurrencies(), cost: string.Join(' ', price.Select(part => part.itemType)));
        while (slots.Count < price.Count) slots.Add(button.Label.Object.Parent!.CurrencyButtonSlot(button.Label.Style));
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.SetActive(i < price.Count);
            if (i < price.Count) Show(slots[i], price[i]);
        }
    }

    protected override void OnCreate() => button.Clicked += () => (IsInteractable ? onButtonClick : onButtonDisabledClick)?.Invoke();

    static void Show(CurrencyButtonSlot slot, CurrencyButtonMeta meta)
    {
        var needed = meta.amountNeeded.ToGameString();
        slot.Init(meta switch
        {
            { amountNeeded: 0 } => GameConsts.GeneralStrings.FreeUpper,
            { IsMet: true } => needed,
            { shouldShowAmountNeededWhenUnavailable: true } => $"{meta.currentAvailable().ToGameString().WithHTMLColor(TextStyles.UnaffordableColor)}/{needed}",
            _ => needed.WithHTMLColor(TextStyles.UnaffordableColor),
        }, DataLoader.GetAnyInventoryItemData(meta.itemType, meta.itemId));
    }
}
