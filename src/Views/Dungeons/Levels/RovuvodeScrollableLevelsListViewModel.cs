using Game.Battles;
using Game.Currencies;
using Game.Stages;
using Infrastructure.Signals;
using static Game.Dungeons.RovuvodeLevelDefinitionModel;

namespace Game.Dungeons.Levels;

/// The levels of the selected dungeon. Scenes with such a list bind this class and RovuvodeDifficultyPickerViewModel.
public sealed class RovuvodeScrollableLevelsListViewModel(
    RovuvodeLevelListItemViewModel.Factory rows, RovuvodeStageInfoViewModel.Factory stageInfos,
    IRovuvodeDifficultyHolder shown, IRovuvodeProgressManager progress,
    IProjectContextSignalBus signals) : SignalListenerBase
{
    TopPanelState topPanelState = TopPanelState.Empty;

    public event Action? OnRefreshUIRequested;

    /// The dungeon whose levels are shown. Null until one is selected.
    public RovuvodeLevelsState? State { get; private set; }
    public RovuvodeDefinitionModel? DefinitionModel => State?.RovuvodeDefinitionModel;
    public RovuvodeType RovuvodeType => DefinitionModel?.Type ?? default;
    public IReadOnlyList<RovuvodeLevelListItemViewModel> ItemViewModels { get; private set; } = [];

    /// The dungeon level to scroll to: the one that was played last, otherwise the highest unlocked one.
    public int LevelToFocus => State?.LevelNumberToFocusOn ?? ItemViewModels.Count(row => row.State != LevelState.Locked) - 1;

    public override void Initialize()
    {
        listening.To<RefreshRovuvodeUISignal>(signals, _ => RefreshViewModel());
        listening.To<RovuvodeDifficultyChangedSignal>(signals, _ => OnDifficultyChanged());
        listening.To<BattleStartingSignal>(signals, start => Remember(start.BattleInfo));
    }

    public void Init(RovuvodeLevelsState state, TopPanelState topPanelState)
    {
        var difficulty = state.Difficulty ?? progress.GetLastSelectedDifficulty(state.RovuvodeDefinitionModel.Type);
        (State, this.topPanelState) = (state with { Difficulty = difficulty }, topPanelState);
        shown.Difficulty = difficulty;
    }

    public void LevelSelected(RovuvodeLevelDefinitionModel level)
    {
        State = State! with { LevelNumberToFocusOn = level.LevelIndex };
        if (signals.TryEnterDungeon(State.RovuvodeDefinitionModel, level.LevelIndex, shown.Difficulty))
            signals.Fire(new ShowBattleStageInfoSignal(stageInfos.Create(level.StageData, topPanelState)));
    }

    /// Updates the list of the dungeon's levels if the player has changed the difficulty. The list then no longer scrolls to the level that was played last.
    void OnDifficultyChanged()
    {
        if (State is not null && State.Difficulty != shown.Difficulty) State = State with { Difficulty = shown.Difficulty, LevelNumberToFocusOn = null };
        RefreshViewModel();
    }

    void RefreshViewModel()
    {
        if (DefinitionModel is not { } dungeon) return;
        ItemViewModels = [.. dungeon.LevelDefinitions.Select(rows.Create)];
        OnRefreshUIRequested?.Invoke();
    }

    /// Remembers on which level of the dungeon the battle takes place, so that the list of levels scrolls there when the player returns.
    void Remember(BattleInfo battle)
    {
        if (battle.StageData is RovuvodeStageData stage && State is not null && stage.RovuvodeType == RovuvodeType)
            State = State with { LevelNumberToFocusOn = stage.LevelIndex };
    }
}
