/*
 * Drives the page of one pass: its layout, its two tabs, its buttons and the dialogs about its
 * season. UpdatePayload chooses the pass and the tab and has to run before OnEnable, which lays
 * out the page, subscribes to changes, paints the scenery and opens the tab. From then on, signals
 * for the displayed pass lead to Refresh, which derives the progress bar, badges and buttons from
 * the pass's current state. Signals for other passes are ignored.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Kit;
using Game.Missions;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Passes;

/// The screen of a pass, with its rewards and its quests.
public sealed class BattlePassScreenView : PresentableScreen, IUIControllerView<ShowBattlePassScreenSignal>, ILayout
{
    const float ShareOfHead = .27f, LowestHead = 372, ShareOfHeadAside = .68f, WideHostsScale = 1.4f, WideHostsX = -90, WideLadderShare = .88f;

    [Inject] readonly IPassManagerProvider passes = null!;
    [Inject] readonly PassConfigurationsHolder configurations = null!;
    [Inject] readonly BattlePassRewardsCollectionHandler rewardCollector = null!;
    [Inject] readonly PassOfferPresenter offers = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    IBattlePassManager pass = null!;
    TopTabType tab;
    /// <summary>
    /// The pass whose scenery and title are currently built, or null before the first time.
    /// ShowScenery compares it to avoid building them again.
    /// </summary>
    PassType? painted;
    /// <summary>
    /// The last info or bonus dialog opened here, kept so that ReportEnd can close it when its
    /// season is over.
    /// </summary>
    CharacterAlertDialog? seasonDialog;

    public required TopPanelController topPanel { get; init; }
    public required SceneObject scenery { get; init; }
    public required SceneObject hostsPlace { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label subtitleText { get; init; }
    public required TextTimerVisuals cycleTimer { get; init; }
    public required Button infoButton { get; init; }

    /// The upper part of a pass's screen, with characters, title, progress bar and buttons.
    public required SceneObject scene { get; init; }
    public required SceneObject lower { get; init; }

    /// The background of the lower part of the pass's screen. In wide windows, where the list of rewards is beside the pass's picture, only as wide as that
    /// list.
    public required SceneObject background { get; init; }
    public required SceneObject wall { get; init; }
    public required SceneObject shade { get; init; }
    public required PassPointsSliderView pointsSliderView { get; init; }
    public required SceneObject ladder { get; init; }
    public required BattlePassRewardsView rewardsTabView { get; init; }
    public required BattlePassMissionsSectionView missionsTabView { get; init; }

    /// Switches between the rewards and the quests of a pass.
    public required ActionButton tabButton { get; init; }
    public required PanelNotificationController tabBadges { get; init; }
    public required ActionButton premiumPassButton { get; init; }
    public required ActionButton collectAllButton { get; init; }

    /// Selects the requested tab, otherwise the one with something to collect. Starts with the rewards if the player hasn't seen this season yet.
    public void UpdatePayload(ShowBattlePassScreenSignal payload)
    {
        pass = passes.GetManager(payload.PassType);
        // A requested tab wins. Otherwise an unseen season gives the rewards, and a seen one gives
        // the missions if some are unclaimed or if there are no rewards to collect. So only
        // waiting rewards without unclaimed missions lead a returning player to the rewards.
        tab = payload.TopTabType
            ?? (pass.DidSeeCurrentCycle() && (pass.HasUnclaimedMissions || !pass.HasRewardsToCollect()) ? TopTabType.Missions : TopTabType.Rewards);
    }

    /// Arranges the screen of a pass. In wide windows, the list of rewards or quests is beside the pass's picture and uses almost the whole height.
    public void LayOut()
    {
        var (height, aside) = (Object.Size.Y, SidePanelLayout.WidthBeside(Object));
        var isWide = aside > 0;
        // In narrow windows the head takes 27% of the height within 372 to 428: a height of 1280
        // gives 345.6 and is raised to 372, 1500 gives 405, and 1600 gives 432 and is lowered to
        // 428.
        var head = isWide ? height * ShareOfHeadAside : Math.Clamp(height * ShareOfHead, LowestHead, BattlePassScene.HeaderHeight);
        if (isWide) SidePanelLayout.PlaceAtBottom(lower, aside, height * WideLadderShare);
        else lower.FullHeight(720, top: head).Scale = Vector2.One;
        // In narrow windows the progress bar covers the first 100 units of the lower part and the
        // buttons its last 134, so the tabs must leave that room. In wide windows the bar and
        // buttons are beside it.
        var (top, bottom) = isWide ? (0, 0) : (BattlePassScene.BarHeight, BattlePassScene.ButtonsHeight);
        ladder.FullHeight(688, top: top + 16);
        missionsTabView.FullHeight(700, top: top + 8, bottom: bottom);

        // Moves the upper part by half the width of the side panel, which centres it in the
        // remaining space: a panel of 600 gives -300.
        scene.Position = new(-aside / 2, 0);
        var (size, x) = isWide ? (WideHostsScale, WideHostsX) : (1, 0);
        // The height is divided by the scale that is applied afterwards, so the scaled area still
        // fills the head exactly: 700 / 1.4 = 500, drawn as 700.
        hostsPlace.Top(720, head / size, x).Scale = new(size);
        pointsSliderView.Top(688, BattlePassScene.BarHeight, y: head);
        // The background and the shade belong to the narrow arrangement and the wall to the wide
        // one, so the flags have to change together.
        background.SetActive(!isWide);
        shade.SetActive(!isWide);
        wall.SetActive(isWide);
    }

    protected override void OnCreate()
    {
        // The handlers are attached once but read the tab and the pass at the time of the click,
        // so they stay right when UpdatePayload selects another pass.
        tabButton.Clicked += () => Open(tab == TopTabType.Rewards ? TopTabType.Missions : TopTabType.Rewards);
        collectAllButton.Clicked += () => rewardCollector.CollectAllEligibleRewards(pass.PassType);
        // Fires a signal instead of presenting the offers directly. OnEnable listens to the same
        // signal, so this button and any other sender take the same path to PassOfferPresenter.
        premiumPassButton.Clicked += () =>
            signals.TryFire(new ShowBattlePassShowPremiumOfferPopupSignal(pass.PassType, GameConsts.Pass.Analytics.PremiumPassSources.SCREEN_FOOTER));
        infoButton.Clicked += () => seasonDialog = CharacterAlertDialog.LoadOkDialog(
            pass.SupportsEliteTier ? Configuration.InfoDialogTextWithEliteTierLocalized : Configuration.InfoDialogTextLocalized, pass.PassType.Translate());
    }

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable()
    {
        ListenWhileOn<BattlePassDataChangedSignal>(changed => RunIfShown(changed.PassType, Refresh));
        ListenWhileOn<BattlePassMissionsChangedSignal>(changed => RunIfShown(changed.passType, RefreshQuests));
        ListenWhileOn(() => quests.OnSideQuestComplete += OnQuestCompleted, () => quests.OnSideQuestComplete -= OnQuestCompleted);
        ListenWhileOn<ShowBattlePassShowPremiumOfferPopupSignal>(signal => RunIfShown(signal.PassType, () => offers.Present(pass.PassType, DestroyToken)));
        ListenWhileOn<BattlePassCycleEndedSignal>(ended => RunIfShown(ended.PassType, () => _ = Run(ReportEnd)));

        LayOut();
        ShowScenery();
        // For a pass that the bar already shows, this animates the points gained since then. For
        // another pass it starts without animation.
        pointsSliderView.Init(pass);
        Open(tab);
    }

    PassPrimaryConfigObject Configuration => configurations.GetPassConfiguration(pass.PassType);

    void RunIfShown(PassType type, Action act)
    {
        if (type == pass.PassType) act();
    }

    void OnQuestCompleted(SideQuest quest, string? subdivisionId, int increasedBy)
    {
        // Quests that don't count for this pass are skipped.
        if (pass.QuestTypes.Contains(quest.type)) RefreshQuests();
    }

    void RefreshQuests()
    {
        // The missions are refreshed only while their tab is open, since Open initializes them
        // again on each switch. The general refresh follows in either case, because the badge and
        // the buttons depend on the quests' results too.
        if (tab == TopTabType.Missions) missionsTabView.Refresh();
        Refresh();
    }

    void ShowScenery()
    {
        // The season number and the timer are set on each call, since a new season of the same
        // pass changes them. Everything after the check depends only on the type of the pass.
        subtitleText.Text = "Pass.Subtitle".Translate(("season", pass.GetCycleNumber().ToGameString()));
        cycleTimer.SetRefreshMethod(pass.GetSecondsToCurrentCycleEnd);
        if (painted == pass.PassType) return;
        painted = pass.PassType;
        scenery.Clear().HostLandscape(Configuration.Landscape).BlockTouches();
        ShowHosts();
        // At most two lines: the first word, then all the rest. With two lines, the first takes
        // the share from 0.5 to 1 of the height and the second 0 to 0.5; a single word gets the
        // whole height.
        var words = pass.PassType.Translate().Split(' ', 2);
        var place = titlePlace.Clear();
        foreach (var (line, word) in words.Index()) place.BigTitle(word, size: 86, isAtStart: true)
            .HeightShare(1 - (line + 1f) / words.Length, 1 - (float)line / words.Length);
    }

    /// Shows the one or two characters that decorate the screen of the pass. The first one is larger and stands behind the other.
    void ShowHosts()
    {
        hostsPlace.Clear();
        foreach (var (index, host) in Configuration.Hosts.Index())
        {
            var height = index == 0 ? 232 : 145;
            hostsPlace.Figure(host, height).Bottom(height * 2.6f, height * 2.2f, x: index == 0 ? 150 : 290, y: 6).Mirrored();
        }
    }

    void Open(TopTabType opened)
    {
        tab = opened;
        var isLadder = tab == TopTabType.Rewards;
        ladder.SetActive(isLadder);
        missionsTabView.Object.SetActive(!isLadder);
        if (isLadder)
        {
            rewardsTabView.Init(pass);
            // Marking comes first in the condition, so the season counts as visited even without a
            // configured bonus. It happens only on the rewards tab; a season first opened on the
            // missions stays unmarked here until the player switches.
            if (pass.MarkCurrentCycleAsVisited() && pass.ConfiguredInitialSeasonBonuses is { } bonus) ReportBonus(bonus);
        }
        else missionsTabView.Init(pass);
        tabButton.Text = (isLadder ? "Pass.Tasks" : "General.Rewards").Translate();
        Refresh();
    }

    void Refresh()
    {
        pointsSliderView.Refresh();
        rewardsTabView.Refresh();
        // The badge on the tab button announces what waits on the other tab: rewards while the
        // missions are open, unclaimed missions while the rewards are open.
        if (tab == TopTabType.Missions) tabBadges.ShowRewardNotification(pass.HasRewardsToCollect());
        else tabBadges.SetExclamationNotification(pass.HasUnclaimedMissions);

        var state = pass.SubscriptionState;
        // The two wide buttons exclude each other. A free pass always sells. A premium one with an
        // elite tier offers "collect all" while rewards wait on the rewards tab, and sells the
        // elite track otherwise. With the elite track, or premium without an elite tier, nothing
        // is sold.
        var collectsAll = tab == TopTabType.Rewards && state != PassSubscriptionState.Free && pass.HasRewardsToCollect();
        var sells = state == PassSubscriptionState.Free || state == PassSubscriptionState.Premium && pass.SupportsEliteTier && !collectsAll;
        collectAllButton.Object.SetActive(collectsAll);
        if (premiumPassButton.Object.SetActiveState(sells)) ShowNextTrack(state);
    }

    void ShowNextTrack(PassSubscriptionState state)
    {
        // Only reached when there is a track to sell, so any state but Free means that the elite
        // track comes next.
        var isFree = state == PassSubscriptionState.Free;
        (premiumPassButton.Color, premiumPassButton.IsDefault) = (isFree ? Palette.Yellow : Palette.Purple, isFree);
        premiumPassButton.Text = "Pass.Activate.GeneralText".Translate();
        premiumPassButton.TopText = pass.PassType.DescribeBenefits(isElite: !isFree);
        premiumPassButton.Icon.ShowIcon(isFree ? Configuration.PremiumPassIcon : Configuration.ElitePassIcon);
    }

    /// Tells the player which bonus he has received for the pass at the start of the season: skipped levels, the premium track or both.
    void ReportBonus(SeasonInitialBonusConfig bonus)
    {
        // Skipping 5 tiers without a giveaway selects the points message. A bonus with neither
        // part gives null, and no dialog appears.
        var gift = (bonus.TiersToSkip > 0, bonus.PremiumGiveaway) switch
        {
            (true, true) => "Pass.InitialBonus.PointsAndPremium.Message",
            (true, false) => "Pass.InitialBonus.Points.Message",
            (false, true) => "Pass.InitialBonus.Premium.Message",
            _ => null,
        };
        if (gift is null) return;
        seasonDialog = CharacterAlertDialog.LoadDialog(gift.Translate(("passName", pass.PassType.Translate()), ("tierSkip", bonus.TiersToSkip)),
            "Pass.InitialBonusMessage.Title".Translate(),
            "General.Collect".Translate(), sentiment: CharacterAlertDialog.DialogSentiment.Positive);
        seasonDialog.DisableDismissAndClose();
    }

    /// Tells the player that the season of the displayed pass, such as the battle pass, has ended. Waits a frame, since the next season only begins after
    /// BattlePassCycleEndedSignal. Remaining rewards are sent to the inbox.
    async Task ReportEnd(CancellationToken token)
    {
        await Loop.Next(token);
        // An open info or bonus dialog refers to the season that has just ended and must not stay
        // beside the notice.
        if (seasonDialog is { IsAlive: true }) seasonDialog.CloseIfShowing();
        var name = pass.PassType.Translate();
        var notice = CharacterAlertDialog.LoadOkDialog("Pass.EndedText".Translate(("passName", name)), "Pass.Ended".Translate(("passName", name)));
        notice.DisableDismissAndClose();
        if (!pass.IsCurrentCycleAvailable)
        {
            Close();
            return;
        }
        // The pass type is unchanged, so this updates only the season number and the timer. The
        // list keeps its old contents until the player accepts the notice; Open then loads the new
        // levels, marks the season as visited and may report its bonus.
        ShowScenery();
        notice.onAccept += () => Open(TopTabType.Rewards);
    }
}
