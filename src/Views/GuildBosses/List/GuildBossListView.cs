using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Artifacts;
using Game.Bars;
using Game.Characters;
using Game.Guides;
using Game.GuildBosses.Dialogs;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData;
using Game.Widgets.Artifacts;
using Game.Widgets.Backgrounds;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.GuildBosses.GuildBossStateHelper;

namespace Game.GuildBosses.List;

/// A boss, breathing, above his six difficulties.
public sealed class GuildBossListView : PresentableScreen, IUIControllerView<GuildBossCategory>
{
    [Inject] readonly GuildBossListViewModel viewModel = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly Services.GuildBossBattleOutputHandler reports = null!;
    [Inject] readonly GuildBossRewardsUIController rewards = null!;
    [Inject] readonly GuildBossAttackerLogUIController attackers = null!;
    [Inject] readonly ICharacterGuidesDataProvider guides = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ITimeProvider clock = null!;

    public required SceneObject scenery { get; init; }
    public required Label mainTitle { get; init; }
    public required Label subTitle { get; init; }
    public required SceneObject timeRemaining { get; init; }
    public required Button closeButton { get; init; }
    public required Button guideButton { get; init; }
    public required Column rows { get; init; }
    public required Label setsTitle { get; init; }
    public required ArtifactSetsDisplayView sets { get; init; }
    public required Button collectAllButton { get; init; }
    public required SceneObject waiting { get; init; }

    public override TopPanelController? TopPanelController => null;

    public void UpdatePayload(GuildBossCategory payload) => viewModel.Init(payload);

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += Close;
        collectAllButton.Clicked += () => _ = Run(token => viewModel.Collect(GuildBossDifficultyExtensionMethods.ORDERED, token));
        guideButton.Clicked += () =>
        {
            if (guides.GetForGuildBoss(viewModel.BossType) is { } guide) signals.TryFire(new ShowGuideSignal(guide, "GuildBossTitle"));
        };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn(() => viewModel.OnDataLoaded += Show, () => viewModel.OnDataLoaded -= Show);
        ListenWhileOn(() => reports.OnBattleReported += Load, () => reports.OnBattleReported -= Load);
        Load();
    }

    void Load()
    {
        waiting.SetActive(viewModel.Cycle is null);
        _ = Run(async token =>
        {
            if (!await viewModel.LoadCycleData(token)) CharacterAlertDialog.ShowConnectionErrorDialog();
        });
    }

    void Show()
    {
        if (viewModel.Cycle is not { } cycle || bosses.bossesData[cycle.bossType] is not { } type || viewModel.BossAt(GuildBossDifficulty.Easy) is not { } easy) return;
        waiting.SetActive(false);
        var master = DataLoader.GetCharactersBaseDataByID(easy.characterId);
        scenery.Clear().Landscape(PanelBackgroundsData.All.Backgrounds[cycle.Group?.ToBattleScenery() ?? type.defaultScenery]).Solid();
        scenery.Child("Figure").Top(0, 0, y: 520).Actor(master.CharClass, master.IsBigCharacter ? 190 : 260);
        mainTitle.Text = master.LocalizedName;
        subTitle.Text = cycle.hasFactionGroup ? bosses.RuleText(cycle.Group) : "";
        ShowTime(cycle);
        guideButton.Object.SetActive(guides.GetForGuildBoss(cycle.bossType) is not null);
        collectAllButton.Object.SetActive(viewModel.HasRewardsToCollect);
        rows.Object.Clear();
        foreach (var difficulty in GuildBossDifficultyExtensionMethods.ORDERED)
            if (viewModel.BossAt(difficulty) is { } boss) rows.Child($"{difficulty}").Top(650, GuildBossListItem.Height).Add(new GuildBossListItem { difficulty = difficulty, boss = boss, screen = this });
        var possible = viewModel.PossibleArtifactSets;
        setsTitle.Text = (possible.Any(set => set.SetType == ArtifactSetType.Artifacts) ? "Guild.PossibleArtifactSets" : "Guild.PossibleAccessorySets").Translate();
        sets.LoadArtifactSets(possible);
    }

    void ShowTime(GuildBossCycleData cycle)
    {
        var chip = timeRemaining.Clear().Chip("clock", "", out _, out var label);
        var prefix = viewModel.IsCycleRunning ? "General.TimeRemaining" : cycle.StateAt(clock) == EventState.Upcoming ? "Guilds.StartsIn" : "Guilds.Ended";
        var timer = chip.Object.Add(new TextTimerVisuals { displayText = label, shouldShorten = true, timeUnitCount = 2 });
        timer.SetRefreshMethod(() => cycle.SecondsLeft(clock), onTimerFinished: () => LoadSoon().Forget(), format: $"{prefix.Translate()} {{time}}", isStrict: cycle.SecondsLeft(clock) > 0);
        chip.Center(label.Preferred.X + 66, 44);
    }

    /// A second later the other cycle has surely begun.
    async Task LoadSoon()
    {
        await Loop.Delay(1, unscaled: true, DestroyToken);
        if (IsOn) Load();
    }

    /// First the chests, then the battle.
    internal void PerformAction(GuildBossListItem row)
    {
        if (viewModel.GetUncollectedRewardsCount(row.difficulty) > 0) _ = Run(token => viewModel.Collect([row.difficulty], token));
        else if (viewModel.HasRewardsToCollect) labels.PopQuickLabel(row, "Guilds.ClaimAllRewards".Translate(), playSound: true);
        else viewModel.StartBattle(row.difficulty);
    }

    internal void ExplainLock(GuildBossListItem row) => labels.PopQuickLabel(row,
        viewModel.IsCycleRunning ? GameConsts.GuildBoss.LockedPopupText(row.difficulty) : "Guilds.EndedLabel".Translate(), playSound: true);

    internal void ShowRewards(GuildBossListItem row, int bossHealth) =>
        rewards.Show(new(viewModel.Category, viewModel.Cycle!.id!, viewModel.BossType, row.difficulty, bossHealth, viewModel.FactionGroup)).Forget();

    internal void ShowAttackers(GuildBossListItem row) =>
        attackers.Show(new(viewModel.Category, viewModel.Cycle!.id!, viewModel.BossType, row.difficulty, 0, viewModel.FactionGroup)).Forget();
}
