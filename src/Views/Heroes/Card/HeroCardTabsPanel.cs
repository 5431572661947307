/*
 * Runs the tabs of the hero card: which are offered, which is open, and where the tutorial hand
 * points. Show prepares the abilities page, rebuilds the tab strip if the offered tabs differ, and
 * opens the page for the view model's current tab. A click on a tab reports the choice to the view
 * model and goes through the same ShowPage. The offered array and the tab strip share their
 * indexes, so they must change together. PointAt has to follow Show, because Show drops the
 * previous task.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Characters;
using Game.Guides;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Screens.Routing;
using Game.Talents;
using Game.Tutorials;
using Game.Tutorials.Tags;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

/// The tabs in the lower part of a hero's details. Only shows those that apply to the character.
public sealed class HeroCardTabsPanel : Component
{
    const float PageWidth = 632, ArtifactsHeight = 372;

    /// <summary>
    /// Sets the order of the tabs from left to right and their names. A tab type that is missing
    /// here is never offered.
    /// </summary>
    static readonly (TabTypes Type, string Name)[] order =
    [
        (TabTypes.Abilities, "HeroCard.Abilities"), (TabTypes.Artifacts, "GetMore.ArtifactsTitle"),
        (TabTypes.AllStats, "HeroCard.Stats"), (TabTypes.BossGuide, "HeroCard.BossGuide"),
    ];

    [Inject] readonly ITalentsManager talents = null!;
    [Inject] readonly ArtifactRecommendationData recommendations = null!;
    [Inject] readonly MapScreensManager router = null!;

    HeroCardViewModel? viewModel;
    /// <summary>
    /// The types behind the tabs on display, in the same order, so that a tab's index also finds
    /// its type.
    /// </summary>
    TabTypes[] offered = [];
    (Tabs Tabs, PanelNotificationController FirstBadge)? sheetTabs;
    (ArtifactSlotsDisplayView Slots, CharacterArtifactSetsDisplayView Sets)? artifacts;
    HeroCardTutorialTarget? task;
    TutorialHandObject? hand;

    /// <summary>
    /// Must hold a page for each tab type that can be offered.
    /// </summary>
    public required Dictionary<TabTypes, SceneObject> pages { get; init; }
    public required CharacterAbilitiesPanel abilities { get; init; }
    public required TalentTreePreview talentTreePreview { get; init; }
    public required GuidePresenterView allStatsTopicView { get; init; }
    public required GuidePresenterView bossGuideTopicView { get; init; }

    /// <summary>
    /// Clearing the task before the page is shown keeps the hand from pointing at something meant
    /// for the previous character.
    /// </summary>
    public void Show(HeroCardViewModel card)
    {
        (viewModel, task) = (card, null);
        var character = card.Character;
        abilities.Setup(character, card.ViewMode.Shows(HeroCardOptions.AbilityLevels), shouldShowLevelsInTooltip: !card.IsViewOnly);
        talentTreePreview.LoadTalentTree(
            card.ShouldShowTalents ? talents.GetTalents(character, card.IsViewOnly ? TalentTreeViewMode.ViewOnly : TalentTreeViewMode.Edit) : null);
        // The talent tree must be loaded first, because whether its preview is active decides how
        // much room the abilities leave below: 140 or 8.
        abilities.FullHeight(abilities.Object.Size.X, top: 16, bottom: talentTreePreview.Object.ActiveSelf ? 140 : 8);
        ShowTabs([.. order.Select(tab => tab.Type).Where(card.ShouldShowTab)]);
        // Set after ShowTabs, which may have replaced the tabs together with their badge.
        sheetTabs?.FirstBadge.SetExclamationNotification(!card.IsViewOnly && talentTreePreview.HasActionButtonNotification);
        ShowPage(card);
        this.StartsTutorial("hero-card", !card.IsViewOnly && offered.Contains(TabTypes.Artifacts));
    }

    /// <summary>
    /// Does nothing for a card that can only be viewed. It serves clicks on slots and sets as well
    /// as HeroCardView, which calls it to open the dialog right away.
    /// </summary>
    public void OpenArtifactEquipDialog(ArtifactType type)
    {
        if (viewModel is { IsViewOnly: false } card) router.Open(new ShowArtifactEquipDialogSignal(type, card.Character));
    }

    /// Points the tutorial hand at the control for what the player should do on the hero card, until the card shows another character.
    public void PointAt(HeroCardTutorialTarget newTask)
    {
        task = newTask;
        MoveHand();
    }

    /// Prevents the tutorial about equipping artifacts from starting until the card shows its next character.
    protected override void OnDisable() => this.StartsTutorial("hero-card", isMatch: false);

    void ShowTabs(TabTypes[] wanted)
    {
        // Keeps the existing strip and its handler when the next character has the same tabs.
        if (wanted.SequenceEqual(offered)) return;
        offered = wanted;
        sheetTabs?.Tabs.Hidden().Object.Destroy();
        // Four tabs get 620 / 4 - 5 = 150 each. Three would get about 202 and are limited to 184.
        var tabs = this.SheetTabs(Math.Min(184, 620f / wanted.Length - 5), [.. order.Where(tab => wanted.Contains(tab.Type)).Select(tab => tab.Name)]);
        sheetTabs = (tabs, tabs[0].Badges());
        tabs.Changed += index =>
        {
            // Ignores the tab that is already open, so selecting it again neither notifies the
            // view model nor reloads the page.
            if (viewModel is not { } card || offered[index] == PageOf(card)) return;
            card.OnTabSelected(offered[index]);
            ShowPage(card);
        };
    }

    /// <summary>
    /// The view model may remember a tab that this character lacks, such as the boss guide. The
    /// abilities are opened then, without changing the remembered tab.
    /// </summary>
    TabTypes PageOf(HeroCardViewModel card) => offered.Contains(card.CurrentTab) ? card.CurrentTab : TabTypes.Abilities;

    /// Shows the selected tab of the hero's details. Only this one is filled with data.
    void ShowPage(HeroCardViewModel card)
    {
        var open = PageOf(card);
        sheetTabs?.Tabs.Chosen = Array.IndexOf(offered, open);
        // The tag is on the tab only while its page is closed, so whatever looks for it finds a
        // tab that still has to be pressed.
        if (Array.IndexOf(offered, TabTypes.Artifacts) is >= 0 and var artifactsPage)
            sheetTabs?.Tabs[artifactsPage].Tagged("artifacts-page", isMatch: open != TabTypes.Artifacts);
        foreach (var (type, page) in pages) page.SetActive(type == open);
        if (open == TabTypes.AllStats) allStatsTopicView.LoadGuideData(new() { topics = [.. StatsTopics(card)] });
        if (open == TabTypes.BossGuide) bossGuideTopicView.LoadGuideData(card.GuideData!);
        if (open == TabTypes.Artifacts) ShowArtifacts(card);
        // Comes last because the hand's target depends on the open tab and, for artifacts, on
        // slots that ShowArtifacts has just created.
        MoveHand();
    }

    /// Moves the tutorial hand to the tab in which the player must do something. If that tab is already open, the hand points at the artifact slot or button
    /// to use there.
    void MoveHand()
    {
        // The hand may already be gone, for example if it pointed at a tab that ShowTabs has
        // destroyed.
        if (hand is { IsAlive: true }) hand.Object.Destroy();
        hand = null;
        // Without a task, without tabs, or if the task's tab is not offered, no hand is shown.
        if (task is null || sheetTabs is not var (tabs, _) || Array.IndexOf(offered, task.Tab) is not (>= 0 and var index)) return;
        // If the artifacts tab is chosen, ShowPage has already built the slots, so artifacts is
        // not null here. Exactly one slot must match the task.
        ISceneElement target = tabs.Chosen != index ? tabs[index]
            : task.Tab == TabTypes.Artifacts ? artifacts!.Value.Slots.artifactSlotViews.Single(slot => slot.ArtifactType == task.Slot)
            : talentTreePreview.treeButton;
        hand = target.PointingHand();
    }

    /// <summary>
    /// The stats topic comes first in any case. The recommendation is added only if the view model
    /// wants it and the table has one for the role, which avoids an empty topic.
    /// </summary>
    IEnumerable<GuideTopicDataObject> StatsTopics(HeroCardViewModel card)
    {
        yield return new() { type = GuideTopicType.CharacterStats, name = "HeroCard.AllStats", character = card.Character };
        if (card.ShouldShowArtifactRecommendations && recommendations.recommendations[card.Character.Role] is not null)
            yield return new() { type = GuideTopicType.ArtifactRecommendation, name = "HeroCard.RecommendedArtifacts", character = card.Character };
    }

    void ShowArtifacts(HeroCardViewModel card)
    {
        // Built once, when the page is first opened, so the click handler is attached only once.
        // The handler reads the current view model and thus also works for later characters.
        if (artifacts is null)
        {
            var page = pages[TabTypes.Artifacts].Child("Middle").Center(PageWidth, ArtifactsHeight);
            var bonuses = page.Text("", TextStyles.Quiet(27)).Wrapped().AutoSize(16).Aligned(Align.Start, Align.Start).TopRight(238, 262, x: -12, y: 100);
            artifacts = (ArtifactSlotsDisplayView.Build(page)
                .TopLeft(x: 12, y: 12), CharacterArtifactSetsDisplayView.Build(page, size: 74, bonusText: bonuses).TopRight(x: -12, y: 12));
            artifacts.Value.Slots.OnClicked += OpenArtifactEquipDialog;
            artifacts.Value.Slots.artifactSlotViews.Single(slot => slot.ArtifactType == ArtifactType.Weapon).Tagged("weapon-slot");
        }
        artifacts.Value.Slots.RefreshArtifacts(card.Character, card.IsViewOnly);
        // A click on the sets belongs to no particular slot, so it opens the dialog for the
        // weapon.
        artifacts.Value.Sets.DisplayForCharacter(card.Character, card.IsViewOnly, () => OpenArtifactEquipDialog(ArtifactType.Weapon));
    }
}
