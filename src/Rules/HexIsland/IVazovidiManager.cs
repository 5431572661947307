using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Map;
using Game.Campaign;

namespace Game.HexIsland;

/// The rules of the Mystery Island: the current island, the player's progress, and the costs of battles.
public interface IVazovidiManager
{
    CycleData CurrCycleData { get; }
    VazovidiMapData CurrentMap { get; }
    long CurrentCycleStart { get; }
    long CurrentCycleEnd { get; }
    int CycleDaysLeft { get; }

    /// True if the player has visited the current island and its cycle hasn't ended.
    bool IsCycleValid();
    long CycleSecondsLeft();

    /// The time until the current cycle ends, even if the player hasn't visited the new island yet.
    long GetCycleTimeRemaining();

    /// Starts the next cycle when it is due. Uncollected rewards of the previous island are sent as messages.
    void ResetForNextCycleIfNeeded();

    /// Initializes the island's current cycle. True if this is the player's first visit.
    bool InitializeCycleIfNeeded();

    /// The start, end and index of the island's current cycle.
    (DateTime start, DateTime end, long index) CalculateCurrentCycleLifecycleData();

    /// True if there is a new island that the player hasn't seen.
    bool ShouldShowPlaymodeNotification();
    void MarkCycleAnnouncementAsShown();

    /// True if the cutscene hasn't been shown for this island. Marks it as shown.
    bool ShouldAttemptCutsceneAndMark();

    /// Initializes the player's progress on the map for the selected difficulty.
    void InitMapDataIfNeeded(VazovidiMapData map);
    void ResetMap();

    void GetTileOverlays(List<(GridPosition Place, TileOverlayType Overlay)> overlays, VazovidiMapData map);
    bool IsTileCompleted(GridPosition place);
    bool IsTileCompleted(GridPosition place, SagaDifficulty difficulty);
    bool IsTileAvailable(GridPosition place, bool isTileReplayable);
    bool IsTileAvailable(GridPosition place, SagaDifficulty difficulty, bool isTileReplayable);

    /// The progress on a tile. Null if the player hasn't played on the selected difficulty.
    VazovidiMapTileProgress? GetTileProgress(GridPosition place);
    GridPosition GetTileToFocus(GridPosition defaultPosition);

    /// Marks a tile as completed on a difficulty. Returns the best stats so far, if stats are given.
    BattleCompletionStats? CompleteTile(GridPosition place, SagaDifficulty difficulty, bool doesCountForProgress, BattleCompletionStats? stats = null);

    /// Increases the number of attempts on the battle's tile and returns the new number. Null if the cycle has ended.
    int? IncreaseTileAttempts(BattleInfo battle);

    StarsCollectionData GetProgressCollectionData(SagaDifficulty difficulty);

    /// Marks a reward for stars as collected. The caller must save the game.
    void SaveProgressionRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    int DailyCapForCurrency(int itemId);
    int CurrentCurrencyAmount(BattleCurrencyType type);
    void SubtractBattleCurrency(BattleCurrencyType? type, int amount);

    /// Refills the island's scrolls and keys. Called every day.
    void ResetRelevantCurrencies();
}
