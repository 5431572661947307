/*
 * Shows one quest's progress in a notification that first displays the old value and then moves to
 * the new one. Build creates the panel and its reward cells, and SetupContent fills them from a
 * MissionNotificationPayload. After a short delay the bar advances, and only for a finished quest
 * does the end of that step lead to the checkmark and the celebrating rewards. Both delayed steps
 * check the showing counter, so that they act only on the content they were started for.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.MiniEvents;
using Game.Notifications.Toasts;
using Game.Passes;
using Game.Rewards;
using Game.Widgets.Audio;
using Game.Widgets.Lists;
using Game.Widgets.Sliders;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Missions.SideQuestType;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Missions.Toasts;

/// A notification about the progress of a quest. Animates the bar and the number, and marks completed quests.
public sealed partial class MissionNotificationView : GameNotificationViewBase
{
    const float CellSize = 70, CellStep = 76, OldValueTime = .45f;
    const int MaxRewards = 2;

    public static readonly TemplateInstantiator<GameNotificationViewBase> Template = new(Build);

    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly IMiniEventDataListObject miniEvents = null!;
    /// <summary>
    /// Goes up by one with each SetupContent. A delayed step keeps the number it started with and
    /// stops if this one has moved on.
    /// </summary>
    int showing;

    public required Label questTypeText { get; init; }
    public required Label questName { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required GenericAnimatedSliderView questProgressSlider { get; init; }
    public required SceneObject completionCheckmark { get; init; }
    public required IReadOnlyList<RewardCell> rewardCells { get; init; }

    /// <summary>
    /// Must leave time for the old value and the animations: after the .45 seconds of OldValueTime,
    /// 1.75 seconds remain.
    /// </summary>
    public override float PresentationTime => 2.2f;

    /// <summary>
    /// The payload must be a MissionNotificationPayload, otherwise the cast throws.
    /// </summary>
    protected override void SetupContent(object payload)
    {
        var (quest, name, before, now, target, rewards) = (MissionNotificationPayload)payload;
        // The texts and the bar share the width that the rewards leave free. Two rewards take 2 *
        // 76 = 152, so the width is Largest.X - 262.
        var words = Largest.X - 110 - rewards.Count * CellStep;
        questTypeText.Text = KindOf(quest.type);
        questTypeText.Left(words, 22, x: 88, y: 31);
        questName.Says(quest.type.IsProgressionLikeType() ? Tag.Replace(name, "") : name).Rich().Left(words, 30, x: 88, y: 7);
        questProgressSlider.Left(words, 26, x: 88, y: -25);
        icon.ShowIcon(IconOf(quest.type));
        completionCheckmark.SetActive(false);
        rewardCells.Show(rewards);

        // The doubled braces keep {0:N0} as a placeholder for the moving value, while the target
        // is inserted at once. A target of 50 gives "{0:N0}/50".
        var bar = new GenericAnimatedSliderViewModel(new(0, target, before, textFormat: $"{{0:N0}}/{target.ToGameString(From10K)}"),
            shouldAnimateDamageHighlight: true, animationSpeed: 2);
        questProgressSlider.Init(bar);
        var isDone = quest.status is QuestStatus.Completed or QuestStatus.Claimed;
        var mine = ++showing;
        // Runs on unscaled time, so a paused or sped-up game doesn't change the delay. The token
        // ties the wait to this object's life.
        Loop.Later(OldValueTime, Advance, unscaled: true, DestroyToken);

        void Advance()
        {
            if (mine != showing || !IsVisible) return;
            bar.AnimateStateChanges([new(bar.CurrentState, bar.CurrentState with { value = now }, onStepFinished: isDone ? Stamp : null)]);
            audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Counter);
        }

        void Stamp()
        {
            if (mine != showing || !IsVisible) return;
            completionCheckmark.SetActive(true);
            audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Completion);
            // Only the cells that hold a reward of this quest celebrate, not the spare ones.
            foreach (var cell in rewardCells.Take(rewards.Count)) cell.animator?.SetTrigger(AnimatedListItem.CELEBRATE);
        }
    }

    /// <summary>
    /// Matches the shortest span between angle brackets, so "&lt;b&gt;Path&lt;/b&gt; 3" becomes
    /// "Path 3". A greedy match would also remove the word between the tags.
    /// </summary>
    [System.Text.RegularExpressions.GeneratedRegex("<.*?>")]
    static partial System.Text.RegularExpressions.Regex Tag { get; }

    /// <summary>
    /// The first matching arm wins. A mini event's own icon is used only if its BubbleIcon isn't an
    /// empty string, otherwise the general quest icon is shown.
    /// </summary>
    string IconOf(SideQuestType type) => type switch
    {
        GuildActivity => "guild",
        _ when type.IsBattlePassType() => "pass-battle",
        _ when type.IsDragonPassType() => "pass-dragon",
        _ when type.IsForgePassType() => "pass-forge",
        _ when miniEvents.MiniEvents.FirstOrDefault(known => known.Type == type) is { BubbleIcon: not "" and var bubble } => bubble,
        _ => "quests",
    };

    /// <summary>
    /// For a pass, weekly is tested before daily, and whatever is neither counts as seasonal. The
    /// pass's name is translated first and then inserted into the text. A type that no arm covers
    /// gets an empty line.
    /// </summary>
    static string KindOf(SideQuestType type) => type switch
    {
        DailyTemplate => "LocalNotifications.Type.DailyQuests".Translate(),
        WeeklyTemplate => "LocalNotifications.Type.WeeklyQuests".Translate(),
        MonthlyTemplate => "LocalNotifications.Type.MonthlyQuests".Translate(),
        ProgressionTemplate or ExploreTemplate => "LocalNotifications.Type.ProgressQuests".Translate(),
        GuildActivity => "LocalNotifications.Type.GuildActivities".Translate(),
        _ when type.IsPassType() && type.ToPassType() is { } pass => (type.IsPassWeeklyMission() ? "LocalNotifications.Type.PassWeekly"
            : type.IsPassDailyMission() ? "LocalNotifications.Type.PassDaily"
            : "LocalNotifications.Type.PassSeasonal").Translate(("passName", $"{pass}.Name".Translate())),
        _ => "",
    };

    /// <summary>
    /// Reward cells are placed from the right edge inwards, at x -14 and -90, which matches the
    /// space SetupContent reserves for them.
    /// </summary>
    static MissionNotificationView Build(SceneObject root)
    {
        var panel = Panel(root, Largest.X, Largest.Y);
        var icon = panel.Icon("quests", 68).Left(68, 68, x: 10);
        var mark = icon.Icon("tick", 62).Move(x: 14, y: -10).Hidden();
        // The checkmark shrinks from 2.2 times its size to .9 within .18 seconds and settles at 1
        // after .3, like a stamp being pressed.
        mark.Object.Add(new Animator { IsUnscaled = true })
            .State("Stamp", new Clip(.3f).Track(size => mark.Object.Scale = new(size), (0, 2.2f), (.18f, .9f), (.3f, 1)));
        return root.Add(new MissionNotificationView
        {
            panel = panel,
            icon = icon,
            completionCheckmark = mark.Object,
            questTypeText = panel.Text("", TextStyles.Pale(19)).Aligned(Align.Start).AutoSize(13),
            questName = panel.Text("", TextStyles.Bright(24)).Aligned(Align.Start).AutoSize(13),
            questProgressSlider = panel.AnimatedBar(BarColor.Experience),
            rewardCells = [.. Enumerable.Range(0, MaxRewards).Select(index => panel.EmptyRewardCell(CellSize).Right(x: -14 - index * CellStep))],
        });
    }
}
