using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Altars;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Game.StaticData.Icons;
using Game.Summons.Reveal;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Fusion;

/// The fusion screen: the event's main hero at the top, and the recipes that lead to him below.
public sealed class FusionScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    const int RecipePool = 6;

    [Inject] readonly FusionScreenViewModel viewModel = null!;
    [Inject] readonly FusionConfirmationDialogs confirmations = null!;
    [Inject] readonly ISummonAnimationUIController reveals = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ITimeProvider timeProvider = null!;

    TemplateListItemManager<FusionItemView> recipes = null!;
    State? currState;

    public sealed record State(FusionEventInstance Fusion, bool IsDragonFusion);

    public required Button backButton { get; init; }
    public required Button infoButton { get; init; }
    public required SceneObject heroHall { get; init; }
    public required SceneObject dragonHall { get; init; }
    public required AscensionAltarHeroHolder prize { get; init; }
    public required Label titleText { get; init; }
    public required Label descriptionText { get; init; }
    public required SceneObject subtitleObject { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required Scroll recipeList { get; init; }
    public required FusionHeroListView heroSelection { get; init; }

    public override bool IsSingleInstance => true;

    /// If the list of heroes is open, returns from it to the fusion recipes. True if it wasn't open, so that the screen can close.
    public override bool OnBackCloseAttempt()
    {
        if (!heroSelection.Object.ActiveSelf) return true;
        heroSelection.Object.SetActive(false);
        return false;
    }

    public override object? SaveState() => currState;

    public override void LoadState(object state)
    {
        currState = state.AssertIs<State>()!;
        if (IsOn) ShowEvent();
    }

    protected override void OnCreate()
    {
        recipes = new(FusionItemView.Template, recipeList.Object, RecipePool);
        backButton.Clicked += () => StackManager.HandleBackPressed();
        infoButton.Clicked += confirmations.Explain;
        prize.Dismissed += () =>
        {
            if (viewModel.MainCharacter is { } character) cards.Show(character, [character], CardViewMode.ViewOnly);
        };
        heroSelection.CharacterPressed += Place;
        heroSelection.getMoreButton.Clicked += () => confirmations.ShowGetMore(heroSelection.Requirement!, heroSelection.getMoreButton);
        Listen(() => viewModel.OnFullRefreshRequired += RefreshFull, () => viewModel.OnFullRefreshRequired -= RefreshFull);
        Listen(() => viewModel.OnStateRefreshRequired += RefreshState, () => viewModel.OnStateRefreshRequired -= RefreshState);
        Listen(() => viewModel.OnCloseRequired += CloseIfShowing, () => viewModel.OnCloseRequired -= CloseIfShowing);
    }

    protected override void OnEnable()
    {
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrices, () => player.onPlayerGoldChanged -= ShowPrices);
        if (currState is not null) ShowEvent();
    }

    /// Updates the fusion screen when the player comes back to it, since heroes may have been upgraded or sacrificed meanwhile.
    protected override void OnGainedFocus()
    {
        viewModel.RemoveUnavailable();
        RefreshState();
        if (heroSelection.Object.ActiveSelf && heroSelection.allHeroesVisuals.PresentedCharacters.Except(LocalPlayer!.AllCharacters).Any())
            heroSelection.allHeroesVisuals.Ready();              // a hero of the list was sacrificed
    }

    protected override void OnScreenClosing() => viewModel.Leave();

    void ShowEvent() => viewModel.Init(currState!.Fusion, currState.IsDragonFusion);

    void RefreshFull()
    {
        if (!IsOn || viewModel.CurrEventConfig is not { } config) return;
        heroSelection.Object.SetActive(false);
        heroHall.SetActive(!dragonHall.SetActiveState(viewModel.IsDragonFusion));
        titleText.Says(config.PrimaryCharacterBaseData?.LocalizedName ?? "");
        descriptionText.Text = string.IsNullOrEmpty(config.DescriptionLocKey) ? "" : config.DescriptionLocKey.Translate();
        subtitleObject.SetActive(!config.IsUnlimited);
        if (timer.Object.SetActiveState(viewModel.CurrEvent.EndTime is not null))
            timer.SetRefreshMethod(() => viewModel.CurrEvent.EndTime?.LocalSecondsUntilTimestamp(timeProvider) ?? 0,
                onTimerFinished: OnEventEnded, isStrict: true);

        recipes.DeleteAll();
        foreach (var recipe in viewModel.Recipes) Create().Init(viewModel, recipe, Sign);
        recipeList.Normalized = System.Numerics.Vector2.UnitY;
        prize.Init(viewModel.MainCharacter);
    }

    void OnEventEnded()
    {
        CloseIfShowing();
        confirmations.ReportEnd();
    }

    void RefreshState()
    {
        prize.Init(viewModel.MainCharacter);
        foreach (var (item, recipe) in recipes.Items.Zip(viewModel.Recipes)) item.Refresh(viewModel, recipe, Sign);
        heroSelection.allHeroesVisuals.RefreshData();
    }

    /// Updates the prices of the fusion recipes when the player's gold changes.
    void ShowPrices()
    {
        foreach (var (item, recipe) in recipes.Items.Zip(viewModel.Recipes)) item.ShowPrice(viewModel, recipe);
    }

    /// The icon of the class or faction that heroes need for the fusion, unless a recipe requires a specific hero.
    string Sign => viewModel.CurrEventConfig?.PrimaryCharacterBaseData is not { } character ? ""
        : DragonFusionUtils.ShouldUseClassRestriction(character) ? CharacterClassAndTypeIcons.GetRegularClassIcon(character.classId)
        : CharacterFactionIcons.GetIcon(character.faction) ?? "";

    /// Creates or reuses a recipe's view. Reused ones are already subscribed, so the handlers are removed first.
    FusionItemView Create()
    {
        var item = recipes.CreateItem();
        item.OnRequirementCellPressed -= Choose;
        item.OnRequirementCellPressed += Choose;
        item.OnResultCellPressed -= ShowResult;
        item.OnResultCellPressed += ShowResult;
        item.OnFusionButtonPressed -= Fuse;
        item.OnFusionButtonPressed += Fuse;
        return item;
    }

    /// Shows the details of the resulting hero, even if the recipe only gives his shards.
    void ShowResult(FusionRecipe recipe)
    {
        var result = viewModel.ResultOf(recipe);
        cards.Show(result, [result], CardViewMode.ViewOnly);
    }

    void Choose(IFusionRequirementConfig requirement, AllHeroesFusionCell cell)
    {
        if (viewModel.DoesPlayerHaveAnyFor(requirement)) heroSelection.Open(requirement, TitleOf(requirement));
        else confirmations.ShowGetMore(requirement, cell);
    }

    /// Selects a hero as an ingredient of the fusion and returns to the recipes.
    void Place(ICharacter hero) => confirmations.Press(heroSelection.Requirement!, hero, heroSelection, placed: () => heroSelection.Object.SetActive(false));

    /// Asks for confirmation, then fuses the heroes. Does nothing if the event has ended meanwhile.
    void Fuse(FusionRecipe recipe, ISceneElement button) => confirmations.AskToFuse(recipe, () =>
    {
        if (viewModel.CurrEvent.EndTime?.isInPast(timeProvider) == true) confirmations.ReportEnd();
        else if (!viewModel.HasEnoughGoldFor(recipe)) confirmations.AskForGold(button);
        else if (viewModel.PerformFusion(recipe) is { } outcome) reveals.PerformSummonAnimationOnly(outcome).Forget();
    });

    string TitleOf(IFusionRequirementConfig requirement)
    {
        if (viewModel.GetRequiredCharacter(requirement) is { } hero) return hero.BaseData.LocalizedName;
        var character = viewModel.CurrEventConfig!.PrimaryCharacterBaseData!;
        var factionOrClass = DragonFusionUtils.ShouldUseClassRestriction(character) ? character.classId.Translate() : character.faction.Translate();
        return "Fusion.HeroSelection.Heroes".Translate(("rarity", requirement.Rarity.Translate()), ("faction", factionOrClass));
    }
}
