/*
 * Draws one event of the list as a card with a background and a layer of words on top. Init binds
 * the panel to a view model, whose OnRefreshRequired leads to Refresh. That sizes the card, lets
 * ShowBackground rebuild scenery, character and click handler if its Ground record has changed,
 * and then redraws the words. ShowBackground has to run first because it creates the words layer.
 * OnDisable ends the binding, so a hidden panel needs another Init before it updates again.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Game.Widgets.Backgrounds;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.StaticData.Colors.ColorsLibraryConsts;

namespace Game.LiveEvents.Panel;

/// An event in the list: its background, main reward, remaining time and progress.
public sealed class LiveEventsPanelView : AnimatedListItem
{
    internal const float Width = 672;
    const float Height = 214, FigureHeight = 128, BigFigureHeight = 70, KindSize = 46;

    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    LiveEventsPanelViewModel? shown;
    Action open = null!;
    /// <summary>
    /// What the background was last built for. Null until the first build, so the first comparison
    /// in ShowBackground finds a difference.
    /// </summary>
    Ground? ground;
    SceneObject words = null!;

    public static TemplateInstantiator<LiveEventsPanelView> Template { get; } = new(root => root.Top(Width, Height)
        .Add(new LiveEventsPanelView { AnimationDuration = .3f, delayBetweenItems = .05f }));

    public void Init(LiveEventsPanelViewModel viewModel, Action open)
    {
        // A panel can be given another event, so the previous view model is released first;
        // otherwise its changes would still redraw this panel.
        shown?.OnRefreshRequired -= Refresh;
        (shown, this.open) = (viewModel, open);
        Object.Name = $"{viewModel.LiveEvent.MissionType}";
        shown.OnRefreshRequired += Refresh;
        // May start fetching the guild's progress. The handler is attached before this, so a
        // change reported by the fetch redraws the panel.
        shown.ViewEnabled();
        Refresh();
    }

    /// Stops updating this panel when it is hidden, for example because its live event was removed from the list of events.
    protected override void OnDisable()
    {
        // Removing the last handler also makes the view model drop its own subscriptions to the
        // event managers.
        shown?.OnRefreshRequired -= Refresh;
        shown = null;
    }

    void Refresh()
    {
        var one = shown!;
        // the barrels extend beyond their progress bar
        var footer = EventProgressBarsBuilder.CountRows(one) * EventProgressBarsBuilder.RowHeight + (one.IsDeck ? 16 : 8);
        Object.SizeDelta = new(Width, Height + footer);
        ShowBackground(new(one, one.IsInactiveEventOverlayEnabled, footer));

        var panel = words.Clear();
        var textColor = one.LiveEvent.IsEnded ? Palette.Lilac : Palette.Cream;
        var chip = EventCountdownBuilder.Build(panel, one).TopRight(x: -14, y: 19);
        // Room for the kind icon before the title: 46 + 8 = 54 if there is one, so the title
        // starts at 78 instead of 24 and gets 54 less width.
        var indent = one.KindIcon is null ? 0 : KindSize + 8;
        if (one.KindIcon is { } kind) panel.Paint(new IconPicture(kind, IsSpent: one.IsInactiveEventOverlayEnabled)).TopLeft(KindSize, KindSize, x: 20, y: 15);
        panel.Text("", TextStyles.Title(38) with { Color = textColor }).Says(one.Title).Aligned(Align.Start).AutoSize(20)
            .TopLeft(Width - 62 - indent - chip.Object.Size.X, 54, x: 24 + indent, y: 12);
        panel.Text("", TextStyles.Bright(22) with { Color = textColor }).Says(one.Description).Wrapped()
            .AutoSize(16).Aligned(Align.Start, Align.Start).TopLeft(390, 60, x: 25, y: 66);
        // The guild tag's width plus a gap of 10, or 0 without a tag, so that the booster badge
        // stands beside the tag and not on it.
        var guild = one.LiveEvent.IsGuildEvent
            ? panel.Tag("LiveEvents.Guild.Tab.Guild", colors.GetColor(GUILD_EVENT).ToRgbColor()).TopLeft(x: 22, y: 145).Object.Size.X + 10 : 0;
        if (one is { IsEventBoostAvailable: true, LiveEvent.IsLive: true }) PanelBoostedBadgeView.Build(panel, one.LiveEvent).TopLeft(x: 22 + guild, y: 138);
        panel.Paint(new ChipBackground(one.LiveEvent.IsGuildEvent ? colors.GetColor(GUILD_EVENT_FOOTER).ToRgbColor() : null)).DockBottom(footer);
        if (one.StrokeImageColor is { } stroke) panel.Paint(new PanelRim(colors.GetColor(stroke).ToRgbColor())).Fill();
        EventProgressBarsBuilder.Build(panel.Child("Bars").DockBottom(footer), one);

        var badges = panel.Badges();
        if (one.ShouldShowNewIndicator) badges.SetNewNotification("");
        else if (one.ShouldShowStandardNotification) badges.SetNumberedNotification(one.StandardNotificationAmount);
    }

    /// Shows the background and the character on the panel of a live event. Not rebuilt while only numbers change, so that the character's animation isn't
    /// restarted.
    void ShowBackground(Ground wanted)
    {
        // Records compare by value, but the view model inside by reference. New points therefore
        // keep the scenery, while another event, a start or end, or a different footer height
        // rebuilds it.
        if (ground == wanted) return;
        ground = wanted;
        var one = wanted.Shown;
        var panel = Object.Clear().Scenery(PanelBackgroundsData.All.backgrounds[one.Background], isShaded: true, wanted.IsClosed).Fill();
        if (one.EventCharacter is { } hero)
        {
            // BigFigureHeight is the smaller value: big characters and dragons get 70, the others
            // 128.
            var height = hero.IsBigCharacter || hero.IsDragon ? BigFigureHeight : FigureHeight;
            panel.Child("Figure").Bottom(0, 0, x: 196, y: wanted.Footer + 16).Mirrored().PlaceFigure(hero.CharClass, height, isAway: wanted.IsClosed);
        }
        words = panel.Child("Words").Fill();
        // PanelClicked returns false if there is nothing to open yet, and only then does the label
        // pop up. The open field is read at the time of the click, so a later Init with the same
        // view model has its new action used.
        panel.Clickable().Clicked += () =>
        {
            if (!one.PanelClicked(open)) labels.PopQuickLabel(this, "LiveEventsScreen.NotStartedYet".Translate(), playSound: false);
        };
    }

    sealed record Ground(LiveEventsPanelViewModel Shown, bool IsClosed, float Footer);
}

/// Creates the label with the time until an event begins or ends.
static class EventCountdownBuilder
{
    static readonly RgbColor ended = 0xFF9A8A;

    public static SpriteGraphic Build(ISceneElement parent, LiveEventsPanelViewModel shown)
    {
        var chip = parent.Chip("clock", "", out _, out var label);
        label.Style = label.Style with { Color = shown.LiveEvent.IsEnded ? ended : shown.HasStarted ? Palette.Cream : Palette.Lilac };
        if (shown.LiveEvent.IsEnded) label.Text = "LiveEventsScreen.Ended".Translate();
        else
        {
            // Added only while the event hasn't ended. TimerRefreshMethod gives the seconds to the
            // start before the event begins and to the end afterwards.
            var timer = chip.Object.Add(new TextTimerVisuals { displayText = label, shouldShorten = true, timeUnitCount = 2 });
            timer.SetRefreshMethod(shown.TimerRefreshMethod, format: $"{shown.TimerLeftText}{{time}}");
        }
        // Sized last, since the preferred width depends on the label's text: a label 100 wide
        // gives a chip 166 wide. Refresh subtracts this width from the title's.
        chip.Object.SizeDelta = new(label.Preferred.X + 66, 44);
        return chip;
    }
}
