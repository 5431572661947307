/*
 * Shows the buttons below a hero's details and opens what they lead to. Show stores the view
 * model, then decides for each control whether it is visible, enabled and badged. The click
 * handlers are attached once in OnCreate and read the stored view model when clicked, so Show can
 * run again for another hero without attaching them anew. An altar button needs both a config from
 * the view model and a route, while the summon button and the shard slider exclude each other.
 */
using Engine;
using Game.Altars;
using Game.Campaign;
using Game.Characters;
using Game.GetMore;
using Game.Kit;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Sliders;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

/// The buttons at the lower edge of a hero's details: those that open the altars for upgrading him, or the one that summons him for shards.
public sealed class HeroCardActionBar : Component
{
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly ISagaProgressManager saga = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    HeroCardViewModel? viewModel;

    /// <summary>
    /// Config is a function because the result depends on the hero: it is evaluated on each Show
    /// and again on a click.
    /// </summary>
    public sealed record AltarButton(ActionButton Button, PanelNotificationController Badge, Func<HeroCardViewModel, HeroCardUpgradeButtonConfig?> Config);

    public required AltarButton[] altarButtons { get; init; }
    public required ActionButton shardSummonButton { get; init; }
    public required AssetSpriteHolder summonButtonSpriteHolder { get; init; }
    public required CharacterShardSliderView shardSlider { get; init; }

    /// True if the player has unlocked the altars, where heroes are upgraded. They are all unlocked together.
    bool AreAltarsOpen => unlocks.IsUnlocked(UnlockItemType.RankUpAltar);

    /// <summary>
    /// The bar sits on the row that holds its buttons and slider, so the row's active children tell
    /// whether anything is visible. The answer is valid only after Show.
    /// </summary>
    public bool IsEmpty => !Object.Children.Any(child => child.ActiveSelf);

    public void Show(HeroCardViewModel card)
    {
        viewModel = card;
        foreach (var (button, badge, configOf) in altarButtons)
        {
            var config = configOf(card);
            // SetActiveState returns the state it was given, so the lines below run only for a
            // visible button, whose config is not null.
            if (!button.Object.SetActiveState(config is not null && router.HasRoute(new AltarOpenSignal(config.AltarTypeToNavigate, card.Character)))) continue;
            (button.Text, button.Interactable) = (config!.ButtonText, config.IsInteractable && AreAltarsOpen);
            // Locked altars suppress the badge even if the hero could be upgraded, since the
            // player can't act on it yet.
            badge.SetExclamationNotification(config.IsNotificationVisible && AreAltarsOpen);
        }
        var hasShards = card.ViewMode.Shows(HeroCardOptions.Shards);
        if (shardSummonButton.Object.SetActiveState(hasShards && card.ShouldShowShardSummonButton))
        {
            shardSummonButton.ShowPrice("hero-shard", card.ShardSummonButtonText);
            summonButtonSpriteHolder.LoadSprite(SpriteAddressLocator.ShardByClassName(card.Character.BaseData, "Icon"), shardSummonButton.Icon.Show);
        }
        // With the Shards option exactly one of the two is shown: the summon button if the view
        // model asks for it, otherwise the slider. Without the option both are hidden.
        if (!shardSlider.Object.SetActiveState(hasShards && !card.ShouldShowShardSummonButton)) return;
        shardSlider.DisplayForCharacterId(card.Character.BaseId);
        shardSlider.plusButton.Object.SetActive(router.HasRoute(MoreShards(card.Character.BaseId)));
    }

    protected override void OnCreate()
    {
        foreach (var altarButton in altarButtons)
        {
            altarButton.Button.Clicked += () => OpenAltar(altarButton);
            // A disabled button still reports clicks, which is how the player learns why the
            // altars are closed.
            altarButton.Button.DisabledClicked += () => ExplainAltarLock(altarButton.Button);
        }
        shardSummonButton.Clicked += () => viewModel?.OnShardSummonClicked();
        shardSlider.MoreRequested += id => router.TryOpen(MoreShards(id));
    }

    static GenericGetMoreRequestedSignal MoreShards(int id) => new(GetMoreType.Shard, isInsufficientFunds: false, id);

    void OpenAltar(AltarButton altarButton)
    {
        if (viewModel is not null && altarButton.Config(viewModel) is { } config)
            router.Open(new AltarOpenSignal(config.AltarTypeToNavigate, viewModel.Character));
    }

    /// Explains when the altars for upgrading heroes are unlocked, and which campaign stage the player has reached.
    void ExplainAltarLock(ActionButton button)
    {
        // The button can also be disabled by its own config while the altars are open. The lock is
        // not the reason then, so no tooltip appears.
        if (AreAltarsOpen) return;
        // Looks up the current story episode on normal difficulty first, then the stage within it.
        // If there is no such stage, the text gets an empty stage number.
        var reached = saga.GetCurrentMainStageForEpisode(EpisodeType.Story,
            saga.GetCurrentEpisodeNumber(EpisodeType.Story, SagaDifficulty.Normal), SagaDifficulty.Normal);
        tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = unlocks.LockedFeatureTooltipText(UnlockItemType.RankUpAltar) ?? "",
            Description = "HeroCard.AltarsClosed".Translate(("stageNumber", reached?.DisplayName ?? "")),
            StandsAbove = true,
        }));
    }
}
