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

    /// True if the player has visited the Mystery Island in its current cycle, and this cycle hasn't ended.
    bool IsCycleValid();
    long CycleSecondsLeft();

    /// The seconds until the Mystery Island's current island is replaced by the next one, even if the player hasn't visited the current one yet.
    long GetCycleTimeRemaining();

    /// Replaces the island in the game mode Mystery Island by a new one when its cycle is over. Uncollected rewards of the previous island are sent to the
    /// player's inbox.
    void ResetForNextCycleIfNeeded();

    /// Initializes the current cycle of the Mystery Island. True if this is the player's first visit in this cycle.
    bool InitializeCycleIfNeeded();

    /// The start, end and index of the current cycle of the Mystery Island. Each cycle has a new island.
    (DateTime start, DateTime end, long index) CalculateCurrentCycleLifecycleData();

    /// True if a new hex island has appeared that the player hasn't seen yet.
    bool ShouldShowPlaymodeNotification();
    void MarkCycleAnnouncementAsShown();

    /// True if the cutscene of the current Mystery Island hasn't been shown yet. Marks it as shown.
    bool ShouldAttemptCutsceneAndMark();

    /// Creates the player's progress on the hex island for the selected difficulty. Tiles that already have one keep it.
    void InitMapDataIfNeeded(VazovidiMapData map);
    void ResetMap();

    void GetTileOverlays(List<(GridPosition Place, TileOverlayType Overlay)> overlays, VazovidiMapData map);
    bool IsTileCompleted(GridPosition place);
    bool IsTileCompleted(GridPosition place, SagaDifficulty difficulty);
    bool IsTileAvailable(GridPosition place, bool isTileReplayable);
    bool IsTileAvailable(GridPosition place, SagaDifficulty difficulty, bool isTileReplayable);

    /// The player's progress on a tile of the Mystery Island. Null if he hasn't played there on the selected difficulty.
    VazovidiMapTileProgress? GetTileProgress(GridPosition place);
    GridPosition GetTileToFocus(GridPosition defaultPosition);

    /// Marks a tile of the hex island as completed on a difficulty. With doesCountForProgress, the first time gives a star towards the island's rewards. If
    /// stats are given, returns the best ones of earlier battles on this tile, otherwise null.
    BattleCompletionStats? CompleteTile(GridPosition place, SagaDifficulty difficulty, bool doesCountForProgress, BattleCompletionStats? stats = null);

    /// Increases the number of attempts on the hex island's tile where this battle takes place, and returns the new number. Null if the island no longer
    /// exists.
    int? IncreaseTileAttempts(BattleInfo battle);

    StarsCollectionData GetProgressCollectionData(SagaDifficulty difficulty);

    /// Marks a reward for the stars of the Mystery Island as collected. The caller must save the game.
    void SaveProgressionRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    int DailyCapForCurrency(int itemId);
    int CurrentCurrencyAmount(BattleCurrencyType type);
    void SubtractBattleCurrency(BattleCurrencyType? type, int amount);

    /// Refills the scrolls and keys with which the player pays for battles on the Mystery Island. Called every day.
    void ResetRelevantCurrencies();
}
