/*
 * Supplies the guild screen's boss tab: two boss panels in a scrolling column, and a locked panel
 * that can stand in for the weekly one. Build creates all three and hands the weekly ones to
 * GuildBossEventListView, which decides on each enabling which is visible. A click on a panel goes
 * through Show to the screen with the difficulties, while its battle button goes through Fight
 * straight to the party selection. Open is for arriving with a request for a certain boss, which
 * it consumes.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Campaign;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Guilds.Hall;
using Game.Kit;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Waiting;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.GuildBosses.Tab;

/// The tab with the daily and the weekly guild boss.
sealed class GuildBossTab(IGuildBossDataManager data, IUnlockConditionsManager unlocks,
    IPlayModesManager playModes, IUIController<GuildBossCategory> list, GuildBossListViewModel bosses)
    : IGuildTabPage
{
    /// <summary>
    /// Passes subscribers on to the data manager, so the tab's notification is re-evaluated on the
    /// same event that updates the badges on the boss panels.
    /// </summary>
    public event Action? Changed
    {
        add => data.OnDataChanged += value;
        remove => data.OnDataChanged -= value;
    }

    public GuildScreenTab Tab => GuildScreenTab.Bosses;

    /// <summary>
    /// Covers both categories, unlike the badge on each panel, which asks for its own category.
    /// </summary>
    public (bool isShown, NotificationType type) ShouldShowNotification() => (data.HasUncollectedRewards(), NotificationType.Reward);

    public Component Build(SceneObject container)
    {
        // The viewport reaches below the container by ListOverhang. The bottom padding adds the
        // same amount, so the last panel can still be scrolled clear of that strip.
        var column = container.Viewport().Fill(sides: 0, top: 0, bottom: -ActiveGuildScreenScene.ListOverhang).Child("Bosses")
            .Add(new PanelColumnsLayout
            {
                PanelWidth = GuildBossEventListItemView.Width,
                Gap = 20,
                Padding = new(Top: 14, Bottom: 14 + ActiveGuildScreenScene.ListOverhang)
            }).Scrolls();
        Panel(GuildBossCategory.DailyGuildBoss);
        // The weekly panel and the locked one are both built, because the choice between them can
        // change while the tab exists.
        var weekly = Panel(GuildBossCategory.WeeklyGuildBoss);
        var closed = column.DarkPanel().Top(GuildBossEventListItemView.Width, 150);
        closed.Icon("lock", 70).Left(x: 30);
        return container.Add(new GuildBossEventListView
        {
            weekly = weekly,
            lockedWeekly = closed.Object,
            lockedText = closed.Text("", TextStyles.Light(26)).Wrapped().Fill(sides: 120, ends: 10),
            unlocks = unlocks
        });

        SceneObject Panel(GuildBossCategory category)
        {
            var place = column.Child($"{category}").Top(GuildBossEventListItemView.Width, GuildBossEventListItemView.Height);
            place.Add(new GuildBossEventListItemView { category = category, OnPressed = Show, OnFight = Fight });
            return place;
        }
    }

    public void Open(ActiveGuildScreenState state)
    {
        playModes.MarkAsVisitedIfNeeded(PlayModeType.GuildBoss);   // the tab can also be opened from quests
        if (state.guildBossCategory is not { } category) return;
        state.guildBossCategory = null;                           // otherwise the boss's screen would open again after it is closed
        Show(category);
    }

    void Show(GuildBossCategory category) => list.Show(category).Forget();

    void Fight(GuildBossCategory category)
    {
        // Init must come first: NextDifficulty and StartBattle both read the view model's
        // category, and would otherwise use the one set before.
        bosses.Init(category);
        bosses.StartBattle(bosses.NextDifficulty);
    }
}

/// The list of the daily and the weekly guild boss. The weekly one is shown as locked until the player has unlocked it.
sealed class GuildBossEventListView : Component
{
    public required SceneObject weekly { get; init; }
    public required SceneObject lockedWeekly { get; init; }
    public required Label lockedText { get; init; }
    public required IUnlockConditionsManager unlocks { get; init; }

    protected override void OnEnable()
    {
        // Checked on each enabling, so a weekly boss unlocked while this view was off appears when
        // it is turned on again.
        var isOpen = unlocks.IsUnlocked(UnlockItemType.WeeklyGuildBoss);
        weekly.SetActive(isOpen);
        lockedWeekly.SetActive(!isOpen);
        lockedText.RichText = unlocks.LockedFeatureTooltipText(UnlockItemType.WeeklyGuildBoss, GuildBossCategory.WeeklyGuildBoss.Translate()) ?? "";
    }
}
