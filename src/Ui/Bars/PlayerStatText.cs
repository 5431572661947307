/*
 * Connects a label, and optionally an icon, to the value source of one currency. Show selects the
 * currency and fetches its source once the local player is ready; Init supplies the label, and
 * both may come in either order. Begin subscribes to changes whenever the component is on and has
 * a source, and OnDisable drops these subscriptions. Changes pass through PlayerStatChanged to
 * Refresh, which either presents the new amount at once or lets Update count towards it.
 */
using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Artifacts;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.Wording;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Bars;

/// Keeps a label up to date with a value of the player. While visible, it can count to a new amount.
public sealed class PlayerStatText : Component, IUpdate
{
    const float CountingSeconds = 1;
    /// <summary>
    /// Smaller differences are shown at once: 100 to 102 jumps, 100 to 103 counts.
    /// </summary>
    const int SmallestCountedChange = 3;

    [Inject] readonly CurrencyBarValueProvider amounts = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly Lazy<IPlayerArtifactsManager> artifacts = null!;
    [Inject] readonly Lazy<IMultiBattleManager> multiBattles = null!;
    readonly SubscriptionSet subscriptionSet = new();
    CurrencyBarValueSource? source;
    Label? statText;
    SpriteGraphic? statIcon;
    /// <summary>
    /// The icon last given to statIcon. Null makes the next Refresh set it again.
    /// </summary>
    string? shownIcon;
    /// <summary>
    /// The label's colour before the first recolouring, or null if there was none.
    /// </summary>
    SKColor? originalColor;
    (long From, double Start)? counting;

    /// Raised when the displayed amount of a currency with a cap is updated, but not when the display only becomes visible.
    public event Action<AmountState>? OnValueChanged;

    public TopPanelCurrency Currency { get; private set; }
    public CurrencyGroup CurrencyGroup => Currency.Group;
    public long CurrentStatValue => source?.Value() ?? 0;
    /// <summary>
    /// The number on the label, which lags behind CurrentStatValue during counting.
    /// </summary>
    public long CurrentPresentedValue { get; private set; }
    public bool IsCounting => IsOn && counting is not null;
    public string? Icon => source?.Icon();

    public bool IsLimited => source?.State is not null;
    public AmountState CurrentValueAmountState => source?.State?.Invoke() ?? AmountState.Under;

    /// Returns the seconds until the player gets the next unit of a currency that regenerates, such as energy. Null for other currencies.
    public Func<long>? TimerSecondsFunc => source?.TimerSeconds;

    /// <summary>
    /// Must cover the same currencies as GetTooltipProperties, since CurrencyBar logs an error if a
    /// promised tooltip is null.
    /// </summary>
    public bool HasTooltip => Currency is TopPanelCurrency.UnequippedArtifactCount or TopPanelCurrency.MultiBattleCurrency;

    public InfoTooltipProperties? GetTooltipProperties() => Currency switch
    {
        TopPanelCurrency.UnequippedArtifactCount => new()
        {
            Title = "HeroCard.Artifacts.Tooltips.Inventory".Translate(),
            Description = "HeroCard.Artifacts.Tooltips.InventoryDescriptionText".Translate(("maxArtifacts", artifacts.Value.MaxUnequippedArtifactsCount)),
        },
        TopPanelCurrency.MultiBattleCurrency => new()
        {
            Title = "MultiBattle".Translate().InCapitals(),
            Description = "Bars.MultiBattle.Description".Translate(("cap", multiBattles.Value.DailyTokenCap)),
            FooterCenterText = $"{GameConsts.InfoTooltips.YouHave} {CurrentStatValue}",
        },
        _ => null,
    };

    /// Sets the label that shows the player's value, such as his gold. If this isn't called, the first label in the object's branch is used.
    public void Init(Label textComponent, SpriteGraphic? iconComponent = null)
    {
        (statText, statIcon, shownIcon) = (textComponent.Rich(), iconComponent, null);
        Refresh(shouldAnimate: false);
    }

    /// Shows the player's amount of a currency. Empty until the player is loaded.
    public void Show(TopPanelCurrency currency)
    {
        (Currency, source) = (currency, null);
        // Stops changes of the previous currency from reaching the label while the new source is
        // awaited.
        subscriptionSet.Dispose();
        players.RunWhenLocalPlayerReady(_ =>
        {
            // The callback can run after another Show call or after destruction; an outdated one
            // must not replace the newer source.
            if (!IsAlive || Currency != currency) return;
            source = amounts.For(currency) ?? throw new ArgumentOutOfRangeException(nameof(currency), currency, "No bar shows this currency.");
            // If the component is off, OnEnable calls Begin later.
            if (IsOn) Begin();
        });
    }

