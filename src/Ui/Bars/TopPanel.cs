using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Currencies;
using Game.Screens;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Bars;

/// The bar at the top of the screen with the player's currencies. Bars that the next screen also shows stay and continue counting.
public sealed class TopPanel : Component, ILateUpdate
{
    public const int maxCurrenciesDisplayed = 4;
    const float FullWidth = 160, CompactWidth = 134, GroupedWidth = 100, Gap = 18, LeftEdge = 116, HomeEdge = 184, RightEdge = 15, FromTop = 20;

    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ITopPanelClickHandlers clickHandlers = null!;
    readonly Dictionary<TopPanelCurrency, CurrencyBar> allCurrencyBars = [];
    (SceneObject[] Left, SceneObject[] Right) shown = ([], []);
    TopPanelState? present;
    float placedWidth;

    public required Canvas canvas { get; init; }
    public required TopPanelXpBoost xpBoostItem { get; init; }

    /// The currencies that the top panel shows while no screen defines others.
    public required TopPanelController defaultController { get; init; }

    public bool IsCounting
    {
        get
        {
            foreach (var bar in allCurrencyBars.Values)
                if (bar.PlayerStatText is { IsCounting: true }) return true;
            return false;
        }
    }

    /// The bar of a currency. Null if the currency isn't currently shown.
    public CurrencyBar? BarOf(TopPanelCurrency currency) => allCurrencyBars.GetValueOrDefault(currency) is { Object.ActiveSelf: true } bar ? bar : null;

    /// Shows the currencies of a screen. Those that are listed on both sides are only shown on the right.
    public void Show(TopPanelState state, int sortingOrder)
    {
        canvas.Order = sortingOrder;
        if (ReferenceEquals(state, present)) return;
        TopPanelCurrency[] left = [.. state.LtrPanel.Except(state.RtlPanel)], right = [.. state.RtlPanel.Distinct()];
        if (left.Length + right.Length > maxCurrenciesDisplayed) return;
        if (left.Concat(right).Contains(TopPanelCurrency.TowersArenaScore))
        {
            VududuzLogger.LogError("[TopPanel] Requested currency has not been initialized.");
            return;
        }
        present = state;
        foreach (var (currency, bar) in allCurrencyBars) bar.Object.SetActive(left.Contains(currency) || right.Contains(currency));
        xpBoostItem.Object.SetActive(state.ShowXpBoost);
        var leftBars = CreateGroups(left, state.LtrShouldIgnoreGroups, state.LtrShouldHidePlusSign, state.LtrShouldForceInteractive);
        shown = (state.ShowXpBoost ? [.. leftBars, xpBoostItem.Object] : leftBars,
            CreateGroups(right, state.RtlShouldIgnoreGroups, state.RtlShouldHidePlusSign, state.RtlShouldForceInteractive));
        Place();
    }

    public void LateUpdate()
    {
        if (placedWidth != Object.Size.X) Place();
    }

    /// Makes this panel the one in which the open screen shows its currencies, as long as it is active. Other main scenes have panels of their own.
    protected override void OnEnable() => stack.SetTopPanel(this, defaultController);
    protected override void OnDisable() => stack.ForgetTopPanel(this);

    /// Creates the top panel's currency bars in groups. The bars of a group are close together, and only the last one has a plus icon. With isForced, bars
    /// can be clicked even if hidesPlus hides their plus icon.
    SceneObject[] CreateGroups(TopPanelCurrency[] currencies, bool ignoresGroups, bool hidesPlus, bool isForced)
    {
        var bars = new List<SceneObject>();
        foreach (var group in currencies.GroupBy(currency => ignoresGroups ? CurrencyGroup.None : currency.Group))
            foreach (var currency in group)
            {
                var bar = Bar(currency);
                var isShared = group.Key != CurrencyGroup.None && group.Count() > 1;
                var hasTap = (!hidesPlus || isForced) && (!isShared || currency == group.Last())
                    && (clickHandlers.HasRoute(currency) || bar.PlayerStatText?.HasTooltip == true);
                var isCompact = bar.DisplaySize == CurrencyDisplaySize.Compact || currency.Group != group.Key;
                bar.AdjustLayout(amountTextXOffset: 0,
                    isShared ? hasTap ? CompactWidth : GroupedWidth : isCompact ? CompactWidth : FullWidth, hasTap, hidesPlus);
                bars.Add(bar.Object);
            }
        return [.. bars];
    }

    CurrencyBar Bar(TopPanelCurrency currency)
    {
        if (allCurrencyBars.TryGetValue(currency, out var bar)) return bar;
        bar = allCurrencyBars[currency] = Object.CurrencyBar();
        bar.Init(currency.BarInfo);
        return bar;
    }

    /// Positions the currency bars at the right end of the top panel. Beside a home button, those of the left side stay at the left end. If there isn't enough
    /// room beside the back button, all of them are scaled down.
    void Place()
    {
        placedWidth = Object.Size.X;
        var hasHomeButton = present is { HasHomeButton: true };
        var needed = shown.Left.Concat(shown.Right).Sum(bar => bar.SizeDelta.X + Gap) - Gap;
        var scale = needed <= 0 ? 1 : Math.Clamp((placedWidth - (hasHomeButton ? HomeEdge : LeftEdge) - RightEdge) / needed, .5f, 1);
        var (left, right) = (hasHomeButton ? HomeEdge : placedWidth - RightEdge - needed * scale, RightEdge);
        foreach (var bar in shown.Left)
        {
            bar.TopLeft(x: left, y: FromTop).Scale = new(scale);
            left += (bar.SizeDelta.X + Gap) * scale;
        }
        foreach (var bar in shown.Right.Reverse())
        {
            bar.TopRight(x: -right, y: FromTop).Scale = new(scale);
            right += (bar.SizeDelta.X + Gap) * scale;
        }
    }
}
