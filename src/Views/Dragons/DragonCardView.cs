/*
 * Shows the dragon that its view model currently points to, and sends clicks to the view model or
 * to the router. LoadState receives the view model and listens to its OnRefreshRequired, and
 * Refresh then redraws everything from it. Paging only tells the view model, so the view itself
 * never picks the dragon. Until a state is loaded, Refresh and paging do nothing.
 */
using Engine;
using Game.Altars;
using Game.Characters;
using Game.Currencies;
using Game.Dungeons;
using Game.GetMore;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Summons.Reveal;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Sliders;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// The details of a dragon: its abilities and auras, and the buttons to hatch and upgrade it.
public sealed class DragonCardView : CharacterDetailsView
{
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly ISummonAnimationUIController reveals = null!;
    [Inject] readonly IDragonFoodTextValueProvider food = null!;
    [Inject] readonly IDragonSkillCurrencyTextValueProvider skillCurrency = null!;

    public sealed record AltarButton(AltarType Altar, ActionButton Button, PanelNotificationController Badge);

    public required CharacterAbilitiesPanel abilities { get; init; }
    public required AurasDisplayView auras { get; init; }
    public required CharacterShardSliderView shardSlider { get; init; }
    public required ActionButton shardSummonButton { get; init; }
    public required AssetSpriteHolder summonButtonSpriteHolder { get; init; }
    public required AltarButton[] altarButtons { get; init; }

    public DragonCardViewModel? ViewModel { get; private set; }

    /// <summary>
    /// Created at the first use and then kept, so repeated refreshes don't add further badges.
    /// </summary>
    PanelNotificationController SummonBadge => field ??= shardSummonButton.Badges();
    /// <summary>
    /// Made anew at each use, since the current dragon changes with paging. It needs a loaded view
    /// model.
    /// </summary>
    GenericGetMoreRequestedSignal MoreShards => new(GetMoreType.Shard, isInsufficientFunds: false, ViewModel!.CurrDragon.BaseId);

    /// <summary>
    /// The view model itself is the saved state, so LoadState can take it back with its current
    /// dragon.
    /// </summary>
    public override object? SaveState() => ViewModel;

    public override void LoadState(object state)
    {
        if ((ViewModel = state.AssertIs<DragonCardViewModel>()) is not { } card) return;
        // Tied to this view model until the next one is loaded, so an earlier one no longer
        // redraws the screen.
        ListenUntilNext(() => card.OnRefreshRequired += Refresh, () => card.OnRefreshRequired -= Refresh);
        if (IsFocused) Refresh();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        abilities.OnAbilitySelected += pedestal.PlayAbility;
        // The handlers read ViewModel at the click, so they act on the dragon shown then and not
        // on the one from when the screen was created.
        foreach (var altarButton in altarButtons) altarButton.Button.Clicked += () =>
            router.Open(new DragonAltarOpenSignal(altarButton.Altar, ViewModel!.CurrDragon));
        shardSlider.MoreRequested += _ => router.TryOpen(MoreShards);
        shardSummonButton.Clicked += () =>
        {
            // Without a hatched dragon, the player is led to more shards instead. This request is
            // marked as insufficient funds, unlike the one from the slider's own button.
            if (ViewModel!.TryHatch() is { } outcome) reveals.PerformSummonAnimationOnly(outcome).Forget();
            else router.TryOpen(MoreShards with { isInsufficientFunds = true });
        };
    }

    protected override void ShowPrevious() => ViewModel?.OnPreviousCharacterClicked();
    protected override void ShowNext() => ViewModel?.OnNextCharacterClicked();

    protected override void Refresh()
    {
        if (ViewModel is not { CurrDragon: var dragon } card) return;
        Show(dragon, isEnemy: false);
        // The currency panel's food and skill currency depend on the dragon, so they are set at
        // each refresh: the food by its class, the skill currency by its rarity.
        food.SetValues(LocalPlayer!.LargestFoodFor(dragon), dragon.ClassId.ToDragonFoodColor());
        // Rare is the lowest rarity used here, so a dragon below it shows the currency of Rare.
        skillCurrency.SetRarity(dragon.Rarity.IsLessRare(ObjectRarity.Rare) ? ObjectRarity.Rare : dragon.Rarity);
        abilities.Setup(dragon, card.ShouldShowAbilityLevels, shouldShowLevelsInTooltip: card.ShouldShowInteractiveComponents);
        auras.Setup(dragon, shouldShowMaxValues: card.ShouldShowInteractiveComponents, shouldHideLockedAuras: false);
        prevCharacter.Object.SetActive(card.HasPreviousCharacter);
        nextCharacter.Object.SetActive(card.HasNextCharacter);
        maxStatsNote.SetActive(card.ShouldShowMaxStatsNote);
        ShowActions(card);
    }

    void ShowActions(DragonCardViewModel card)
    {
        // Whether some route can currently handle a request for this dragon's shards. It decides
        // on the plus button and on the summon button below.
        var canGetMore = router.HasRoute(MoreShards);
        if (shardSlider.Object.SetActiveState(card.ShouldShowShardsSlider)) shardSlider.DisplayForCharacterId(card.CurrDragon.BaseId);
        shardSlider.plusButton.Object.SetActive(canGetMore);
        if (shardSummonButton.Object.SetActiveState(card.ShouldShowSummonButton))
        {
            // The button stays clickable without enough shards if there is a way to get more,
            // because a failed hatch then opens that way.
            shardSummonButton.Interactable = card.CanHatch || canGetMore;
            shardSummonButton.ShowPrice("dragon-shard", card.ShardSummonButtonText, card.CanHatch);
            // The loaded sprite is handed to the button's icon through a callback, and the shard
            // depends on the dragon's class.
            summonButtonSpriteHolder.LoadSprite(SpriteAddressLocator.ShardByClassName(card.CurrDragon.BaseData, "shardSummonButton"),
                shardSummonButton.Icon.Show);
            SummonBadge.SetExclamationNotification(card.CanHatch);
        }
        foreach (var (altar, button, badge) in altarButtons)
        {
            // Hidden buttons are skipped, so their text and badge stay as they were until they are
            // shown again.
            if (!button.Object.SetActiveState(card.ShouldShowButton(altar))) continue;
            button.Text = altar.ButtonText();
            badge.SetExclamationNotification(card.ShouldShowNotification(altar));
        }
    }
}
