using Game.Artifacts;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Empire;
using Game.GuildBosses.Services;
using Game.PartySelection;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.GuildBosses.List;

/// A guild boss at his six difficulties, with the possible rewards and the start of battles.
public sealed class GuildBossListViewModel(
    IGuildBossDataManager data, GuildBossesDataObject bosses, GuildBossStageFactory stages,
    GuildBossChestOpener opener, GuildBossChestFactory chestFactory, IArtifactDataProvider sets,
    ILocalPlayerProvider players, IBattleInfoCreator battles, IBattleStageFlowBottomActionsViewModelProvider rows, PartySelectionViewModel.Factory selections,
    IProjectContextSignalBus signals, ITimeProvider clock)
{
    public event Action? OnDataLoaded;

    public GuildBossCategory Category { get; private set; }
    public GuildBossCycleData? Cycle => data.GetCurrentCycleData(Category);
    public GuildBossType BossType => Cycle?.bossType ?? default;
    public FactionGroup? FactionGroup => Cycle?.Group;
    public bool IsCycleRunning => Cycle.CurrEventState(clock) == GuildBossStateHelper.EventState.Active;
    public bool IsCollectingRewards => opener.IsCollectingRewards;
    public bool HasRewardsToCollect => GuildBossDifficultyExtensionMethods.ORDERED.Any(difficulty => GetUncollectedRewardsCount(difficulty) > 0);

    /// The artifact sets that the chests for fighting this guild boss can contain.
    public IReadOnlyList<ArtifactSetData> PossibleArtifactSets =>
        [.. chestFactory.Create(null, BossType, FactionGroup).possibleSetIds.Select(set => sets.GetSetData(set.Value)).OfType<ArtifactSetData>()];

    /// True if the guild boss whose data are loaded hasn't left yet.
    public bool IsCycleShown => Cycle?.ActualRemovalTime.isInFuture(clock) == true;

    public void Init(GuildBossCategory category) => Category = category;

    public GuildBossData? BossAt(GuildBossDifficulty difficulty) => bosses.bossesData[BossType]?.difficultyData[difficulty];
    public int GetUncollectedRewardsCount(GuildBossDifficulty difficulty) => data.GetUncollectedRewardCount(Category, BossType, difficulty);

    public bool IsDifficultyUnlocked(GuildBossDifficulty difficulty) => difficulty == GuildBossDifficulty.Easy
        || players.LocalPlayer!.data.GuildBossMaxUnlockedDifficultyPerType.TryGetValue(BossType, out var highest) && highest.IsGreaterOrEqual(difficulty);

    /// The suggested difficulty: the hardest one at which the player has fought, or the next one if he has earned its best chest in a single battle. For new
    /// players, the first one at which the boss isn't defeated.
    public GuildBossDifficulty NextDifficulty
    {
        get
        {
            GuildBossDifficulty[] open = [.. GuildBossDifficultyExtensionMethods.ORDERED.Where(IsDifficultyUnlocked)];
            var last = Array.FindLastIndex(open, difficulty => BestDamage(difficulty) > 0);
            if (last < 0) return open.FirstOrDefault(difficulty => data.GetCurrentBossData(Category, BossType, difficulty) is not { didKill: true }, open[^1]);
            var hasAll = BossAt(open[last])?.rewards is [.., var best] && BestDamage(open[last]) >= best.requiredDamage;
            return open[hasAll ? Math.Min(last + 1, open.Length - 1) : last];

            int BestDamage(GuildBossDifficulty difficulty) => players.LocalPlayer!.data.GetMaxDamageForGuildDifficulty(Category, BossType, difficulty);
        }
    }

    /// Loads the data of the guild boss. Shows the known data immediately and then updates them. False if there is no boss.
    public async Task<bool> LoadCycleData(CancellationToken token)
    {
        if (IsCycleShown) OnDataLoaded?.Invoke();
        await data.LoadCurrentCycleDataAsync(Category, token);
        if (token.IsCancellationRequested) return true;
        OnDataLoaded?.Invoke();
        return Cycle != null;
    }

    public async Task Collect(IEnumerable<GuildBossDifficulty> difficulties, CancellationToken token)
    {
        if (!await opener.Open(Category, BossType, FactionGroup, difficulties, token)) CharacterAlertDialog.LoadSomethingWentWrongDialog();
        OnDataLoaded?.Invoke();
    }

    /// Opens the party selection. The boss's current health is set when the battle starts.
    public void StartBattle(GuildBossDifficulty difficulty)
    {
        if (stages.Make(Category, BossType, difficulty, FactionGroup) is not { } stage) return;
        var battle = battles.CreateBattleInfo(new(stage, SagaDifficulty.Normal)
        {
            battleConfigKey = GuildBossStageFactory.ConfigKey,
            partyKeyPrefix = GuildBossStageFactory.GetPartyKeyPrefix(BossType, FactionGroup),
            showBattleDialogs = true,
            battleTitle = $"{Category.Translate()} ({difficulty.Translate()})",
            guildBossDifficulty = difficulty,
            guildBossCategory = Category,
            guildBossType = BossType,
            completionTopPanelState = new([Currency], [TopPanelCurrency.Diamond]),
        });
        signals.Fire(new PartySelectionSignal(selections.Create(battle, rows.GetViewModelForPartySelectionScreen(battle), topPanelState: new([], [Currency]))));
    }

    public TopPanelCurrency Currency => bosses.categoryData[Category]!.battleCurrencyType.ToCurrencyBarType();
}
