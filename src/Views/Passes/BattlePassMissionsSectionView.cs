using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Missions;
using Game.Missions.Going;
using Game.Missions.List;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Passes;

/// The daily, weekly and seasonal quests of a pass, each list with its remaining time.
public sealed class BattlePassMissionsSectionView : Component, ISmartScrollDataProvider
{
    const float ClaimSeconds = .6f;

    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly MissionRewardClaimer claims = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    readonly List<(SideQuestType List, SideQuest? Quest, bool IsHead)> items = [];
    IBattlePassManager pass = null!;
    PassSubscriptionState shownTrack;
    int claimCount;

    public required SmartScroll smartScroll { get; init; }

    /// The element to which the points fly that the player gets for a completed quest of the pass.
    public required ISceneElement pointsTarget { get; init; }

    public int ItemCount => items.Count;
    public int PoolSizeForTemplateIndex(int templateIndex) => 10;
    public int TemplateIndexForItemAt(int index) => items[index].IsHead ? 1 : items[index].Quest == null ? 2 : 0;
    public float GetHeight(int index) => items[index].IsHead ? PassMissionsHeader.Height : MissionsListItem.Height;
    public bool TakesWholeLine(int index) => items[index].IsHead;

    public static BattlePassMissionsSectionView Build(SceneObject place, ISceneElement pointsTarget, float bottomPadding)
    {
        var list = place.SmartScroll(spacing: 14, new(MissionsListItem.Build), new(PassMissionsHeader.Build), new(PassMissionsCompletedPanel.Build)).Fill();
        (list.TopPadding, list.bottomPadding) = (16, bottomPadding);
        return place.Add(new BattlePassMissionsSectionView { smartScroll = list, pointsTarget = pointsTarget });
    }

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var (questType, quest, _) = items[index];
        if (templateIndex == 1) item.Get<PassMissionsHeader>()!.Init(TitleOf(questType), () => pass.GetMissionsRemainingSeconds(questType));
        else if (templateIndex == 2) item.Get<PassMissionsCompletedPanel>()!.text.Text =
            (questType.IsPassCycleMission() ? "Pass.SeasonDone" : "Pass.AllDone").Translate();
        else if (quest != null)
        {
            var (row, slot, goals) = (item.Get<MissionsListItem>()!, pass.GetQuestsSlotData(quest), quest.MaxLevel + 1);
            var label = goals > 1 ? $"{quest.adjustedLevel + 1}/{goals}" : slot?.Label ?? "";
            var (name, description) = quests.GetLocalizedNameAndDescription(quest);
            row.Init(quest, quests.GetMissionCurrentProgress(quest), name, description, showButtonBadge: !pass.MayClaim(quest), label);
            row.OnActionButtonClicked = quest => Act(row, quest);
            row.PassPointsTarget = (pointsTarget, () => pointsTarget.Object.Pulses(least: 1, most: 1.06f, seconds: .4f, times: 1));
        }
    }

    public void Init(IBattlePassManager shown)
    {
        var isNew = pass != shown;
        pass = shown;
        if (isNew) smartScroll.Init(this, shouldRefresh: false);
        Refresh(shouldResetScroll: true);
    }

    public void Refresh(bool shouldResetScroll = false)
    {
        shownTrack = pass.SubscriptionState;
        items.Clear();
        foreach (var type in pass.QuestTypes)
        {
            items.Add((type, null, true));
            var open = quests.GetActiveSideQuests(type, []).FindAll(quest => quest.status != QuestStatus.Claimed);
            items.AddRange(open.Count == 0 ? [(type, null, false)] : open.Select(quest => (type, (SideQuest?)quest, false)));
        }
        smartScroll.Refresh(shouldResetScroll);
    }

    /// Updates the quest list when the player has unlocked another track of the pass, since that makes more quests available. Doesn't update it when only the
    /// pass's points change, since a quest that was just claimed would disappear immediately.
    protected override void OnEnable() => ListenWhileOn<BattlePassDataChangedSignal>(changed =>
    {
        if (changed.PassType == pass.PassType && pass.SubscriptionState != shownTrack) Refresh();
    });

    /// Claims a completed quest of a pass, or leads to where it can be done. If the quest belongs to a paid track that the player hasn't bought, shows the
    /// offer for that track.
    void Act(MissionsListItem row, SideQuest quest)
    {
        if (!pass.MayClaim(quest))
        {
            signals.TryFire(new ShowBattlePassShowPremiumOfferPopupSignal(pass.PassType, GameConsts.Pass.Analytics.PremiumPassSources.PREMIUM_MISSION));
            Refresh();
        }
        else if (quest.status != QuestStatus.Completed) signals.TryFire(new MissionGoPressedSignal(quest.type, quests.GetMissionBySideQuest(quest)));
        else if (claims.Claim(quest) is { } rewards)
        {
            row.AnimateClaimRewards(rewards);
            var claim = ++claimCount;
            _ = Run(async token =>
            {
                await Loop.Delay(ClaimSeconds, unscaled: true, token);
                if (claim == claimCount) Refresh();               // while the player goes on claiming, the other quests don't move
            });
        }
    }

    string TitleOf(SideQuestType questType)
    {
        var (current, total) = pass.GetMissionsBracketProgress(questType);
        var name = (questType.IsPassDailyMission() ? "Pass.DailyMissions" : questType.IsPassWeeklyMission()
            ? "Pass.WeeklyMissions" : "Pass.SeasonalMissions").Translate();
        return current < 1 || total < 1 ? name : $"{name} ({current}/{total})";
    }
}

/// The heading of a list of quests, with the time until new quests appear.
sealed class PassMissionsHeader : Component
{
    public const float Height = 56;

    public required Label title { get; init; }
    public required TextTimerVisuals timer { get; init; }

    public static PassMissionsHeader Build(SceneObject root)
    {
        root.DockTop(Height);
        return root.Add(new PassMissionsHeader
        {
            title = root.Text("", TextStyles.Title(36)).Aligned(Align.Start).AutoSize(22).Left(440, 50, x: 20),
            timer = root.Countdown().Right(x: -16),
        });
    }

    public void Init(string text, Func<long> seconds)
    {
        title.Text = text;
        timer.SetRefreshMethod(seconds);
    }
}

sealed class PassMissionsCompletedPanel : Component
{
    public required Label text { get; init; }

    public static PassMissionsCompletedPanel Build(SceneObject root)
    {
        var panel = root.DockTop(MissionsListItem.Height).DarkPanel().Fill(sides: 12, ends: 0);
        panel.Icon("tick", 70).Left(x: 24);
        return root.Add(new PassMissionsCompletedPanel { text = panel.Text("", TextStyles.Bright(27)).Wrapped().AutoSize(18).Right(530, 110, x: -20) });
    }
}
