/*
 * Draws one row of the list from its view model, and draws it anew on each refresh. Build only
 * creates the empty row; Refresh decides whether it is seen, paints the panel and passes it to
 * ShowLock or ShowOpen. A click and the end of the countdown both lead back to Refresh.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Bars;
using Game.Kit;
using Game.Players;
using Game.Widgets.Badges;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.PlayModes;

/// A game mode in the list. Rebuilt whenever its data change.
public sealed class PlayModesListItem(IPlayModesListItemViewModel mode) : AnimatedListItem
{
    public PlayModeType Type => mode.ItemType;

    public static PlayModesListItem Build(SceneObject row, IPlayModesListItemViewModel mode)
        => row.Top(PlayModesScene.PanelWidth, 240).Add(new PlayModesListItem(mode) { AnimationDuration = .3f, delayBetweenItems = .05f });

    public void Refresh()
    {
        // Has to come before SetActive: ActiveSelf still tells here whether the row was hidden, so
        // only a row that newly appears is prepared for its animation.
        if (mode.ShouldPlayModeAppear && !Object.ActiveSelf) PrepareForAnimation(listIndex: 0);
        Object.Clear().SetActive(mode.ShouldPlayModeAppear);
        if (!mode.ShouldPlayModeAppear) return;
        var panel = Object.PlacePanel(mode.Picture.Landscape, mode.Title, mode.IsLocked ? "" : mode.Hint,
            mode.Picture.Figure, mode.IsFigureBig ? 80 : 150, mode.IsLocked).Fill();
        if (mode.ShouldShowRibbon) panel.Tag("LiveEvents.Tournament".Translate(), Palette.Red).TopLeft(x: 16, y: 84).Rotated(2);
        if (mode.IsLocked) ShowLock(panel);
        else ShowOpen(panel);
    }

    void ShowLock(SpriteGraphic panel)
    {
        panel.Icon("lock", 64).BottomLeft(x: 20, y: 26);
        panel.Text("", TextStyles.Bright(23)).Rich().Wrapped().AutoSize(20).Aligned(Align.Start)
            .BottomLeft(340, 96, x: 92, y: 12).Text = mode.LockedText ?? "General.ComingSoon".Translate();
    }

    void ShowOpen(SpriteGraphic panel)
    {
        panel.Clickable().Clicked += HandleOnClick;
        // The check for more than 0 seconds also keeps the Refresh at the timer's end from
        // starting a countdown that is already over.
        if (!mode.IsNew && mode.TimerRefreshMethod is { } secondsLeft && secondsLeft() > 0)
            panel.Countdown().TopRight(x: -16, y: 16).SetRefreshMethod(secondsLeft, onTimerFinished: Refresh, isStrict: true);
        // Bars are 186 apart: the first is at x = 36, the second at 222.
        foreach (var (index, currency) in mode.PanelCurrencies.Index())
            panel.CurrencyBar().BottomLeft(x: 36 + 186 * index, y: 26).Init(currency, isRecharging: true);
        // A new mode shows only this badge, even if it has a notification too.
        if (mode.IsNew) panel.Badges().SetNewNotification("");
        else if (mode.ShouldShowNotification) panel.Badges().SetExclamationNotification();
    }

    void HandleOnClick()
    {
        mode.HandleOnClick();
        Refresh();
    }
}