    public void OnStatRechargeDone() => PlayerStatChanged(shouldAnimate: false);

    public void PlayerStatChanged(bool shouldAnimate)
    {
        Refresh(shouldAnimate);
        // Handlers get the state of the real amount, even if the label is still counting towards
        // it.
        if (IsLimited) OnValueChanged?.Invoke(CurrentValueAmountState);
    }

    public void Update()
    {
        if (counting is not var (from, start)) return;
        // Eases in and out: from 100 to 200, the label shows 115 after a quarter of a second and
        // 150 after half. The goal is read anew each frame, so a change on the way is included.
        var part = Math.Min(1, (Loop.UnscaledTime - start) / CountingSeconds);
        if (part == 1) counting = null;
        Present(from + (long)((CurrentStatValue - from) * part * part * (3 - 2 * part)));
    }

    protected override void OnCreate() => statText ??= Object.GetAll<Label>(includeInactive: false).FirstOrDefault()?.Rich();
    protected override void OnEnable() => Begin();
    protected override void OnDisable() => subscriptionSet.Dispose();

    void Begin()
    {
        // Both Show and OnEnable lead here, so old subscriptions go first; otherwise each change
        // would be handled twice.
        subscriptionSet.Dispose();
        if (source is null) return;
        source.Watch(subscriptionSet, PlayerStatChanged);
        subscriptionSet.To<UpdateTopPanelCurrencyColor>(signals, Recolor);
        if (IsLimited)
        {
            // Registered as pairs, so that disposing the set also detaches the handlers from the
            // application.
            subscriptionSet.To(() => application.FocusChanged += RefreshWhenBack, () => application.FocusChanged -= RefreshWhenBack);
            subscriptionSet.To(() => application.Paused += RefreshAfterPause, () => application.Paused -= RefreshAfterPause);
        }
        // Undoes an earlier Recolor when the text appears again, but only for currencies without a
        // group.
        if (originalColor is { } color && CurrencyGroup == CurrencyGroup.None) SetColor(color);
        Refresh(shouldAnimate: false);
    }

    void RefreshAfterPause(bool isPaused) => RefreshWhenBack(!isPaused);

    void RefreshWhenBack(bool isBack)
    {
        if (isBack) PlayerStatChanged(shouldAnimate: false);
    }

    void Refresh(bool shouldAnimate)
    {
        if (source is null) return;
        // A hidden text doesn't count, but takes the new amount immediately.
        var isCounted = shouldAnimate && IsOn && Math.Abs(CurrentStatValue - CurrentPresentedValue) >= SmallestCountedChange;
        counting = isCounted ? (CurrentPresentedValue, Loop.UnscaledTime) : null;      // counts up from the number that is currently displayed
        if (!isCounted) Present(CurrentStatValue);
        if (statIcon is not null && shownIcon != Icon) statIcon.ShowIcon(shownIcon = Icon!);
    }

    void Present(long value)
    {
        CurrentPresentedValue = value;
        statText?.RichText = source?.Format(value) ?? "";       // amounts above their cap are red
    }

    void Recolor(UpdateTopPanelCurrencyColor signal)
    {
        // Potions and talent items are compared by the type they convert to. Of the others, only
        // Gold and TrainDummies react, and only to their own signal.
        var isMatch = CurrencyGroup switch
        {
            CurrencyGroup.Potions => signal.currencyType.CurrencyTypeToPotion()?.type == Currency.CurrencyTypeToPotion()?.type,
            CurrencyGroup.TalentItems => signal.currencyType.CurrencyTypeToTalentItem()?.type == Currency.CurrencyTypeToTalentItem()?.type,
            _ => signal.currencyType == Currency && Currency is TopPanelCurrency.Gold or TopPanelCurrency.TrainDummies,
        };
        if (!isMatch) return;
        // Only the first signal stores the colour; later ones would store an already changed one.
        originalColor ??= statText?.Style.Color;
        SetColor(signal.color);
    }

    void SetColor(SKColor color) => statText?.Style = statText.Style with { Color = color };
}
