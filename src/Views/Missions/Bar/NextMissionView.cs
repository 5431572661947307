/*
 * Draws the current quest from NextMissionViewModel and sends clicks back to it. Build creates the
 * widgets, OnCreate connects them, and Refresh redraws everything whenever the displayed quest
 * changes. HandleClick, shared by the plate, the button and the reward, either follows the quest
 * or claims it. During a claim, isClaimAnimating holds back both clicks and redraws until
 * EndClaim, so the finished quest stays in view while the animation plays.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Home;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Tutorials;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions.Bar;

/// Shows the current quest above the Battle button. When it is completed, it becomes green and its reward can be claimed.
public sealed class NextMissionView : Component, IUpdate
{
    /// <summary>
    /// ClaimSeconds is both the length of the claim clip and the delay before EndClaim, so the two
    /// end together.
    /// </summary>
    const float CellSize = 76, ClaimWidth = 112, GoWidth = 82, WordsWidth = 468, ClaimSeconds = .35f;

    [Inject] readonly NextMissionViewModel viewModel = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ITutorialService tutorials = null!;
    bool isClaimAnimating, isPointing;
    TutorialHandObject hand = null!;

    /// Everything that is visible of the display of the current quest. Inactive if there is no quest.
    public required SpriteGraphic contentRoot { get; init; }

    public required SpriteGraphic missionIcon { get; init; }
    public required Label missionText { get; init; }
    public required Label progressText { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required SceneObject rewardPlace { get; init; }
    public required Button button { get; init; }
    public required ActionButton goButton { get; init; }
    public required Animator animator { get; init; }

    /// True while the player explores a land. False in the kingdom, where Enter isn't used for claiming the reward.
    public bool IsInLand { get; init; }

    public static NextMissionView Build(SceneObject place, bool isInLand = false)
    {
        var plate = place.Paint(new DarkPanel()).Fill();
        plate.Object.Name = "NextMission";
        var button = plate.Clickable();
        var reward = plate.Child("Reward").Right(CellSize, CellSize, x: -ClaimWidth - 14, y: 4).Pulses(least: .95f, most: 1.12f, seconds: 1, pause: .3f);
        // The pivot moves to the centre so that the pulse grows evenly to all sides. The shift by
        // half a cell, 38, goes with it.
        reward.Pivot = new(.5f);
        reward.Position -= new System.Numerics.Vector2(CellSize / 2, 0);
        return place.Add(new NextMissionView
        {
            contentRoot = plate,
            IsInLand = isInLand,
            button = button,
            missionIcon = plate.Icon("quests", 66).Left(66, 66, x: -2, y: 5),
            missionText = plate.Text("", TextStyles.Bright(23)).Wrapped().Aligned(Align.Start).AutoSize(15),
            progressText = plate.Text("", TextStyles.Bright(24)).Aligned(Align.End).AutoSize(15),
            goButton = plate.ActionButton("General.Go", Palette.Green, textSize: 25),
            rewardPlace = reward,
            rewardCell = reward.EmptyRewardCell(CellSize),
            animator = plate.Object.Add(new Animator { IsUnscaled = true })
                .State("Rest", new Clip(.01f).Track(Grow, (0, 1), (.01f, 1)))
                .State("Claim", new Clip(ClaimSeconds).Track(Grow, (0, 1), (.12f, 1.06f), (ClaimSeconds, 1)), then: "Rest"),
        });

        // Scales the whole plate. In the claim clip it goes from 1 to 1.06 at .12 seconds and back
        // to 1 at .35.
        void Grow(float size) => plate.Object.Scale = new(size);
    }

    /// Hides the hand that points at the current quest's button during tutorials, which have their own.
    public void Update() => hand.Object.SetActive(isPointing && !tutorials.IsTutorialPlaying);

    protected override void OnCreate()
    {
        hand = goButton.PointingHand(HandPositions.TopRight).Hidden();
        button.Clicked += HandleClick;
        goButton.Clicked += HandleClick;
        Listen(() => viewModel.OnDisplayedMissionChanged += Refresh, () => viewModel.OnDisplayedMissionChanged -= Refresh);
        // The event only reports later changes, so the first quest is drawn here.
        Refresh();
    }

    /// Claims the reward if the quest is completed. Otherwise opens the place where it can be done. After a claim, the next quest appears when the animation
    /// has ended.
    void HandleClick()
    {
        if (isClaimAnimating) return;
        if (!viewModel.ShouldShowReward)
        {
            viewModel.HandleMissionClicked();
            // Hides the hand until a later Refresh asks for it again.
            isPointing = false;
            return;
        }
        // Taken before the claim, while the cell still shows this quest's reward.
        var snapshot = RewardSnapshot.Of(rewardCell);
        // Must be set before FinalizeActiveQuest, so that a change reported during the claim can't
        // replace the quest before its animation.
        isClaimAnimating = true;
        // Only the first claimed reward is put into the snapshot. If there is none, no signal is
        // sent.
        if (viewModel.FinalizeActiveQuest() is [var reward, ..]) signals.TryFire(new CompletionRewardsProxySnapshotSignal([snapshot with { reward = reward }]));
        isPointing = false;
        rewardPlace.SetActive(false);
        animator.Play("Claim");
        // Runs on unscaled time like the animator, so a changed game speed can't separate them.
        Loop.Later(ClaimSeconds, EndClaim, unscaled: true, DestroyToken);
    }

    /// Makes a click on the reward claim it. Returning true prevents its details from being shown.
    bool Take(RewardCell cell)
    {
        HandleClick();
        return true;
    }

    void EndClaim()
    {
        // Cleared first, since Refresh would otherwise return at once. That call also draws
        // whatever changed during the animation.
        isClaimAnimating = false;
        Refresh();
    }

    void Refresh()
    {
        // Without a quest, the content is hidden and the rest is skipped, so the widgets keep
        // their old values.
        if (isClaimAnimating || !contentRoot.Object.SetActiveState(viewModel.HasMissionToDisplay)) return;
        var isDone = viewModel.ShouldShowReward;
        contentRoot.Show(isDone ? new RowBackground(RowState.Done) : new DarkPanel());
        missionIcon.ShowIcon(viewModel.MissionIconType switch
        {
            MissionIconType.Explore => "map",
            MissionIconType.Training => "dummy",
            MissionIconType.Structure => "hammer",
            _ => "quests",
        });
        // The text gets what the button and the counter leave of WordsWidth. When done, the button
        // side takes 112 + 76 + 14 = 202 and the counter 84, which leaves 182. In progress it is
        // 468 - 82 - 100 = 286, or 386 without a counter.
        var buttonWidth = isDone ? ClaimWidth + CellSize + 14 : GoWidth;
        var count = !viewModel.ShouldShowProgress ? 0 : isDone ? 84 : 100;
        missionText.Style = isDone ? TextStyles.Strong(23) : TextStyles.Bright(23);
        missionText.Says(viewModel.DisplayText).Rich().Left(WordsWidth - buttonWidth - count, 54, x: 70);
        progressText.Style = isDone ? TextStyles.Strong(23) : TextStyles.Bright(24) with { Color = Palette.Yellow };
        // Without a counter, count - 4 would be negative, so the width is kept at 0.
        progressText.Right(Math.Max(0, count - 4), 50, x: (isDone ? -8 : -18) - buttonWidth);
        progressText.Text = count > 0 ? $"{viewModel.CurrTargetIndex}/{viewModel.TargetValue}" : "";
        goButton.Right(isDone ? ClaimWidth : GoWidth, 48, x: -9, y: 1);
        // "Explore.Show" appears only in a land, for an unfinished quest that doesn't lead home.
        goButton.Text = (isDone ? "General.Claim" : IsInLand && !viewModel.LeadsHome ? "Explore.Show" : "General.Go").Translate();
        button.Shortcut = isDone && IsInLand ? Key.Enter : null;
        rewardPlace.SetActive(isDone);
        // Clicks on the reward go through Take, and so claim the quest just like the button.
        if (viewModel.MissionReward is { } reward) rewardCell.LoadReward(reward, new() { onRewardClickedAction = Take });
        isPointing = viewModel.ShouldShowHand;
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Task;

        public void Build(SceneObject place) => NextMissionView.Build(place);
    }
}
