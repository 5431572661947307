/*
 * Shows the dungeons of one category at a time and keeps that category in `shown`. A chosen tab or
 * a restored state sets it through SelectCategory, which draws nothing; Refresh does the drawing,
 * called by the tab handler, by the refresh signal or when the screen gains focus. Refresh fills
 * either the list with cards or the locked container with silhouettes, then updates the
 * notifications on the tabs. Entering a card only fires a signal with its dungeon.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Kit;
using Game.PlayModes;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Audio;
using Game.Widgets.Toggles;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Dungeons.List;

/// The list of dungeons with a tab for each category. Also used for the portals, which are a separate game mode.
public sealed class RovuvodeScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    public const RovuvodeCategory DEFAULT_ROVUVODE_CATEGORY = RovuvodeCategory.Potions;
    const int CardPool = 5;

    [Inject] readonly RovuvodeCategoriesViewModelProvider categories = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    TemplateListItemManager<RovuvodeItemView> cards = null!;
    RovuvodeCategory shown = DEFAULT_ROVUVODE_CATEGORY;
    /// <summary>
    /// True while the selected category still has to be scrolled to its starting row. Only
    /// ShowDungeons resets it, so it stays true as long as the category is locked, and the scroll
    /// happens once the category opens.
    /// </summary>
    bool isNew = true;

    public required ScreenMusic music { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required SceneObject tabBar { get; init; }
    public required IReadOnlyDictionary<RovuvodeCategory, TitleBarTabButton> tabButtons { get; init; }
    public required SceneObject content { get; init; }
    public required SceneObject lockedStateContainer { get; init; }

    public override bool IsSingleInstance => true;

    public override object SaveState() => shown;

    /// <summary>
    /// Unboxes what SaveState returned, so both must keep using the same type. The category is only
    /// stored here and drawn when the screen gains focus.
    /// </summary>
    public override void LoadState(object state) => SelectCategory((RovuvodeCategory)state);

    /// Returns to the list of game modes.
    public override void OnLeftStackEmptyAfterBackButtonClose() => signals.TryFireEmpty<ShowPlayModesScreenSignal>();

    protected override void OnCreate()
    {
        cards = new(RovuvodeItemView.Template, content, CardPool);
        foreach (var (category, tab) in tabButtons) tab.Toggle.Changed += isChosen =>
        {
            // The event also reports the tab that loses the choice. Without this check that tab
            // would select its own category again.
            if (!isChosen) return;
            SelectCategory(category);
            Refresh();
        };
    }

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable() => ListenWhileOn<RefreshRovuvodeUISignal>(Refresh);

    protected override void OnGainedFocus()
    {
        music.MusicType = shown.Music;
        tabBar.SetActive(!shown.HasSeparatePlayMode);
        titlePlace.Clear().SceneTitle(shown.HasSeparatePlayMode ? "Playmode.PhantomPortal" : "Playmode.Dungeons");
        topPanel.UpdateBattleCurrency(shown.ToBattleCurrencyType());
        // A category without a tab leaves the toggles as they are.
        if (tabButtons.TryGetValue(shown, out var tab)) tab.Toggle.SetQuietly(true);
        Refresh();
    }

    /// Selects the category of dungeons to show. The list keeps its scroll position if the category was already selected.
    void SelectCategory(RovuvodeCategory category)
    {
        // Keeps an earlier true: if a new category is selected twice before it is drawn, the
        // second call finds no difference but must not drop the pending scroll.
        isNew |= category != shown;
        shown = category;
    }

    void Refresh()
    {
        // Null means that the category is open. The cards are deleted in both cases, so none
        // remain in the list while the locked container is shown.
        var locked = categories.GetLockedTexts(shown);
        cards.DeleteAll();
        if (lockedStateContainer.SetActiveState(locked is not null)) ShowLocked(locked!.Value.Condition, locked.Value.Promise);
        else ShowDungeons();
        foreach (var (category, tab) in tabButtons)
        {
            if (categories.ShouldShowTabNotification(category)) tab.NotificationContainer.SetExclamationNotification();
            else if (categories.ShouldShowTourneyNotification(category)) tab.NotificationContainer.ShowTourneyNotification();
            else tab.NotificationContainer.DisableAll();
        }
    }

    void ShowDungeons()
    {
        // Must run before Refresh asks for the tab notifications, so that they can take this visit
        // into account. A locked category isn't marked.
        categories.MarkCategoryAsVisited(shown);
        List<RovuvodeDefinitionModel> dungeons = [.. categories.DungeonsOf(shown)];
        // Starts at the first dungeon whose time frame is active. If it has index 3 of 7, this
        // scrolls to row 3 of 7; if none is active, FindIndex returns -1 and Max makes it row 0.
        // The count is passed because the cards are created only afterwards.
        if (isNew) content.Get<Scroll>()!.ScrollToRow(Math.Max(0, dungeons.FindIndex(dungeon => dungeon.IsTimeFrameActive)), dungeons.Count);
        isNew = false;
        foreach (var (index, dungeon) in dungeons.Index())
        {
            var card = cards.CreateItem();
            card.Init(dungeon, categories.HasTournament(dungeon), onEnter: () => signals.TryFire(new ShowDungeonLevelsSignal(dungeon)));
            card.PrepareForAnimation(index);
        }
    }

    /// Shows the dungeons of a locked category as silhouettes. `text` describes what the category offers, and `condition` how to unlock it.
    void ShowLocked(string? condition, string text)
    {
        // Each refresh builds the texts and doors anew, so the previous ones have to go first.
        var place = lockedStateContainer.Clear();
        place.Text("", TextStyles.Title(38)).Wrapped().AutoSize(26).Top(640, 60, y: 10).Text = text;
        place.Text("", TextStyles.Bright(26)).Rich().Wrapped().AutoSize(20).Top(640, 60, y: 72).RichText = condition ?? "";
        var doors = RovuvodeScene.DungeonList(place, top: 136);
        foreach (var dungeon in categories.DungeonsOf(shown))
        {
            var door = RovuvodeItemView.Door(doors, dungeon, isClosed: true);
            door.Text(dungeon.DisplayName, TextStyles.Title(34)).Aligned(Align.Start).AutoSize(22).TopLeft(400, 50, x: 24, y: 12);
            door.Icon("lock", 84).Left(x: 120, y: -18);
        }
    }
}
