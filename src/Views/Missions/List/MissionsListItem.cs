/*
 * Draws one quest as a reusable row of a scrolling list. Build creates the elements and the
 * animations, and Init fills them for a quest and must undo whatever the previous quest left
 * behind, such as a faded body or a disabled button. Clicks go out through callbacks with the
 * quest shown at that moment. After a successful claim, AnimateClaimRewards waits for the save,
 * launches the rewards and fades the row out; the wasClaimed flag then carries over to the next
 * Init, whichever quest that shows.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Completion;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions.Going;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Game.Stickers;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Links;
using Game.Widgets.Presses;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Missions.List;

/// A quest in the list: its task, progress, rewards and button. The list handles the clicks.
public sealed class MissionsListItem : Component
{
    public const float Height = 127, OpenStepHeight = 176;
    /// <summary>
    /// CellStep is the distance between the left edges of two reward cells, so the gap between them
    /// is 88 - 81 = 7.
    /// </summary>
    const float CellSize = 81, CellStep = 88, ButtonWidth = 124, LabelStart = 14;
    const int MaxRewards = 2;

    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ISaveGameService saves = null!;

    public required SceneObject body { get; init; }
    public required Animator animator { get; init; }
    public required SpriteGraphic plate { get; init; }
    public required IReadOnlyList<RewardCell> rewardCells { get; init; }
    public required Group rewardsGroup { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required ProgressBar progressSlider { get; init; }
    public required ActionButton actionButton { get; init; }
    public required Button infoButton { get; init; }
    public required SceneObject claimedState { get; init; }
    public required SceneObject lockedState { get; init; }
    public required Label lockedText { get; init; }
    public required SimpleBadgeView missionLabel { get; init; }
    public required SceneObject buttonBadge { get; init; }

    /// <summary>
    /// Belongs to the row, not to the quest: set by a claim, and read and cleared by
    /// ShowActionButton at the next Init, when the row may already show another quest.
    /// </summary>
    bool wasClaimed;

    public SideQuest? Quest { get; private set; }
    public Action<SideQuest>? OnActionButtonClicked { get; set; }
    public Action<SceneObject, SideQuest>? OnInfoButtonClicked { get; set; }

    /// The element to which pass points fly when the player receives them as a reward, and an action that is called when the first one arrives.
    public (ISceneElement Place, Action? OnFirstArrival)? PassPointsTarget { get; set; }

    /// The element to which stickers fly when the player receives them as a reward.
    public ISceneElement? AlbumTarget { get; set; }

    /// <summary>
    /// For these quests ShowActionButton offers no "Go", since there is no place to send the player
    /// to.
    /// </summary>
    static bool IsLogin(MissionType type) => type is MissionType.Login or MissionType.CountLoginForDays
        or MissionType.CountBattlePassLogin or MissionType.CountDragonPassLogin or MissionType.CountForgePassLogin;

    /// The height of a row. The current step of a progression track is higher, since it also has a description.
    public static float HeightOf(SideQuest quest) => IsOpenStep(quest) ? OpenStepHeight : Height;

    /// Shows a quest. Regular quests only show `text`, steps of a progression track also show `name`. `label` is a short additional text, such as the quest's
    /// level.
    public void Init(SideQuest quest, int currentProgress, string name, string text, bool showButtonBadge = false, string label = "")
    {
        Quest = quest;
        // A reused row can still be shrunk and transparent from the "Claim" animation, and its
        // body can be displaced by the list's slide. Without these two resets the next quest would
        // appear invisible or in the wrong place.
        animator.Play("Rest");
        body.Position = Vector2.Zero;
        var (isStep, isOpenStep, isLocked, isClaimed) =
            (quest.type.IsProgressionLikeType(), IsOpenStep(quest), quest.progress.isLocked, quest.status == QuestStatus.Claimed);
        plate.Show(new RowBackground(isLocked || isClaimed ? RowState.Taken : quest.status == QuestStatus.Completed ? RowState.Done : RowState.Open));
        rewardCells.Show(quest.rewards);
        rewardsGroup.Alpha = isLocked ? .55f : 1;

        // The text starts after the rewards: at 16 + 88 = 104 for one reward, at 192 for two, and
        // at 24 without any. The width is what remains up to the button.
        var x = 16 + quest.rewards.Count * CellStep + (quest.rewards.Count > 0 ? 0 : 8);
        var width = plate.Object.Size.X - x - ButtonWidth - 32;
        // The index starts at 0 and the shown number at 1, so index 4 becomes #5. Regular quests
        // and steps without an index get no number.
        var number = isStep && quest.progressionMissionIndex is { } index ? $"{$"#{index + 1}".With(':')} " : "";
        title.Style = title.Style with { Color = isLocked || isClaimed ? Palette.Quiet : Palette.Reading };
        var hasLabel = missionLabel.Object.SetActiveState(label != "" && !isLocked && !isClaimed);
        // The label must have its text before the next statement measures its width.
        if (hasLabel) missionLabel.Init(label, Palette.Purple);
        // For one reward the text starts at 104, so a label wider than 90 reaches over it, and the
        // title is then made lower and moved to make room.
        var isBelowLabel = hasLabel && LabelStart + missionLabel.Object.Size.X > x;         // the label can be wider than the reward below it
        title.Says(isStep ? number + colors.ApplyColors(name) : text).Rich()
            .Left(width, isBelowLabel ? 46 : 52, x, y: isOpenStep ? 50 : isBelowLabel ? 18 : 24);
        // Only the open step has a second text. Its title, description and bar use other positions
        // than in a normal row, which fit the greater height that HeightOf returns for the same
        // condition.
        if (description.Object.SetActiveState(isOpenStep)) description.Says(text).Rich().Left(width, 58, x, y: -4);
        // A locked or not yet started step shows no progress, even if currentProgress is already
        // above 0.
        ShowProgress(quest, isLocked || isStep && quest.status == QuestStatus.NotStarted ? 0 : currentProgress);
        progressSlider.Left(width, 31, x, y: isOpenStep ? -56 : -25);

        claimedState.SetActive(isClaimed);
        lockedState.SetActive(isLocked);
        // The info button is a child of lockedState, so it is only seen on locked steps of a
        // progression track.
        infoButton.Object.SetActive(isStep);
        // A lock without a known condition leaves the text empty, and only the icon tells that the
        // quest is locked.
        lockedText.Text = isLocked ? LockedTitle(quest.data.questAvailability) ?? "" : "";
        ShowActionButton(quest, isHidden: isLocked || isClaimed);
        buttonBadge.SetActive(showButtonBadge);
    }

    /// Animates the received rewards and hides the quest's row. Large rewards are shown on a separate screen. The button is only disabled now, so that the
    /// player could retry a failed claim.
    public void AnimateClaimRewards(IReadOnlyList<PlayerReward> rewards)
    {
        // Prevents a second claim while the save is being written. ShowActionButton enables the
        // button again when the row is next filled.
        actionButton.Interactable = false;
        wasClaimed = true;
        _ = Run(async token =>
        {
            // Nothing is shown as received before the save is written. If the token is cancelled
            // meanwhile, neither the rewards nor the row's animation start.
            await saves.WhenWritten();
            token.ThrowIfCancellationRequested();
            if (rewards.All(reward => reward.IsQuickRewardAllowed))
            {
                // Shared by all Snapshot calls of this claim, so that one reward at most reports
                // its arrival. The spread runs through the pairs at once and in order, which makes
                // it the first matching reward.
                var isFirstPoint = true;
                signals.TryFire(new CompletionRewardsProxySnapshotSignal(
                    [.. rewards.Zip(rewardCells, (reward, cell) => Snapshot(reward, cell, ref isFirstPoint))]));
            }
            else signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(rewards)));
            // Starts after the signal, because the snapshots are taken from the reward cells while
            // these are still at full size and opacity.
            animator.Play("Claim");
        });
    }

    internal static MissionsListItem Build(SceneObject root)
    {
        // The root keeps the place in the list, while the body inside it is scaled, faded and
        // moved. The animations therefore don't disturb the layout of the list.
        var body = root.DockTop(Height).Child("Body").Fill(sides: 12, ends: 0);
        var plate = body.Paint(new RowBackground(RowState.Open)).Fill();
        var (group, animator) = (body.Add(new Group()), body.Add(new Animator { IsUnscaled = true }));
        // "Rest" puts size and opacity back to 1. "Claim" grows the row to 1.04 by .14 s, then
        // shrinks it to .8 by .5 s; it stays opaque until .2 s and is fully transparent at .5 s.
        animator
            .State("Rest", new Clip(.01f).Track(size => body.Scale = new(size), (0, 1), (.01f, 1)).Track(alpha => group.Alpha = alpha, (0, 1), (.01f, 1)))
            .State("Claim", new Clip(.5f).Track(size => body.Scale = new(size), (0, 1), (.14f, 1.04f), (.5f, .8f))
                .Track(alpha => group.Alpha = alpha, (.2f, 1), (.5f, 0)));
        var title = plate.Text("", TextStyles.Strong(25)).Wrapped().Aligned(Align.Start).AutoSize(15);
        title.Object.Add(new ClickableRichTextLinks { targetText = title, clickableObject = title.Touchable(new ClickableObject()) });
        var button = plate.ActionButton("General.Go", Palette.Blue, textSize: 29).Right(ButtonWidth, 69, x: -16, y: 2);
        // The rewards have their own group, so Init can dim them to .55 for a locked quest while
        // the animator controls the opacity of the whole body.
        var rewards = plate.Child("Rewards").Fill();
        // Takes the same place as the button, which Init hides for locked quests.
        var locked = plate.Child("Locked").Right(ButtonWidth, 104, x: -16).Hidden();
        locked.Icon("lock", 46).Top(x: -32, y: 12);
        return root.Add(new MissionsListItem
        {
            body = body,
            animator = animator,
            plate = plate,
            rewardsGroup = rewards.Add(new Group()),
            rewardCells = [.. Enumerable.Range(0, MaxRewards).Select(index => rewards.EmptyRewardCell(CellSize).Left(x: 16 + index * CellStep))],
            title = title,
            description = plate.Text("", TextStyles.Quiet(20)).Wrapped().Aligned(Align.Start).AutoSize(14),
            progressSlider = plate.ProgressBar(BarColor.Experience, part: 0),
            actionButton = button,
            infoButton = locked.IconButton("info", Palette.Blue, iconSize: 30).Top(52, 52, x: 32, y: 8),
            claimedState = plate.Icon("tick", 67).Right(67, 67, x: -44).Hidden().Object,
            lockedState = locked,
            lockedText = locked.Text("", TextStyles.Quiet(19)).Wrapped().AutoSize(13).Bottom(ButtonWidth, 46),
            missionLabel = plate.Tag("", Palette.Purple).TopLeft(x: LabelStart, y: -10).Hidden(),
            buttonBadge = button.Icon("crown", 40).TopRight(x: 10, y: -14).Hidden().Object,
        });
    }

    protected override void OnCreate()
    {
        // Handlers are added once per row and read Quest at the click, so a reused row reports the
        // quest it shows now. Before the first Init a click does nothing.
        actionButton.Clicked += () =>
        {
            if (Quest is { } quest) OnActionButtonClicked?.Invoke(quest);
        };
        infoButton.Clicked += () => OnInfoButtonClicked?.Invoke(infoButton.Object, Quest!);
    }

    protected override void OnEnable() => ListenWhileOn<MissionGoLockedSignal>(locked =>
    {
        // The signal reaches all enabled rows, so each compares both the quest and the
        // subdivision. Only the row whose "Go" was refused shows the reason, or a general text if
        // there is none.
        if (locked.mission.missionType == Quest?.questID && Mission.AreSubdivisionIdsEqual(locked.mission.SubdivisionId, Quest.subdivisionId))
            labels.PopQuickLabel(actionButton, locked.reason ?? "General.Locked".Translate(), playSound: false);
    });

    /// <summary>
    /// Depends only on the lock, not on the status: a completed or claimed step that isn't locked
    /// is still laid out as an open one. HeightOf and Init both use this, so that the height
    /// matches the content.
    /// </summary>
    static bool IsOpenStep(SideQuest quest) => quest.type.IsProgressionLikeType() && !quest.progress.isLocked;

    void ShowProgress(SideQuest quest, int count)
    {
        // A target of 0 or less counts as 1, which avoids dividing by zero.
        var target = Math.Max(1, quest.targetValue);
        // With a target of 10 and a count of 12, the text reads 12/10 if the quest accumulates
        // overflow, else 10/10. The bar is full in both cases, since its part uses the limited
        // count.
        var shown = quest.CanAccumulateOverflowProgress() ? count : Math.Min(count, target);
        progressSlider.Part = Math.Min(count, target).AdjustedVisualProgressValue(target) / (float)target;
        progressSlider.Color = count < target ? BarColor.Experience : BarColor.Ally;
        progressSlider.Label.AutoSize(12).Text =
            $"{shown.ToGameString(From10K, allowRounding: false)}/{target.ToGameString(From10K)} {GameConsts.GeneralStrings.Completed}";
    }

    /// Shows or hides the button for claiming the reward or for going where the quest can be done. Quests for logging in have no such place, so their button
    /// is disabled until they are completed. After a claim, "Go" ignores clicks for a moment, since a player who claims one reward after another would leave.
    void ShowActionButton(SideQuest quest, bool isHidden)
    {
        actionButton.Object.SetActive(!isHidden);
        var isDone = quest.status == QuestStatus.Completed;
        actionButton.Text = isDone || IsLogin(quest.questID) ? GameConsts.GeneralStrings.Claim : GameConsts.GeneralStrings.Go;
        (actionButton.Color, actionButton.IsDefault) = (isDone ? Palette.Green : Palette.Blue, isDone);
        // Must be set for each quest, since the row may come from a claim that disabled the
        // button.
        actionButton.Interactable = isDone || !IsLogin(quest.questID);
        if (wasClaimed && !isDone) actionButton.StartCooldown(1);
        wasClaimed = false;
    }

    /// <summary>
    /// Null if there is no availability, if it isn't conditional, or if its condition is of another
    /// kind than the two handled here.
    /// </summary>
    string? LockedTitle(QuestAvailability? availability) => availability is not { isConditional: true } ? null : availability.targetCount switch
    {
        ConditionTargetCount.FeatureUnlocked => unlocks.LockedFeatureTooltipText(availability.unlockItemType, isShortFormat: true),
        ConditionTargetCount.CompletedStage => unlocks.LockedTooltipText(availability.stageToCompleteId, isShortFormat: true),
        _ => null,
    };

    RewardSnapshot Snapshot(PlayerReward reward, RewardCell cell, ref bool isFirstPoint)
    {
        var snapshot = RewardSnapshot.Of(cell) with { reward = reward };
        // Stickers are checked first, so an album target wins over the pass target. Only this case
        // forces the custom target.
        if (AlbumTarget is { } album && reward.IsOfAlbum)
            return snapshot with { predefinedTargetScreenPoint = album.PointAt(album.GetCenterWorldPoint()), forceCustomTarget = true };
        // Without a pass target the snapshot keeps its own destination.
        if (PassPointsTarget is not var (place, onFirstArrival)) return snapshot;
        var notifiesArrival = isFirstPoint && reward.rewardType == RewardType.PassPoints;
        // Cleared even if there is no callback; later pass points of the same claim then fly
        // without notifying.
        if (notifiesArrival) isFirstPoint = false;
        return snapshot with
        {
            predefinedTargetScreenPoint = place.PointAt(place.GetCenterWorldPoint()),
            onFirstAccumulatedRewardReachedTarget = notifiesArrival ? onFirstArrival : null
        };
    }
}
