/*
 * Shows one dungeon and keeps its header in step with the list of levels. A payload sets the music
 * and the currency bar and is then handed to the list, whose view model holds the state for both.
 * When that view model reports a refresh, the title, the guide button and the possible sets are
 * updated from it. Gaining focus makes the list scroll to its level and resets an open picker.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Currencies;
using Game.Guides;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Widgets.Artifacts;
using Game.Widgets.Audio;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

/// The screen of a dungeon: its name, its possible rewards, a guide, and the list of its levels.
public sealed class RovuvodeLevelsScreenView : PresentableScreen, IUIControllerView<RovuvodeLevelsState>
{
    /// <summary>
    /// The second value leaves 102 units more above the list, where the possible sets of gear
    /// dungeons stand.
    /// </summary>
    const float ListTop = 216, ListTopBelowSets = 318;

    [Inject] readonly RovuvodeScrollableLevelsListViewModel list = null!;
    [Inject] readonly IRovuvodeDifficultyHolder shown = null!;
    [Inject] readonly MapScreensManager router = null!;

    public required ScreenMusic music { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Button guideButton { get; init; }
    public required RovuvodeScrollableLevelsListView levels { get; init; }
    public required SceneObject possibleSetsContainer { get; init; }
    public required Label possibleSetsTitle { get; init; }
    public required ArtifactSetsDisplayView possibleSets { get; init; }

    /// <summary>
    /// Null while no dungeon is selected, or if it has no guide for the difficulty shown.
    /// </summary>
    ShowGuideSignal? GuideRequest => list.DefinitionModel?.GetGuideData(shown.Difficulty) is { } guide ? new(guide, Source: "StagesList") : null;

    public void UpdatePayload(RovuvodeLevelsState payload)
    {
        var dungeon = payload.RovuvodeDefinitionModel;
        music.MusicType = dungeon.Category.Music;
        var currencyPanel = CurrencyPanelOf(dungeon).ReplaceDynamicBattleCurrencyIfNeeded(dungeon.BattleCurrencyType.ToCurrencyBarType());
        topPanel.SetState(currencyPanel);
        // The list keeps the same currency panel and passes it on to the dialog of a level.
        levels.InitComponent(payload, currencyPanel);
    }

    protected override void OnCreate()
    {
        // The request is made at the click, so it fits the dungeon and difficulty of that moment.
        // The ! relies on Refresh, which hides the button when there is no guide.
        guideButton.Clicked += () => router.Open(GuideRequest!);
        Listen(() => list.OnRefreshUIRequested += Refresh, () => list.OnRefreshUIRequested -= Refresh);
    }

    protected override void OnGainedFocus() => levels.FocusGained();

    /// The top bar: the currency that the levels cost, and the items that they give.
    static TopPanelState CurrencyPanelOf(RovuvodeDefinitionModel dungeon) => new(
        [TopPanelCurrency.Energy],
        (dungeon.Type.ToPotionClass(), dungeon.Type.ToCharacterRoleCategory()) switch
        {
            ({ } potions, _) => PotionCurrencyBarHelper.GetCurrenciesListForPotionClass(potions, isRtl: true),
            (_, { } role) => TalentItemCurrencyBarHelper.GetCurrenciesListForCharacterRoleCategory(role, isRtl: true),
            _ => [],
        })
    {
        ShowXpBoost = true,
        RtlShouldHidePlusSign = true,
    };

    void Refresh()
    {
        if (list.DefinitionModel is not { } dungeon) return;
        titlePlace.Clear().SceneTitle(dungeon.DisplayName);
        guideButton.Object.SetActive(GuideRequest is { } guide && router.HasRoute(guide));
        var isGear = dungeon.Category is RovuvodeCategory.Artifacts or RovuvodeCategory.Accessories;
        levels.Top = possibleSetsContainer.SetActiveState(isGear) ? ListTopBelowSets : ListTop;
        if (!isGear) return;
        possibleSetsTitle.Text = (dungeon.Category == RovuvodeCategory.Accessories
            ? "RovuvodeScreen.PossibleFactions" : "RovuvodeScreen.PossibleArtifactSets").Translate().With(':');
        // Several levels can offer the same set. Sets of one faction count as one entry and the
        // others are told apart by name; the one with the lowest GroupId is kept, since the
        // sorting comes first.
        possibleSets.LoadArtifactSets(list.ItemViewModels.SelectMany(level => level.PossibleArtifactSets)
            .OrderBy(set => set.GroupId).DistinctBy(set => set.Faction is { } faction ? $"{faction}" : set.Name));
    }
}
