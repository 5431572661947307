/*
 * Runs the screen of one summon, either in the tavern with a strip of characters or at the
 * dragons' nest with one featured dragon. Setup prepares what depends on the kind of summon,
 * FullReloadScreen renews the title and characters, and ReloadScreenData renews prices, timer,
 * milestones and guarantee; each calls the next. Events, signals and the timer enter this chain at
 * the level they need. All of it reads summonInstance, which LoadState must set first. Once the
 * summon is no longer open, CloseIfEnded closes the screen as soon as it has focus.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art.Landscapes;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Colors;
using Game.Summons.Featured;
using Game.Summons.Odds;
using Game.Summons.Reveal;
using Game.Tutorials;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Summons;

/// The screen of one type of character summon: the possible characters, the current event and the summon buttons.
public sealed class TavernManager : PresentableScreen, IUIControllerViewVoidPayload, ILateUpdate
{
    const float LineHeight = 32, RoomForKeeper = 1380;
    /// <summary>
    /// Weights for sorting the characters. Each must exceed the sum that the lower ones can reach,
    /// so the rarity index has to stay below 100 for a season's character to come before all others
    /// of higher rarity.
    /// </summary>
    const int FeaturedScore = 100_000, SeasonScore = 10_000, RarityScore = 100;
    const float DragonScale = 2.7f, DragonHeight = 1.4f;

    /// The distance by which the picture of the tavern behind the summon screen is moved, so that on low screens the mugs on the tavern's bar aren't behind
    /// the texts.
    const float MugsBelowWords = 30;

    [Inject] readonly IPlayerSummonManager summonManager = null!;
    [Inject] readonly SummonFlow summonFlow = null!;
    [Inject] readonly SummonEventTooltips eventTooltips = null!;
    [Inject] readonly IUIController<SummonStatsDialogRequest> odds = null!;
    [Inject] readonly SummonSegmentedProgressBarViewModel.Factory progressBarModels = null!;
    [Inject] readonly ISeasonManager seasonManager = null!;
    [Inject] readonly ICharacterFactory characterFactory = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    SummonInstanceData? summonInstance;
    /// <summary>
    /// The name last put in the title, kept because the instance's own name can be different by the
    /// time the summon has ended.
    /// </summary>
    string shownName = "";
    /// <summary>
    /// The dragon on display, set only for dragon summons. It is null if there is none to show, and
    /// then a click on the dragon does nothing.
    /// </summary>
    ICharacter? featuredHero;

    public required Button backButton { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SpriteGraphic background { get; init; }
    public required SceneObject barkeeper { get; init; }
    public required SceneObject title { get; init; }
    public required Label description { get; init; }
    public required SceneObject topTimerRow { get; init; }
    public required SimpleBadgeView eventTag { get; init; }
    public required TextTimerVisuals topTimer { get; init; }
    public required Button topTimerInfoButton { get; init; }
    public required TavernHeroStrip heroes { get; init; }
    public required SceneObject dragonNest { get; init; }
    public required HatchingEggView nestedEgg { get; init; }
    public required LoadCharacterAvatar featuredDragon { get; init; }
    public required Button featuredDragonButton { get; init; }
    public required Button statsButton { get; init; }
    public required SpriteGraphic panel { get; init; }
    public required SummonSegmentedProgressBarView milestones { get; init; }
    public required Label guaranteeText { get; init; }
    public required ActionButton singleSummonButton { get; init; }
    public required ActionButton multiSummonButton { get; init; }
    public required SceneObject multiSummonSaleNotification { get; init; }
    public required SceneObject tokensCounter { get; init; }
    public required SpriteGraphic tokensCounterIcon { get; init; }
    public required Label tokensCounterText { get; init; }

    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.Tavern;

    /// <summary>
    /// Returns the same type that LoadState expects, so the screen can be restored from it.
    /// </summary>
    public override object? SaveState() => summonInstance;

    public override void LoadState(object state)
    {
        summonInstance = state.AssertIs<SummonInstanceData>();
        // State and activation can come in either order. If the screen is already on, it is set up
        // here; otherwise OnEnable does it, and OnEnable in turn skips the setup while there is no
        // state.
        if (IsOn) Setup();
    }

    protected override void OnCreate()
    {
        // The handlers are attached once and read summonInstance only when clicked, so they follow
        // a later LoadState without being attached again.
        backButton.Clicked += Close;
        statsButton.Clicked += ShowSummonStatsDialog;
        eventTag.backgroundImage.Clickable().Clicked += ShowSummonStatsDialog;
        topTimerInfoButton.Clicked += () => eventTooltips.Show(summonInstance!, topTimerInfoButton.Object);
        singleSummonButton.Clicked += () => summonFlow.Summon(summonInstance!, isMultiSummon: false, singleSummonButton, DestroyToken);
        multiSummonButton.Clicked += () => summonFlow.Summon(summonInstance!, isMultiSummon: true, multiSummonButton, DestroyToken);
        // Passes the whole strip along with the character, so that the preview receives the list
        // in the order shown here.
        heroes.ItemClicked += character => cards.ShowPreview(character, heroes.Characters);
        featuredDragonButton.Clicked += () =>
        {
            if (featuredHero is { } dragon) cards.Show(dragon, [dragon], CardViewMode.Tavern);
        };
    }

    protected override void OnEnable()
    {
        if (summonInstance is not null) Setup();
        ListenWhileOn(() => summonManager.onSummonPerformed += FullReloadScreen, () => summonManager.onSummonPerformed -= FullReloadScreen);
        // An inventory change affects what the player can pay, not who can be summoned, so the
        // smaller reload is enough and the characters stay as they are.
        if (LocalPlayer is { } player)
            ListenWhileOn(() => player.onPlayerInventoryChanged += ReloadScreenData, () => player.onPlayerInventoryChanged -= ReloadScreenData);
        ListenWhileOn<BoostedSummonStateChangedSignal>(FullReloadScreen);
        // Sent by the button on the result screen. The summon goes through the same flow as a
        // click on the multi-summon button here.
        ListenWhileOn<MultiSummonAgainSignal>(() => summonFlow.Summon(summonInstance!, isMultiSummon: true, multiSummonButton, DestroyToken));
    }

    /// Hides the barkeeper on low screens, where she would be behind the texts.
    public void LateUpdate() => barkeeper.SetActive(summonInstance is { IsDragonSummon: false } && Object.Size.Y >= RoomForKeeper);

    /// Closes the screen if this type of summon is no longer available.
    protected override void OnGainedFocus() => Loop.Later(0, CloseIfEnded, token: DestroyToken);

    /// <summary>
    /// Covers the strip's avatars and the featured dragon, since both are loaded under this tag.
    /// </summary>
    protected override void OnDisable() => heroesMemoryPool.DespawnAllByTag(nameof(TavernManager));

    void Setup()
    {
        var (summon, isDragon) = (summonInstance!, summonInstance!.IsDragonSummon);
        // Fetched for tavern summons too, but its picture, horizon and egg are used only for
        // dragons.
        var nest = DragonSummonBackgrounds.Get(summon.Config.dragonBackgroundType);
        background.Show(new LandscapePicture(isDragon ? nest.Background : "tavern"));
        background.StandInRoom(hasLowHorizon: !isDragon || nest.HasLowHorizon);
        if (!isDragon) background.Move(y: -MugsBelowWords);
        title.Clear().SceneTitle("");
        shownName = summon.DisplayName;
        description.Text = summon.Config.DescriptionText;
        // A summon without a cost leaves the top panel as it was.
        if (summon.Config.cost is { } cost) topPanel.SetState(new([cost.currency.ConvertToTopPanelCurrency()], [TopPanelCurrency.Diamond]));
        heroes.Object.SetActive(!isDragon);
        if (dragonNest.SetActiveState(isDragon)) nestedEgg.ShowEgg(nest.FullEggRef);
        FullReloadScreen();
        // Comes last because it scrolls to the start and shifts the strip sideways, which needs
        // the strip to be filled and measured by the reload before.
        heroes.IntroAnimation();
    }

    void FullReloadScreen()
    {
        if (summonInstance is null) return;
        if (!summonManager.IsOpen(summonInstance))
        {
            // Closing is deferred instead of done inside the event or timer callback that led
            // here. If another screen has the focus at that moment, CloseIfEnded does nothing, and
            // OnGainedFocus tries again later.
            Loop.Later(0, CloseIfEnded, token: DestroyToken);
            return;
        }
        shownName = summonInstance.DisplayName;                   // an event can add its hero's name
        title.ShowTitle(shownName);
        if (summonInstance.IsDragonSummon) SetupFeaturedAvatar();
        else RecreateHeroes();
        ReloadScreenData();
    }

    /// Closes the screen if this type of summon has ended. Characters who were just summoned are shown first.
    void CloseIfEnded()
    {
        // Everything is checked again, since the call was deferred: the focus may have moved, or
        // the summon may be open after all.
        if (!IsFocused || summonInstance is not { } summon || summonManager.IsOpen(summon)) return;
        Close();
        CharacterAlertDialog.LoadOkDialog("Tavern.SummonIsOver".Translate(), shownName);     // the next summon may have another name
    }

    /// <summary>
    /// Renews what changes with the inventory or the number of summons, without touching the
    /// characters. It can therefore run often, and also ends every full reload.
    /// </summary>
    void ReloadScreenData()
    {
        if (summonInstance is null) return;
        RefreshButtonVisuals();
        RefreshTopTimer();
        // Gets a new view model each time. Init makes the bar stop listening to the previous one,
        // so repeated reloads don't pile up listeners.
        if (milestones.Object.SetActiveState(summonInstance.HasMilestoneBar)) milestones.Init(progressBarModels.Create(summonInstance));
        guaranteeText.RichText = GuaranteeOf(summonInstance) ?? (summonInstance.IsDragonSummon ? "SummonInfo.DragonSummonInfo".Translate() : "");
        // Leaves one line of 32 if the milestone bar needs the space, otherwise three lines, or
        // 96.
        guaranteeText.Bottom(640, summonInstance.HasMilestoneBar ? LineHeight : 3 * LineHeight, y: 158);
    }

    /// Shows the characters that the selected summon can give: featured ones first, then those of the season, each sorted by rarity.
    void RecreateHeroes()
    {
        // Missing probabilities count as an empty list, which ends in the error report below and
        // leaves the strip unchanged.
        var rewards = summonManager.GetPossibleRewards(summonInstance!).rewardProbabilities ?? [];
        // The same character can be in several entries; Distinct gives each a single place in the
        // strip.
        var ids = rewards.Select(entry => entry.playerReward).OfType<PlayerReward>()
            .Where(reward => reward.rewardType == RewardType.hero).Select(reward => reward.itemId).Distinct();
        // Sorting equal scores by name makes the order depend less on that of the entries. This
        // helps TavernHeroStrip.Show to recognise an unchanged list and keep its items instead of
        // releasing them.
        ICharacter[] visitors = [.. ids.Select(id => characterFactory.CreateCharacterForPreview(id, isDragon: false))
            .OrderByDescending(GetSortScoreForCharacter).ThenBy(one => one.DisplayName, StringComparer.Ordinal)];
        if (visitors.Length > 0) heroes.Show(summonInstance!, visitors);
        else VududuzLogger.LogReportedError($"Couldn't find heroes in summon config ({summonInstance!.Config.displayNameLocKey})");
    }

    /// <summary>
    /// Adds up the weights, highest first in the strip. A featured character with rarity index 2
    /// gets 100,200, one of the season with index 4 gets 10,400, and another with index 4 gets 400.
    /// Without a current season that part is 0.
    /// </summary>
    int GetSortScoreForCharacter(ICharacter character)
        => (character.BaseId == summonInstance!.FeaturedHero?.id ? FeaturedScore : 0)
            + (seasonManager.CurrentSeason?.SummonAllowedHeroes.Contains(character.BaseId) == true ? SeasonScore : 0)
            + RarityScore * character.Rarity.RarityIndex();

    /// Shows the featured dragon of the event, otherwise the summon's own.
    void SetupFeaturedAvatar()
    {
        // An id below 1 means that there is no dragon to show, so the button is hidden and nothing
        // is loaded.
        var id = summonInstance!.FeaturedHero?.id ?? summonInstance.Config.uiFeaturedCharacterId;
        featuredHero = id >= 1 ? characterFactory.CreateCharacterForPreview(id, isDragon: true) : null;
        featuredDragonButton.Object.SetActive(featuredHero is not null);
        // This method runs after every summon, so a dragon who is already displayed is not loaded
        // again.
        if (featuredHero is not null && featuredDragon.CharacterBaseId != id)
            featuredDragon.LoadFromPool(DestroyToken, heroesMemoryPool, id, nameof(TavernManager),
                featuredHero, scale: DragonScale, giantHeight: DragonHeight).Forget();
    }

    void RefreshTopTimer()
    {
        var (summon, activeEvent) = (summonInstance!, summonInstance!.featuredSummonEventData);
        // A boosted event with time left takes precedence over the summon's own time limit, and
        // without either the row is hidden. Demanding more than 0 seconds keeps a finished event
        // from starting its timer again.
        if (activeEvent?.IsBoostedEvent == true && activeEvent.eventDto!.endTime.LocalSecondsUntilTimestamp() > 0)
        {
            eventTag.Init(BoostedSummonUtils.GetBoostedSummonExtendedText(summon),
                BoostedSummonUtils.GetBoostedSummonColor(summon, colorsLibrary).ToRgbColor());
            RunTimer(() => activeEvent.eventDto!.endTime.LocalSecondsUntilTimestamp());
        }
        else if (summon.Config.HasTimeLimit && summonManager.GetSecondsUntilSummonEndTime(summon) > 0)
        {
            eventTag.Init("Tavern.SeasonalSummon".Translate(), summon.Config.Tint.ToRgbColor());
            RunTimer(() => summonManager.GetSecondsUntilSummonEndTime(summon));
        }
        else topTimerRow.SetActive(false);
        // Decided separately from the choice above, by whether the summon has a tooltip.
        topTimerInfoButton.Object.SetActive(BoostedSummonUtils.IsSupportingTooltip(summon));
    }

    void RunTimer(Func<long> secondsLeft)
    {
        topTimerRow.SetActive(true);
        // When the time is up, the full reload chooses anew: after an event it can go on with the
        // summon's own limit, or close the screen if the summon has ended.
        topTimer.SetRefreshMethod(secondsLeft, executeOnSet: false, onTimerFinished: FullReloadScreen, isStrict: true);
    }

    /// Updates the summon buttons. They are hidden if this type of summon is no longer available.
    void RefreshButtonVisuals()
    {
        var summon = summonInstance!;
        var isAvailable = summonManager.IsOpen(summon);
        RefreshSummonButton(singleSummonButton, isMultiSummon: false, isAvailable);
        // Dragon summons with predefined results offer no multi-summon. The returned value also
        // decides the colours: yellow goes to the multi-summon button if the player can pay for
        // it, otherwise to the single one.
        var paysForMany = RefreshSummonButton(multiSummonButton, isMultiSummon: true, isAvailable && !(summon.IsDragonSummon && summon.HasPredefinedSummons()));
        (singleSummonButton.Color, multiSummonButton.Color) = paysForMany ? (Palette.Blue, Palette.Yellow) : (Palette.Yellow, Palette.Blue);
        multiSummonButton.Text = SummonFlow.MultiTitle(summon);
        if (multiSummonSaleNotification.SetActiveState(summon.MultiSummonSaleBonus > 0))
            multiSummonSaleNotification.Get<SimpleBadgeView>()!.Init($"{summon.MultiSummonSaleBonus} {GameConsts.GeneralStrings.FreeUpper}", Palette.Red);

        var cost = summon.Config.cost;
        // The counter appears only if one summon costs more than 1. A missing cost also fails this
        // comparison, so cost is not null below.
        if (!tokensCounter.SetActiveState(isAvailable && cost?.amount > 1)) return;
        var item = cost!.currency.ToItemId();
        tokensCounterIcon.ShowIcon(SummonFlow.IconOf(item));
        // Shows what the player owns and what a single summon costs, such as 30/100.
        tokensCounterText.Says($"{LocalPlayer!.itemAmount(PurchaseableItemTypes.Collectible, item).ToGameString()}/{cost.amount.ToGameString()}");
        // Must follow the new text, because the width is that of the text plus 64.
        tokensCounter.SizeDelta = tokensCounter.SizeDelta with { X = tokensCounterText.Preferred.X + 64 };
    }

    /// Updates a summon button. Returns true if the button is visible and the player can pay.
    bool RefreshSummonButton(ActionButton button, bool isMultiSummon, bool isShown)
    {
        // A hidden button returns false without its price being asked, so it can't claim the
        // yellow colour.
        if (!button.Object.SetActiveState(isShown)) return false;
        var (icon, price, canPay) = summonFlow.PriceOf(summonInstance!, isMultiSummon);
        button.ShowPrice(icon, $"{price}", canPay);
        return canPay;
    }

    /// Shows the probabilities of the characters that can be summoned here. The content is created each time, since events and guarantees change.
    void ShowSummonStatsDialog()
    {
        // Held in a local variable, so that the dialog's content, created later through the
        // delegate, belongs to the summon shown at the click even if summonInstance changes.
        var summon = summonInstance!;
        odds.Show(new(() => new SummonStatsDialogViewModel(summon, summonManager),
            summon.IsDragonSummon ? new FreeTextStatsDialogViewModel(summon) : new SummonStatsMercyDialogViewModel(summon))).Forget();
    }

    /// Describes the rarest guaranteed character and the number of summons until then. Null if there is none.
    static string? GuaranteeOf(SummonInstanceData summon)
    {
        // Goes through the rarities in reverse order and stops at the first with a guarantee above
        // zero; the others are not mentioned.
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER.Reverse())
            if (summon.Config.SafeGuaranteeHeroEveryPerRarity(rarity) is > 0 and var every)
                return GameConsts.Summon.StatsDialog.MERCY_PROMISE(rarity, Math.Max(1, every - summon.summonsSinceLastHeroPerRarityMap[rarity]));
        return null;
    }
}
