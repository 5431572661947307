/*
 * Runs the tavern screen: it chooses the tabs, lists what the view model offers and opens what the
 * player clicks. LoadState stores the wanted tab and an optional target, and OnEnable applies the
 * tab and initialises the view model. Rebuild runs only when the view model raises OnRefresh; it
 * empties both item lists and creates the panels of the shown tab, or shows the dragon shop's
 * page. RefreshList asks the view model for new data after a signal or on renewed focus. The
 * fields of state that name a target are used once and then reset.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Art.Landscapes;
using Game.Avatars;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Fusion;
using Game.Heroes.Card;
using Game.Kit;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Summons.Reveal;
using Game.Tutorials;
using Game.Widgets.Toggles;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Summons.List;

/// The screen of the tavern and of the dragons' nest, with all ways to get characters: summons, shards and fusions.
public sealed class SummonListView : PresentableScreen, IUIControllerViewVoidPayload
{
    const int PanelPool = 6;

    static readonly TopPanelState heroesPanel = new([TopPanelCurrency.ArmySizeCap], [TopPanelCurrency.Diamond]);
    static readonly TopPanelState shardsPanel = new([TopPanelCurrency.ArmySizeCap, TopPanelCurrency.SummonHeroPool], [TopPanelCurrency.Diamond]);
    static readonly TopPanelState dragonsPanel = new([], [TopPanelCurrency.Diamond]);
    static readonly TopPanelState dragonsShopPanel = new([], [TopPanelCurrency.DragonShopCurrency, TopPanelCurrency.Diamond]);

    [Inject] readonly SummonListViewModel viewModel = null!;
    [Inject] readonly SummonListItemViewModel.Factory summonPanels = null!;
    [Inject] readonly FusionPanelFactory fusionPanelFactory = null!;
    [Inject] readonly ITavernUIController tavern = null!;
    [Inject] readonly ISummonHelper summonHelper = null!;
    [Inject] readonly ISummonAnimationUIController reveals = null!;
    [Inject] readonly HeroCardViewModel.Factory heroCards = null!;
    [Inject] readonly IPlayerShardsManager playerShardsManager = null!;
    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IIntroTutorialManager introTutorials = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IDragonShopPageFactory dragonShopPages = null!;

    TemplateListItemManager<SummonListItemView> summons = null!;
    TemplateListItemManager<CharacterListItemView> characters = null!;
    IDragonShopPageFactory.IPage? dragonsShop;
    State state = new(SummonListViewType.Summons);
    /// <summary>
    /// True from OnEnable until the first focus if this screen was on top when enabled. That focus
    /// then skips RefreshList, because OnEnable has just initialised the view model; later ones
    /// refresh.
    /// </summary>
    bool isFresh;

    /// The content of the tavern or the dragons' nest to show. If a summon or a fusion is given, it is opened as soon as its panel exists.
    public sealed record State(SummonListViewType DefaultViewType)
    {
        public SummonId? ChosenSummonId { get; init; }
        public int ScrollToSectionIndex { get; init; }
        public int? ChosenFusionEventId { get; init; }
    }

    public required TopPanelController topPanel { get; init; }
    public required SpriteGraphic background { get; init; }
    public required SceneObject title { get; init; }
    public required Scroll contentContainer { get; init; }
    public required SceneObject emptyState { get; init; }
    public required IReadOnlyDictionary<SummonListViewType, TitleBarTabButton> tabButtons { get; init; }
    public required SceneObject dragonShopPlace { get; init; }
    public required Button dragonShopInfoButton { get; init; }

    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.SummonsList;

    SummonListViewType Shown => viewModel.ListViewType;

    /// <summary>
    /// OnEnable reads the tab from the state and Rebuild the targets, so it must be loaded before
    /// the screen is enabled.
    /// </summary>
    public override void LoadState(object newState) => state = newState.AssertIs<State>()!;

    protected override void OnCreate()
    {
        summons = new(SummonListItemView.Template, contentContainer.Object, PanelPool);
        characters = new(CharacterListItemView.Template, contentContainer.Object, PanelPool);
        dragonShopInfoButton.Clicked += () => dragonsShop?.ShowDragonShopInfo();
        foreach (var (type, tab) in tabButtons) tab.Toggle.Changed += isChosen =>
        {
            // Changing tabs also raises this event for the tab that is switched off, which must
            // not select its type again.
            if (!isChosen) return;
            contentContainer.Normalized = Vector2.UnitY;
            viewModel.OnTabSelected(type);
        };
        Listen(() => viewModel.OnRefresh += Rebuild, () => viewModel.OnRefresh -= Rebuild);
    }

    protected override void OnEnable()
    {
        var type = state.DefaultViewType;
        // Only one family of tabs is visible: that of the dragons' nest or that of the tavern,
        // depending on the first type. The tabs therefore can't lead from one to the other.
        foreach (var (other, tab) in tabButtons)
            tab.Object.SetActive(other.IsDragonViewType() == type.IsDragonViewType());
        // Set quietly so that the toggle's handler doesn't call OnTabSelected; viewModel.Init
        // below is given the type itself.
        tabButtons[type].Toggle.SetQuietly(true);
        background.Show(new LandscapePicture(type.IsDragonViewType() ? "dragon-hall" : "taproom"));
        viewModel.Init(type);
        isFresh = StackManager.TopScreen == this;                 // if another screen is above, the list is updated again on focus
        title.ShowTitle(viewModel.TitleKey.Translate());
        contentContainer.Normalized = Vector2.UnitY;
        if (type == SummonListViewType.Dragons) introTutorials.TryPlayTutorial(IntroTutorialType.DragonsNest);
        ListenWhileOn<SummonListRefreshedSignal>(RefreshList);
    }

    /// <summary>
    /// Both kinds of list panel load their characters with this tag, so all these places have to
    /// use the same name.
    /// </summary>
    protected override void OnDisable() => heroesMemoryPool.DespawnAllByTag(nameof(SummonListView));

    protected override void OnGainedFocus()
    {
        if (isFresh) isFresh = false;
        else RefreshList();
    }

    /// Updates the displayed summons, shards and fusions. The dragon shop isn't updated, so that its products keep their order.
    void RefreshList()
    {
        if (Shown != SummonListViewType.DragonsShop) viewModel.Init(Shown);
    }

    void Rebuild()
    {
        // The lists share one container, so both are emptied whichever tab was shown before. The
        // dragon shop has no case below, as ShowDragonsShop is called for every tab, to hide the
        // shop too.
        summons.DeleteAll();
        characters.DeleteAll();
        switch (Shown)
        {
            case SummonListViewType.Summons or SummonListViewType.Dragons: ShowSummons(); break;
            case SummonListViewType.Shards: ShowShards(); break;
            case SummonListViewType.Fusions or SummonListViewType.DragonFusions: ShowFusions(); break;
        }
        ShowDragonsShop(Shown == SummonListViewType.DragonsShop);
        // The && applies to the whole type pattern: the notice appears for either fusion tab, and
        // only if there are no events.
        emptyState.SetActive(Shown is SummonListViewType.Fusions or SummonListViewType.DragonFusions && viewModel.FusionEvents.Count == 0);
        tabButtons[SummonListViewType.Shards].ToggleNotification(viewModel.ShouldShardsTabShowNotification);
        tabButtons[SummonListViewType.Fusions].ToggleNotification(viewModel.ShouldFusionsTabShowNotification);
        tabButtons[SummonListViewType.DragonFusions].ToggleNotification(viewModel.ShouldFusionsTabShowNotification);
        topPanel.SetState(Shown switch
        {
            SummonListViewType.Shards => shardsPanel,
            SummonListViewType.Dragons => dragonsPanel,
            SummonListViewType.DragonsShop => dragonsShopPanel,
            _ => heroesPanel,
        });
    }

    void ShowSummons()
    {
        SummonInstanceData? chosen = null;
        foreach (var summon in viewModel.Summons)
        {
            summons.CreateItem().Init(summonPanels.Create(summon), tavern.ShowTavern, viewModel.OnLimitTimerExpired);
            if (summon.Config.fixedId == (int?)state.ChosenSummonId) chosen = summon;
        }
        if (chosen is null) return;
        // Reset before opening, so that the next Rebuild, for instance on renewed focus, doesn't
        // open the same summon again. If no summon matched, the ID stays and is tried again when
        // summons are next listed.
        state = state with { ChosenSummonId = null };
        tavern.ShowTavern(chosen);
    }

    void ShowShards()
    {
        foreach (var character in viewModel.ShardedCharacters)
            characters.CreateItem().Init(new(character, () => ShowShardCard(character))
            {
                ShowsShards = true,
                Badge = playerShardsManager.HasEnoughShardsToPurchase(character.BaseId) ? CharacterPanelData.Sign.Exclamation : CharacterPanelData.Sign.None,
            });
    }

    void ShowFusions()
    {
        FusionEventInstance? chosen = null;
        foreach (var activeEvent in viewModel.FusionEvents)
        {
            // Create returns null for an event that is missing in the game data. Such an event
            // gets no panel and can't be the chosen one either.
            if (fusionPanelFactory.Create(activeEvent, Shown == SummonListViewType.DragonFusions,
                () => viewModel.OnLimitTimerExpired(activeEvent)) is not { } panel)
                continue;
            characters.CreateItem().Init(panel);
            if (activeEvent.eventId == state.ChosenFusionEventId) chosen = activeEvent;
        }
        if (chosen is null) return;
        // Reset as for a chosen summon, or the fusion screen would open again whenever the list is
        // rebuilt.
        state = state with { ChosenFusionEventId = null };
        fusionPanelFactory.Open(chosen, Shown == SummonListViewType.DragonFusions);
    }

    void ShowDragonsShop(bool isShown)
    {
        dragonShopInfoButton.Object.SetActive(isShown);
        // Leaves early for other tabs, so the page is built only when the shop is first shown, and
        // reused later.
        if (!dragonShopPlace.SetActiveState(isShown)) return;
        (dragonsShop ??= dragonShopPages.Build(dragonShopPlace)).Show(state.ScrollToSectionIndex);
        // The section counts once: after ShowDragonShop(2), the page is shown with 2, and at a
        // later Rebuild with 0.
        state = state with { ScrollToSectionIndex = 0 };
    }

    void ShowShardCard(ICharacter character)
    {
        var card = heroCards.Create(character, viewModel.ShardedCharacters, CardViewMode.Shards);
        card.OnPerformActionRequested = PerformShardSummon;
        signals.Fire(new HeroCardSignal(card));
    }

    void PerformShardSummon(ICharacter character)
    {
        // Closes the card only if it is on top, and before the reveal starts. If the summon
        // returns null, there is no outcome to animate and nothing follows.
        if (StackManager.TopScreen is HeroCardView card) StackManager.CloseScreen(card);
        if (summonHelper.PerformShardsSummon(character.BaseId) is { } outcome) reveals.PerformSummonAnimationOnly(outcome).Forget();
    }
}
