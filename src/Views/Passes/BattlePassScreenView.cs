using Engine;
using Engine.Building;
using Engine.Input;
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

/// One pass: its ladder of prizes, and the quests that lead up there.
public sealed class BattlePassScreenView : PresentableScreen, IUIControllerView<ShowBattlePassScreenSignal>
{
    const float ShareOfHead = .27f, LowestHead = 372;

    [Inject] readonly IPassManagerProvider passes = null!;
    [Inject] readonly PassConfigurationsHolder configurations = null!;
    [Inject] readonly BattlePassRewardsCollectionHandler prizes = null!;
    [Inject] readonly PassOffers offers = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    IBattlePassManager pass = null!;
    TopTabType tab;
    PassType? painted;
    CharacterAlertDialog? info;

    public required Button closeButton { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SceneObject scenery { get; init; }
    public required SceneObject hostsPlace { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label subtitleText { get; init; }
    public required TextTimerVisuals cycleTimer { get; init; }
    public required Button infoButton { get; init; }
    public required SceneObject lower { get; init; }
    public required PassPointsSliderView pointsSliderView { get; init; }
    public required SceneObject ladder { get; init; }
    public required BattlePassRewardsView rewardsTabView { get; init; }
    public required BattlePassMissionsSectionView missionsTabView { get; init; }

    /// Leads to the other one of the two.
    public required ActionButton tabButton { get; init; }
    public required PanelNotificationController tabBadges { get; init; }
    public required ActionButton premiumPassButton { get; init; }
    public required ActionButton collectAllButton { get; init; }

    /// Without a tab it opens where something waits; the first time in a season where the prizes are.
    public void UpdatePayload(ShowBattlePassScreenSignal payload)
    {
        pass = passes.GetManager(payload.PassType);
        tab = payload.TopTabType ?? (pass.DidSeeCurrentCycle() && (pass.HasUnclaimedMissions || !pass.HasRewardsToCollect()) ? TopTabType.Missions : TopTabType.Rewards);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += () => StackManager.HandleBackPressed();
        tabButton.Clicked += () => Open(tab == TopTabType.Rewards ? TopTabType.Missions : TopTabType.Rewards);
        collectAllButton.Clicked += () => prizes.CollectAllEligibleRewards(pass.PassType);
        premiumPassButton.Clicked += () => signals.TryFire(new ShowBattlePassShowPremiumOfferPopupSignal(pass.PassType, GameConsts.Pass.Analytics.PremiumPassSources.SCREEN_FOOTER));
        infoButton.Clicked += () => info = CharacterAlertDialog.LoadOkDialog(
            pass.SupportsEliteTier ? Configuration.InfoDialogTextWithEliteTierLocalized : Configuration.InfoDialogTextLocalized, pass.PassType.Translate());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn<BattlePassDataChangedSignal>(changed => IfMine(changed.PassType, Refresh));
        ListenWhileOn<BattlePassMissionsChangedSignal>(changed => IfMine(changed.passType, RefreshQuests));
        ListenWhileOn(() => quests.OnSideQuestComplete += Follow, () => quests.OnSideQuestComplete -= Follow);
        ListenWhileOn<ShowBattlePassShowPremiumOfferPopupSignal>(asked => IfMine(asked.PassType, () => offers.Present(pass.PassType, DestroyToken)));
        ListenWhileOn<BattlePassCycleEndedSignal>(ended => IfMine(ended.PassType, () => _ = Run(TellOfEnd)));

        var head = Math.Clamp(Object.Size.Y * ShareOfHead, LowestHead, BattlePassScene.HeadHeight);
        lower.Tall(720, top: head);
        hostsPlace.Top(720, head);
        ShowPlace();
        pointsSliderView.Init(pass);
        Open(tab);
    }

    PassPrimaryConfigObject Configuration => configurations.GetPassConfiguration(pass.PassType);

    void IfMine(PassType type, Action act)
    {
        if (type == pass.PassType) act();
    }

    void Follow(SideQuest quest, string? subdivisionId, int increasedBy)
    {
        if (pass.QuestTypes.Contains(quest.type)) RefreshQuests();
    }

    void RefreshQuests()
    {
        if (tab == TopTabType.Missions) missionsTabView.Refresh();
        Refresh();
    }

    void ShowPlace()
    {
        subtitleText.Text = "Pass.Subtitle".Translate(("season", pass.GetCycleNumber().ToGameString()));
        cycleTimer.SetRefreshMethod(pass.GetSecondsToCurrentCycleEnd);
        if (painted == pass.PassType) return;
        painted = pass.PassType;
        scenery.Clear().Landscape(Configuration.Landscape).Solid();
        ShowHosts();
        var words = pass.PassType.Translate().Split(' ', 2);
        var place = titlePlace.Clear();
        foreach (var (line, word) in words.Index()) place.BigTitle(word, size: 86, isAtStart: true).HeightShare(1 - (line + 1f) / words.Length, 1 - (float)line / words.Length);
    }

    /// The larger one stands behind.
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
            if (pass.MarkCurrentCycleAsVisited() && pass.ConfiguredInitialSeasonBonuses is { } bonus) TellOf(bonus);
        }
        else missionsTabView.Init(pass);
        tabButton.Text = (isLadder ? "Pass.Tasks" : "General.Rewards").Translate();
        Refresh();
    }

