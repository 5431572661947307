/*
 * Runs the dialog that turns smaller potions or runes into the next size for gold. UpdatePayload
 * sets the kind of item and starts from the smallest size; PourFrom switches the source size and
 * resets the amount. Every change of source, amount or inventory ends in Refresh, which previews
 * the result on the cards, while a change of gold only needs ShowPrice. Exchange leaves the actual
 * trade to ItemMergeService, then plays the flight and resets the amount.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Currencies;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Widgets.Flights;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.GetMore.ExchangeMixerItemType;

namespace Game.GetMore;

/// Exchanges potions or runes for the next larger ones. The player selects the source and the amount.
public sealed class ExchangePotionsView : ModalPopup, IUIControllerView<IExchangeMixerItem>
{
    [Inject] readonly ItemMergeService exchange = null!;
    [Inject] readonly MapScreensManager router = null!;
    IExchangeMixerItem mixerItem = null!;
    /// <summary>
    /// The size that is used up. It never becomes Expert, so source + 1 is a valid size wherever
    /// the next card or name is looked up.
    /// </summary>
    ExchangeMixerItemType source;

    /// A card for each of the three sizes of potions or runes, the smallest first. A click selects the size that is exchanged for the next larger one.
    public required MixerItemPicker[] pickers { get; init; }
    public required SceneObject[] arrows { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label instructionsText { get; init; }
    public required Label exchangeRateText { get; init; }
    public required AmountPicker amountPicker { get; init; }
    public required ActionButton exchangeButton { get; init; }

    AmountPickerViewModel Amount => amountPicker.ViewModel;
    int GoldCost => Amount.NumberOfExchanges * ItemMergeService.RateOf(source).Gold;

    /// <summary>
    /// The item must be set first, because everything below reads it. The animations are skipped
    /// last, after PourFrom has given the cards their numbers.
    /// </summary>
    public void UpdatePayload(IExchangeMixerItem payload)
    {
        mixerItem = payload;
        titlePlace.Clear().Ribbon(mixerItem.TitleText, textSize: 44).Fill();
        instructionsText.Text = mixerItem.InstructionsText;
        exchangeButton.TopText = mixerItem.ExchangeButtonText;
        TopPanelController!.SetState(new(mixerItem.CurrenciesList, [TopPanelCurrency.Gold]) { LtrShouldHidePlusSign = true });
        foreach (var (size, picker) in pickers.Index()) picker.potionImage.ShowIcon(mixerItem.SpriteFor((ExchangeMixerItemType)size));
        PourFrom(Basic);
        foreach (var picker in pickers) picker.SkipAnimation();
    }

    protected override void OnCreate()
    {
        exchangeButton.Clicked += Exchange;
        Amount.OnAmountChanged += Refresh;
        foreach (var (size, picker) in pickers.Index())
            picker.button.Clicked += () =>
            {
                // The largest size has nothing to be exchanged for. A click on the current source
                // is ignored too, since PourFrom would reset the chosen amount to zero.
                if ((ExchangeMixerItemType)size is var tapped && tapped != Expert && tapped != source) PourFrom(tapped);
            };
    }

    protected override void OnEnable()
    {
        if (LocalPlayer is not { } player) return;
        ListenWhileOn(() => player.onPlayerInventoryChanged += OnInventoryChanged, () => player.onPlayerInventoryChanged -= OnInventoryChanged);
        ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrice, () => player.onPlayerGoldChanged -= ShowPrice);
    }

    protected override void OnGainedFocus() => OnInventoryChanged();

    /// Updates the dialog for exchanging potions and runes when the inventory changes. The amount that the player has selected is kept as far as possible.
    void OnInventoryChanged()
    {
        SetAmount(Amount.Amount);
        Refresh();
    }

    /// <summary>
    /// Passes the rate, the owned number and the wanted amount to the picker. It reads source, so
    /// source must be up to date. The minimum of 0 allows choosing nothing, in which case Refresh
    /// hides the button.
    /// </summary>
    void SetAmount(int amount) => Amount.Setup(ItemMergeService.RateOf(source).Items, exchange.Held(mixerItem, source), minAmount: 0, amount);

    /// <summary>
    /// The source is set before anything else, because the rate, the owned number, the names and
    /// the arrow all depend on it.
    /// </summary>
    void PourFrom(ExchangeMixerItemType size)
    {
        source = size;
        var rate = ItemMergeService.RateOf(source).Items;
        SetAmount(0);
        exchangeRateText.Text = GameConsts.ExchangeMixer.Potions.ExchangePotionsRate(rate, mixerItem.NameOf(source), mixerItem.NameOf(source + 1));
        foreach (var (from, arrow) in arrows.Index()) arrow.SetActive(from == (int)source);
        Refresh();
    }

    /// Shows how many potions or runes of each size the player would own after the exchange.
    void Refresh()
    {
        foreach (var (size, picker) in pickers.Index())
        {
            var held = exchange.Held(mixerItem, (ExchangeMixerItemType)size);
            var isSource = size == (int)source;
            // Example with 5 items per exchange: of 12 owned, 10 are chosen for 2 exchanges. The
            // source card shows 12 - 10 = 2, marked as worse because 2 < 5, and the next card
            // shows 2 more than owned, marked as better. The third card doesn't change and gets no
            // colour.
            var change = isSource ? -Amount.Amount : size == (int)source + 1 ? Amount.NumberOfExchanges : 0;
            var isTooLittle = isSource && held + change < ItemMergeService.RateOf(source).Items;       // the remaining amount isn't enough for another exchange
            picker.Show(held + change, isSource, isTooLittle ? Palette.Worse : change != 0 ? Palette.Better : null);
        }
        exchangeButton.Object.SetActive(Amount.NumberOfExchanges > 0);
        ShowPrice();
    }

    /// <summary>
    /// Without a local player the comparison with null is false, so the price is shown as one that
    /// can't be paid.
    /// </summary>
    void ShowPrice() =>
        exchangeButton.ShowPrice("gold", GoldCost.ToGameString(), canPay: LocalPlayer?.gold >= GoldCost);

    /// <summary>
    /// If gold is short, the dialog for getting more opens with the full cost and nothing is
    /// exchanged. If TryExchange returns false, the selection stays as it is.
    /// </summary>
    void Exchange()
    {
        var missingGold = new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true, GoldCost);
        if (LocalPlayer?.gold < GoldCost) router.Open(missingGold);
        else if (exchange.TryExchange(mixerItem, source, Amount.NumberOfExchanges))
        {
            Pour().Forget();
            PourFrom(source);
        }
    }

    /// <summary>
    /// Flies a temporary icon from the source card to the next one. The cards are looked up before
    /// the first await, so choosing another source during the flight doesn't redirect it.
    /// </summary>
    Task Pour()
    {
        var (from, to) = (pickers[(int)source], pickers[(int)source + 1]);
        var drop = from.Object.Icon(mixerItem.SpriteFor(source), 96);
        var flight = drop.Object.Add(new FlyToTargetAnimation { animatedObject = drop.Object });
        flight.Init(to.potionImage);
        return End();

        async Task End()
        {
            await flight.FlyTo();
            // The icon is a child of the card and may have been destroyed with it during the
            // flight.
            if (drop.Object.IsAlive) drop.Object.Destroy();
        }
    }
}
