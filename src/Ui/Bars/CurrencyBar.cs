using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Bars;

/// Shows the player's amount of a currency, and the time until more is available. A click shows a tooltip or opens a way to get more.
public sealed class CurrencyBar : Component
{
    [Inject] readonly IPlayerStatTextProvider statTexts = null!;
    [Inject] readonly ITopPanelClickHandlers clickHandlers = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    CurrencyBarInfo? info;
    float amountShift;
    bool hidesPlus;

    /// Raised when the player clicks the currency bar to get more of the currency, before the screen for that opens. Not raised if the click shows a tooltip
    /// instead.
    public event Action? OnPlusClicked;

    public required SpriteGraphic currencyImage { get; init; }
    public required Label currencyTextField { get; init; }
    public required Button button { get; init; }
    public required SceneObject plusImage { get; init; }
    public required TextTimerVisuals rechargeTimer { get; init; }

    public PlayerStatText? PlayerStatText { get; private set; }
    public TopPanelCurrency? Currency => info?.currency;
    public CurrencyGroup CurrencyGroup => PlayerStatText?.CurrencyGroup ?? CurrencyGroup.None;
    public CurrencyDisplaySize DisplaySize => info?.displaySize ?? CurrencyDisplaySize.Default;

    /// The icon to which received rewards fly.
    public SceneObject CurrencyIconRectTransform => currencyImage.Object;

    public SKColor Color
    {
        set => currencyTextField.Style = currencyTextField.Style with { Color = value };
    }

    /// True if the player can click the currency bar. Otherwise the plus icon is hidden, too.
    public bool IsInteractive
    {
        get => button.Interactable;
        set
        {
            button.Interactable = value;
            ShowPlus();
        }
    }

    /// Shows a currency. isRecharging is true if its amount grows by itself over time; the remaining time isn't shown. Without onPlusClicked, the plus sign
    /// opens the currency's usual screen for getting more.
    public void Init(TopPanelCurrency currency, bool isRecharging = false, bool hasPlusSign = true, Action? onPlusClicked = null, string? sprite = null)
    {
        Init(new CurrencyBarInfo(currency, isRecharging, hasPlusSign) { sprite = sprite });
        OnPlusClicked = onPlusClicked;
        ShowPlus();
    }

    /// Shows a currency. Can be called before the bar has its services; it then starts when it is first visible.
    public void Init(CurrencyBarInfo currencyBarInfo)
    {
        if (!IsAlive) return;

        info = currencyBarInfo;
        Object.Name = $"{info.currency}";
        if (statTexts is not null) Begin(info);
    }

    /// Sets the bar's width and the horizontal offset of its amount, so that it fits beside other bars. With hidesPlus, the bar has no plus icon, but can
    /// still have a tooltip.
    public void AdjustLayout(float amountTextXOffset, float width, bool isInteractive, bool hidesPlus = false)
    {
        (amountShift, Object.SizeDelta, this.hidesPlus) = (amountTextXOffset, Object.SizeDelta with { X = width }, hidesPlus);
        IsInteractive = isInteractive;
    }

    protected override void OnCreate()
    {
        button.Named(NameOfCurrency).Clicked += ButtonClickedHandler;
        if (info is not null && PlayerStatText is null) Begin(info);
    }

    /// Updates the plus icon and the timer when the currency bar appears, since the text with the amount raises no event then.
    protected override void OnEnable()
    {
        ShowPlus();
        ShowTimer(PlayerStatText?.CurrentValueAmountState ?? AmountState.AtCap);
    }

    /// The name for screen readers and automation. Only needed for the kingdom's currencies; others are explained by their surroundings.
    string? NameOfCurrency() => info?.currency switch
    {
        TopPanelCurrency.Energy => "Energy.Energy".Translate(),
        TopPanelCurrency.Gold => "Consumables.Gold.Name".Translate(),
        TopPanelCurrency.Diamond => "Consumables.Diamonds.Name".Translate(),
        _ => null,
    };

    void Begin(CurrencyBarInfo shown)
    {
        var text = statTexts.GetForCurrency(shown.currency, Object);
        if (PlayerStatText is null) text.OnValueChanged += ShowTimer;
        PlayerStatText = text;
        text.Init(currencyTextField, shown.sprite is null ? currencyImage : null);
        if (shown.sprite is not null) currencyImage.ShowIcon(shown.sprite);
        IsInteractive = shown.hasPlusSign || text.HasTooltip;
        rechargeTimer.Hidden();
        if (shown.IsRecharging) players.RunWhenLocalPlayerReady(_ => BeginTimer(text, shown));
    }

    void BeginTimer(PlayerStatText text, CurrencyBarInfo shown)
    {
        if (!IsAlive || shown != info) return;

        if (!text.IsLimited) VududuzLogger.LogError($"Currency bar was initialized as recharging, but {shown.currency} has no cap.");
        if (text.TimerSecondsFunc is { } seconds)
            rechargeTimer.SetRefreshMethod(seconds, onTimerFinished: text.OnStatRechargeDone, toCustomText: _ => Tick(text));
        ShowTimer(text.CurrentValueAmountState);
    }

    /// Updates the displayed amount of a currency that regenerates over time, since no event is raised for that. Always returns null, so that the remaining
    /// time is formatted as usual.
    static string? Tick(PlayerStatText text)
    {
        if (text.CurrentPresentedValue < text.CurrentStatValue && !text.IsCounting) text.OnStatRechargeDone();
        return null;
    }

    void ShowTimer(AmountState state) =>
        rechargeTimer.Object.SetActive(info is { IsRecharging: true, shouldHideRechargeTimer: false }
            && PlayerStatText?.TimerSecondsFunc is not null && state == AmountState.Under);

    void ShowPlus()
    {
        var hasPlus = IsInteractive && !hidesPlus && info is { hasPlusSign: true }
            && PlayerStatText is not null && (OnPlusClicked is not null || clickHandlers.HasRoute(info.currency));
        plusImage.SetActive(hasPlus);
        var (left, right) = (CurrencyBarElements.IconRoom, hasPlus ? plusImage.Size.X : 12);
        currencyTextField.Fill(sides: (left + right) / 2, ends: 0).Move(x: (left - right) / 2 + amountShift);
    }

    void ButtonClickedHandler()
    {
        if (PlayerStatText is not { } text) return;

        if (!text.HasTooltip)
        {
            OnPlusClicked?.Invoke();
            if (clickHandlers.HasRoute(text.Currency)) clickHandlers.HandleClick(text.CurrencyGroup, text.Currency);
        }
        else if (text.GetTooltipProperties() is { } properties) tooltips.ShowTooltipUsingPayload(new(Object, properties));
        else VududuzLogger.LogError("Tooltip properties are null, but PlayerStatText declared to have a tooltip.");
    }
}
