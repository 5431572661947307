using Engine;
using Engine.Input;
using Game.Altars;
using Game.Characters;
using Game.Currencies;
using Game.Dungeons;
using Game.GetMore;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Summons.Reveal;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Sliders;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// A dragon with its abilities and auras, and the ways to hatch and to raise it. It reads it anew whenever it comes to the front.
public sealed class DragonCardView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly ISummonAnimationUIController reveals = null!;
    [Inject] readonly Keyboard keyboard = null!;
    [Inject] readonly IDragonFoodTextValueProvider food = null!;
    [Inject] readonly IDragonSkillCurrencyTextValueProvider teeth = null!;
    [Inject] readonly IMutableTooltipContextProvider tooltipContext = null!;

    IDisposable? turning;
    ICharacter? spokenOf;

    public sealed record AltarButton(AltarType Altar, ActionButton Button, PanelNotificationController Badge);

    public required Button backButton { get; init; }
    public required Button prevCharacter { get; init; }
    public required Button nextCharacter { get; init; }
    public required CharacterStatue statue { get; init; }
    public required CharacterHeaderDetailsView headerDetailsView { get; init; }
    public required CharacterClassView classView { get; init; }
    public required CharacterFactionView factionView { get; init; }
    public required SceneObject maxStatsNote { get; init; }
    public required CharacterLevelPanel levelPanel { get; init; }
    public required CharacterInfoPanelStats characterStats { get; init; }
    public required CharacterAbilitiesPanel abilities { get; init; }
    public required AurasDisplayView auras { get; init; }
    public required CharacterShardSliderView shardSlider { get; init; }
    public required ActionButton shardSummonButton { get; init; }
    public required AssetSpriteHolder summonButtonSpriteHolder { get; init; }
    public required AltarButton[] altarButtons { get; init; }

    public DragonCardViewModel? ViewModel { get; private set; }

    public override bool IsSingleInstance => true;

    PanelNotificationController SummonBadge => field ??= shardSummonButton.Badges();
    GenericGetMoreRequestedSignal MoreShards => new(GetMoreType.Shard, isInsufficientFunds: false, ViewModel!.Dragon.BaseId);

    public override object? SaveState() => ViewModel;

    public override void LoadState(object state)
    {
        turning?.Dispose();
        if ((ViewModel = state.AssertIs<DragonCardViewModel>()) is not { } card) return;
        turning = Listen(() => card.OnRefreshRequired += Refresh, () => card.OnRefreshRequired -= Refresh);
        if (IsFocused) Refresh();
    }

    public void Update()
    {
        if (!IsFocused) return;
        if (keyboard.WentDown(Key.Left)) ViewModel?.OnPreviousCharacterClicked();
        if (keyboard.WentDown(Key.Right)) ViewModel?.OnNextCharacterClicked();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        backButton.Clicked += Close;
        prevCharacter.Clicked += () => ViewModel?.OnPreviousCharacterClicked();
        nextCharacter.Clicked += () => ViewModel?.OnNextCharacterClicked();
        abilities.OnAbilitySelected += statue.PlayAbility;
        foreach (var way in altarButtons) way.Button.Clicked += () => router.Open(new DragonAltarOpenSignal(way.Altar, ViewModel!.Dragon));
        shardSlider.MoreRequested += _ => AskFor(MoreShards);
        shardSummonButton.Clicked += () =>
        {
            if (ViewModel!.TryHatch() is { } report) reveals.PerformSummonAnimationOnly(report).Forget();
            else AskFor(MoreShards with { isInsufficientFunds = true });
        };
    }

    protected override void OnGainedFocus()
    {
        base.OnGainedFocus();
        Refresh();
    }

    protected override void OnScreenClosing()
    {
        base.OnScreenClosing();
        SpeakOf(null);
    }

    void Refresh()
    {
        if (ViewModel is not { Dragon: var dragon } card) return;
        SpeakOf(dragon);
        food.SetValues(LocalPlayer!.LargestFoodFor(dragon), dragon.ClassId.ToDragonFoodColor());
        teeth.SetRarity(dragon.Rarity.IsLessRare(ObjectRarity.Rare) ? ObjectRarity.Rare : dragon.Rarity);
        headerDetailsView.SetupUI(dragon);
        statue.Show(dragon);
        classView.SetupUI(dragon);
        factionView.SetupUI(dragon);
        abilities.Setup(dragon, card.ShouldShowAbilityLevels, shouldShowLevelsInTooltip: card.ShouldShowInteractiveComponents);
        auras.Setup(dragon, shouldShowMaxValues: card.ShouldShowInteractiveComponents, shouldHideLockedAuras: false);
        levelPanel.Setup(dragon);
        characterStats.Setup(dragon);
        prevCharacter.Object.SetActive(card.HasPreviousCharacter);
        nextCharacter.Object.SetActive(card.HasNextCharacter);
        maxStatsNote.SetActive(card.ShouldShowMaxStatsNote);
        ShowActions(card);
    }

    void ShowActions(DragonCardViewModel card)
    {
        var isMoreToBeHad = router.Leads(MoreShards);
        if (shardSlider.Object.SetActiveState(card.ShouldShowShardsSlider)) shardSlider.DisplayForCharacterId(card.Dragon.BaseId);
        shardSlider.plusButton.Object.SetActive(isMoreToBeHad);
        if (shardSummonButton.Object.SetActiveState(card.ShouldShowSummonButton))
        {
            shardSummonButton.Interactable = card.CanHatch || isMoreToBeHad;
            shardSummonButton.ShowPrice("dragon-shard", card.ShardSummonButtonText, card.CanHatch);
            summonButtonSpriteHolder.LoadSprite(SpriteAddressLocator.ShardByClassName(card.Dragon.BaseData, "shardSummonButton"), shardSummonButton.Icon.Show);
            SummonBadge.SetExclamationNotification(card.CanHatch);
        }
        foreach (var (altar, button, badge) in altarButtons)
        {
            if (!button.Object.SetActiveState(card.ShouldShowButton(altar))) continue;
            button.Text = AltarActionView.DeedOf(altar);
            badge.SetExclamationNotification(card.ShouldShowNotification(altar));
        }
    }

    void AskFor(GenericGetMoreRequestedSignal more)
    {
        if (router.Leads(more)) router.Open(more);
    }

    /// Tooltips name the numbers of whoever is shown.
    void SpeakOf(ICharacter? dragon)
    {
        tooltipContext.PopCharacter(spokenOf);
        tooltipContext.PushCharacter(spokenOf = dragon, false);
    }
}