    void Refresh()
    {
        pointsSliderView.Refresh();
        rewardsTabView.Refresh();
        if (tab == TopTabType.Missions) tabBadges.ShowRewardNotification(pass.HasRewardsToCollect());
        else tabBadges.SetExclamationNotification(pass.HasUnclaimedMissions);

        var state = pass.SubscriptionState;
        var collectsAll = tab == TopTabType.Rewards && state != PassSubscriptionState.Free && pass.HasRewardsToCollect();
        var sells = state == PassSubscriptionState.Free || state == PassSubscriptionState.Premium && pass.SupportsEliteTier && !collectsAll;
        collectAllButton.Object.SetActive(collectsAll);
        if (premiumPassButton.Object.SetActiveState(sells)) ShowNextTrack(state);
    }

    void ShowNextTrack(PassSubscriptionState state)
    {
        var isFree = state == PassSubscriptionState.Free;
        premiumPassButton.Tone = isFree ? Palette.Yellow : Palette.Purple;
        premiumPassButton.Text = (isFree ? "Pass.PremiumPass" : "Pass.Elite").Translate();
        premiumPassButton.TopText = pass.PassType.WhatBrings(isElite: !isFree);
        premiumPassButton.Icon.ShowIcon(isFree ? "crown" : Configuration.ElitePassIcon);
    }

    /// It is the player's already.
    void TellOf(SeasonInitialBonusConfig bonus)
    {
        var gift = (bonus.TiersToSkip > 0, bonus.PremiumGiveaway) switch
        {
            (true, true) => "Pass.InitialBonus.PointsAndPremium.Message",
            (true, false) => "Pass.InitialBonus.Points.Message",
            (false, true) => "Pass.InitialBonus.Premium.Message",
            _ => null,
        };
        if (gift is null) return;
        CharacterAlertDialog.LoadDialog(gift.Translate(("passName", pass.PassType.Translate()), ("tierSkip", bonus.TiersToSkip)), "Pass.InitialBonusMessage.Title".Translate(),
            "General.Collect".Translate(), sentiment: CharacterAlertDialog.DialogSentiment.Positive).DisableDismissAndClose();
    }

    /// The signal comes before the next season: what is left is on its way by then. What that one begins with is told after this.
    async Task TellOfEnd(CancellationToken token)
    {
        await Loop.Next(token);
        if (info is { IsAlive: true }) info.CloseIfShowing();
        var name = pass.PassType.Translate();
        var notice = CharacterAlertDialog.LoadOkDialog("Pass.EndedText".Translate(("passName", name)), "Pass.Ended".Translate(("passName", name)));
        notice.DisableDismissAndClose();
        if (!pass.IsCurrentCycleAvailable)
        {
            Close();
            return;
        }
        ShowPlace();
        notice.onAccept += () => Open(TopTabType.Rewards);
    }
}
