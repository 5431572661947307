/*
 * Shows the player's heroes and dragons on two tabs that share one list, and keeps what is needed
 * to come back to the same place. OnGainedFocus unpacks the state and applies it, while ShowTab
 * makes the view model, backgrounds, lock panel and currencies match the chosen tab. ShowTab also
 * replaces the state with one that holds just the tab, so that the card, filter and tutorial task
 * aren't applied again. OnLostFocus adds the scroll position, and SaveState and LoadState pass the
 * state out and back in.
 */
using Engine;
using Engine.Typography;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Tutorials;
using Game.Widgets.Badges;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Heroes.Army;

/// The screen with the player's heroes and dragons, opened by the main tab bar.
public sealed class HeroesScreen : PresentableScreen, IUIControllerView<VoidPayload>
{
    /// <summary>
    /// Numbers of the tabs and also positions in halls, so the backgrounds must be in the same
    /// order.
    /// </summary>
    const int Heroes = 0, Dragons = 1;

    [Inject] readonly HeroesScreenViewModel viewModel = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    State state = new();

    /// What the screen with the player's heroes and dragons shows, and how far it is scrolled. The details to open (heroCardSignal), the filter and the task
    /// at which the tutorial hand points are only applied once.
    public sealed record State(
        HeroCardSignal? heroCardSignal = null, CharacterRoleOrCategory? roleOrCategoryFilter = null, bool? shouldShowDragons = null, float scrolledTo = 0,
        HeroCardTutorialTarget? task = null);

    public required AllHeroesVisuals allHeroesVisuals { get; init; }
    public required Tabs tabs { get; init; }

    /// The backgrounds of the screen with the player's heroes and dragons, one for each tab.
    public required SceneObject[] halls { get; init; }
    public required PanelNotificationController dragonsBadge { get; init; }
    public required SceneObject dragonsLockedScreen { get; init; }
    public required Label dragonsLockedText { get; init; }
    public required TopPanelController topPanel { get; init; }

    public override bool ShouldHideMainTabBar => false;
    public override bool IsSingleInstance => true;
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.Heroes;

    public void UpdatePayload(VoidPayload payload) => state = new();
    public override object SaveState() => state;
    /// <summary>
    /// Null or an object of another type leaves the current state as it is.
    /// </summary>
    public override void LoadState(object newState) => state = newState as State ?? state;

    protected override void OnCreate()
    {
        tabs.Changed += _ => ShowTab();
        // The card gets a copy of the list as presented at the time of the click, and the tutorial
        // task only if the pressed hero is the one it is about.
        allHeroesVisuals.onCellPressed += cell => cards.Show(cell.Character!, [.. allHeroesVisuals.PresentedCharacters],
            initialState: cell.Character == viewModel.Task?.Hero ? viewModel.Task : null);
        allHeroesVisuals.onInfoPressed += (character, listed) => cards.Show(character, listed);
    }

    protected override void OnGainedFocus()
    {
        (var card, var role, var showsDragons, var scrolledTo, viewModel.Task) = state;
        // The view model already has the task here, so cells created from now on can show the
        // hand. A list that presents this view model already isn't set up again.
        if (!allHeroesVisuals.Shows(viewModel)) allHeroesVisuals.InitWithDataProvider(viewModel);
        tabs.Chosen = showsDragons == true ? Dragons : Heroes;
        ShowTab();
        // The filter and the scroll position come from the local variables, because ShowTab has
        // already replaced the state.
        allHeroesVisuals.Filter.RoleOrCategoryFilter = role;
        allHeroesVisuals.Ready();
        allHeroesVisuals.SmartScroll.Restore(scrolledTo);
        dragonsBadge.SetExclamationNotification(viewModel.HasDragonsTabNotification);
        if (card is not null) signals.Fire(card);
    }

    protected override void OnLostFocus()
    {
        // Keeps the tab that ShowTab stored and changes just the scroll position.
        state = state with { scrolledTo = allHeroesVisuals.SmartScroll.ScrollRect.Object.Position.Y };
        allHeroesVisuals.Filter.HideFilterSelectionAndBlocking();
    }

    void ShowTab()
    {
        // IsSelectingDragons must be set first, since ShouldShowDragonsLockScreen below depends on
        // it. A changed value also raises OnResortRequired.
        state = new(shouldShowDragons: viewModel.IsSelectingDragons = tabs.Chosen == Dragons);
        foreach (var (tab, hall) in halls.Index()) hall.SetActive(tab == tabs.Chosen);
        var isLocked = dragonsLockedScreen.SetActiveState(viewModel.ShouldShowDragonsLockScreen);
        allHeroesVisuals.Object.SetActive(!isLocked);
        dragonsLockedText.RichText = viewModel.DragonLockedText;
        // The currency of the dragon shop appears only while dragons are listed. The heroes tab
        // and the locked dragons tab show the army size instead.
        var showsCoins = viewModel.IsSelectingDragons && !isLocked;
        topPanel.UpdateState(ltr: null,
            [showsCoins ? TopPanelCurrency.DragonShopCurrency : TopPanelCurrency.ArmySizeCapHeroesScreen, TopPanelCurrency.Diamond]);
    }
}
