using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Map;
using Game.Campaign;

namespace Game.HexIsland;

/// The rules of Mystery Island: which one there is, what was won on it, and what its battles cost.
public interface IVazovidiManager
{
    CycleData CurrCycleData { get; }
    VazovidiMapData CurrentMap { get; }
    long CurrentCycleStart { get; }
    long CurrentCycleEnd { get; }
    int CycleDaysLeft { get; }

    /// The island has not sunk, and the player has been there.
    bool IsCycleValid();
    long CycleSecondsLeft();

    /// The time until the present island sinks, also when the player's last one has sunk already.
    long GetCycleTimeRemaining();

    /// Another island rises when it is time. What was left behind on the old one comes by letter.
    void ResetForNextCycleIfNeeded();

    /// True if this is the first visit.
    bool InitializeCycleIfNeeded();

    /// Of the island that is due now.
    (DateTime start, DateTime end, long index) CalculateCurrentCycleLifecycleData();

    /// There is an island that the player hasn't seen.
    bool ShouldShowPlaymodeNotification();
    void MarkCycleAnnouncementAsShown();

    /// True once for each island.
    bool ShouldAttemptCutsceneAndMark();

    /// Makes the island ready for the difficulty on which the player looks at it.
    void InitMapDataIfNeeded(VazovidiMapData map);
    void ResetMap();

    void GetTileOverlays(List<(GridPosition Place, TileOverlayType Overlay)> overlays, VazovidiMapData map);
    bool IsTileCompleted(GridPosition place);
    bool IsTileCompleted(GridPosition place, SagaDifficulty difficulty);
    bool IsTileAvailable(GridPosition place, bool isTileReplayable);
    bool IsTileAvailable(GridPosition place, SagaDifficulty difficulty, bool isTileReplayable);

    /// None on a difficulty on which the player hasn't been.
    VazovidiMapTileProgress? GetTileProgress(GridPosition place);
    GridPosition GetTileToFocus(GridPosition usual);

    /// Marks a tile as won, on the difficulty of its battle or prize. With stats, it returns the best ones so far.
    BattleCompletionStats? CompleteTile(GridPosition place, SagaDifficulty difficulty, bool doesCountForProgress, BattleCompletionStats? stats = null);

    /// Counts an attempt on the tile, and returns how many there have been. Null when the island has sunk.
    int? IncreaseTileAttempts(BattleInfo battle);

    StarsCollectionData GetProgressCollectionData(SagaDifficulty difficulty);

    /// Saving is the caller's part.
    void SaveProgressionRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    int DailyCapForCurrency(int itemId);
    int CurrentCurrencyAmount(BattleCurrencyType type);
    void SubtractBattleCurrency(BattleCurrencyType? type, int amount);

    /// Every day, its scrolls and keys are filled up.
    void ResetRelevantCurrencies();
}
