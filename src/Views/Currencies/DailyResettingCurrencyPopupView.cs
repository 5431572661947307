/*
 * Shows the amount of a battle currency, its description and a countdown, and builds the popup's
 * scene. The view model arrives through `LoadState` or `UpdatePayload`, and `Refresh` turns it
 * into content, either at once or when the view is enabled. While the popup is enabled it watches
 * the currency's source, so the amount stays current. `SaveState` returns the view model itself,
 * from which `LoadState` can restore the popup.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Bars;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Timers;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Currencies;

/// Explains a currency that can't be bought: its amount and the time until the next refill.
public sealed class DailyResettingCurrencyPopupView : ModalPopup, IUIControllerView<IDailyResettingBattleCurrencyPopupViewModel>
{
    static readonly TopPanelState currencyPanel = new([TopPanelCurrency.VazovidiBossKeys], []) { LtrShouldHidePlusSign = true, LtrShouldIgnoreGroups = true };

    [Inject] readonly CurrencyBarValueProvider amounts = null!;
    /// <summary>
    /// Disposed and then filled again by each `Refresh`, so the set has to remain usable after
    /// `Dispose`.
    /// </summary>
    readonly SubscriptionSet subscriptions = new();
    IDailyResettingBattleCurrencyPopupViewModel viewModel = null!;

    public required SceneObject titlePlace { get; init; }
    public required SpriteGraphic currencyImage { get; init; }
    public required Label amountText { get; init; }
    public required Label descriptionText { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required TopPanelController topPanel { get; init; }

    public override bool IsSingleInstance => true;

    public override object SaveState() => viewModel;

    public override void LoadState(object state) => UpdatePayload((IDailyResettingBattleCurrencyPopupViewModel)state);

    /// <summary>
    /// A view that is off just stores the view model, because `OnEnable` refreshes it later. One
    /// that is on has to do so here.
    /// </summary>
    public void UpdatePayload(IDailyResettingBattleCurrencyPopupViewModel payload)
    {
        viewModel = payload;
        if (IsOn) Refresh();
    }

    /// <summary>
    /// Needs a view model, so one has to be loaded before the view is enabled.
    /// </summary>
    protected override void OnEnable() => Refresh();

    /// <summary>
    /// Stops watching the amount while the popup is hidden. The next `OnEnable` subscribes again.
    /// </summary>
    protected override void OnDisable() => subscriptions.Dispose();

    /// <summary>
    /// Can run repeatedly for the same view, so each step replaces what an earlier run left behind.
    /// </summary>
    void Refresh()
    {
        var currency = viewModel.BattleCurrency.ToCurrencyBarType();
        var source = amounts.For(currency)!;
        // Cleared first, or a second run would put another ribbon on top of the old one.
        titlePlace.Clear().Ribbon(viewModel.Title, textSize: 44).Fill();
        descriptionText.Text = viewModel.Description;
        currencyImage.ShowIcon(source.Icon());
        topPanel.SetState(currencyPanel.ReplaceDynamicBattleCurrencyIfNeeded(currency));
        // Without this, the source of the previous currency would still update the text, and the
        // same source would do so twice.
        subscriptions.Dispose();
        source.Watch(subscriptions, _ => ShowAmount());
        // The amount is read again when the countdown ends, as the refill may have changed it.
        timer.SetRefreshMethod(source.TimerSeconds!, onTimerFinished: ShowAmount);
        // Shows the first amount now, without waiting for a change or for the timer.
        ShowAmount();

        void ShowAmount() => amountText.Text = source.Format(source.Value());
    }
}

public static class DailyResettingCurrencyPopupScene
{
    public const string Name = "DailyResettingCurrencyPopupScene";

    [SceneBuilder(Name)]
    public static DailyResettingCurrencyPopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Frame().BlockTouches().Center(600, 560).Pops();
        var well = dialog.SunkField().Top(512, 280, y: 84);
        well.Paint(new Glow(0xFFFBE0, .9f)).Center(280, 260, y: 10);
        // The icon, the empty texts and the empty currency panel are only initial values, which
        // `Refresh` replaces with those of the view model's currency.
        return root.Add(new DailyResettingCurrencyPopupView
        {
            background = backdrop,
            titlePlace = dialog.Child("Title").Top(510, 115, y: -48),
            closeButton = dialog.CloseButton(),
            currencyImage = well.Icon("ticket-season", 140).Top(140, 140, y: 12).Bobs(height: 6, seconds: 1.6f),
            amountText = well.Text("", TextStyles.Number(46)).Top(400, 60, y: 154),
            timer = well.Countdown().Bottom(y: 14),
            descriptionText = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(512, 130, y: 384),
            topPanel = root.CurrencyPanel([]),
        });
    }
}
